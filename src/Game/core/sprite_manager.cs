using Engine;

namespace Game;

/// <summary>A drone is put together from these; each set goes by the drone's class.</summary>
public sealed record drone_pictures(sprite_script icon, sprite_script body, sprite_script gun, sprite_script center);

/// <summary>The pictures that several screens show. Nobody else looks pictures up by name for them.</summary>
public sealed class sprite_manager : SceneScript
{
    const int faces = 25, weapon_looks = 21, drone_classes = 8;

    public static sprite_manager sprite_manager_singlton = null!;

    // ---- hunters, by face number (0 is the empty face)

    public readonly sprite_script player_face_sprite_script = new("icons/player_face", faces);
    public readonly sprite_script small_face_sprite_script = new("icons/small_face", faces);
    public readonly sprite_script inven_face_sprite_script = new("icons/inven_face", faces);
    public readonly sprite_script face_blue_sprite_script = new("icons/face_blue", faces);
    public readonly sprite_script map_friend_sprite_script = new("icons/map_friend", faces);
    public readonly sprite_script friend_power_up_sprite_script = new("icons/friend_power_up", faces);
    public readonly sprite_script man_type_sprite_script = new("icons/man_type", 5);
    public readonly sprite_script weap_type_sprite_script = new("icons/weap_type", 7);

    // ---- items

    public readonly sprite_script item_frame_sprite_script = new("icons/item_frame", 8);
    public readonly sprite_script class_icon_sprite_script = new("icons/class", 8);
    public readonly sprite_script star_sprite_script = new("icons/star", 8);
    public readonly sprite_script star_left_sprite_script = new("icons/star_left", 8);
    public readonly sprite_script armo_sprite_script = new("icons/armour", 32);
    public readonly sprite_script pack_sprite_script = new("icons/pack", 32);

    public readonly Picture class_sp_SpriteRenderer = Pictures.Find("icons/item/class_sp");
    public readonly Picture class_star_SpriteRenderer = Pictures.Find("icons/item/class_star");
    public readonly Picture item_type_armo_icon_SpriteRenderer = Pictures.Find("icons/item/armour");
    public readonly Picture item_type_pack_icon_SpriteRenderer = Pictures.Find("icons/item/pack");

    /// <summary>By the face number of the kind that carries the weapons.</summary>
    public readonly sprite_script[] item_weap_sprite_script =
        [new("icons/weapon", 1), .. hunter_kind.all.Select(kind => new sprite_script($"icons/weapon_{kind.name}", weapon_looks))];

    // ---- drones

    /// <summary>By the drone's type.</summary>
    public readonly IReadOnlyDictionary<string, drone_pictures> drone_sprite_script =
        new[] { "normal", "double", "multi", "rocket", "roll", "ice", "fire", "elect" }.ToDictionary(type => type, type => new drone_pictures(
            new($"icons/drone_icon_{type}", drone_classes), new($"icons/drone_body_{type}", drone_classes),
            new($"icons/drone_gun_{type}", drone_classes), new($"icons/drone_center_{type}", drone_classes)));

    // ---- boxes and rewards

    public readonly sprite_script drone_box_sprite_script = new("icons/drone_box", 8);
    public readonly sprite_script drone_box_open_sprite_script = new("icons/drone_box_open", 8);
    public readonly sprite_script supply_sprite_script = new("icons/supply", 32);
    public readonly sprite_script artifact_sprite_script = new("icons/artifact", 24);
    public readonly sprite_script achieve_sprite_script = new("icons/achieve", 60);
    public readonly sprite_script box_sprite = new("icons/box", 13), box_open_sprite = new("icons/box_open", 13);

    public readonly Picture box_power_SpriteRenderer = Pictures.Find("icons/reward/box_power");
    public readonly Picture box_power_open_SpriteRenderer = Pictures.Find("icons/reward/box_power_open");
    public readonly Picture lvup_box_SpriteRenderer = Pictures.Find("icons/reward/lvup_box");
    public readonly Picture supply_box_SpriteRenderer = Pictures.Find("icons/reward/supply_box");
    public readonly Picture box_holo_blue_SpriteRenderer = Pictures.Find("icons/reward/holo_blue");
    public readonly Picture box_holo_yellow_SpriteRenderer = Pictures.Find("icons/reward/holo_yellow");
    public readonly Picture box_holo_green_SpriteRenderer = Pictures.Find("icons/reward/holo_green");
    public readonly Picture epic_stone_sprite = Pictures.Find("icons/reward/stone");
    public readonly Picture dna_SpriteRenderer = Pictures.Find("icons/reward/dna");
    public readonly Picture iron_SpriteRenderer = Pictures.Find("icons/reward/iron");
    public readonly Picture gold_SpriteRenderer = Pictures.Find("icons/reward/gold");
    public readonly Picture gem_SpriteRenderer = Pictures.Find("icons/reward/gem");
    public readonly Picture power_SpriteRenderer = Pictures.Find("icons/reward/power");

    // ---- zone map

    public readonly sprite_script map_no_way_1_sprite_script = new("icons/map_no_way_1", 5);
    public readonly sprite_script map_no_way_2_sprite_script = new("icons/map_no_way_2", 5);
    public readonly sprite_script map_no_way_3_sprite_script = new("icons/map_no_way_3", 5);
    public readonly sprite_script map_no_way_4_sprite_script = new("icons/map_no_way_4", 5);
    public readonly sprite_script map_no_way_5_sprite_script = new("icons/map_no_way_5", 5);
    public readonly sprite_script zone_sprite_script = new("icons/zone", 6);
    public readonly sprite_script map_select_pop_icon_sprite_script = new("icons/map_select_pop_icon", 32);
    public readonly sprite_script map_select_pop_icon_bg_sprite_script = new("icons/map_select_pop_icon_bg", 32);
    public readonly sprite_script search_dummy_sprite_script = new("icons/search_dummy", 6);

    public readonly Picture map_supply_box_sprite = Pictures.Find("icons/map/supply_box");
    public readonly Picture map_box_sprite = Pictures.Find("icons/map/box");
    public readonly Picture map_box_2_sprite = Pictures.Find("icons/map/box_2");
    public readonly Picture map_gold_box_sprite = Pictures.Find("icons/map/gold_box");
    public readonly Picture map_iron_box_sprite = Pictures.Find("icons/map/iron_box");
    public readonly Picture map_lvup_sprite = Pictures.Find("icons/map/lvup");
    public readonly Picture map_icon_monster_sprite = Pictures.Find("icons/map/monster");
    public readonly Picture map_icon_boss_sprite = Pictures.Find("icons/map/boss");
    public readonly Picture map_icon_search = Pictures.Find("icons/map/search");
    public readonly Picture map_item_upgrade_1_sprite = Pictures.Find("icons/map/item_upgrade_1");
    public readonly Picture map_item_upgrade_2_sprite = Pictures.Find("icons/map/item_upgrade_2");
    public readonly Picture map_drone_upgrade_1_sprite = Pictures.Find("icons/map/drone_upgrade_1");
    public readonly Picture map_drone_upgrade_2_sprite = Pictures.Find("icons/map/drone_upgrade_2");
    public readonly Picture map_dash_upgrade_sprite = Pictures.Find("icons/map/dash_upgrade");
    public readonly Picture map_force_call_sprite = Pictures.Find("icons/map/force_call");
    public readonly Picture map_rader_scan_sprite = Pictures.Find("icons/map/rader_scan");
    public readonly Picture map_hp_zone_sprite = Pictures.Find("icons/map/hp_zone");
    public readonly Picture map_dna_zone_sprite = Pictures.Find("icons/map/dna_zone");
    public readonly Picture map_puzzle_SpriteRenderer = Pictures.Find("icons/map/puzzle");
    public readonly Picture map_puzzle_hint_SpriteRenderer = Pictures.Find("icons/map/puzzle_hint");
    public readonly Picture map_hide_SpriteRenderer = Pictures.Find("icons/map/hide");
    public readonly Picture map_hide_what_SpriteRenderer = Pictures.Find("icons/map/hide_what");
    public readonly Picture map_icon_bonus_box_sprite = Pictures.Find("icons/map/bonus_box");
    public readonly Picture map_icon_bonus_gold_sprite = Pictures.Find("icons/map/bonus_gold");
    public readonly Picture map_icon_car_sprite = Pictures.Find("icons/map/car");
    public readonly Picture map_icon_inven_sprite = Pictures.Find("icons/map/inven");
    public readonly Picture map_icon_storage_sprite = Pictures.Find("icons/map/storage");
    public readonly Picture map_icon_gold_plus_sprite = Pictures.Find("icons/map/gold_plus");
    public readonly Picture map_icon_iron_plus_sprite = Pictures.Find("icons/map/iron_plus");
    public readonly Picture map_icon_dna_plus_sprite = Pictures.Find("icons/map/dna_plus");
    public readonly Picture map_icon_hunter_call_sprite = Pictures.Find("icons/map/hunter_call");
    public readonly Picture map_icon_re_call_sprite = Pictures.Find("icons/map/re_call");
    public readonly Picture map_icon_drone_power_sprite = Pictures.Find("icons/map/drone_power");

    // ---- battle stage

    public readonly sprite_script bg_line_sprite_script = new("icons/bg_line", 12);
    public readonly sprite_script monster_bullet_sprite_script = new("effects/monster_bullet", 16);
    public readonly sprite_script ice_sprite_script = new("effects/ice", 4);
    public readonly sprite_script ground_red_sprite_script = new("effects/ground_red", 8);
    public readonly sprite_script skill_icon_sprite_script = new("icons/skill", 32);
    public readonly sprite_script battle_axe_sprite_script = new("effects/axe", 4);
    public readonly sprite_script battle_bomb_sprite_script = new("effects/bomb", 4);
    public readonly sprite_script battle_dagger_sprite_script = new("effects/dagger", 4);

    public readonly Picture bg_1_1 = Pictures.Find("stages/bg_1/1");
    public readonly Picture bg_1_2 = Pictures.Find("stages/bg_1/2");
    public readonly Picture bg_2_1 = Pictures.Find("stages/bg_2/1");
    public readonly Picture bg_2_2 = Pictures.Find("stages/bg_2/2");
    public readonly Picture bg_3_1 = Pictures.Find("stages/bg_3/1");
    public readonly Picture bg_3_2 = Pictures.Find("stages/bg_3/2");
    public readonly Picture bg_4_1 = Pictures.Find("stages/bg_4/1");
    public readonly Picture bg_4_2 = Pictures.Find("stages/bg_4/2");
    public readonly Picture bg_5_1 = Pictures.Find("stages/bg_5/1");
    public readonly Picture bg_5_2 = Pictures.Find("stages/bg_5/2");
    public readonly Picture bg_grid_1 = Pictures.Find("icons/map/grid_1");
    public readonly Picture bg_grid_2 = Pictures.Find("icons/map/grid_2");
    public readonly Picture bg_grid_3 = Pictures.Find("icons/map/grid_3");
    public readonly Picture bg_grid_4 = Pictures.Find("icons/map/grid_4");
    public readonly Picture bg_grid_5 = Pictures.Find("icons/map/grid_5");
    public readonly Picture shine_orange_SpriteRenderer = Pictures.Find("effects/shine/orange");
    public readonly Picture shine_blue_SpriteRenderer = Pictures.Find("effects/shine/blue");

    // ---- numbers, puzzles, team level

    public readonly sprite_script num_blue_sprite_script = new("icons/num_blue", 10);
    public readonly sprite_script num_yellow_sprite_script = new("icons/num_yellow", 10);
    public readonly sprite_script puzzle_hint_num_sprite_script = new("icons/puzzle_hint_num", 10);
    public readonly sprite_script puzzle_in_num_sprite_script = new("icons/puzzle_in_num", 10);
    public readonly sprite_script puzzle_hint_string_sprite_script = new("icons/puzzle_hint_string", 10);
    public readonly sprite_script puzzle_in_string_sprite_script = new("icons/puzzle_in_string", 10);
    public readonly sprite_script puzzle_hint_arrow_sprite_script = new("icons/puzzle_hint_arrow", 8);
    public readonly sprite_script puzzle_in_arrow_sprite_script = new("icons/puzzle_in_arrow", 8);
    public readonly sprite_script puzzle_hint_ox_sprite_script = new("icons/puzzle_hint_ox", 4);
    public readonly sprite_script puzzle_in_ox_sprite_script = new("icons/puzzle_in_ox", 4);
    public readonly sprite_script puzzle_hint_updown_sprite_script = new("icons/puzzle_hint_updown", 4);
    public readonly sprite_script puzzle_in_updown_sprite_script = new("icons/puzzle_in_updown", 4);
    public readonly sprite_script puzzle_onoff_btn_sprite_script = new("icons/puzzle_onoff", 4);
    public readonly sprite_script team_lv_icon_off_sprite_script = new("icons/team_lv_off", 32);
    public readonly sprite_script team_lv_icon_on_sprite_script = new("icons/team_lv_on", 32);

    public readonly Picture empty_sprite = Pictures.Find("icons/map/empty");

    public override void FirstFrame() => sprite_manager_singlton = this;
}
