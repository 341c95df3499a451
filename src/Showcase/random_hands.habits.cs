namespace Showcase;

/// <summary>Habits that belong to no move: double taps on every screen, a look into the options, a rest beside the boxes.</summary>
public sealed partial class random_hands
{
    static readonly string[] leave_alone = ["quit", "cafe", "version", "tutorial"];

    int option_taps;

    /// <summary>A screen's button, now and then by a hand that taps twice.</summary>
    void visit()
    {
        taps_left--;
        if (game_state == states.shop && chance.Next(4) == 0) open_offer_by_keys();
        else if (chance.Next(6) == 0) press_enter();
        else if (chance.Next(3) == 0 && player.tap(find("sell"))) again_soon(press_place);
        else if (player.tap(newcomer() ?? any(chance.Next(1000), stays: true)))
        {
            if (chance.Next(4) == 0) again_soon(press_place);
            pass(chance.Next(4) * 0.3);
        }
        else run_player.press(Key.Escape);
    }

    /// <summary>The second Enter must not buy what the first one has only shown.</summary>
    void open_offer_by_keys()
    {
        Button[] offers = [.. Focus.Reachable.Where(static button => button.Object.Name == "open")];
        if (offers.Length > 0) Focus.LeadTo(offers[chance.Next(offers.Length)]);
        run_player.press(Key.Enter);
        again_soon(static () => run_player.press(Key.Enter));
    }

    void press_enter()
    {
        run_player.press(Key.Enter);
        if (chance.Next(3) == 0) again_soon(static () => run_player.press(Key.Enter));
    }

    void again_soon(Action press)
    {
        frames_pass(chance.Next(1, one_motion - held * 2));
        press();
    }

    /// <summary>Sound, language, account and cloud. False when there is nothing to see.</summary>
    bool look_into_options()
    {
        if (game_state != states.option || option_taps <= 0) return false;

        option_taps--;
        Button[] offered = [.. Focus.Reachable.Where(static button => !leave_alone.Any(button.Object.Name.Contains))];
        if (offered.Length == 0) return false;

        // Half of what can be done here has to be confirmed.
        bool asks = offered.Any(static button => button.Object.Name == "confirm_string");
        if (asks && chance.Next(3) > 0) run_player.press(Key.Enter);
        else if (asks || chance.Next(3) > 0 || !player.tap(chance.Next(2) == 0 ? "cloud_save" : "cloud_load")) player.tap(offered[chance.Next(offered.Length)]);
        if (chance.Next(4) == 0) again_soon(press_place);
        pass(chance.Next(3) * 0.5);
        return true;
    }

    /// <summary>What a player does on the map or after a win instead of going on.</summary>
    bool lingers()
    {
        // A find is announced, and another window comes to the front.
        if (game_state == states.battle && game.achieve_manager_achieve_script.pop_achieve.Active && chance.Next(3) == 0)
        {
            look_away();
            pass(0.2);
        }
        else if (game_state is states.map or states.home && chance.Next(30) == 0 && player.tap("option_btn")) option_taps = chance.Next(2, 14);
        else if (game_state is states.map or states.map_select && chance.Next(12) == 0) taps_left = chance.Next(2, 12);
        else if (game_state == states.battle && ui_script.battle_clear_bool && game.box_select_manager_script.box_obj.Active && chance.Next(40) == 0)
        {
            walk_to_a_box();
        }
        else if (game_state == states.map && game.man_1_hunter_script.hp_now == 0 && chance.Next(2) == 0)
        {
            // Nobody can lead the squad, and the player tries all the same.
            if (!player.tap(find("reach"))) return false;
            pass(0.5);
            player.tap("map_select_pop/window/go");
            pass(1.2);
        }
        else return false;
        return true;
    }

    /// <summary>Also to one that costs too much, and stays there for a while.</summary>
    void walk_to_a_box()
    {
        const int longest_walk = 180;                        // frames
        SceneObject goal = game.box_select_manager_script.stands[chance.Next(1, 6)].Object;
        run_player.hands_off();
        for (int left = longest_walk; left > 0 && game_state == states.battle && Vector3.Distance(goal.WorldPosition, game.man_1_obj.Position) > 40; left--)
        {
            Vector3 way = goal.WorldPosition - game.man_1_obj.Position;
            Input.PadMove = new(Math.Clamp(way.X / 30, -1, 1), Math.Clamp(way.Y / 30, -1, 1));
            frames_pass(1);
        }
        run_player.hands_off();
        pass(5);
    }

    // ---- what the server keeps

    string cloud = "";
    belongings? in_cloud;                                    // as it was saved; null for a record from elsewhere
    bool came_from_cloud;

    /// <summary>Like the game server's, for one player.</summary>
    string cloud_answer(Form form)
    {
        switch (form["unity_save_load"])
        {
            case "save":
                cloud = string.Concat(save_table.sections.Select(section => $"{section.name}={form[section.field]}{section.name}_end"));
                in_cloud = new();
                in_cloud.look();
                return "save_ok";
            case "load": return cloud == "" ? "no_data" : cloud;
            case "load_count":
                came_from_cloud = true;
                return "ok";
            default:
                return cloud == "" ? "no_save_data" : $"team_lv={db_script.section(cloud, "team_lv")}team_lv_endfind_name=Handsfind_name_enddate=2026-01-01date_end";
        }
    }
}
