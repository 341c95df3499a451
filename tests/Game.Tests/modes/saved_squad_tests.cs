/*
 * Checks saving, viewing, choosing and repairing squads, and the ways between the saved squads and
 * the screens that use them. Looking at a squad loads it into the live slots, so many tests ask
 * whether the previous squad or an empty camp comes back when a screen closes. on_the_map provides
 * a run for the tests that need one. Where stored squads are changed through Settings, begin has
 * to follow so that the game reads them.
 */
using Engine;
using Game;

public class saved_squad_tests : mode_test
{
    /// <summary>
    /// Index 0 is unused, so a slot number from 1 to 5 can be used directly.
    /// </summary>
    static readonly string[] names = ["", "man_pistol", "girl_uzi", "man_roket", "girl_shotgun", "man_machinegun"];

    /// <summary>The map of a run with a squad of five.</summary>
    void on_the_map()
    {
        // Level and health follow the slot number, such as level 3 and health 30 for man_roket in
        // slot 3, so values that land in a wrong slot are noticed.
        for (int slot = 1; slot <= 5; slot++)
        {
            game.man_string[slot] = names[slot];
            game.man_hunter_script[slot].man_lv = slot;
            game.man_hunter_script[slot].hp_now = 10 * slot;
        }
        game.supply_string = "supply_4_hp,";
        game_manager.clear_map_int = 3;
        game_manager.game_state = "map";
        game.map_manager_map_script.canvas_map.Active = true;
    }

    [Fact]
    public void a_squad_is_saved_as_it_was_before_another_one_was_looked_at()
    {
        on_the_map();
        squads.save_squad_pop_open();
        // From here the live slots hold saved squad 1. The saving below must still write the run's
        // squad.
        squads.squad_view_btn_click(1);
        Assert.Equal("girl_sniper", game.man_1_string);

        // Slot 2 is taken, so this call only asks, and the stored text is unchanged until
        // save_squad confirms it.
        squads.save_squad_ruok_pop_open(2);
        Assert.Equal(small, game.save_squad_string[2]);      // asks first
        squads.save_squad();
        squads.save_squad_ruok_pop_open(3);                  // empty: at once
        squads.save_squad_pop_close();

        // The stored form is three blocks, man_string_, man_lv_ and man_hp_, each with five values
        // in slot order and with nothing between one block and the next.
        const string run_squad = "man_string_man_pistol,girl_uzi,man_roket,girl_shotgun,man_machinegunman_lv_1,2,3,4,5man_hp_10,20,30,40,50";
        Assert.Equal((run_squad, run_squad, "supply_4_hp,"), (Settings.GetString("SAVE_SQUAD_STRING_2"), game.save_squad_string[3], game.save_squad_supply_string[3]));
        // After closing, the run's hunters, health and supplies are live again, although another
        // squad was viewed in between.
        Assert.Equal(("man_pistol", 20, "supply_4_hp,", "map"), (game.man_1_string, game.man_2_hunter_script.hp_now, game.supply_string, game_manager.game_state));
    }

    /// <summary>Who is about to leave a run can still save its squad.</summary>
    [Fact]
    public void the_way_out_of_a_run_leads_past_the_saved_squads()
    {
        on_the_map();
        ui.map_out_pop_open();
        run(0.5);
        tap("map_out_pop/window/map_out_pop_save_squad_btn_text");
        // Slot 3 is empty, so a single tap saves without a question.
        tap("squad_3/save");
        tap("main_save_squad/window/close");
        Assert.StartsWith("man_string_man_pistol,girl_uzi", Settings.GetString("SAVE_SQUAD_STRING_3"));
    }

    /// <summary>What the saved squad has collected must not reach the sheets of the bag at the camp.</summary>
    [Theory]
    [InlineData("zone_team_lv")]
    [InlineData("challenge")]
    [InlineData("ranking_dungeon")]
    public void the_squad_of_a_mode_stays_behind_with_its_screen(string screen)
    {
        if (screen == "ranking_dungeon") ranking.ranking_dungeon_pop_open();
        else ui.canvas_open(screen);
        // open_mode is the squad of the mode screen that is open, so the screen has to be opened
        // first.
        save_squard_script.open_mode!.squad_view_detail_click();
        ui.canvas_close("player_chk");
        // Makes sure the bonus was really in force; otherwise the zeros expected after closing
        // would prove nothing.
        Assert.True(supply_script.supply_plus_1_atk > 0);

        if (screen == "challenge") challenge.challenge_close();
        else ui.canvas_close(screen);
        Assert.Equal((0, 0, ""), (supply_script.supply_plus_1_atk, m_bonus_script.special_chk, game.man_1_string));
    }

    /// <summary>Gear is that of today; what was sold is gone, what was found is worn.</summary>
    [Fact]
    public void a_saved_squad_fights_in_its_present_gear()
    {
        // The owned hunters decide the gear: girl_sniper comes out with the weapon listed here,
        // while girl_heal, who is not in the list, comes out without any.
        game_manager.hunter_get_string = "man_pistol,girl_sniper*5S_weap/girl/sniper_a_1_x_x/x/x/x/x,man_axe";
        team.team_lv_open();
        squads.squad_select_data_send();
        Assert.Equal(("girl_sniper*5S_weap/girl/sniper_a_1_x_x/x/x/x/x", "girl_heal", 7, 1), (game.man_1_string, game.man_3_string, game.man_1_hunter_script.man_lv, game.man_1_hunter_script.hp_now));
        Assert.Equal((20, 10), (supply_script.supply_plus_1_atk, supply_script.supply_plus_9_def));
    }

    /// <summary>A look at the squad in detail, and at another saved one, lead back to where they began.</summary>
    [Theory]
    [InlineData("team", "zone_team_lv")]
    [InlineData("challenge", "challenge_lv")]
    [InlineData("ranking", "ranking_dungeon")]
    public void looks_lead_back_to_the_mode(string mode, string state)
    {
        mode_squad squad = mode switch { "team" => team.squad, "challenge" => challenge.squad, _ => ranking.squad };
        squad.open();
        tap("squad/squad_view_detail");
        Assert.Equal(("player_chk", "girl_sniper"), (game_manager.game_state, game.man_1_string));
        // Closing the detail view returns to where it was opened. From the mode screen that is the
        // mode.
        ui.canvas_close("player_chk");
        Assert.Equal((state, true), (game_manager.game_state, squad.is_open));

        tap("squad/squad_select");
        tap("window/squad_2");
        // This time the view was opened from the saved squads, so closing it leads there first,
        // and only closing that list leads back to the mode.
        ui.canvas_close("player_chk");
        Assert.Equal("save_squad_pop", game_manager.game_state);
        tap("main_save_squad/window/close");
        Assert.Equal((state, true, false), (game_manager.game_state, squad.is_open, squads.save_squad_pop_obj.Active));
    }

    /// <summary>What can be read of a damaged squad is shown; one without a leader cannot be chosen.</summary>
    [Theory]
    [InlineData("man_string_man_pistol,girl_uzi", "man_pistol,girl_uzi,,,", "1,1,1,1,1")]
    [InlineData("man_string_man_pistol,nobody*x,man_axe,,man_lv_4,xman_hp_", "man_pistol,,man_axe,,", "4,1,1,1,1")]
    [InlineData("man_lv_4,5,6,7,8", ",,,,", "4,5,6,7,8")]
    [InlineData("?", ",,,,", "1,1,1,1,1")]
    public void damage_leaves_what_is_there(string stored, string hunters, string levels)
    {
        Settings.Set("SAVE_SQUAD_STRING_1", stored);
        begin();
        // The result has five slots whatever the text holds. In the second row the unknown
        // nobody*x becomes an empty slot and man_axe stays in the third; the unreadable level x
        // and the missing ones become 1.
        squad_record squad = squad_record.salvage(stored);
        Assert.Equal((hunters, levels), (string.Join(',', squad.hunters), string.Join(',', squad.levels)));

        // Nothing is asserted here: the list only has to open and close with the damaged text
        // without throwing.
        squads.save_squad_pop_open();
        squads.save_squad_pop_close();
        team.team_lv_open();
        // Looks at the first character of the expected text: a comma there means an empty leader's
        // slot, and then the squad must not be ready.
        Assert.Equal(hunters[0] != ',', team.squad.is_ready);
    }

    [Theory]
    [InlineData("home", false, false)]
    [InlineData("map", true, false)]
    [InlineData("mode", false, true)]
    public void what_can_be_done_with_a_squad_depends_on_where_it_is_looked_at(string from, bool save, bool select)
    {
        if (from == "map") on_the_map();
        if (from == "mode") team.team_lv_open();
        squads.save_squad_pop_open();
        // On the map saving is offered for filled and empty slots alike. In a mode, slot 2 can be
        // chosen but slot 5 cannot, as it holds no squad. At home neither is offered.
        Assert.Equal((save, save, select, false),
            (squads.squad_save_btn[1].Active, squads.squad_save_btn[5].Active, squads.squad_select_btn[2].Active, squads.squad_select_btn[5].Active));
    }

    [Fact]
    public void without_a_saved_squad_only_a_whole_one_may_be_saved()
    {
        Settings.Set("SAVE_SQUAD_STRING_1", "");
        Settings.Set("SAVE_SQUAD_STRING_2", "");
        begin();
        squads.save_squad_pop_open();
        // With nothing stored and no run there is nothing to show, so a notice appears in place of
        // the list.
        Assert.Equal((false, true), (squads.save_squad_pop_obj.Active, ui.no_info_pop.Active));

        // A run with five hunters gives the list a use again, even though the slots are still
        // empty.
        on_the_map();
        squads.save_squad_pop_open();
        Assert.True(squads.save_squad_pop_obj.Active);
    }
}
