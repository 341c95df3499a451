using Engine;

namespace Game;

public static partial class main_scene
{
    static void monster_layout(SceneObject root, game_manager game)
    {
        manager<monster_bullet_script>(root);
        manager<boss_skill_manager>(root);
    }
}
