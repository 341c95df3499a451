namespace Showcase;

/// <summary>Looks for time that runs or stands when it should not, for money from nowhere, and for ways that are hidden.</summary>
public sealed partial class random_hands
{
    void checks_forget()
    {
        (runs_on, stands_still, hidden_since) = (0, 0, 0);
        squad_before = -1;
        before_battle = null;
        earlier.Clear();
    }

    // ---- pauses

    int runs_on, stands_still;

    void pause_look()
    {
        bool holds_battle = game.inven_manager_inven_script is { in_battle: true } bag && (bag.canvas_inven.Active || game.player_chk_manager_player_chk_script.player_chk_pop.Active);
        bool is_held = ui.is_paused || holds_battle;
        runs_on = is_held && Time.Scale > 0 ? runs_on + 1 : 0;
        if (runs_on == 4) hit("lost", $"time runs on under {(ui.is_paused ? "the pause window" : "a window over the battle")}");

        bool may_stand = is_held || game.achieve_manager_achieve_script.pop_achieve.Active || ui.tuto_end_bonus_pop.Active;
        stands_still = !may_stand && Time.Scale == 0 ? stands_still + 1 : 0;
        if (stands_still == 60) hit("stuck", "time stands still, and no window says why");
        if (is_held && battle_mode.now.is_over) hit("lost", "the end of a battle has come under a pause");
    }

    // ---- the save

    /// <summary>Wherever the hands have led, a save brings back what there is. It also stores, so that not every run may do it.</summary>
    void saves_look()
    {
        if (seed % 4 != 0 || !knows || game.inven_manager_inven_script.in_battle || Scenes.Current != "main" || game.tutorial_chk_int < 2 || game.all_black_obj.Active) return;

        player.troubles.Clear();
        player.save_check();
        foreach (string trouble in player.troubles) hit("lost", $"a save forgets {trouble.Split(" save: ")[^1].Split(' ')[0]}", trouble);
    }

    // ---- money

    int[]? before_battle;
    static readonly int[] left_behind = [belongings.gold, belongings.iron, belongings.dna];          // a point may come with the first step

    /// <summary>A battle that is given up leaves the player as he was.</summary>
    void given_up_look()
    {
        bool fights = is_map_battle && game_state == states.battle && !ui_script.battle_clear_bool;
        if (fights) before_battle ??= [.. has.money];
        if (ui_script.battle_clear_bool || !is_map_battle || game.tutorial_chk_int < 2) before_battle = null;
        if (before_battle is not { } before || game_state != states.map || !game.map_manager_map_script.canvas_map.Active) return;

        before_battle = null;
        foreach (int money in left_behind)
            if (has.money[money] != before[money]) hit("lost", $"a battle that was given up has changed {belongings.moneys[money]}", $"{before[money]} > {has.money[money]}");
    }

    const int cause_and_effect = 300, late = 120;            // frames
    int last_fight;                                          // what flew then still arrives

    /// <summary>What the game knew before each of the last presses.</summary>
    readonly Queue<(int frame, string noted)> earlier = [];

    /// <summary>All that is stored, but for the money itself.</summary>
    static string noted() => string.Join('\n', save_table.sections.Where(static section => section.name is not ("gem" or "gold" or "free")).Select(static section => section.text()))
        + game.db_manager_db_script.day_connent_time_click_string + game.achieve_manager_achieve_script.day_achieve_get_save_string;

    void press_look()
    {
        if (!knows || game_state == states.battle) return;

        while (earlier.Count > 1 && frame - earlier.Peek().frame > cause_and_effect) earlier.Dequeue();
        earlier.Enqueue((frame, noted()));
    }

    /// <summary>Whoever gets something has given something, or it is noted that he has had it.</summary>
    void gifts_look()
    {
        // Every run begins with points of its own.
        int gain = Enumerable.Range(0, has.money.Length).FirstOrDefault(money => gained(money) && (money != belongings.points || game_state == states.map), -1);
        if (is_fight_near) last_fight = frame;
        if (gain < 0 || cell_gives || frame - last_fight < late || earlier.Count == 0) return;

        if (noted() != earlier.Peek().noted) return;
        if (Enumerable.Range(0, has.money.Length).Any(money => has.money[money] < had.money[money]) || had.gear.Count != has.gear.Count || had.drones.Count != has.drones.Count) return;

        hit("lost", $"{belongings.moneys[gain]} from nowhere in {game_state}", $"{had.money[gain]} > {has.money[gain]}");
    }

    static bool is_fight_near => is_battle_held || game_state is states.battle_ready or states.walk_start or states.car_start or states.battle or states.battle_out_pop or states.battle_out or states.battle_clear_out;

    // ---- ways

    long hidden_since;
    bool way_on_seen;

    /// <summary>Where nothing can be bought any more, "GO ON" does not go away.</summary>
    void way_on_look()
    {
        box_select_manager offer = game.box_select_manager_script;
        if (!offer.box_obj.Active) way_on_seen = false;
        else if (ui.clear_home_btn.ActiveInHierarchy) way_on_seen = true;
        bool is_hidden = way_on_seen && game_state == states.battle && is_map_battle && ui_script.battle_clear_bool && offer.box_obj.Active && !ui.clear_home_btn.ActiveInHierarchy && !game.all_black_obj.Active
            && Time.Scale > 0 && !map_script.auto_on_off_bool && !tutorial_script.tutorial_bool && !ui_script.friend_come_ing_bool
            && Enumerable.Range(1, offer.show_num).All(number => offer.stands[number].is_taken || !offer.boxes[number].is_free && offer.boxes[number].cost > game.power_point_now);
        if (!is_hidden) hidden_since = Time.GameTicks;
        else if (Time.GameTicks - hidden_since > Time.ToTicks(3)) hit("lost", "\"GO ON\" is hidden at boxes that cost too much");
    }

    int squad_before = -1;

    /// <summary>Whoever has been taken along after a victory is with the squad on the map.</summary>
    void recruit_look()
    {
        int members = game.man_string[1..(squad_slots + 1)].Count(static man => man != "");
        if (ui_script.friend_come_ing_bool && squad_before < 0) squad_before = members;
        if (game_state != states.map || !game.map_manager_map_script.canvas_map.Active) return;

        if (ui_script.battle_clear_bool && squad_before >= 0 && squad_before < squad_slots && members <= squad_before) hit("lost", "the rescued hunter has not come along");
        squad_before = -1;
    }

    /// <summary>Whoever has nobody to lead the squad is shown the way home.</summary>
    void go_look(Key[] pressed, string target)
    {
        if (!game.map_manager_map_script.map_select_pop.Active || game.man_1_hunter_script.hp_now > 0 || game.man_1_revive_chk_int > 0 || game.man_1_string == "") return;
        if (game_state != states.map_select || !target.EndsWith("map_select_pop/window/go", StringComparison.Ordinal) || pressed.Length > 0) return;

        owe("GO with a fallen leader names no way out", 1, static () => game_state != states.map_select);
    }
}
