using Engine;

namespace Game;

/// <summary>The drones that fly beside the leader in battle.</summary>
public sealed class drone_active_script : SceneScript
{
    public static bool drone_s_class_chk_bool;

    public void dron_all_hide() { }

    /// <summary>Sends out the drone that the pistol's synergy brings; it flies beside its hunter.</summary>
    public void drone_start_man_pistol(SceneObject man_obj, int man_num, hunter_script hunter, string kind) { }
}
