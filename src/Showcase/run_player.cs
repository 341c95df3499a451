using System.Reflection;

namespace Showcase;

/// <summary>
/// Plays the game as people do: leads the squad out of danger, puts on what it finds, and goes home to grow stronger.
/// Does nothing but what the screens allow. Looks out for errors, for places from which nothing leads on, and for a save that would not bring back
/// what there is.
/// </summary>
public sealed partial class run_player
{
    const double patience = 300;                            // seconds in which something has to change; the last of a crowd can be tough
    const int levels_a_zone = 15;                            // of the team of a player who comes that far
    const int most_retreats = 3;                             // then the squad goes home

    public int zones, cells, won, lost, stuck, save_differences;
    public double game_minutes;

    /// <summary>What went wrong, in words.</summary>
    public readonly List<string> troubles = [];

    internal Random chance = new(0);
    string last_state = "", last_seen = "";
    double last_change;
    int run, retreats, revives;
    bool is_on_way, is_over;

    /// <summary>Goes by what lies before the eyes: no gear is compared, and nothing is touched that a finger would not reach.</summary>
    internal bool is_careless { get; init; }

    /// <summary>How the player lets time go by: at once, unless a window plays the game at its own pace.</summary>
    public static Action<double> pass = Simulation.Run;

    static double now => Time.RealTicks / (double)Time.TicksPerSecond;
    static map_script map => game.map_manager_map_script;

    /// <summary>A new player at the camp, or one whose hunters wear the gear of a zone and whose team is as far.</summary>
    public void begin(int seed, int gear = 0)
    {
        Settings.UseMemory();
        Settings.Set("TUTORIAL_CHK_INT", 2);
        Settings.Set("PLAYER_NAME", $"Bench {seed}");
        if (gear > 0)
        {
            Settings.Set("HUNTER_GET_STRING", string.Join(',', hunter_kind.all.Select(kind => zone_gear.worn_by(kind.name, gear))));
            Settings.Set("TEAM_LV", levels_a_zone * gear);
            Settings.Set("TEAM_LV_GET", levels_a_zone * gear);
        }
        wake(seed);
    }

    /// <summary>The next start of the game, with what the last one has stored.</summary>
    void wake(int seed)
    {
        Simulation.Reset();
        (Rng.Rules, Rng.Looks, chance) = (new(seed), new(seed), new(seed));
        game_scenes.define();
        Scenes.Start("main");
        pass(2);
        last_state = last_seen = "";
        last_change = now;
    }

    /// <summary>Plays one run, from the choice of the zone to the return to the camp, or so many minutes of it.</summary>
    public void play(int seed, double most_minutes = double.PositiveInfinity)
    {
        run = seed;
        wake(seed);
        play_on(most_minutes);
    }

    /// <summary>The same in the game as it is, at the camp.</summary>
    public void play_on(double most_minutes)
    {
        (retreats, revives, is_on_way, is_over) = (0, 0, false, false);
        has_collected = has_climbed_team = has_climbed_challenge = has_saved = false;
        double begin = now, end = begin + 60 * most_minutes;
        while (!is_over && now < end)
        {
            if (game.all_black_obj.Active) pass(0.1);
            else
            {
                if (game_state != last_state) save_check();
                long before = Time.Frame;
                step();
                if (Time.Frame == before) pass(0.1);
            }
            watch();
        }
        hands_off();
        game_minutes += (now - begin) / 60;
    }

    // ---- hands

    internal bool tap(string button) => tap(Focus.Reachable.FirstOrDefault(reached => path(reached.Object).EndsWith("/" + button, StringComparison.Ordinal)));

    internal bool tap(Button? button)
    {
        if (button == null) return false;

        for (SceneObject? above = button.Object.Parent; above != null; above = above.Parent) above.Get<ScrollView>()?.Reveal(button);
        Input.Pointer = button.Middle;
        Input.PointerDown = true;
        pass(0.05);
        Input.PointerDown = false;
        pass(0.05);
        return true;
    }

    internal static void press(Key key)
    {
        Input.Press(key);
        pass(0.05);
        Input.Release(key);
        pass(0.05);
    }

    internal static string path(SceneObject? place) => place?.Parent == null ? "" : $"{path(place.Parent)}/{place.Name}";

    // ---- eyes

    /// <summary>Ends the run when nothing has changed for a long time.</summary>
    void watch()
    {
        string seen = $"{game_state} {clear_map_int} {map.car_now_pos_x},{map.car_now_pos_y} {game.power_point_now} {monster_manager.monster_kill_int} {(int)game.man_1_obj.X / 50} {(int)game.car_obj.X / 100} {zone_now_int}";
        if (seen != last_seen) (last_seen, last_change) = (seen, now);
        if (now - last_change < patience) return;

        stuck++;
        troubles.Add($"run {run} stuck: {seen} at \"{map_script.map_select_string}\", clear {ui_script.battle_clear_bool}; buttons {string.Join(' ', Focus.Reachable.Select(button => button.Object.Name))}");
        is_over = true;
    }

    /// <summary>The game could end here: what it stores must be all that it knows.</summary>
    internal void save_check()
    {
        last_state = game_state;
        if (game_state is not (states.home or states.map or states.zone_select or states.select_player or states.inven)) return;

        game.save_game();
        Dictionary<string, string> before = known();
        game.load_game();
        foreach ((string name, string value) in known())
        {
            if (before[name] == value) continue;

            save_differences++;
            troubles.Add($"run {run} save: {name} was \"{before[name]}\" and comes back as \"{value}\" in {game_state}");
        }
    }

    /// <summary>Hints that shine until the game is closed.</summary>
    static readonly string[] of_this_session = [nameof(achieve_script.auto_map_select_particle_show_bool)];

    /// <summary>Every plain value that the game keeps.</summary>
    public static Dictionary<string, string> known()
    {
        const BindingFlags all = BindingFlags.Public | BindingFlags.Static | BindingFlags.Instance;
        var values = new Dictionary<string, string> { ["battle_time_int"] = ui_script.battle_time_int.ToString() };
        foreach (object script in (object[])[game, game.achieve_manager_achieve_script])
            foreach (FieldInfo field in script.GetType().GetFields(all).Where(static field => !of_this_session.Contains(field.Name)))
                if (text(field.GetValue(script)) is { } value) values[$"{script.GetType().Name}.{field.Name}"] = value;
        for (int slot = 1; slot <= game_manager.squad_slots; slot++)
            values[$"man_{slot}"] = $"{game.man_hunter_script[slot].man_lv} {game.man_hunter_script[slot].hp_now}";
        return values;

        static string? text(object? value) => value switch
        {
            string or int or long or bool => value.ToString(),
            float number => number.ToString("R"),
            int[] numbers => string.Join(' ', numbers),
            string[] words => string.Join(' ', words),
            _ => null,
        };
    }
}
