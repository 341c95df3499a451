namespace Showcase;

/// <summary>How a battle went that nobody watched.</summary>
/// <param name="end">"won", "lost", "endless", or what went wrong.</param>
/// <param name="health">Share of the squad's hit points left at the end of the fight.</param>
/// <param name="wait">Seconds between the last two kills: so long the squad waited for the last monster.</param>
public sealed record battle_result(string end, double seconds, int kills, double health, double wait);

/// <summary>Plays whole battles by auto-play, as fast as the machine can, from the camp back to it.</summary>
public static class battle_soak
{
    const double longest_battle = 1200, longest_step = 20;   // seconds of game time

    /// <summary>Starts the main scene at the camp, with everything drawn by chance from the seed.</summary>
    public static void start(int seed)
    {
        Settings.UseMemory();
        Settings.Set("TUTORIAL_CHK_INT", 2);
        Simulation.Reset();
        (Rng.Rules, Rng.Looks) = (new(seed), new(seed));
        game_scenes.define();
        Scenes.Start("main");
        Simulation.Run(3);
        level.Clear();
        play(number(0));                                     // only now every pool has been used
        level.UnionWith(shown(Scenes.Root));
    }

    /// <summary>A battle for every number: the cells in turn, in all zones, for squads of all sizes and kinds.</summary>
    public static battle_setup number(int number)
    {
        var chance = new Random(number);
        IReadOnlyList<string> cells = battle_setup.cells;
        int zone = number / cells.Count % 5 + 1;
        string[] squad = hunter_kind.all.Select(kind => kind.name).OrderBy(_ => chance.Next()).Take(chance.Next(1, 6)).ToArray();
        return new(cells[number % cells.Count], zone, cleared: chance.Next(0, 60), hard: chance.Next(4) == 0, level: chance.Next(1, 6), gear: zone,
            seconds: chance.Next(0, 1200), auto: true, squad) { strength = 1 + chance.Next(2) * 10 * zone };
    }

    public static battle_result play(battle_setup battle)
    {
        int errors = Log.ErrorCount;
        double begin = now;
        battle.enter();
        double health = 0, wait = 0;
        string end = !until(() => game_state == states.battle, longest_step) ? "never began" : fight(out health, out wait);
        if (!until(() => game_state == states.map && !game.all_black_obj.Active, longest_step)) end = "never came back to the map";
        map_script.map_select_string = "";
        game.map_manager_map_script.canvas_map_close();
        ui.home_set();
        double seconds = now - begin;
        until(static () => !left().Any(), longest_step);     // what still flies comes down
        if (level.Count > 0 && left().Any()) end = $"left {string.Join(' ', left().Distinct().Take(8))}";
        return new(Log.ErrorCount > errors ? "failed with an error" : end, seconds, monster_manager.monster_kill_int, health, wait);
    }

    static double now => Time.GameTicks / (double)Time.TicksPerSecond;

    static string fight(out double health, out double wait)
    {
        int kills = 0;
        double last_kill = now, between_kills = 0;
        // Auto-play only knows fights: to boxes and gates a hand has to lead.
        if (!bg_manager.monster_show_bool) Input.Press(Key.D);
        until(() =>
        {
            if (kills != monster_manager.monster_kill_int) (kills, between_kills, last_kill) = (monster_manager.monster_kill_int, now - last_kill, now);
            return ui_script.battle_clear_bool || ui.canvas_battle_die_pop.Active || game_state != states.battle;
        }, longest_battle);
        wait = between_kills;
        Input.Release(Key.D);
        hunter_script[] squad = game.man_hunter_script[1..].Where(member => member.Object.Active).ToArray();
        health = squad.Sum(member => member.hp_now) / Math.Max(1.0, squad.Sum(member => member.hp_max));
        if (!ui_script.battle_clear_bool)
        {
            // The wreck of a car is taken home by itself.
            if (game_state != states.battle || ui.car_hp_now == 0 && player_control_script.driving_bool) return "lost";

            string end = ui.canvas_battle_die_pop.Active ? "lost" : "endless";
            ui.canvas_battle_out_click();
            return end;
        }

        until(() => ui.clear_home_btn.ActiveInHierarchy || ui.hunter_call_pop.Active || game_state != states.battle, longest_step);
        if (ui.hunter_call_pop.Active) ui.hunter_call_pop_close();
        until(() => ui.clear_home_btn.ActiveInHierarchy || game_state != states.battle, longest_step);
        if (game_state == states.map_supply) game.box_select_manager_script.map_supply_pop_close();
        if (game_state != states.battle) return "won";

        if (!ui.clear_home_btn.ActiveInHierarchy) ui.canvas_battle_out_open();
        ui.canvas_battle_clear_click();
        return "won";
    }

    /// <summary>Plays until something has come true; false when it takes too long.</summary>
    public static bool until(Func<bool> condition, double seconds)
    {
        for (int frames = (int)(seconds * 60); frames > 0; frames--)
        {
            if (condition()) return true;

            // The game stands still until somebody has seen a grant.
            achieve_script achievements = game.achieve_manager_achieve_script;
            if (achievements.pop_achieve.Active) achievements.achieve_pop_close();
            Simulation.Frame();
        }
        return condition();
    }

    // ---- what a battle leaves behind: its stage, which stands until the next one is built, and marks of what is new

    static readonly HashSet<string> level = [];

    static IEnumerable<string> left() => shown(Scenes.Root).Where(static name => !level.Contains(name) && !name.EndsWith("/new_icon", StringComparison.Ordinal));

    static IEnumerable<string> shown(SceneObject place) =>
        place.ActiveInHierarchy && place != game.bg_obj_bg_manager.Object && place != ui.box_obj.Object && place != ui.bg_home_set
            ? place.Children.SelectMany(shown).Prepend($"{place.Parent?.Name}/{place.Name}") : [];
}
