using Engine;

namespace Game;

/// <summary>The drones that the player owns, and what the equipped one can do.</summary>
public sealed class drone_script : SceneScript
{
    /// <summary>The grid holds the saved list.</summary>
    public static bool drone_max_set_bool;

    public static string drone_weap_name = "";
    public static int drone_weap_type_int = 1;

    // The equipped drone (owner 100) and the special one (owner 101).
    public static int drone_power, drone_power_boss, drone_cri_atk;
    public static int drone_power_2, drone_power_boss_2, drone_cri_atk_2;
    public static float drone_cri_rate, drone_cri_rate_2;

    public override void Created() => drone_max_set_bool = false;

    public void drone_max_set() { }
    public void drone_string_remake() { }
    public void drone_battle_start_chk() { }
}
