/*
 * Draws many random items and checks their records against patterns and ranges, then the names and
 * artifact counts that go with them. The item_manager singleton does the drawing: item_string_set
 * leaves its result in item_string, and the static zone, game state and team stage decide which
 * makes can come. Tests set those values before drawing. The samples are large enough for the rare
 * outcomes to turn up, so both missing and surplus values are noticed.
 */
using Game;

/// <summary>New items: their records are saved and read for years, so they must be well formed.</summary>
public class item_tests : game_test
{
    const string weapon = @"weap/(man/pistol|girl/uzi)", option = @"/[a-g]\d+";

    static item_manager items => item_manager.item_manager_sington;

    /// <summary>
    /// Items are drawn only while the sequence is being read, and every pass draws new ones. The
    /// text must be taken right after each call, because the next call overwrites item_string.
    /// </summary>
    IEnumerable<string> made(int item_class) => Enumerable.Range(0, 400).Select(_ =>
    {
        items.item_string_set(item_class);
        return items.item_string;
    });

    /// <summary>
    /// Class 2 has one rolled option, class 3 two, and classes 4 and 5 three. Class 4 adds one
    /// special and class 5 two: skill with a second one on a weapon, or two of the item's own kind
    /// on armour and packs.
    /// </summary>
    [Theory]
    [InlineData(1, "")]
    [InlineData(2, $"_0{option}")]
    [InlineData(3, $"_0{option}{option}")]
    [InlineData(4, $"_0{option}{option}{option}/(skill|(armo|pack)[a-j])")]
    [InlineData(5, $"_0{option}{option}{option}/(skill/(atk|synergy|weapa)|armo[a-j]/armo[a-j]|pack[a-j]/pack[a-j])")]
    public void a_record_has_the_options_of_its_class(int item_class, string options)
    {
        items.item_man_now_string_list.Clear();
        items.item_man_now_string_list.AddRange(["man_pistol", "girl_uzi"]);
        game_manager.zone_now_int = 5;
        // ToArray fixes the 400 records, so that the checks below look at the same items instead
        // of drawing new ones each time.
        string[] records = made(item_class).ToArray();
        Assert.All(records, record => Assert.Matches($"^{item_class}N_({weapon}_[bc]|(armo|pack)_[a-e])_1_x{options}$", record));
        // With an even chance for weapons 200 are expected, with a standard deviation of 10, so
        // the bounds leave five deviations on either side.
        Assert.InRange(records.Count(record => record.Contains("_weap/")), 150, 250);
        Assert.All(["weap/man/pistol", "weap/girl/uzi", "_armo", "_pack"], kind => Assert.Contains(records, record => record.Contains(kind)));
    }

    [Theory]
    [InlineData("weap", "bdef")]
    [InlineData("armo", "abcg")]
    [InlineData("pack", "aceg")]
    public void options_fit_the_kind_and_stay_in_their_range(string kind, string letters)
    {
        var ranges = new Dictionary<char, (int, int)> { ['a'] = (5, 15), ['b'] = (5, 15), ['c'] = (5, 15), ['d'] = (15, 30), ['e'] = (10, 30), ['f'] = (20, 40), ['g'] = (20, 40) };
        var drawn = new List<string>();
        // The smallest and largest values must both turn up. Four letters share 2000 draws, about
        // 500 each if they are equally likely, and the widest range has 21 values, which makes
        // some 24 draws for each value.
        for (int i = 0; i < 2000; i++) drawn.Add(item_manager.new_option(kind));
        Assert.Equal(letters, string.Concat(drawn.Select(text => text[0]).Distinct().Order()));
        foreach (var of_letter in drawn.GroupBy(text => text[0], text => int.Parse(text[1..])))
            Assert.Equal(ranges[of_letter.Key], (of_letter.Min(), of_letter.Max()));
    }

    /// <summary>
    /// The team stage outweighs the zone: stage 20 in zone 5 gives only make a, while stage 81 in
    /// zone 1 reaches e. The shop offers the makes a to e even in zone 1.
    /// </summary>
    [Theory]
    [InlineData("battle", 1, 0, "a", "a")]
    [InlineData("battle", 3, 0, "ab", "abc")]
    [InlineData("battle", 5, 0, "bc", "abcde")]
    [InlineData("shop", 1, 0, "abc", "abcde")]
    [InlineData("battle", 5, 20, "a", "a")]
    [InlineData("battle", 1, 81, "abc", "bcde")]
    public void later_zones_and_stages_have_better_makes(string state, int zone, int team_stage, string weapons, string gear)
    {
        game_manager.game_state = state;
        game_manager.zone_now_int = zone;
        if (team_stage > 0) battle_mode.now = new team_level_battle();
        team_lvup_script.select_team_lv_battle_int = team_stage;
        // Cut at the underscores, a record has its make at index 2. The slashes in a weapon's path
        // don't shift it.
        ILookup<bool, string> makes = made(1).ToLookup(record => record.Contains("weap"), record => record.Split('_')[2]);
        Assert.Equal((weapons, gear), (string.Concat(makes[true].Distinct().Order()), string.Concat(makes[false].Distinct().Order())));
    }

    [Fact]
    public void weapons_drop_for_the_squad_and_the_shop_has_them_for_all_owned_hunters()
    {
        game_manager.hunter_get_string = "girl_uzi*1N_armo_a_1_x,man_axe,man_roket";
        game.man_hunter_script[1].weapon_name = "girl_uzi";
        (game.man_string[3], game.man_hunter_script[3].weapon_name) = ("man_axe", "man_axe");
        items.item_drop_man_now_chk();
        Assert.Equal(["girl_uzi", "man_axe"], items.item_man_now_string_list);

        game_manager.game_state = states.shop;
        items.item_drop_man_now_chk();
        // Owned hunters are listed by name alone; the armour written behind girl_uzi is cut off.
        Assert.Equal(["girl_uzi", "man_axe", "man_roket"], items.item_man_now_string_list);
    }

    [Theory]
    [InlineData("5N_weap/girl/uzi_c_1_x_0/d22", "Strong SMG")]
    [InlineData("1S_armo_e_3_x", "Metal armor")]
    [InlineData("supply_14_fireatk", "Zipper lighter")]
    [InlineData("artifact_4", "Lantern")]
    public void everything_has_a_name(string what, string name)
    {
        text_script.text_script_singlton.item_name_set(what);
        Assert.Equal(name, text_script.text_script_singlton.select_text.Text);
    }

    [Fact]
    public void a_second_artifact_raises_the_count_and_only_its_own()
    {
        // Each entry is a name, an underscore and a count. artifact_1 is also the beginning of
        // artifact_12, so a search for the bare text could raise the wrong one. The second
        // artifact_1 moves its entry behind artifact_12, with the count 2.
        artifact_script artifacts = game.artifact_manager_script;
        foreach (string name in (string[])["artifact_1", "artifact_12", "artifact_1", "artifact_3"]) artifacts.artifact_insert(name);
        Assert.Equal("artifact_12_1,artifact_1_2,artifact_3_1", game.artifact_string);
        Assert.Equal(1, artifact_script.artifact_magicitem_plus_int);
    }
}
