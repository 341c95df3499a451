/*
 * Gives the sound, bullet sound and music managers, which must already exist under the root, an
 * AudioSource each on their own objects.
 */
namespace Game;

public static partial class main_scene
{
    static void audio_layout(SceneObject root)
    {
        find<sound_manager>(root).sound_manager_AudioSource = voice<sound_manager>();
        find<sound_bullet_manager>(root).sound_manager_AudioSource = voice<sound_bullet_manager>();
        find<music_manager>(root).music_manager_AudioSource = voice<music_manager>();

        AudioSource voice<T>() where T : SceneScript => find<T>(root).Object.Add<AudioSource>();
    }
}
