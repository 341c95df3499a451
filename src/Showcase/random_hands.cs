namespace Showcase;

/// <summary>Something that must not happen to anybody.</summary>
/// <param name="kind">"stuck", "lost" or "exceptions".</param>
/// <param name="what">The same for all that have gone wrong in the same way.</param>
public sealed record hands_hit(string kind, string what, string words);

/// <summary>
/// A sensible player with impatient hands: presses twice, opens what is at hand at the wrong moment, looks away, kills the
/// program. All of it goes through the real input, and a seed plays the same again. Afterwards the hands grow calm, and the
/// camp has to be reached.
/// </summary>
public sealed partial class random_hands
{
    const double longest_way_home = 150, longest_lesson = 1500;      // seconds
    const double lesson_patience = 200;
    const int fewest_moves = 8, most_moves = 30;

    readonly run_player player;
    readonly int seed;
    readonly List<hand_move> waiting;
    readonly List<(int due, hand_move move)> due = [];
    readonly Random chance;
    readonly start_kind start;
    readonly int frames;                                     // in which the hands are restless

    public readonly List<hands_hit> hits = [];

    /// <summary>What the hands did, with the state in which they did it.</summary>
    public readonly List<string> deeds = [];

    int frame;
    bool acts;                                               // a deed is being done: time goes by without others

    /// <summary>Frames played.</summary>
    public int played => frame;

    random_hands(int seed, IEnumerable<hand_move>? moves)
    {
        this.seed = seed;
        chance = new(seed);
        start = drawn_start(chance);
        frames = 60 * (start == start_kind.fresh ? 420 : chance.Next(60, 200));
        List<hand_move> drawn = [.. Enumerable.Range(0, chance.Next(fewest_moves, most_moves)).Select(_ => hand_move.drawn(chance, frames))];
        all_moves = drawn;
        waiting = [.. (moves ?? drawn).OrderBy(static move => move.from)];
        player = new() { is_careless = true };
    }

    /// <summary>All that the seed wants to do.</summary>
    public IReadOnlyList<hand_move> all_moves { get; }

    /// <param name="moves">Fewer moves than the seed would draw.</param>
    public static random_hands play(int seed, IEnumerable<hand_move>? moves = null)
    {
        var hands = new random_hands(seed, moves);
        Action<string> log = Log.Sink;
        Action<double> pass = run_player.pass;
        Log.Sink = hands.listen;
        run_player.pass = hands.pass;
        try
        {
            hands.play();
        }
        finally
        {
            Log.Sink = log;
            run_player.pass = pass;
            Settings.UseMemory();
        }
        return hands;
    }

    void play()
    {
        begin();
        bool rests = false;
        while (true)
        {
            try
            {
                if (!rests) while (frame < frames) sensible_step();
                rests = true;
                waiting.Clear();
                due.Clear();
                go_home();
                return;
            }
            catch (restarted)
            {
            }
        }
    }

    /// <summary>The program that played has ended.</summary>
    sealed class restarted : Exception;

    void hit(string kind, string what, string words = "")
    {
        if (!hits.Exists(hit => hit.what == what)) hits.Add(new(kind, what, $"{what}{(words == "" ? "" : ": ")}{words} ({frame / 60.0:0.0} s, {game_state} {map_script.map_select_string})"));
    }

    void listen(string line)
    {
        if (!line.StartsWith("ERROR", StringComparison.Ordinal)) return;

        string[] lines = line.Split('\n');
        string place = lines.Skip(1).FirstOrDefault(static text => text.Contains("   at Game."), "").Trim();
        hit("exceptions", $"{(lines[0].Length > 160 ? lines[0][..160] : lines[0])} {place.Split(" in ")[0]}");
    }

    // ---- time

    void pass(double seconds)
    {
        for (int left = (int)Math.Ceiling(seconds * 60 - 1e-6); left > 0; left--) one_frame();
    }

    void one_frame()
    {
        if (!acts && !Input.PointerDown && !pointer_down) do_what_is_due();          // a tap ends before the next press begins
        see_press();
        Simulation.Frame();
        frame++;
        look();
        take_cues();
    }

    void do_what_is_due()
    {
        int next = due.FindIndex(each => each.due <= frame);
        if (next < 0) return;

        hand_move now = due[next].move;
        due.RemoveAt(next);
        acts = true;
        try
        {
            act(now);
        }
        finally
        {
            acts = false;
        }
    }

    void cue(hand_cue what)
    {
        if (acts && what == hand_cue.press) return;

        int next = waiting.FindIndex(move => move.from <= frame && move.cue == what);
        if (next < 0) return;

        due.Add((frame + waiting[next].wait, waiting[next]));
        waiting.RemoveAt(next);
    }

    Element? cover_before;
    string state_before = "";
    bool won_before, fallen_before;

    void take_cues()
    {
        for (int i = 0; i < waiting.Count && waiting[i].from <= frame; i++)
        {
            if (waiting[i].cue != hand_cue.nothing) continue;

            due.Add((frame + waiting[i].wait, waiting[i]));
            waiting.RemoveAt(i--);
        }
        if (Scenes.Current != "main") return;

        Element? cover = Focus.Cover;
        bool won = ui_script.battle_clear_bool, fallen = game_state == states.battle && game.man_1_hunter_script.hp_now < 1;
        if (cover != cover_before || game_state != state_before) cue(hand_cue.change);
        if (game_state != state_before) saves_look();
        if (won && !won_before) cue(hand_cue.win);
        if (fallen && !fallen_before) cue(hand_cue.fall);
        (cover_before, state_before, won_before, fallen_before) = (cover, game_state, won, fallen);
    }
}
