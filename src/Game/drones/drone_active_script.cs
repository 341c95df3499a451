using Engine;

namespace Game;

/// <summary>The drones that fly beside the leader in battle.</summary>
public sealed class drone_active_script : SceneScript
{
    public static bool drone_s_class_chk_bool;

    public void dron_all_hide() { }
}
