/*
 * Covers artifacts from drop to screen: how copies are stored, what bonus they add, what the
 * screen tells, and which ones a zone can drop. What is owned is one comma-separated string of
 * entries such as "artifact_3_2", meaning number 3 with 2 copies. The tests write that string
 * directly and then go through the insert, open or drop methods. The screen opens only when
 * something is owned, and lock_ui_chk has to run after the string was changed by hand to unlock
 * it.
 */
using System.Text.RegularExpressions;
using Engine;
using Game;

public sealed class artifact_tests : game_test
{
    public artifact_tests() => run(1);                       // the first picture fades in

    artifact_script artifacts => game.artifact_manager_script;

    [Fact]
    public void a_copy_goes_to_the_end_and_its_bonus_counts_at_once()
    {
        // Number 3 moves from the front to the end with its count raised to 3, and number 1 is
        // added with a count of 1. The entry "broken" is kept but brings nothing: defence is 3 × 2
        // = 6, attack is 2 from number 10 plus 2 from number 1.
        game.artifact_string = "artifact_3_2,broken,artifact_10_1";
        artifacts.artifact_insert("artifact_3");
        artifacts.artifact_insert("artifact_1");
        Assert.Equal("broken,artifact_10_1,artifact_3_3,artifact_1_1", Settings.GetString("ARTIFACT_STRING"));
        Assert.Equal((6, 4), (artifact_script.artifact_def_plus_int, artifact_script.artifact_atk_plus_int));
    }

    /// <summary>One copy of each: what it tells, and what it brings.</summary>
    [Fact]
    public void every_artifact_brings_what_it_tells()
    {
        // Compared as one text joined with "\n", so a changed description, bonus or maximum shows
        // up as a differing line. The literal takes its line breaks from this source file, which
        // therefore has to use plain "\n" too.
        const string expected = """
            1: Increase ATK +2%, 1 / 15
            2: Increase HP +2%, 1 / 15
            3: Increase DEF +2%, 1 / 15
            4: Increase ATK +1%, 1 / 30
            5: Increase HP +1%, 1 / 30
            6: Increase CRI ATK +2%, 1 / 15
            7: Increase DEF +1%, 1 / 30
            8: Male Hunter ATK +3%, 1 / 15
            9: Robot Hunter ATK +3%, 1 / 15
            10: Increase ATK +2%, 1 / 15
            11: Female Hunter ATK +3%, 1 / 15
            12: Obtain advanced item rate +1%, 1 / 10
            13: Flame Weapon ATK +2%, 1 / 15
            14: Ice Weapon ATK +2%, 1 / 15
            15: Electronic Weapon ATK +2%, 1 / 15
            16: Increase DEF +2%, 1 / 10
            17: Increase ATK +2%, 1 / 10
            18: Increase HP +2%, 1 / 10
            19: Boss damage increase +2%, 1 / 15
            20: Boss damage increase +2%, 1 / 15
            21: Boss damage increase +2%, 1 / 15
            22: Boss damage increase +2%, 1 / 15
            23: Boss damage increase +2%, 1 / 15
            """;
        var told = new List<string>();
        for (int number = 1; number <= 23; number++)
        {
            // Just one artifact is owned per pass, so the total of all bonuses must read exactly
            // like the description of that artifact.
            game.artifact_string = $"artifact_{number}_1";
            ui_script.ui_script_singlton.lock_ui_chk();
            artifacts.artifact_canvas_open();
            artifacts.artifact_click(number);
            // Only the first line of the description counts, and the markup tags are cut out
            // because the two texts may be styled differently.
            string view = Regex.Replace(artifacts.artifact_view_pop_info.Text.Split('\n')[0], "<[^>]+>", "");
            Assert.Equal(view, Regex.Replace(artifacts.artifact_all_text.Text, "<[^>]+>", ""));
            told.Add($"{number}: {view}, {artifacts.artifact_view_pop_max_count.Text}");
        }
        Assert.Equal(expected, string.Join('\n', told));
    }

    [Fact]
    public void the_screen_tells_what_is_owned_and_what_it_brings()
    {
        // Numbers 1 and 4 both raise attack and share a line: 15 × 2% + 2 × 1% = 32%. Number 8
        // gives 3 × 3% = 9% on a line of its own.
        game.artifact_string = "artifact_8_3,artifact_4_2,artifact_1_15";
        ui_script.ui_script_singlton.lock_ui_chk();
        tap("artifact");
        string[] lines = artifacts.artifact_all_text.Text.Split('\n');
        Assert.Equal(2, lines.Length);
        Assert.Contains("+32%", lines[0]);
        Assert.Contains("+9%", lines[1]);

        tap("artifact_8");
        Assert.Contains("+9%", artifacts.artifact_view_pop_info.Text);
        Assert.Equal("3 / 15", artifacts.artifact_view_pop_max_count.Text);

        // Number 2 is not owned and stays hidden; number 1 has 15 of 15 copies and carries the
        // mark for a full one.
        Assert.False(can_see("artifact_2"));
        Assert.True(artifacts.artifact_max_list[1].Active);
        artifacts.artifact_canvas_close();
        Assert.Equal(states.home, game_manager.game_state);
    }

    [Fact]
    public void without_artifacts_the_screen_stays_locked()
    {
        tap("artifact");
        Assert.False(artifacts.canvas_artifact.Active);
        Assert.Equal(states.home, game_manager.game_state);
    }

    /// <summary>What many drops leave at the boss, by the artifacts that are full already.</summary>
    [Theory]
    [InlineData(2, true, "artifact_10_15", "artifact_20 artifact_6 artifact_8")]
    [InlineData(5, false, "", "artifact_16 artifact_17 artifact_18")]
    [InlineData(1, false, "artifact_1_15,artifact_2_15,artifact_3_15", "gear")]
    public void each_zone_has_its_artifacts_until_they_are_full(int zone, bool hard, string owned, string dropped)
    {
        game_manager.zone_now_int = zone;
        ui_script.hard_mode_int = hard ? 2 : 1;
        map_script.map_select_string = "boss";
        var seen = new SortedSet<string>();
        // Repeated so that each possible artifact gets its chance to turn up; a single drop would
        // show only part of the zone's list.
        for (int i = 0; i < 60; i++)
        {
            game.artifact_string = owned;                    // the squad takes along what is in the air
            artifacts.artifact_drop();
            // The sorted set removes duplicates and fixes the order, which makes the result
            // independent of the order of the drops. Whatever is not an artifact is recorded as
            // "gear", the outcome when all artifacts of the zone are full.
            seen.UnionWith(Scenes.Root.all<item_script>().Where(static item => item.Object.Active)
                .Select(static item => item.Object.Name.StartsWith("artifact_", StringComparison.Ordinal) ? item.Object.Name : "gear"));
            item_manager.item_manager_sington.item_all_hide();
        }
        Assert.Equal(dropped, string.Join(' ', seen));
    }

    /// <summary>
    /// The value is "one in so many", so smaller means more frequent. The steps are uneven: stages
    /// 4 and 9 share the first ten yet give 50 and 45, and from stage 49 to 50 it falls only from
    /// 25 to 24.
    /// </summary>
    [Theory]
    [InlineData(4, 50)]
    [InlineData(9, 45)]
    [InlineData(10, 40)]
    [InlineData(49, 25)]
    [InlineData(50, 24)]
    [InlineData(89, 21)]
    [InlineData(99, 20)]
    public void artifacts_grow_more_frequent_with_every_ten_stages(int stage, int one_in) => Assert.Equal(one_in, team_level_battle.artifact_one_in_at(stage));
}
