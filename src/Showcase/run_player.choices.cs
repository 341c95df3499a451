namespace Showcase;

/// <summary>What the player does where.</summary>
public sealed partial class run_player
{
    void step()
    {
        if (hold_on()) return;

        switch (game_state)
        {
            case states.home: at_home(); break;
            case states.map_load: tap("map_load_btn_yes_text"); break;
            case states.zone_select: choose_zone(); break;
            case states.select_player: choose_hunters(); break;
            case states.map or states.map_select when !map.map_select_pop.Active: drive(); break;
            case states.map or states.map_select:
                map_script.auto_on_off_bool = map_script.remember_auto_on_off_bool = !by_hand;
                if (!tap("window/go")) tap("map_select_pop/window/close");
                break;
            case states.map_out: leave_map(); break;
            case states.map_supply: buy(); break;
            case states.battle: fight(); break;
            case states.battle_ready or states.walk_start or states.car_start or states.battle_out or states.battle_clear_out: pass(0.2); break;
            default: press(Key.Escape); break;
        }
    }

    /// <summary>Something wants to be read first: a reward, a new hunter, what the day brings.</summary>
    bool hold_on()
    {
        if (game_state != states.battle && tap("confirm_string")) return true;
        if (Time.Scale > 0 && !game.db_manager_db_script.day_bonus_pop.Active && !game.db_manager_db_script.day_welcome_pop.Active) return false;
        if (game_state is states.inven) return false;

        press(Key.Enter);
        if (Time.Scale == 0) press(Key.Escape);
        pass(0.2);
        return true;
    }

    // ---- between the battles

    void at_home()
    {
        if (is_on_way)
        {
            is_over = true;
            return;
        }
        if (game.inven_manager_inven_script.inven_all_string_list.Any(static item => item != "") && tap("home/inven")) outfit();
        if (!tap("home/zone_select")) pass(0.5);
    }

    void choose_zone()
    {
        int zone = Math.Min(save_clear_zone_int + 1, 5);
        if (!ui.zone_cards[zone].chosen.Active) tap($"zone_{zone}");
        else if (!tap("chosen/select")) tap("chosen/normal");
    }

    void choose_hunters()
    {
        is_on_way = true;
        if (game.man_1_string != "") tap("map_btn");
        else if (!tap("player_select_pop_select_btn_text"))
        {
            tap(leader());
        }
    }

    void leave_map()
    {
        if (!tap("map_out_btn_text")) pass(0.5);
    }

    /// <summary>The most interesting cell in reach, or the way to the next one.</summary>
    void drive()
    {
        is_on_way = true;
        zones = Math.Max(zones, zone_now_int);
        if (tap("zone_1_robot_talk_bottom/next") || tap("zone_show/answers/map_load_btn_no_text")) return;
        if (retreats >= most_retreats || game.man_1_hunter_script.hp_now == 0 || map.map_clear_pop.Active)
        {
            tap("map_script/close");
            return;
        }

        var board = zone_map.parse(map_now_string);
        map_cell car = new(map.car_now_pos_x, map.car_now_pos_y);
        map_move_button[] offered = map.move_buttons.Where(static move => move.is_offered).ToArray();
        map_move_button? best = offered.Where(move => worth(board[car + move.move.way]) > 0).MaxBy(move => worth(board[car + move.move.way]));
        best ??= offered.FirstOrDefault(move => car + move.move.way == way_on(board, car));
        if (best == null && offered.Length > 0 && !is_more(board)) tap("map_script/close");
        else if (best == null) pass(0.2);
        else if (Focus.Reachable.Contains(best.button)) tap(best.button);
        else best.button.Click();                            // out of the picture: a player would drag the map first
    }

    static int worth(string token)
    {
        string kind = map_token.kind(token);
        if (kind == map_token.wall || map_token.is_cleared(token)) return 0;
        if (map_token.is_gift(token) || map_token.is_hunter(token)) return 9;
        if (kind is "supply_item" or "power_up" or "hp_zone" || map_token.is_grant(token)) return 8;
        if (map_token.is_instant(token)) return 7;
        if (kind is "item_box" or "item_box_2" or "gold_box" or "iron_box" or "bonus_box" or "bonus_box_gold" or "search") return 6;
        if (kind.Contains(map_token.lock_kind)) return puzzle_code.is_hint_found(map_now_string) ? 2 : 0;
        return kind is "boss" ? 1 : 4;
    }

    static bool is_more(zone_map board) => map_cell.all.Any(cell => map_token.is_seen(board[cell]) && worth(board[cell]) > 0);

    /// <summary>The first step over cleared ground toward the nearest cell that is still worth a visit.</summary>
    static map_cell way_on(zone_map board, map_cell car)
    {
        var from = new Dictionary<map_cell, map_cell> { [car] = car };
        var open = new Queue<map_cell>([car]);
        while (open.TryDequeue(out map_cell at))
        {
            foreach (map_cell next in (map_cell[])[new(at.x + 1, at.y), new(at.x - 1, at.y), new(at.x, at.y + 1), new(at.x, at.y - 1)])
            {
                if (!next.is_inside || !from.TryAdd(next, at)) continue;
                if (worth(board[next]) > 0)
                {
                    map_cell step = next;
                    while (from[step] != car) step = from[step];
                    return step;
                }
                if (map_token.is_cleared(board[next])) open.Enqueue(next);
            }
        }
        return car;
    }

    // ---- offers

    /// <summary>Takes the cheapest card as long as there are points for one.</summary>
    void buy()
    {
        const double fly_in = 2;
        choice_card[] cards = game.box_select_manager_script.cards;
        choice_box[] boxes = game.box_select_manager_script.boxes;
        pass(fly_in);
        int best = Enumerable.Range(1, 5).Where(card => cards[card].select_map_supply_btn.Active && (boxes[card].is_free || boxes[card].cost <= game.power_point_now) && !refused.Contains(boxes[card].what_string))
            .OrderBy(card => boxes[card].is_supply).ThenBy(card => boxes[card].cost).FirstOrDefault();
        if (best == 0)
        {
            refused.Clear();
            press(Key.Escape);
            return;
        }

        refused.Add(boxes[best].what_string);                // there may be no place for it
        tap(cards[best].select_map_supply_btn.Get<Button>());
        if (boxes[best].is_free) press(Key.Enter);
    }

    readonly HashSet<string> refused = [];
}
