namespace Showcase;

/// <summary>On the map: who has fallen gets up, finds are put on, and the car goes where it pays.</summary>
public sealed partial class run_player
{
    const int unknown = 4;                                   // what a cell in the fog promises
    const float mark_draws = 20, cost_of_a_step = 0.1f;      // the fog shows where something special waits
    const float unhurt = 0.6f;                               // share of the hit points

    void leave_map()
    {
        if (!has_saved && game.man_5_string != "" && tap("map_out_pop_save_squad_btn_text")) return;
        if (!tap("map_out_btn_text")) pass(0.5);
    }

    /// <summary>Looks after the squad, then goes to the most promising cell that is not far.</summary>
    void drive()
    {
        is_on_way = true;
        zones = Math.Max(zones, zone_now_int);
        if (tap("zone_1_robot_talk_bottom/next") || tap("zone_show/answers/map_load_btn_no_text") || tap("map_out_btn_text") || raise_fallen()) return;
        if (retreats >= most_retreats || game.man_1_hunter_script.hp_now == 0 || map.map_clear_pop.Active)
        {
            tap("map_script/close");
            return;
        }
        if (has_finds && tap("bag"))
        {
            outfit();
            return;
        }

        map_move_button[] offered = map.move_buttons.Where(static move => move.is_offered).ToArray();
        if (offered.Length == 0)
        {
            pass(0.2);
            return;
        }
        var board = zone_map.parse(map_now_string);
        map_cell car = new(map.car_now_pos_x, map.car_now_pos_y), step = way_on(board, car);
        if (step == car) tap("map_script/close");
        else if (offered.FirstOrDefault(move => car + move.move.way == step) is not { } best) pass(0.2);
        else if (Focus.Reachable.Contains(best.button)) tap(best.button);
        else if (ui.map_back.IsInFront) best.button.Click(); // out of the picture: a player would drag the map first
        else press(Key.Escape);
    }

    /// <summary>Whoever has fallen may get up once in a run.</summary>
    bool raise_fallen()
    {
        if (!game.filled_slots(squad_slots).Any(static slot => game.man_hunter_script[slot].hp_now <= 0 && game.man_revive_chk_int[slot] > 0) || !tap("team")) return false;

        while (tap("revive")) tap("revive_pop/window/player_chk_revive_btn_yes_text");
        press(Key.Escape);
        return true;
    }

    /// <summary>What a cell promises; 0 where there is nothing to get.</summary>
    static int worth(string token)
    {
        string kind = map_token.kind(token);
        if (map_token.is_cleared(token)) return 0;
        if (!map_token.is_seen(token)) return unknown;
        if (kind == map_token.wall) return 0;
        if (map_token.is_hunter(token)) return game.man_5_string == "" ? 20 : 3;
        if (map_token.is_gift(token) || map_token.is_grant(token)) return 15;
        if (kind == "hp_zone") return is_hurt() ? 12 : 1;
        if (kind == "power_up") return 10;
        if (map_token.is_instant(token)) return 2;           // every cleared cell makes the next fight harder: what needs none can wait
        if (kind.StartsWith(map_token.lock_kind, StringComparison.Ordinal)) return puzzle_code.is_hint_found(map_now_string) ? 10 : 0;
        return kind switch
        {
            "item_box_2" => 12,
            "bonus_box" or "item_box" => 8,
            "bonus_box_gold" or "search" or "car_front" or "car_gold" => 2,
            "boss" => 30,
            _ => 4,
        };
    }

    static bool is_hurt() => game.filled_slots(squad_slots).Any(static slot => game.man_hunter_script[slot] is { hp_now: > 0 } member && member.hp_now < unhurt * member.hp_max);

    /// <summary>The first step over cleared ground toward the best cell that it leads to; the car's own cell when nothing is left.</summary>
    static map_cell way_on(zone_map board, map_cell car)
    {
        map_cell[] marks = map_cell.all.Where(cell => !map_token.is_seen(board[cell]) && cell_kind.of(board[cell]).has(cell_trait.marked)).ToArray();
        var from = new Dictionary<map_cell, (map_cell cell, int steps)> { [car] = (car, 0) };
        var open = new Queue<map_cell>([car]);
        (float worth, map_cell cell) best = (0, car);
        while (open.TryDequeue(out map_cell at))
        {
            int steps = from[at].steps + 1;
            foreach (map_cell next in (map_cell[])[new(at.x + 1, at.y), new(at.x - 1, at.y), new(at.x, at.y + 1), new(at.x, at.y - 1)])
            {
                if (!next.is_inside || !from.TryAdd(next, (at, steps))) continue;

                float promise = worth(board[next]);
                if (promise > 0 && marks.Length > 0) promise += mark_draws / marks.Min(mark => Math.Abs(mark.x - next.x) + Math.Abs(mark.y - next.y) + 1);
                promise /= 1 + cost_of_a_step * steps;
                if (promise > best.worth) best = (promise, next);
                if (map_token.is_cleared(board[next])) open.Enqueue(next);
            }
        }
        map_cell step = best.cell;
        while (step != car && from[step].cell != car) step = from[step].cell;
        return step;
    }
}
