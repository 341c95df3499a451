using Engine;

namespace Game;

/// <summary>The heart of the main scene: the player's state, the way to all other managers, the start of the game.</summary>
public sealed partial class game_manager : SceneScript
{
    public const int version = 1023;

    public static game_manager game_manager_singleton = null!;

    /// <summary>The current screen or phase of a battle, such as "home", "map" or "battle".</summary>
    public static string game_state = "";

    // ---- what every script shares

    public static readonly Wait wait_001 = Wait.Seconds(0.01), wait_0016 = Wait.Seconds(0.016), wait_0033 = Wait.Seconds(0.033),
        wait_005 = Wait.Seconds(0.05), wait_01 = Wait.Seconds(0.1), wait_015 = Wait.Seconds(0.15), wait_02 = Wait.Seconds(0.2),
        wait_03 = Wait.Seconds(0.3), wait_04 = Wait.Seconds(0.4), wait_05 = Wait.Seconds(0.5), wait_1 = Wait.Seconds(1);

    public static readonly Color color_gray_9 = new(0.6f, 0.6f, 0.6f), color_gray = new(0.3f, 0.3f, 0.3f), color_white = Color.White,
        color_green = new(0, 0.85f, 0.2f), color_blue = new(0, 0.8f, 1), color_violet = new(1, 0, 1), color_yellow = new(1, 0.8f, 0),
        color_red = new(1, 0.3f, 0), color_orange = new(1, 0.5f, 0), color_sky = new(0.5f, 1, 1);

    public static readonly Color color_alpha_0 = white(0), color_alpha_015 = white(0.15f), color_alpha_03 = white(0.3f), color_alpha_04 = white(0.4f),
        color_alpha_05 = white(0.5f), color_alpha_06 = white(0.6f), color_alpha_07 = white(0.7f), color_alpha_08 = white(0.8f),
        color_alpha_09 = white(0.9f), color_alpha_1 = white(1);

    static Color white(float alpha) => Color.White.WithAlpha(alpha);

    // ---- the managers, set by the scene

    public m_bonus_script m_bonus_manager_m_bonus_script = null!;
    public challenge_script challenge_manager_challenge_script = null!;
    public team_lvup_script team_lvup_manager_team_lvup_script = null!;
    public ranking_dungeon_script ranking_dungeon_manager_script = null!;
    public save_squard_script save_squard_manager_save_squard_script = null!;
    public puzzle_script puzzle_manager_puzzle_script = null!;
    public ad_script ad_manager_ad_script = null!;
    public db_script db_manager_db_script = null!;
    public tutorial_script tutorial_manager_tutorial_script = null!;
    public player_select_script player_select_manager_player_select_script = null!;
    public player_chk_script player_chk_manager_player_chk_script = null!;
    public ui_script ui_manager_ui_script = null!;
    public achieve_script achieve_manager_achieve_script = null!;
    public shop_script shop_shop_script = null!;
    public artifact_script artifact_manager_script = null!;
    public upgrade_drone_script upgrade_drone_manager_upgrade_drone_script = null!;
    public drone_script drone_manager_drone_script = null!;
    public drone_active_script drone_set_drone_active_script = null!;
    public storage_script storage_manager_storage_script = null!;
    public upgrade_script upgrade_manager_upgrade_script = null!;
    public inven_script inven_manager_inven_script = null!;
    public box_select_manager box_select_manager_script = null!;
    public supply_script supply_manager_supply_script = null!;
    public skill_manager skill_manager_skill_manager = null!;
    public option_script option_option_script = null!;
    public player_control_script player_control_obj_player_control_script = null!;
    public monster_manager game_manager_monster_manager = null!;
    public map_script map_manager_map_script = null!;
    public bg_manager bg_obj_bg_manager = null!;
    public bullet_manager bullet_set_bullet_manager = null!;

    // ---- scene objects

    public SceneObject car_obj = null!, camera_obj = null!, option_btn = null!, control_ui = null!, control_dummy_obj = null!, all_black_obj = null!;
    public Image all_black_obj_Image = null!;
    public Skeleton man_1_SkeletonAnimation = null!;
    public Label player_chk_player_name = null!, car_hp_player_name = null!;

    // ---- state

    /// <summary>0 first start, 1 past the tutorial's recruit, 2 tutorial done.</summary>
    public int tutorial_chk_int;
    public bool focus_out_bool, ranking_battle_out_focus_bool;

    public override void Created() => game_manager_singleton = this;

    public void all_black_start() { }
    public void all_black_first_start() { }
    public void game_over_start() { }
    public void game_over_start_force_back() { }
    public void monster_all_hide() => game_manager_monster_manager.monster_all_hide();
    public void map_load_chk() { }
    public void control_dummy_obj_show() => control_dummy_obj.Active = true;
    public void control_dummy_obj_hide() => control_dummy_obj.Active = false;
    public void toto_test_view() { }
}
