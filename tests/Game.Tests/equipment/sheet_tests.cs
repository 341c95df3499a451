/*
 * Checks the figures on a hunter's sheet, from bare values through gear to every other source of
 * bonuses. A hunter is written as a name and his items, joined by stars; player_state_set reads
 * that text, adds up the items and options, and leaves the results in the select_state fields and
 * the labels. The other bonuses come from static fields of several classes, so they must be set
 * before that call. The last tests look at what it does to the squad's own hunters and at gear
 * that can't be read.
 */
using Game;

/// <summary>What gear, supplies and all the other bonuses make of a hunter.</summary>
public sealed class sheet_tests : game_test
{
    const string flame_armour = "5N_armo_a_1_x_0/a5/b6/c7/armoh/armoh";

    inven_script sheet => game.inven_manager_inven_script;

    /// <summary>
    /// Flat values of the items are added first, and the percentages apply to that sum. In the row
    /// with packc, three times 5 % and twice 20 % make 55 %, and 86 hit points become 133. Small
    /// percentages can vanish in rounding: b6 adds 6 % to an attack of 4, which stays 4. The armoh
    /// pair raises the attack of man_flame but not that of man_pistol.
    /// </summary>
    [Theory]
    [InlineData("man_pistol", 60, 4, 3)]
    [InlineData("man_pistol*1N_weap/man/pistol_a_1_x*1N_armo_b_6_x*1N_pack_e_6_x", 75, 7, 12)]
    [InlineData("man_pistol*3S_weap/man/pistol_b_10_x_0/b12/b10", 60, 44, 3)]                      // 4 + 15 + 17 and 22 % of 36
    [InlineData("girl_sniper*5N_weap/girl/sniper_a_1_x_0/d22/e18/f30/skill/weapa", 50, 130, 1)]    // 12 + 53, doubled
    [InlineData("man_flame*" + flame_armour, 63, 3, 20)]                                           // specials: 60 % for fire, 66 % of 2 is 1
    [InlineData("man_pistol*" + flame_armour, 63, 4, 21)]
    [InlineData("man_pistol*5N_pack_a_10_x_0/a5/a5/a5/packc/packc", 133, 4, 3)]                    // 60 + 26 and 55 %
    [InlineData("man_pistol*5N_pack_a_11_x_0/a5/a5/a5/packc/packc", 139, 4, 3)]                    // 60 + 27 and 60 %, with the first star
    [InlineData("man_pistol*5N_pack_a_51_x_0/a5/a5/a5/packc/packc", 229, 5, 4)]                    // five stars: 25 % for all three
    [InlineData("man_pistol*5N_armo_c_many_x_0/a15*1N_pack_a_1_x", 62, 4, 3)]                      // damaged: it counts for nothing
    [InlineData("man_pistol*3N_armo_a_1_x", 60, 4, 10)]                                            // its options are lost, the armour is not
    public void gear_adds_to_a_hunter(string hunter, int hp, int attack, int defence)
    {
        sheet.player_state_set(hunter);
        Assert.Equal((hp, attack, defence), (sheet.select_state_hp, sheet.select_state_atk, sheet.select_state_def));
    }

    /// <summary>
    /// A rolled option is a letter with its amount, while a special has a fixed amount. Some
    /// specials count for one weapon type only: armoe gives 30 with type 6 and nothing with type 2.
    /// Unknown options such as x9 change nothing and raise no error.
    /// </summary>
    [Theory]
    [InlineData("weapa", 1, 100, 0, 0, 0, 0, 0, 0, 0)]
    [InlineData("armoa", 1, 0, 20, 0, 0, 0, 0, 0, 0)]
    [InlineData("packb", 1, 0, 0, 0, 0, 0, 0, 50, 0)]
    [InlineData("armoc", 1, 0, 0, 20, 0, 0, 0, 0, 0)]
    [InlineData("packd", 3, 20, 0, 0, 0, 0, 0, 0, 0)]
    [InlineData("armoe", 6, 30, 0, 0, 0, 0, 0, 0, 0)]
    [InlineData("armoe", 2, 0, 0, 0, 0, 0, 0, 0, 0)]
    [InlineData("packf", 5, 30, 0, 0, 0, 0, 0, 0, 0)]
    [InlineData("armog", 4, 30, 0, 0, 0, 0, 0, 0, 0)]
    [InlineData("armoi", 3, 30, 0, 0, 0, 0, 0, 0, 0)]
    [InlineData("packj", 1, 0, 0, 0, 0, 0, 0, 0, 0.5)]
    [InlineData("synergy", 1, 0, 0, 0, 0, 0, 0, 0, 0)]
    [InlineData("d27", 1, 0, 0, 0, 0, 27, 0, 0, 0)]
    [InlineData("e30", 1, 0, 0, 0, 30, 0, 0, 0, 0)]
    [InlineData("f37", 1, 0, 0, 0, 0, 0, 37, 0, 0)]
    [InlineData("x9", 1, 0, 0, 0, 0, 0, 0, 0, 0)]
    public void every_option_has_its_stat(string option, int weapon_type, int attack, int defence, int hp, int cri_atk, float cri_rate, float speed, float avoid, float headshot)
    {
        // The weapon type must be known before the option is read, because it decides whether some
        // specials count.
        sheet.select_weap_type_int = weapon_type;
        sheet.item_option_power_chk(option);
        Assert.Equal((attack, defence, hp, cri_atk), (inven_script.item_option_atk, inven_script.item_option_def, inven_script.item_option_hp, inven_script.item_option_cri_atk));
        Assert.Equal((cri_rate, speed, avoid, headshot),
            (inven_script.item_option_cri_rate, inven_script.item_option_atk_spd, inven_script.item_option_avoid, inven_script.item_option_headshot));
    }

    /// <summary>
    /// The grades agree with fifths of an option's range, rounded up. As e runs from 10 to 30, e22
    /// lies at 60 % and gets 3; c14 lies at 90 % of 5 to 15 and gets 5. A missing option has grade
    /// 0, and specials have none.
    /// </summary>
    [Theory]
    [InlineData("4N_pack_d_1_x_0/a9/e22/c14/packh", 2, 3, 5)]
    [InlineData("2N_weap/man/pistol_a_1_x_0/d28", 5, 0, 0)]
    [InlineData("3N_armo_a_1_x_0/g28/b7", 2, 1, 0)]
    [InlineData("1N_armo_a_1_x", 0, 0, 0)]
    public void rolled_options_have_a_grade(string item, int first, int second, int third)
    {
        sheet.item_power_set(item);
        Assert.Equal((first, second, third), (inven_script.item_option_class_1, inven_script.item_option_class_2, inven_script.item_option_class_3));
    }

    [Theory]
    [InlineData("man/machinegun", 0.198f)]                   // 0.25 s less 20.7 %: 0.7 from the rolled option
    [InlineData("girl/uzi", 0.993f)]
    public void two_kinds_shoot_faster_with_their_special(string path, float wait)
    {
        // The slash in the weapon's path becomes an underscore in the hunter's name, so each
        // hunter gets a weapon of his own type.
        sheet.player_state_set($"{path.Replace('/', '_')}*5N_weap/{path}_a_1_x_0/f7/b5/b5/skill/atk");
        Assert.Equal(wait, sheet.select_state_atk_speed, 0.0005f);
    }

    [Fact]
    public void all_other_sources_count_too()
    {
        // The 15 counts twice: with the artifact's 30 it makes the 45 % for hit points, and with
        // 20 and 50 the 85 % for attack. boss_atk_plus adds its 10 only against bosses.
        supply_script.supply_plus_13_cross = 15;
        supply_script.supply_plus_17_cri = 3;
        supply_script.supply_plus_18_bomb = 20;
        artifact_script.artifact_hp_plus_int = 30;
        achieve_script.boss_atk_plus = 10;
        team_lvup_script.team_lv_avoid = 3;
        drone_script.drone_man_atk_spd_plus = 25;
        m_bonus_script.member_bonus_atk = 50;
        m_bonus_script.bomb_chk = 3;
        sheet.player_state_set("man_roket");

        // 45 % of 90 hit points are 40.5, which rounds up. 17 attack gain 85 %, against bosses 95 %.
        Assert.Equal((131, 31, 33, 3), (sheet.select_state_hp, sheet.select_state_atk, sheet.select_state_boss_atk, sheet.select_state_def));
        Assert.Equal((4f, 150, 4f), (sheet.select_state_cri_rate, sheet.select_state_cri_atk, sheet.select_state_avoid_rate));
        // The value is the wait between shots in seconds, so a bonus lowers it: 22.5 % off 4
        // seconds leaves about 3.1.
        Assert.Equal(4 - 4 * 22.5f * 0.010001f, sheet.select_state_atk_speed, 0.00001f);
    }

    [Fact]
    public void no_bonus_passes_its_limit()
    {
        // Each bonus alone is over its limit. Both rates stop at 90, and the wait never falls
        // below 0.07, or a large bonus would bring it close to zero.
        supply_script.supply_plus_12_crirate = supply_script.supply_plus_11_avoid = supply_script.supply_plus_7_atkspeed = 95;
        sheet.player_state_set("man_pistol");
        Assert.Equal((90f, 90f, 0.07f), (sheet.select_state_cri_rate, sheet.select_state_avoid_rate, sheet.select_state_atk_speed));
    }

    [Fact]
    public void only_members_of_the_squad_take_up_their_sheet()
    {
        // The second hunter starts with 500 hit points, far above what his sheet will allow, to
        // show that they are cut down to the new maximum of 52.
        hunter_script leader = game.man_hunter_script[1], second = game.man_hunter_script[2];
        (game.man_string[1], game.man_string[2]) = ("man_pistol", "girl_uzi*1N_pack_a_1_x");
        (leader.hp_max, leader.hp_now, leader.my_face_num, second.hp_now, second.man_lv) = (60, 60, 1, 500, 6);

        sheet.player_state_set(game.man_string[2]);
        Assert.Equal((52, 52, 2, 4), (second.hp_max, second.hp_now, second.my_face_num, sheet.select_state_atk));       // 3 and 30 % by its level
        Assert.StartsWith("52<color='#777777'><size='17'> / 52</size></color>", sheet.state_text_hp.Text);
        Assert.Equal("4<color='#5DEC67'><size='17'> (+30%)</size></color>", sheet.state_text_atk.Text);
        Assert.Equal("<color='#5DEC67'>0.90<color='#777777'><size='17'> / SEC</size></color></color>", sheet.state_text_atk_speed.Text);

        // This hunter stands in no squad slot. His sheet is still shown in the labels, but the
        // leader's own values must stay as they were.
        sheet.player_state_set("animal_laser");
        Assert.Equal((60, 60, 1), (leader.hp_max, leader.hp_now, leader.my_face_num));
        Assert.Equal(("40<color='#777777'><size='17'> / 40</size></color>", "20.0%"), (sheet.state_text_hp.Text, sheet.state_text_avoid_rate.Text));
    }

    [Fact]
    public void a_worn_item_that_cannot_be_read_is_taken_off_in_the_inventory()
    {
        const string broken = "1S_armo_a_?_x", whole = "1S_pack_a_1_x";
        // The broken armour belongs to entry 1, the same number that ends the slot name armo1.
        sheet.hunter_string_split = ["man_pistol", $"girl_uzi*{broken}*{whole}"];
        sheet.equip_click("armo1");
        // Only the unreadable item goes; the pack behind it and the other hunter's record stay as
        // they were.
        Assert.Equal(["man_pistol", $"girl_uzi*{whole}"], sheet.hunter_string_split);
    }
}
