/*
 * Drives the hunter selection screen by taps on named elements and checks when the map button
 * really starts a run. open jumps straight into zone selection with a chosen difficulty, and
 * choose picks each hunter by tapping the portrait and then the select button. An active
 * game.all_black_obj is the sign that the start was accepted. The last test leaves out open and
 * comes through the home screen, so it covers the path that open cuts short.
 */
using Engine;
using Game;

/// <summary>Choosing the hunters of a new run.</summary>
public sealed class hunter_choice_tests : game_test
{
    player_select_script screen => game.player_select_manager_player_select_script;

    /// <summary>
    /// Owned hunters, difficulty and game state are set before the popup opens. robot_redbull is
    /// missing from the owned list, which the test about looking for a hunter relies on.
    /// </summary>
    void open(bool hard)
    {
        run(2);                                              // the first fade is over
        game_manager.hunter_get_string = "man_pistol,girl_uzi,man_roket,,girl_shotgun,man_axe,girl_heal";
        ui_script.hard_mode_int = hard ? 2 : 1;
        game_manager.game_state = states.zone_select;
        game.ui_manager_ui_script.zone_select_pop.Active = true;
        screen.player_select_pop_open();
    }

    void choose(params string[] kinds)
    {
        foreach (string kind in kinds)
        {
            tap(kind);
            tap("player_select_pop_select_btn_text");
        }
    }

    [Fact]
    public void a_run_needs_a_leader_who_begins_in_full_health()
    {
        open(hard: false);
        tap("map_btn");
        Assert.False(game.all_black_obj.Active);

        choose("girl_uzi", "man_axe");                       // the second one takes the place of the first
        tap("map_btn");
        run(0.2);
        Assert.Equal(("man_axe", "", 1), (game.man_1_string, game.man_2_string, game.man_1_hunter_script.man_lv));
        Assert.True(game.man_1_hunter_script.hp_now > 1 && game.man_1_hunter_script.hp_now == game.man_1_hunter_script.hp_max);
        Assert.True(game.all_black_obj.Active);
    }

    [Fact]
    public void a_hard_run_needs_five_different_ones()
    {
        open(hard: true);
        choose("man_pistol", "girl_uzi", "man_roket", "girl_shotgun");
        // girl_uzi already stands in the squad, so she must not be selectable a second time; four
        // hunters are then too few for a hard run.
        tap("girl_uzi");
        Assert.False(can_see("player_select_pop_select_btn_text"));
        tap("player_select_pop_close_btn_text");
        tap("map_btn");
        Assert.False(game.all_black_obj.Active);

        // Slot 3 holds man_roket. Once he is out, the next choice fills that gap, so man_axe lands
        // in slot 3 and girl_heal in slot 5.
        tap("player_team_skel_set/slot_3");
        tap("out");
        choose("man_axe", "girl_heal");
        Assert.Equal(["man_pistol", "girl_uzi", "man_axe", "girl_shotgun", "girl_heal"], game.man_string[1..6]);
        tap("map_btn");
        run(0.1);
        Assert.True(game.all_black_obj.Active);
    }

    [Fact]
    public void who_has_not_joined_can_only_be_looked_for()
    {
        open(hard: false);
        tap("robot_redbull");
        Assert.True(can_see("how_get_pop") && !can_see("player_view_pop"));
    }

    [Fact]
    public void a_run_begins_on_the_map()
    {
        run(2);
        tap("home/zone_select");
        tap("zone_1");
        tap("select");
        choose("girl_uzi");
        tap("map_btn");
        run(3);
        Assert.Equal((states.map, 1, "girl_uzi"), (game_manager.game_state, game_manager.zone_now_int, game.man_1_string));
        Assert.True(game.map_manager_map_script.canvas_map.Active && !screen.player_select_pop.Active && !can_see("zone_select_pop"));
    }
}
