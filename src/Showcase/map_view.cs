namespace Showcase;

/// <summary>The zone map in the middle of a run, and all that opens over it.</summary>
static class map_view
{
    public const string shows = "the zone map: zone=1 hard=0 cleared=12 (cells driven over) members=3 won=0 seen=1 (the celebration is over; both for state=done) state=map|paper|cell|recruit|order|radar|call|talk|done|after cell=monster bag=0 (items in it) seed=1";

    public static void show(gallery_options options) => screen_views.show_main(options, _ => open(options));

    static void open(gallery_options options)
    {
        Rng.Rules = new(options.number("seed", 1));
        zone_now_int = options.number("zone", 1);
        ui_script.hard_mode_int = options.number("hard", 0) + 1;
        hunter_get_string = "man_pistol,girl_uzi,girl_sniper,man_roket,girl_heal,robot_micro";
        string state = options.text("state", "map");
        map_script map = game.map_manager_map_script;
        if (state != "talk") hunter_get_string += ",robot_submachinegun";
        clear_map_int = 0;
        map.map_location_reset();
        string[] squad = hunter_get_string.Split(',')[..options.number("members", state == "order" ? 5 : 3)];
        for (int slot = 1; slot <= squad.Length; slot++)
        {
            game.man_string[slot] = squad[slot - 1];
            game.man_hunter_script[slot].hunter_state_set(slot);
            game.man_hunter_script[slot].hp_now = game.man_hunter_script[slot].hp_max = 100;
        }
        map.man_select_string_map_change();
        achieve_script.auto_play_btn_show_bool = achieve_script.rader_btn_bool = achieve_script.force_call_btn_bool = true;
        game.power_point_now = 3;

        for (int item = options.number("bag", 0); item > 0; item--) game.inven_manager_inven_script.item_insert("4N_weap/man/pistol_a_1_x_0/a10/b10/c10/skill");
        game_state = states.map;
        drive(map, options.number("cleared", state == "talk" ? 0 : 12));
        if (state == "done")
        {
            clear_map_int = 60;
            save_clear_zone_int = options.number("won", zone_now_int - 1);
            ui_script.battle_time_int = 3000;
            game.achieve_manager_achieve_script.recruit("man_axe");          // or he would join over it
        }
        string way = state is "cell" or "order" ? neighbour_set(map, options.text("cell", "monster") + "_view") : state == "recruit" ? neighbour_set(map, "hunter_girl_uzi_view") : "";
        music.music_change("map");
        map.canvas_map_open();
        if (options.number("seen", 0) == 1)
        {
            Simulation.Run(6);
            zone_show.zone_show_singleton.stay_click();
        }
        if (state == "paper") game.puzzle_manager_puzzle_script.puzzle_hint_first_get();
        if (state is "map" or "paper" or "talk" or "done") return;

        Simulation.Run(1.5);
        if (way != "") map.map_click(way);
        switch (state)
        {
            case "order": map.team_pos_set_click(); break;
            case "radar": map.rader_pop_open(); break;
            case "call": map.force_call_pop_open(); break;
            case "after":
                map.canvas_map.Active = false;
                game_state = states.battle;
                map.clear_move_btn_set();
                break;
        }
    }

    /// <summary>Clears the cells nearest to the start.</summary>
    static void drive(map_script map, int cells)
    {
        var way = new List<map_cell> { map_cell.start };
        for (int i = 0; i < way.Count && i <= cells; i++)
        {
            car_now_pos_string = way[i].ToString();
            clear_map_int = i;
            map.map_location_set();
            way.AddRange(neighbours(way[i]).Except(way));
        }
    }

    static IEnumerable<map_cell> neighbours(map_cell cell)
    {
        zone_map board = zone_map.parse(map_now_string);
        return new map_cell[] { new(1, 0), new(0, 1), new(-1, 0), new(0, -1) }.Select(way => cell + way).Where(near => near.is_inside && !map_token.is_wall(board[near]));
    }

    /// <summary>Puts something next to the car, and tells the way there.</summary>
    static string neighbour_set(map_script map, string token)
    {
        map_cell car = map_cell.parse(car_now_pos_string);
        map_cell near = neighbours(car).First();
        zone_map board = zone_map.parse(map_now_string);
        board[near] = token;
        map_now_string = board.ToString();
        map.map_icon_first_set();
        return (near - car).ToString();
    }
}
