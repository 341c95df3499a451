namespace Showcase;

/// <summary>What the player does where.</summary>
public sealed partial class run_player
{
    internal void step()
    {
        if (game_state != states.battle) hands_off();
        if (hold_on()) return;

        switch (game_state)
        {
            case states.home: at_home(); break;
            case states.map_load: tap("map_load_btn_yes_text"); break;
            case states.zone_select: choose_zone(); break;
            case states.select_player: choose_hunters(); break;
            case states.map or states.map_select when !map.map_select_pop.Active: drive(); break;
            case states.map or states.map_select:
                if (!tap("window/go")) tap("map_select_pop/window/close");
                break;
            case states.map_out: leave_map(); break;
            case states.map_supply: buy_card(); break;
            case states.save_squad_pop when game.save_squard_manager_save_squard_script.save_squad_pop_obj.Active: saved_squads(); break;
            case states.save_squad_pop or states.zone_team_lv when team.squad.is_open: at_team_tower(); break;
            case states.save_squad_pop or states.challenge_lv when challenge.squad.is_open: at_challenge(); break;
            case states.battle when !is_map_battle: climb(); break;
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
        if (!prepare() && !tap("home/zone_select")) pass(0.5);
    }

    void choose_zone()
    {
        if (wants_abilities)
        {
            if (!tap("zone_lv/chosen/open")) tap("zone_lv");
            return;
        }
        int zone = Math.Min(save_clear_zone_int + 1, 5);
        if (!ui.zone_cards[zone].chosen.Active) tap($"zone_{zone}");
        else if (!tap("chosen/select")) tap("chosen/normal");
    }

    void choose_hunters()
    {
        is_on_way = true;
        if (game.man_1_string != "") tap("map_btn");
        else if (!tap("player_select_pop_select_btn_text")) tap(leader());
    }

    // ---- offers

    /// <summary>Takes the best card as long as there are points for one.</summary>
    void buy_card()
    {
        const double fly_in = 2;
        choice_card[] cards = game.box_select_manager_script.cards;
        choice_box[] boxes = game.box_select_manager_script.boxes;
        pass(fly_in);
        int best = Enumerable.Range(1, cards.Length - 1).Where(card => cards[card].select_map_supply_btn.Active && can_pay(boxes[card]) && !refused.Contains(boxes[card].what_string))
            .OrderByDescending(card => worth(boxes[card])).FirstOrDefault();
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

    static bool can_pay(choice_box box) => box.is_free || box.cost <= game.power_point_now;

    /// <summary>What wakes a synergy comes first, then what is cheap for what it does.</summary>
    static float worth(choice_box box)
    {
        const float gift = 100, synergy = 10, of_a_member = 3, strong = 2, other = 1;
        if (box.is_free) return gift;

        float gain = box.wakes_synergy ? synergy
            : box.what_string == "supply_0_hpup" ? is_hurt() ? synergy : 0
            : box.supply_item_man_weap_string != "" ? of_a_member
            : !box.is_supply || strong_supplies.Contains(box.what_string) ? strong
            : other;
        return gain / box.cost;
    }

    static readonly string[] strong_supplies =
        ["supply_1_atk", "supply_4_hp", "supply_5_criatk", "supply_7_atkspeed", "supply_9_def", "supply_13_cross", "supply_19_healauto", "supply_20_exp"];

    readonly HashSet<string> refused = [];
}
