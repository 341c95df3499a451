/*
 * Checks the rules around a challenge battle: what counts as cleared, when time ends it, who may
 * enter, and that a chosen squad starts a single battle in each mode. The helpers with and fight
 * lead from a saved level to a running battle; the tests then call the scripts directly instead of
 * playing the fight out. Results are read from Settings, static fields and the screen.
 */
using Engine;
using Game;

public class challenge_tests : mode_test
{
    /// <summary>
    /// The level is saved before begin, which starts the game again, so that the new game finds it.
    /// </summary>
    void with(int cleared)
    {
        Settings.Set("CHALLENGE_LV", cleared);
        begin();
        tap("home/challenge");
    }

    /// <summary>
    /// Needs the challenge screen that with opens. The squad gets a million hit points so that no
    /// stray death ends the battle before the test does.
    /// </summary>
    void fight(int stage)
    {
        challenge.slot_click(stage);
        tap("squad/battle");
        reach("battle");
        foreach (hunter_script member in game.man_hunter_script[1..]) member.hp_now = member.hp_max = 1_000_000;
    }

    /// <summary>Kills after the goal change nothing any more, nor does a death: the stage is cleared once.</summary>
    [Fact]
    public void a_stage_is_cleared_once()
    {
        with(cleared: 20);
        fight(23);
        // Called three times, yet the best level has to land on 23, the stage fought, and not move
        // on with each call.
        for (int kill = 0; kill < 3; kill++) ui.battle_clear();
        game.man_1_hunter_script.hp_now = 0;
        game.game_over_start();
        run(1.2);
        Assert.False(challenge.challenge_over_pop_obj.Active);

        reach("challenge_lv");                               // the banner leads back by itself
        Assert.Equal((23, 23, false), (Settings.GetInt("CHALLENGE_LV"), challenge_script.select_challenge_battle_int, challenge_script.challenge_battle_bool));
        Assert.Equal(23, Enumerable.Range(1, 99).Count(stage => challenge.tower.gem_obj[stage].Active));
    }

    [Fact]
    public void a_lower_stage_does_not_lower_the_best()
    {
        with(cleared: 20);
        fight(15);
        ui.battle_clear();
        reach("challenge_lv");
        Assert.Equal((20, 15), (Settings.GetInt("CHALLENGE_LV"), challenge_script.select_challenge_battle_int));
    }

    [Fact]
    public void the_clock_ends_it_at_two_minutes()
    {
        with(cleared: 20);
        fight(21);
        // One second short of 120, so that 2.5 s of play cross the limit. The clear that follows
        // comes too late, and the level stays 20 instead of becoming 21.
        ui_script.battle_time_int = 119;
        run(2.5);
        Assert.Equal((true, "The time is up."), (challenge.challenge_over_pop_obj.Active, challenge.challenge_over_text.Text));
        ui.battle_clear();
        tap("challenge_battle_over_btn_text");
        reach("challenge_lv");
        Assert.Equal(20, game.challenge_lv);
    }

    /// <summary>
    /// Each row fails one condition: the first is offline, the second is online with the id x,
    /// which counts as not signed in.
    /// </summary>
    [Theory]
    [InlineData(false, "player", "game_network_pop")]
    [InlineData(true, "x", "google_no_pop")]
    public void it_needs_the_internet_and_a_signed_in_player(bool online, string id, string pop)
    {
        db_script.online_chk_bool = online;
        option_script.google_id_code = id;
        challenge.challenge_open();
        Assert.Equal((false, true), (challenge.challenge_canvas.Active, can_see(pop)));
    }

    /// <summary>Choosing a squad is enough: the battle begins, and a second tap begins no second one.</summary>
    [Theory]
    [InlineData("team")]
    [InlineData("challenge")]
    [InlineData("ranking")]
    public void a_chosen_squad_goes_into_one_battle(string mode)
    {
        // Zero means that no squad is chosen and replaces the 1 saved by the base class; the game
        // has to begin again to load it.
        foreach (string key in (string[])["TEAM_LV", "CHALLENGE_LV", "RANKING"]) Settings.Set($"SAVE_SQUAD_NUM_{key}", 0);
        begin();
        mode_squad squad = mode switch { "team" => team.squad, "challenge" => challenge.squad, _ => ranking.squad };
        squad.open();
        Assert.True(squad.squad_empty_obj.Active);
        tap("squad/battle");
        Assert.False(squad.start_ing_bool);

        tap("squad/squad_select");
        tap("squad_2/select");
        Assert.Equal((2, "2", false), (squad.num, squad.save_squad_num_text.Text, squad.squad_empty_obj.Active));
        tap("squad/battle");
        if (mode == "ranking") tap("ticket_pop/window/ranking_ticket_my/start");
        Assert.True(squad.start_ing_bool);

        // Read after the start, when a ranking battle has already paid and 3 tickets have become
        // 2. The three further starts must leave tickets, tries and mode flags as they are.
        int tickets = game_manager.ranking_ticket_int, battles = ranking_dungeon_script.rank_score_try_count;
        challenge.challenge_battle_start();
        team.team_lv_battle_start();
        ranking.ranking_battle_start();
        reach("battle");
        Assert.Equal((mode == "ranking" ? 2 : 3, tickets, battles), (game_manager.ranking_ticket_int, game_manager.ranking_ticket_int, ranking_dungeon_script.rank_score_try_count));
        Assert.Equal((mode == "team", mode == "challenge", mode == "ranking"),
            (team_lvup_script.team_lv_battle_bool, challenge_script.challenge_battle_bool, ranking_dungeon_script.ranking_battle_bool));
        Assert.Equal(("man_pistol", ""), (game.man_1_string, game.man_2_string));
    }
}
