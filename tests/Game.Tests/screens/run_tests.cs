using Showcase;

/// <summary>The whole road, played by taps alone: from the camp over map and battles back to it.</summary>
public class run_tests
{
    public run_tests() => static_state.restore();

    [Fact]
    public void runs_lead_from_the_camp_to_the_camp_and_can_be_stored_anywhere()
    {
        var player = new run_player();
        player.begin(seed: 3);
        for (int run = 3; run < 5; run++) player.play(run, most_minutes: 8);
        Assert.Empty(player.troubles);
        Assert.True(player.won > 5, $"{player.won} battles won in {player.game_minutes:0} minutes");
    }
}
