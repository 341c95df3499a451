/*
 * Asks text_script for the words that belong to a supply, item, achievement, hunter, level or map
 * cell, and compares them with the expected text. A look-up writes its answer into shared labels
 * or string fields, which the next one may overwrite. Several also take part of their input from
 * static fields, such as the supply level or the achievement counts, so these are set before the
 * call. The last test restarts the game on a pretended device to see which language is chosen.
 */
using Engine;
using Game;

/// <summary>What the look-ups answer; their answers are read right after the call.</summary>
public class text_lookup_tests : game_test
{
    /// <summary>
    /// Looked up at each use, so that after a restart the tests talk to the current instance.
    /// </summary>
    static text_script texts => text_script.text_script_singlton;

    [Theory]
    [InlineData("supply_1_atk", 0, "Knife", "Increase ATK +10%")]
    [InlineData("supply_1", 3, "Knife", "Increase ATK +30%")]
    [InlineData("supply_3", 4, "Red drink", "Dash cooldown reduction")]
    [InlineData("supply_13", 1, "The Cross", "HP +5%, ATK+5%")]
    [InlineData("supply_17", 2, "Arrow", "CRI Chance +2%, CRI Damage +20%")]
    [InlineData("supply_19", 5, "Healing Capsule", "HP recovery every 10 sec +5")]
    [InlineData("supply_0_pp_ad", 0, "Battle Point", "+1 Earn Battle Points")]
    [InlineData("artifact_4", 0, "Lantern", "Increase ATK")]
    public void supplies_and_artifacts_tell_what_they_do(string what, int level, string name, string bonus)
    {
        // The level travels through this static field, not as an argument, and is set back to 0
        // afterwards. Level 0 describes a single pick, +10% for the knife; level 3 gives +30%. The
        // number in the name is enough, as "supply_1" shows.
        player_chk_script.supply_get_count = level;
        texts.item_name_set(what);
        player_chk_script.supply_get_count = 0;
        Assert.Equal((name, bonus), (texts.select_text.Text, texts.select_text_2.Text));
    }

    [Fact]
    public void every_supply_tells_what_two_levels_bring()
    {
        const string expected = """
            1: Increase ATK +20%
            2: Increase movement SPD +10%
            3: Dash cooldown reduction
            4: Increase HP +20%
            5: Increase CRI ATK +40%
            6: HP recovery +10%
            7: Increase ATK SPD +10%
            8: Bullet speed, range +10%
            9: Increase DEF +20%
            10: Obtain advanced item rate +20%
            11: Increased evasion rate +6%
            12: Increase CRI Chance +6%
            13: HP +10%, ATK +10%
            14: Flame Weapon ATK +40%
            15: Ice Weapon ATK +40%
            16: Electronic Weapon ATK +40%
            17: CRI Chance +2%, CRI Damage +20%
            18: Explosive Weapon ATK +40%
            19: HP recovery every 10 sec +2
            20: Earn Battle Point +10%
            24: Robot HP, ATK, DEF +20%
            """;
        // The list is joined with a bare line feed, and a raw string takes its line breaks from
        // the source, so this source has to keep LF endings. A new supply kind needs its own line
        // above, in the order of supply_kind.all.
        Assert.Equal(expected, string.Join('\n', supply_kind.all.Select(static kind => $"{kind.number}: {item_texts.supply_bonus(kind.number, level: 2)}")));
    }

    [Theory]
    [InlineData("1N_armo_a_1_x", "No additional options.")]
    [InlineData("3S_pack_b_1_x_0/b12/d25", "Increase ATK<color='#5DEC67'> +12%</color>\nIncrease CRI Chance<color='#5DEC67'> +2.5%</color>")]
    [InlineData("4S_armo_b_1_x_2/armoj", "<color='#FF9000'>Increase headshot chance for Normal weapon</color>")]
    [InlineData("5S_weap/girl/uzi_c_1_x_0/skill/atk/weapa/synergy",
        "<color='#FF9000'>Skill : Knock down nearby enemies.</color>\n<color='#FF9000'>Basic weapon fire +2.</color>\n"
        + "<color='#FF9000'>Increase ATK +100%</color>\n<color='#FF9000'>Synergy : Heel circle range and time increase.</color>")]
    public void items_list_their_options(string item, string options)
    {
        texts.item_name_set(item);
        Assert.Equal(options, texts.item_option_string);
    }

    /// <summary>Weapons are looked at in the middle of a battle, and fall to the ground there.</summary>
    [Fact]
    public void looking_at_a_weapon_leaves_the_fight_alone()
    {
        // Another hunter's flag is set first, so the test sees both possible harms: clearing what
        // is active in the fight, and switching on the special of the weapon that is only looked
        // at.
        supply_script.item_sp_option_set("man_axe", "synergy");
        texts.item_name_set("5N_weap/girl/uzi_c_1_x_0/b5/e12/f20/skill/synergy");
        Assert.Equal((true, false), (supply_script.man_axe_item_synergy_bool, supply_script.girl_uzi_item_synergy_bool));
    }

    [Theory]
    [InlineData(9, 10, "(10/10)")]
    [InlineData(10, 14, "(14/15)")]
    [InlineData(10, 20, "(15/15)")]
    [InlineData(41, 500, " (500/500) ")]
    [InlineData(41, 900, "(500/500)")]
    public void achievements_count_up_to_their_goal(int number, int count, string progress)
    {
        // One count goes into three counters, so a row needn't say which of them its achievement
        // reads.
        achieve_script.achieve_gate_open = achieve_script.achieve_boss_kill = achieve_script.achieve_item_broken = count;
        texts.achieve_text_set(number);
        Assert.Contains($"<color='#777777'>{progress}</color>", texts.achieve_string_2);
    }

    [Theory]
    [InlineData(1, "Peter", "")]
    [InlineData(7, "Malik", "Obtaine from the tutorial.")]
    [InlineData(10, "Paul", "7-day attendance reward.")]
    [InlineData(16, "Victor", "Clear Zone 3 within 20 minutes.")]
    [InlineData(24, "BR-202 Redbull", "Clear Zone 5 with 4 robots in squad.")]
    public void every_hunter_can_be_won(int face, string name, string way)
    {
        texts.how_get_text_set(face);
        // The name and the way to win the hunter come back in the same two strings the
        // achievements use. The way may be empty, as for the first face.
        Assert.Equal((name, way), (texts.achieve_string_1, texts.achieve_string_2));
    }

    [Theory]
    [InlineData(4, 3, false, "Weapon Upgrade", "Increase ATK range")]
    [InlineData(5, 5, false, "Weapon Upgrade", "Increase ATK +10%")]
    [InlineData(5, 7, false, "Weapon Upgrade", "Increase ATK +30%")]
    [InlineData(23, 6, true, "ATK +30%", "Double shot")]
    public void a_level_up_tells_what_it_brings(int face, int level, bool synergy, string title, string gain)
    {
        texts.friend_lvup_name_set(face, level, synergy);
        Assert.Equal((title, gain), (texts.select_text.Text, texts.select_text_2.Text));
    }

    /// <summary>Called every second of the countdown, it has to name the same stage each time.</summary>
    [Theory]
    [InlineData(1, false, 4, 1, 1)]
    [InlineData(12, false, 4, 11, 12)]
    [InlineData(9, true, 4, 10, 9)]
    [InlineData(10, true, 4, 10, 10)]
    [InlineData(99, true, 99, 99, 99)]
    public void the_countdown_names_the_stage_that_starts(int played, bool won, int abilities, int next, int chosen)
    {
        team_lvup_script.select_team_lv_battle_int = played;
        game.team_lv_get = abilities;
        // The leader's health tells the look-up how the battle ended: above zero is a win.
        game.man_1_hunter_script.hp_now = won ? 1 : 0;
        // Ten calls in a row must not move the stored stage. After a win at 9 the text names 10
        // while the field stays 9; if the field were advanced, each second would name a later
        // stage. At 99 the next stage is 99 again.
        for (int seconds = 10; seconds > 0; seconds--) texts.auto_out_text_set(seconds);
        Assert.Equal(($"It automatically restarts after 1 sec\nNext Stage : {next}", chosen), (texts.auto_out_string, team_lvup_script.select_team_lv_battle_int));
    }

    [Fact]
    public void a_cell_popup_has_words_and_pictures()
    {
        texts.map_select_pop_text_set("power_up");
        Assert.Equal(("Battle Point", "Obtain the battle point box."), (texts.map_select_string_1, texts.map_select_string_2));
        texts.map_select_pop_text_set("hunter");             // shows a face
        // This kind also chooses the icon and its background, which are left in static fields of
        // map_script.
        Assert.Equal(("Combat support.", 8, 3), (texts.map_select_string_1, map_script.map_select_pop_icon_num, map_script.map_select_pop_icon_bg_num));
        texts.map_select_pop_text_set("hunter_man_axe");
        // A cell without a text of its own has to empty the string, or the words of the previous
        // popup would remain.
        Assert.Equal("", texts.map_select_string_1);
    }

    [Fact]
    public void hunters_speak_the_players_language_and_keep_their_names_in_taiwan()
    {
        texts.text_set("TAIWAN");
        texts.friend_text_set(1);
        // Only the speech is translated here; the name stays in Latin letters. In Korean the name
        // is translated too, and the Latin form is kept in a second field, with a space at its
        // end.
        Assert.Equal(("Peter", "您的無人機已準備好使用！"), (text_script.man_name_string, texts.text_string_2));
        texts.text_set("KOREA");
        texts.friend_text_set(14);
        Assert.Equal(("도미닉", "Dominic "), (text_script.man_name_string, text_script.man_name_string_eng));
    }

    [Theory]
    [InlineData("Korean", "", "KOREA", "닫기")]
    [InlineData("German", "", "ENGLISH", "Close")]
    [InlineData("Korean", "JAPAN", "JAPAN", "閉")]
    public void the_first_start_speaks_the_language_of_the_device(string device, string stored, string language, string close)
    {
        Settings.Set("LANGUAGE_STRING", stored);
        DeviceServices before = Device.Services;
        Device.Services = new abroad(device);
        start();
        // Put back before the assertion, so that a failed row can't leave the pretended device to
        // later tests.
        Device.Services = before;
        Assert.Equal((language, close), (Settings.GetString("LANGUAGE_STRING"), texts.of("close_string")));
    }

    /// <summary>
    /// Changes only the reported language; the other services behave as in the base class.
    /// </summary>
    sealed class abroad(string language) : DeviceServices
    {
        public override string SystemLanguage => language;
    }
}
