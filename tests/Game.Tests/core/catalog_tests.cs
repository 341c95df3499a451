/*
 * Checks the tables that turn a hunter, weapon or piece of armour, given as a text or by tier,
 * class and level, into skins and numbers. The catalogue doesn't return its answers but leaves
 * them in fields, many of them static, and the tests read them there after each call. A name it
 * doesn't know leaves the earlier answer standing, so the order of calls matters.
 */
using System.Numerics;
using Game;

public class catalog_tests : game_test
{
    static skin_manager catalog => skin_manager.skin_manager_singlton;

    [Theory]
    [InlineData("man_pistol*1n_weap/man/pistol_b_1_x", "friend_01_b")]
    [InlineData("man_pistol*1n_weap/man/pistol_c_1_x,", "friend_01_c")]
    [InlineData("man_pistol*1n_weap/man/pistol_d_1_x", "friend_01_a")]
    [InlineData("man_pistol*1n_armo/pistol_b_1_x", "friend_01_a")]
    [InlineData("robot_redbull", "friend_24_a")]
    public void a_hunter_wears_what_it_carries(string hunter, string skin)
    {
        // The letter after the weapon's name picks the skin: b and c have their own, d falls back
        // to a. The same letter on armour changes nothing, and a comma at the end does no harm.
        catalog.skin_and_power_set(hunter);
        Assert.Equal(skin, catalog.select_skin_name);
    }

    [Fact]
    public void faces_and_types_go_by_kind()
    {
        catalog.small_face_set("hunter_girl_sniper");
        // An unknown name must leave the three values of the sniper untouched.
        catalog.small_face_set("nobody");
        Assert.Equal((12, 2, 1), (catalog.select_face_num, skin_manager.small_face_man_type_int, skin_manager.small_face_weap_type_int));

        catalog.skin_and_power_set("man_pistol");
        catalog.skin_and_power_set("man_axe");
        Assert.Equal(new Vector3(55, 0, 0), catalog.select_shot_fire_vector_3);
    }

    [Theory]
    [InlineData("girl_shotgun", 4, 10, 0)]
    [InlineData("man_pistol", 7, 80, 10)]
    [InlineData("man_axe", 5, 0, 0)]
    [InlineData("girl_heal", 2, 0, 5)]
    [InlineData("girl_uzi", 6, 30, 10)]
    public void hunters_grow_with_their_level(string kind, int level, int attack, int speed)
    {
        inven_script.chk_man_lv = level;
        // The level is set before the lookup that uses it, and both bonuses are cleared so that
        // nothing is left from an earlier test.
        inven_script.lv_plus_atk = inven_script.lv_plus_atkspeed = 0;
        catalog.skin_and_power_set(kind);
        Assert.Equal((attack, speed), (inven_script.lv_plus_atk, inven_script.lv_plus_atkspeed));
    }

    [Theory]
    [InlineData("man/pistol", "a", 1, 2)]
    [InlineData("man/pistol", "a", 3, 10)]
    [InlineData("man/pistol", "a", 5, 27)]
    [InlineData("girl_sniper", "a", 5, 51)]
    public void weapons_by_class(string kind, string tier, int item_class, int power)
    {
        catalog.item_weap_sprite_chk(kind, tier, item_class);
        catalog.item_weap_sprite_chk("robot/redbull", "e", 5);       // has no such weapon: the last worth stays
        // The two calls are told apart here: the power is still that of the first, while 24 and 2
        // are the same for all rows and come from the second.
        Assert.Equal((power, 24, 2), (skin_manager.item_weap_power_origin, skin_manager.weap_man_num, catalog.weap_type_icon_num));
    }

    [Theory]
    [InlineData("b", 1, new[] { 3, 4, 5, 6, 7, 9, 10 }, new[] { 3, 4, 5, 7, 8, 9, 10 })]
    [InlineData("d", 1, new[] { 5, 6, 8, 9, 10, 11 }, new[] { 5, 7, 8, 10, 11, 13 })]
    [InlineData("e", 1, new[] { 6, 7, 9, 10, 12, 13 }, new[] { 6, 8, 9, 11, 13, 15 })]
    [InlineData("a", 5, new[] { 17, 18 }, new[] { 17, 18 })]
    [InlineData("f", 5, new[] { 1, 1 }, new[] { 1, 1 })]
    public void armour_and_packs_grow_with_their_level(string tier, int item_class, int[] defence, int[] hit_points)
    {
        // Levels count from 1 and the arrays from 0, so level 4 of tier b compares with index 3: 6
        // defence and 7 hit points. Both arrays of a row need the same length.
        for (int level = 1; level <= defence.Length; level++)
        {
            catalog.item_armo_def_chk(tier, item_class, level);
            catalog.item_pack_hp_chk(tier, item_class, level);
            // The level stands on both sides only to show up in the message when a row fails.
            Assert.Equal((level, defence[level - 1], hit_points[level - 1]), (level, skin_manager.item_armo_def_origin, skin_manager.item_pack_hp_origin));
        }
    }
}
