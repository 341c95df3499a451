namespace Game;

/// <summary>The drive into a cell, and what waits there.</summary>
public sealed partial class map_script
{
    const string battle_zone = "battle_zone", clear_zone = "clear_zone";

    /// <summary>The go button of the cell popup.</summary>
    public void map_select_click()
    {
        if (game.man_1_string == "" || leader.hp_now == 0 || force_clear_move_bool)
        {
            sounds.warning_sound_play();
            if (leader.hp_now == 0 && game.man_1_revive_chk_int > 0) StartRoutine(squad_check_hint_corou());
            else if (leader.hp_now == 0) way_out_show();
            return;
        }
        reward_icons_settle();                               // a lost battle gives back only what it brought itself
        ui.car_reset();
        game.supply_manager_supply_script.synergy_obj_all_hide();
        ui.canvas_battle_clear_pop.Active = false;
        map_select_close();
        game_state = states.battle_ready;
        StartRoutine(car_move_corou(battle_zone));
        sounds.roket_shot_play();
    }

    /// <summary>Nobody can lead the squad on: what is left is the way back to the camp.</summary>
    static void way_out_show()
    {
        ui.canvas_close("map_select");
        ui.canvas_close("map");
    }

    /// <param name="what">battle_zone, clear_zone, or the token of a cell that gives something at once.</param>
    IEnumerator<Wait> car_move_corou(string what)
    {
        if (force_clear_move_bool) yield break;

        force_clear_move_bool = true;
        map_scroll.Zooms = map_scroll.Clips = false;
        Vector3 start = car_map_obj.Position, goal = place_of(target);
        (float rate, float seconds) = what switch { battle_zone => (1.5f, 0.5f), clear_zone => (5, 0.2f), _ => (4, 0.25f) };
        if (what == battle_zone) ui.battle_btn_click();
        else
        {
            if (what != clear_zone)
            {
                clear_map_int++;
                clear_text_set();
            }
            car_pos_update();
            if (what != clear_zone) map_clear_update();
            car_arrives();
        }

        for (float time = 0; time <= seconds; time += Time.Delta)
        {
            car_map_obj.Position = Vector3.Lerp(start, goal, Math.Min(1, rate * time));
            yield return Wait.NextFrame;
        }
        if (what == battle_zone)
        {
            canvas_map.Active = false;
            zoom_first();
        }
        else if (what != clear_zone)
        {
            cell_kind.of(what).reward?.Invoke(this);
            StartRoutine(reward_store_corou());
        }
        drive_end(goal);
    }
}
