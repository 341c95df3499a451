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
}
