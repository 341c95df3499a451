using Engine;

namespace Game;

public static partial class main_scene
{
    static void core_layout(SceneObject root, game_manager game)
    {
        sound_manager sounds = root.Find("sound_manager")!.Get<sound_manager>()!;
        sounds.sound_manager_AudioSource = sounds.Object.Add<AudioSource>();
    }
}
