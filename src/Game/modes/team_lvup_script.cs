namespace Game;

/// <summary>The permanent team level with its abilities, and the team-level stages of five waves.</summary>
public sealed partial class team_lvup_script : screen_script
{
    public const int team_lv_max_stage = 99;

    public static bool gogo_bool, team_lv_battle_bool;

    /// <summary>In auto-play pickups come by themselves.</summary>
    public static bool item_force_get_bool;
    public static long team_lv_exp_long;
    public static int select_team_lv_battle_int = 1, team_lv_battle_wave_int = 1;

    /// <summary>Percent that the team's abilities add, the last one to the walking speed.</summary>
    public static int team_lv_hp, team_lv_atk, team_lv_def, team_lv_cri_rate, team_lv_cri_atk, team_lv_atk_spd, team_lv_avoid, team_lv_mov_spd;

    public SceneObject zone_team_lv_pop = null!, team_lv_battle_exp_bar_obj = null!;            // set by the scene

    public override void Created() => gogo_bool = team_lv_battle_bool = false;

    [to_come] public void team_exp_plus() { }
    [to_come] public void wave_clear() { }
    [to_come] public void wave_clear_next_set() { }
    [to_come] public void wave_next() { }

    public IEnumerator<Wait> move_x_corou()
    {
        yield break;
    }
}
