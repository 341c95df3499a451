using Engine;
using Game;

public sealed class artifact_tests : game_test
{
    public artifact_tests() => run(1);                       // the first picture fades in

    artifact_script artifacts => game.artifact_manager_script;

    [Fact]
    public void a_copy_goes_to_the_end_and_its_bonus_counts_at_once()
    {
        game.artifact_string = "artifact_3_2,broken,artifact_10_1";
        artifacts.artifact_insert("artifact_3");
        artifacts.artifact_insert("artifact_1");
        Assert.Equal("broken,artifact_10_1,artifact_3_3,artifact_1_1", Settings.GetString("ARTIFACT_STRING"));
        Assert.Equal((6, 4), (artifact_script.artifact_def_plus_int, artifact_script.artifact_atk_plus_int));
    }

    [Fact]
    public void the_screen_tells_what_is_owned_and_what_it_brings()
    {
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
        game.artifact_string = owned;
        var seen = new SortedSet<string>();
        for (int i = 0; i < 60; i++)
        {
            artifacts.artifact_drop();
            seen.UnionWith(Scenes.Root.all<item_script>().Where(static item => item.Object.Active)
                .Select(static item => item.Object.Name.StartsWith("artifact_", StringComparison.Ordinal) ? item.Object.Name : "gear"));
            item_manager.item_manager_sington.item_all_hide();
        }
        Assert.Equal(dropped, string.Join(' ', seen));
    }

    [Theory]
    [InlineData(4, 50)]
    [InlineData(9, 45)]
    [InlineData(10, 40)]
    [InlineData(49, 25)]
    [InlineData(50, 24)]
    [InlineData(89, 21)]
    [InlineData(99, 20)]
    public void artifacts_grow_more_frequent_with_every_ten_stages(int stage, int one_in) => Assert.Equal(one_in, ui_script.artifact_one_in(stage));
}
