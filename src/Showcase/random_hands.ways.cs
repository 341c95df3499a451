namespace Showcase;

/// <summary>What the player would do without the restless hands, and how he finds home.</summary>
public sealed partial class random_hands
{
    static readonly string[] visits = ["inven", "storage", "drone", "shop", "artifact", "achieve", "save_squad", "dna_roll", "ranking", "challenge", "quest", "calendar", "gift", "star",
        "inven", "storage", "drone", "drone", "save_squad"];

    /// <summary>What leads out, the surest first.</summary>
    static readonly string[] ways_out =
    [
        "confirm_string", "battle_die_btn_text", "battle_out_btn_text", "challenge_battle_over_btn_text", "map_out_btn_text", "battle_clear_pop/home", "hunter_call_pop/window/come",
        "map_script/close", "pause", "zone_1_robot_talk_bottom/next",
    ];

    const int longest_hold = 600;                            // frames

    int rested;
    int taps_left;                                           // on the screen that is being visited

    void sensible_step()
    {
        long before = Time.Frame;
        if (frame - rested > longest_hold)                   // whoever sees that nothing happens lets go, and presses anew
        {
            rested = frame;
            run_player.hands_off();
            pass(0.05);
        }
        if (Scenes.Current != "main") start_again();
        else if (game.all_black_obj.Active) pass(0.1);
        else if (look_into_options() || taps_left <= 0 && game.tutorial_chk_int == 2 && lingers()) return;
        else if (game.tutorial_chk_int < 2 && looks_round()) return;
        else if (game.tutorial_chk_int < 2 && lessons.waits_for_a_tap && chance.Next(4) == 0 && player.tap("btn_next_bottom")) pass(0.1);
        else if (game.tutorial_chk_int < 2) player.lesson_step();
        else if (taps_left > 0 && game_state is not (states.home or states.battle)) visit();
        else if (game_state == states.home && chance.Next(start == start_kind.camp ? 12 : 3) > 0 && player.tap($"home/{visits[chance.Next(visits.Length)]}")) taps_left = chance.Next(4, 25);
        else player.step();
        if (Time.Frame == before) pass(0.1);
    }

    /// <summary>During a lesson: a look into the bag or at the squad, where anything may be pressed. False when the lesson goes on.</summary>
    bool looks_round()
    {
        if (game_state is states.inven or states.player_chk && chance.Next(4) > 0) visit();
        else if (game_state is states.inven or states.player_chk or states.option) run_player.press(Key.Escape);
        else return chance.Next(lessons.waits_for_a_tap ? 8 : 80) == 0 && player.tap(find(chance.Next(3) == 0 ? "top_hp/man_1" : "inven") ?? find("bag"));
        return true;
    }

    /// <summary>At the title, which may ask for a name.</summary>
    void start_again()
    {
        if (!player.tap("next_time")) run_player.press(Key.Enter);
    }

    static tutorial_script lessons => game.tutorial_manager_tutorial_script;

    readonly HashSet<Button> known = [];

    /// <summary>What has just appeared is tempting; not always.</summary>
    Button? newcomer()
    {
        Button[] all = [.. Focus.Reachable.Where(allowed)], fresh = [.. all.Where(button => !known.Contains(button) && !leads_back(button))];
        known.Clear();
        known.UnionWith(all);
        return fresh.Length is 0 or > 12 || chance.Next(2) == 0 ? null : fresh[chance.Next(fresh.Length)];
    }

    static bool is_at_camp => Scenes.Current == "main" && game is { tutorial_chk_int: 2, all_black_obj.Active: false } && game_state == states.home && find("home/zone_select") != null;

    void go_home()
    {
        run_player.hands_off();
        string seen = "";
        bool learned = false;
        int begin = frame, changed = frame, same = 0;
        while (!is_at_camp)
        {
            bool learns = Scenes.Current == "main" && game.tutorial_chk_int < 2;
            string sees = $"{game_state} {clear_map_int} {lessons.tutorial_step} {monster_manager.monster_kill_int} {(int)game.man_1_obj.X / 50} {string.Join(' ', Focus.Reachable.Select(static button => button.Object.Name))}";
            if (sees != seen) (seen, changed, same) = (sees, frame, 0);
            if (learns != learned) (learned, begin) = (learns, frame);
            if (learns ? frame - changed > 60 * lesson_patience || frame - begin > 60 * longest_lesson : frame - begin > 60 * longest_way_home)
            {
                string front = Focus.Cover?.Object.Name ?? "nothing";
                hit("stuck", $"no way to the camp from {game_state} with {front} in front",
                    $"time {Time.Scale}, won {ui_script.battle_clear_bool}, step {lessons.tutorial_step}; sees {sees}");
                return;
            }
            if (learns) sensible_step();
            else step_out(same++);
        }
    }

    /// <summary>What a mouse still finds.</summary>
    static Button? find_way_back() => Focus.Reachable.LastOrDefault(static button => button.Object.Name == "close");

    /// <summary>Takes what leads out. Where nothing seems to, it tries everything.</summary>
    void step_out(int tries)
    {
        if (Scenes.Current != "main") start_again();
        else if (game.all_black_obj.Active) pass(0.1);
        else if (tries == 8 && find_way_back() is { } back)
        {
            hit("stuck", $"Escape does nothing in {game_state}", $"in front {run_player.path(Focus.Cover?.Object)}");
            player.tap(back);
        }
        else if (tries % 8 == 7) player.tap(any(chance.Next(1000)));
        else if (tries % 2 == 1 || !ways_out.Any(player.tap)) run_player.press(Key.Escape);
        pass(0.4);
    }
}
