namespace Showcase;

/// <summary>In battle: whatever the stage asks for, from the first shot to the way back.</summary>
public sealed partial class run_player
{
    const double joy = 4, dawdle = 8;                        // seconds after a victory that it is looked at, and in which a way on has to show
    const int most_revives = 40, one_flight_in = 15;        // to get up costs nothing, to begin a run again an hour

    double cleared_at;
    bool flees;

    void fight()
    {
        if (ui_script.battle_clear_bool)
        {
            hands_off();
            go_on();
            return;
        }
        if (cleared_at >= 0) (cleared_at, revives, flees) = (-1, 0, chance.Next(one_flight_in) == 0);
        bool fights = bg_manager.monster_show_bool && !player_control_script.driving_bool && !ui.canvas_battle_die_pop.Active;
        if (fights && !flees)
        {
            lead();
            return;
        }

        hands_off();
        if (ui.canvas_battle_die_pop.Active) stand_up();
        else if (fights) flee();
        else if (game.puzzle_manager_puzzle_script.puzzle_lock_set_obj.Active) solve();
        else if (ui.box_open_pop.Active) pay();
        else if (player_control_script.driving_bool) pass(0.5);
        else walk();
    }

    /// <summary>To boxes, heaps and gates. Before a gate whose lock has been closed again, some steps back and forth open it.</summary>
    static void walk()
    {
        float before = game.man_1_obj.X;
        Input.Press(Key.D);
        pass(0.3);
        if (game.man_1_obj.X == before)
        {
            Input.Release(Key.D);
            Input.Press(Key.A);
            pass(1);
            Input.Release(Key.A);
        }
        if (!ui.battle_select_btn_set.Active) return;

        Input.Release(Key.D);
        press(Key.E);
        pass(0.5);
    }

    void pay()
    {
        Input.Release(Key.D);
        press(ui.box_open_pop_price_ad.Active ? Key.Enter : Key.Escape);
        pass(0.3);
    }

    /// <summary>Whoever falls too often has lost.</summary>
    void stand_up()
    {
        if (revives < most_revives)
        {
            if (tap("player_chk_revive_btn_yes_text")) revives++;
        }
        else if (tap("battle_die_btn_text"))
        {
            revives = 0;
            lost++;
            retreats++;
        }
        pass(0.5);
    }

    /// <summary>Now and then a fight is left while it is on.</summary>
    void flee()
    {
        if (!tap("pause")) pass(0.3);
        else if (tap("battle_out_btn_text")) flees = false;
    }

    void go_on()
    {
        if (cleared_at < 0)
        {
            (cleared_at, retreats) = (now, 0);
            given_up.Clear();
            won++;
            cells++;
        }
        if (ui.hunter_call_pop.Active) tap("hunter_call_pop/window/come");
        else if (ui.box_open_pop.Active) pay();
        else if (map.map_select_pop.Active) tap("window/go");
        else if (game.ad_manager_ad_script.supply_ad_pop.Active) press(Key.Enter);
        else if (gather()) return;
        else if (now - cleared_at < (ui.clear_home_btn.ActiveInHierarchy ? joy : dawdle)) pass(0.3);
        else if (chance.Next(3) == 0 && map.clear_move_btns.FirstOrDefault(way => way.button.ActiveInHierarchy && worth(cell(way.way)) > unknown) is { } way) tap(way.button.Get<Button>());
        else if (!tap("battle_clear_pop/home")) press(Key.Escape);
        pass(0.2);

        static string cell(map_cell way) => zone_map.parse(map_now_string)[new map_cell(map.car_now_pos_x, map.car_now_pos_y) + way];
    }

    /// <summary>The paper has told the code.</summary>
    void solve()
    {
        Input.Release(Key.D);
        pass(1);
        if (puzzle_code.find(map_now_string) is not { } code) return;

        if (code.kind == "number") tap("key_100");           // whoever has tried others clears them first
        for (int place = 1; place <= code.digits.Length; place++)
        {
            int digit = code.digits[place - 1] - '0';
            if (code.kind == "number") tap($"key_{digit}");
            else if (code.is_toggled && digit == 1) tap($"toggle_{place}");
            else if (!code.is_toggled)
                for (int turn = 0; turn < digit; turn++) tap($"dial_{place}");
        }
        pass(3);
    }
}
