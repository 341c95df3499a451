/*
 * Looks up the pictures that the screens share and holds them in public fields, singly or as sets
 * read by number. A set made from a pattern and a count covers 0 up to just before the count; one
 * made from ranges covers the numbers inside them and puts the picture "empty" in the gaps, so a
 * picture's index is the number in its name. Sets made from a list of names go by position
 * instead. The fields are filled when the object is built, but the static instance is set only in
 * FirstFrame, so other scripts must not read it earlier.
 */
namespace Game;

/// <summary>The pictures that several screens show. Nobody else looks pictures up by name for them.</summary>
public sealed class sprite_manager : SceneScript
{
    /// <summary>
    /// Face numbers run from 0 to 24, written with two digits: face 7 is "icons/faces/07". A new
    /// face needs its picture in both the plain and the blue folder, as the sets of both are built
    /// with this count.
    /// </summary>
    const int faces = 25;

    public static sprite_manager sprite_manager_singlton = null!;

    // ---- hunters, by face number (0 is the empty face)

    public readonly sprite_script player_face_sprite_script = new("icons/faces/{0:00}", faces);
    /// <summary>
    /// Reads the same names as the set above, but each set has an array of its own, so changing an
    /// entry in one leaves the others as they are.
    /// </summary>
    public readonly sprite_script small_face_sprite_script = new("icons/faces/{0:00}", faces);
    public readonly sprite_script inven_face_sprite_script = new("icons/faces/{0:00}", faces);
    public readonly sprite_script map_friend_sprite_script = new("icons/faces/{0:00}", faces);
    public readonly sprite_script friend_power_up_sprite_script = new("icons/faces/{0:00}", faces);
    /// <summary>
    /// Numbered like the plain faces, so one face number reads the hunter in either colour.
    /// </summary>
    public readonly sprite_script face_blue_sprite_script = new("icons/faces_blue/{0:00}", faces);
    /// <summary>
    /// Holds man_0 to man_4; the count is one more than the highest number.
    /// </summary>
    public readonly sprite_script man_type_sprite_script = new("icons/type/man_{0}", 5);
    public readonly sprite_script weap_type_sprite_script = new("icons/type/weap_{0}", 7);

    // ---- items, by class, stars or look

    public readonly sprite_script item_frame_sprite_script = new("ui/class_{0}/item", 6);
    /// <summary>
    /// Covers 0 to 5, the same numbers as the item frames, so one class number reads both.
    /// </summary>
    public readonly sprite_script class_icon_sprite_script = new("icons/grade/class_{0}", 6);
    public readonly sprite_script star_sprite_script = new("icons/grade/star_{0}", 6);
    /// <summary>
    /// Same pictures as the set above, in a separate array.
    /// </summary>
    public readonly sprite_script star_left_sprite_script = new("icons/grade/star_{0}", 6);
    /// <summary>
    /// The end of a range is left out: 1..11 gives looks 1 to 10. Index 0 is the empty picture, so
    /// a look is read by its own number, without subtracting one.
    /// </summary>
    public readonly sprite_script armo_sprite_script = new("icons/armour_{0}/icon", 1..11);
    /// <summary>
    /// Same numbering as the armour, with index 0 empty.
    /// </summary>
    public readonly sprite_script pack_sprite_script = new("icons/pack_{0}/icon", 1..11);

    public readonly Picture class_sp_SpriteRenderer = Pictures.Find("icons/symbol/sp");
    public readonly Picture class_star_SpriteRenderer = Pictures.Find("icons/symbol/star");
    public readonly Picture item_type_armo_icon_SpriteRenderer = Pictures.Find("icons/type/armour");
    public readonly Picture item_type_pack_icon_SpriteRenderer = Pictures.Find("icons/type/pack");

    /// <summary>By the face number of the kind that carries the weapons; the makes are 1 to 3.</summary>
    public readonly sprite_script[] item_weap_sprite_script =
        [new([]), .. hunter_kind.all.Select(kind => new sprite_script(new[] { "a", "a", "b", "c" }.Select(make => $"icons/weapon_{make}/{kind.name}")))];

    // ---- drones

    /// <summary>By the drone's type.</summary>
    public readonly IReadOnlyDictionary<string, drone_pictures> drone_sprite_script =
        new[] { "normal", "double", "multi", "rocket", "roll", "ice", "fire", "elect" }.ToDictionary(type => type, type => new drone_pictures(type));

    // ---- boxes and rewards

    public readonly sprite_script box_sprite = new("icons/box_{0}/closed", 1..6, 11..15);
    /// <summary>
    /// Has the same ranges as the closed boxes, so one box number reads both states. Numbers 1 to 5
    /// and 11 to 14 have pictures, 0 and 6 to 10 are empty, and 15 is already outside the array.
    /// </summary>
    public readonly sprite_script box_open_sprite = new("icons/box_{0}/open", 1..6, 11..15);
    /// <summary>
    /// Crates have their own gaps: 1 to 5, 10 and 11 are pictures, 0 and 6 to 9 are empty. A box
    /// number such as 12 is therefore out of range here.
    /// </summary>
    public readonly sprite_script drone_box_sprite_script = new("icons/crate_{0}/closed", 1..6, 10..12);
    /// <summary>
    /// Keep these ranges equal to those of the closed crates, or a crate could lose its picture on
    /// opening.
    /// </summary>
    public readonly sprite_script drone_box_open_sprite_script = new("icons/crate_{0}/open", 1..6, 10..12);
    public readonly sprite_script supply_sprite_script = new("icons/supply/{0}", 25);
    public readonly sprite_script artifact_sprite_script = new("icons/artifact/{0}", 24);
    /// <summary>
    /// Numbers 0 to 58; the count must grow with each picture added, since a higher index throws.
    /// </summary>
    public readonly sprite_script achieve_sprite_script = new("icons/achieve/{0}", 59);

    /// <summary>
    /// Pictures without a number in their name are looked up one by one, here as a closed and open
    /// pair.
    /// </summary>
    public readonly Picture box_power_SpriteRenderer = Pictures.Find("icons/box_power/closed");
    public readonly Picture box_power_open_SpriteRenderer = Pictures.Find("icons/box_power/open");
    public readonly Picture lvup_box_SpriteRenderer = Pictures.Find("icons/reward/lvup");
    public readonly Picture supply_box_SpriteRenderer = Pictures.Find("icons/reward/supply");
    public readonly Picture lvup_box_open_SpriteRenderer = Pictures.Find("icons/reward/lvup_open");
    public readonly Picture supply_box_open_SpriteRenderer = Pictures.Find("icons/reward/supply_open");
    public readonly Picture box_holo_blue_SpriteRenderer = Pictures.Find("icons/holo_blue/panel");
    public readonly Picture box_holo_yellow_SpriteRenderer = Pictures.Find("icons/holo_yellow/panel");
    public readonly Picture box_holo_green_SpriteRenderer = Pictures.Find("icons/holo_green/panel");
    public readonly Picture epic_stone_sprite = Pictures.Find("icons/currency/stone");
    public readonly Picture dna_SpriteRenderer = Pictures.Find("icons/currency/dna");
    public readonly Picture iron_SpriteRenderer = Pictures.Find("icons/currency/iron");
    public readonly Picture gold_SpriteRenderer = Pictures.Find("icons/currency/gold");
    public readonly Picture gem_SpriteRenderer = Pictures.Find("icons/currency/gem");
    public readonly Picture power_SpriteRenderer = Pictures.Find("icons/currency/power");
    public readonly Picture shine_orange_SpriteRenderer = Pictures.Find("icons/currency/shine_orange");
    public readonly Picture shine_blue_SpriteRenderer = Pictures.Find("icons/currency/shine_blue");

    // ---- zone map

    public readonly sprite_script map_no_way_1_sprite_script = walls(1, looks: 8);
    /// <summary>
    /// Walls go by position, not by the number in the name: index 0 is "stages/wall_2/1" and index
    /// 4 is "stages/wall_2/5". Zones 2 to 5 have five looks each, zone 1 has eight, so an index of
    /// 5 to 7 fits only zone 1.
    /// </summary>
    public readonly sprite_script map_no_way_2_sprite_script = walls(2);
    public readonly sprite_script map_no_way_3_sprite_script = walls(3);
    public readonly sprite_script map_no_way_4_sprite_script = walls(4);
    public readonly sprite_script map_no_way_5_sprite_script = walls(5);
    /// <summary>By zone, then by the sides on which the road goes on: 1 up, 2 right, 4 down, 8 left, added together.</summary>
    public readonly sprite_script[] map_road_sprite_script = [new([]), roads(1), roads(2), roads(3), roads(4), roads(5)];
    /// <summary>
    /// Zones count from 1 to 5 and index 0 is empty, which matches the road sets, where entry 0
    /// holds no pictures.
    /// </summary>
    public readonly sprite_script zone_sprite_script = new("stages/zone/{0}", 1..6);
    public readonly sprite_script zone_card_sprite_script = new("stages/card/{0}", 1..6);
    public readonly sprite_script zone_strip_sprite_script = new("stages/strip/{0}", 1..6);
    /// <summary>
    /// Cells 1 to 13 have an icon, and index 0 is empty.
    /// </summary>
    public readonly sprite_script map_select_pop_icon_sprite_script = new("icons/cell/{0}", 1..14);
    /// <summary>
    /// Only grounds 1 to 3 exist, so a cell number from the set above cannot be used as an index
    /// here.
    /// </summary>
    public readonly sprite_script map_select_pop_icon_bg_sprite_script = new("icons/cell/ground_{0}", 1..4);
    public readonly sprite_script search_dummy_sprite_script = new("stages/search_{0}/dummy", 1..6);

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
    public readonly Picture map_rader_scan_sprite = Pictures.Find("icons/map/radar");
    public readonly Picture map_hp_zone_sprite = Pictures.Find("icons/map/hp_zone");
    public readonly Picture map_dna_zone_sprite = Pictures.Find("icons/map/dna_zone");
    public readonly Picture map_puzzle_SpriteRenderer = Pictures.Find("icons/map/puzzle");
    public readonly Picture map_puzzle_hint_SpriteRenderer = Pictures.Find("icons/map/puzzle_hint");
    /// <summary>
    /// Fog has three pictures: plain, deep and marked.
    /// </summary>
    public readonly Picture map_hide_SpriteRenderer = Pictures.Find("icons/map/fog");
    public readonly Picture map_hide_deep = Pictures.Find("icons/map/fog_deep");
    public readonly Picture map_hide_what_SpriteRenderer = Pictures.Find("icons/map/fog_marked");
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

    public readonly sprite_script bg_line_sprite_script = new("ui/select/{0}", 12);
    /// <summary>
    /// Only shot_0 and shot_1; unlike the sets below that are built from ranges, the numbering
    /// begins with 0.
    /// </summary>
    public readonly sprite_script monster_bullet_sprite_script = new("effects/enemy/shot_{0}", 2);
    /// <summary>
    /// Blocks 1 to 3; index 0 is empty.
    /// </summary>
    public readonly sprite_script ice_sprite_script = new("effects/ice/block_{0}", 1..4);
    /// <summary>
    /// The pattern has no place for a number, so formatting returns the same name each time. The
    /// set is eight entries of one disc, and every index from 0 to 7 reads the same picture.
    /// </summary>
    public readonly sprite_script ground_red_sprite_script = new("effects/mark/disc", 8);
    /// <summary>
    /// Skill icons are the hunters' faces, so this set is read by face number.
    /// </summary>
    public readonly sprite_script skill_icon_sprite_script = new("icons/faces/{0:00}", faces);
    /// <summary>
    /// Axes, bombs and daggers are numbered 1 to 3 alike, so one number can choose among any of the
    /// three sets; index 0 is empty.
    /// </summary>
    public readonly sprite_script battle_axe_sprite_script = new("effects/thrown/axe_{0}", 1..4);
    public readonly sprite_script battle_bomb_sprite_script = new("effects/thrown/bomb_{0}", 1..4);
    public readonly sprite_script battle_dagger_sprite_script = new("effects/thrown/dagger_{0}", 1..4);

    /// <summary>
    /// Two tiles for each first number from 1 to 5. They are single fields, so code must pick one
    /// by its name and cannot compute an index.
    /// </summary>
    public readonly Picture bg_1_1 = Pictures.Find("stages/bg_1_1/tile");
    public readonly Picture bg_1_2 = Pictures.Find("stages/bg_1_2/tile");
    public readonly Picture bg_2_1 = Pictures.Find("stages/bg_2_1/tile");
    public readonly Picture bg_2_2 = Pictures.Find("stages/bg_2_2/tile");
    public readonly Picture bg_3_1 = Pictures.Find("stages/bg_3_1/tile");
    public readonly Picture bg_3_2 = Pictures.Find("stages/bg_3_2/tile");
    public readonly Picture bg_4_1 = Pictures.Find("stages/bg_4_1/tile");
    public readonly Picture bg_4_2 = Pictures.Find("stages/bg_4_2/tile");
    public readonly Picture bg_5_1 = Pictures.Find("stages/bg_5_1/tile");
    public readonly Picture bg_5_2 = Pictures.Find("stages/bg_5_2/tile");
    public readonly Picture bg_grid_1 = Pictures.Find("stages/grid/1");
    public readonly Picture bg_grid_2 = Pictures.Find("stages/grid/2");
    public readonly Picture bg_grid_3 = Pictures.Find("stages/grid/3");
    public readonly Picture bg_grid_4 = Pictures.Find("stages/grid/4");
    public readonly Picture bg_grid_5 = Pictures.Find("stages/grid/5");

    // ---- numbers, puzzles, team level

    public readonly sprite_script num_blue_sprite_script = new("icons/digit_blue/{0}", 10);
    /// <summary>
    /// Ten pictures from 0 to 9, so a digit is its own index.
    /// </summary>
    public readonly sprite_script num_yellow_sprite_script = new("icons/digit/{0}", 10);
    /// <summary>
    /// The puzzle sets come in pairs, "glyph" for the hint and "glyph_in" for the input. Both of a
    /// pair have the same numbering, so one value reads its picture in either; change their counts
    /// together.
    /// </summary>
    public readonly sprite_script puzzle_hint_num_sprite_script = new("icons/glyph/number_{0}", 10);
    public readonly sprite_script puzzle_in_num_sprite_script = new("icons/glyph_in/number_{0}", 10);
    public readonly sprite_script puzzle_hint_string_sprite_script = new("icons/glyph/string_{0}", 10);
    public readonly sprite_script puzzle_in_string_sprite_script = new("icons/glyph_in/string_{0}", 10);
    /// <summary>
    /// Arrows run from 0 to 4, with a real picture at 0.
    /// </summary>
    public readonly sprite_script puzzle_hint_arrow_sprite_script = new("icons/glyph/arrow_{0}", 5);
    public readonly sprite_script puzzle_in_arrow_sprite_script = new("icons/glyph_in/arrow_{0}", 5);
    /// <summary>
    /// Only 1 and 2 have pictures. Index 0 is empty, so a value counted from 0 needs one added.
    /// </summary>
    public readonly sprite_script puzzle_hint_ox_sprite_script = new("icons/glyph/ox_{0}", 1..3);
    public readonly sprite_script puzzle_in_ox_sprite_script = new("icons/glyph_in/ox_{0}", 1..3);
    public readonly sprite_script puzzle_hint_updown_sprite_script = new("icons/glyph/updown_{0}", 1..3);
    public readonly sprite_script puzzle_in_updown_sprite_script = new("icons/glyph_in/updown_{0}", 1..3);
    public readonly sprite_script puzzle_onoff_btn_sprite_script = new("icons/glyph_in/toggle_{0}", 1..3);
    /// <summary>
    /// Days 1 to 7, with index 0 empty; the set below has the same numbers for the off state.
    /// </summary>
    public readonly sprite_script day_on_sprite_script = new("icons/day/{0}", 1..8);
    public readonly sprite_script day_off_sprite_script = new("icons/day_off/{0}", 1..8);
    /// <summary>
    /// Off and on share the numbers 0 to 9, so a level keeps its index when its state changes.
    /// </summary>
    public readonly sprite_script team_lv_icon_off_sprite_script = new("icons/team/off_{0}", 10);
    public readonly sprite_script team_lv_icon_on_sprite_script = new("icons/team/on_{0}", 10);

    /// <summary>
    /// The same name that fills the gaps in the numbered sets.
    /// </summary>
    public readonly Picture empty_sprite = Pictures.Find("empty");

    /// <summary>Drawn by a number from 0 to 4.</summary>
    static sprite_script walls(int zone, int looks = 5) => new(Enumerable.Range(1, looks).Select(look => $"stages/wall_{zone}/{look}"));

    /// <summary>
    /// The four sides add up to 15 at most, so 16 pictures cover each combination and the sum is
    /// the index: a road going up and down is 1 + 4 and reads picture 5, and 0 is a cell with no
    /// way on.
    /// </summary>
    static sprite_script roads(int zone) => new(Enumerable.Range(0, 16).Select(sides => $"stages/road_{zone}/{sides}"));

    /// <summary>
    /// Runs after the fields are filled, so whoever finds the instance set finds all pictures in
    /// place.
    /// </summary>
    public override void FirstFrame() => sprite_manager_singlton = this;
}
