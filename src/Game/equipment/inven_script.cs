using Engine;

namespace Game;

/// <summary>The inventory, and the stat sheet that turns a hunter with its gear into numbers.</summary>
public sealed class inven_script : SceneScript
{
    /// <summary>Level of the hunter whose sheet is being computed; 1 outside the squad.</summary>
    public static int chk_man_lv = 1;

    /// <summary>Percent that the hunter's level adds; the hunter catalog adds its share.</summary>
    public static int lv_plus_atk, lv_plus_atkspeed;

    /// <summary>The grid holds the saved list.</summary>
    public static bool inven_max_set_bool;

    public SceneObject canvas_inven = null!;                 // set by the scene

    // The last sheet, read right after player_state_set.
    public int select_state_hp, select_state_atk, select_state_boss_atk, select_state_def, select_state_cri_atk;
    public float select_state_cri_rate, select_state_atk_speed, select_state_headshot_rate;

    public override void Created() => inven_max_set_bool = false;

    public void player_state_set(string man_string) { }
    public void inven_max_set() { }
    public void inven_string_remake() { }
}
