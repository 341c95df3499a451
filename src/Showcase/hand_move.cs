namespace Showcase;

/// <summary>What an impatient hand does between two sensible ones.</summary>
public enum hand_deed
{
    /// <summary>What was pressed last is pressed again: the same key, or the same place.</summary>
    again,

    /// <summary>One of <see cref="random_hands.keys"/>.</summary>
    key,

    /// <summary>The same, twice in a row.</summary>
    key_twice,

    /// <summary>One of <see cref="random_hands.pad_buttons"/>.</summary>
    pad,

    /// <summary>One of <see cref="random_hands.always_there"/>, if it can be reached now.</summary>
    button,

    /// <summary>Any button that can be reached.</summary>
    tap,

    /// <summary>The same, twice in a row.</summary>
    tap_twice,

    /// <summary>Another window comes to the front, and goes again.</summary>
    look_away,

    /// <summary>The program is killed, and started again.</summary>
    kill,
}

/// <summary>What a move waits for.</summary>
public enum hand_cue { nothing, press, change, win, fall }

/// <summary>One thing that the hands do out of turn. Each stands for itself, so that any of them may be left out.</summary>
/// <param name="from">Frame of the run from which on it waits for its cue.</param>
/// <param name="wait">Frames between cue and deed.</param>
/// <param name="choice">Which key or button.</param>
/// <param name="gap">Frames between the two of a double press.</param>
public sealed record hand_move(int from, hand_cue cue, int wait, hand_deed deed, int choice, int gap)
{
    const int shortest_gap = 3, longest_gap = 42;            // 0.05 to 0.7 s

    const int second = 60;                                   // so long many things wait before they go on

    static readonly (hand_cue cue, int share)[] cues = [(hand_cue.nothing, 3), (hand_cue.press, 4), (hand_cue.change, 4), (hand_cue.win, 3), (hand_cue.fall, 2)];
    static readonly (hand_deed deed, int share)[] deeds =
    [
        (hand_deed.again, 8), (hand_deed.key, 6), (hand_deed.key_twice, 2), (hand_deed.pad, 3), (hand_deed.button, 6),
        (hand_deed.tap, 3), (hand_deed.tap_twice, 2), (hand_deed.look_away, 5), (hand_deed.kill, 3),
    ];

    public static hand_move drawn(Random chance, int frames)
    {
        hand_cue cue = draw(chance, cues);
        hand_deed deed = cue == hand_cue.press && chance.Next(3) > 0 ? hand_deed.again : draw(chance, deeds);
        int gap = chance.Next(shortest_gap, longest_gap);
        int wait = deed == hand_deed.again ? gap : chance.Next(4) switch { 0 => second + chance.Next(-3, 4), 1 => chance.Next(4 * second), _ => chance.Next(second) };
        return new(chance.Next(frames), cue, wait, deed, chance.Next(1000), gap);
    }

    static T draw<T>(Random chance, (T what, int share)[] shares)
    {
        int at = chance.Next(shares.Sum(static each => each.share));
        return shares.First(each => (at -= each.share) < 0).what;
    }

    public override string ToString()
    {
        string when = cue == hand_cue.nothing ? "" : $" after {cue}";
        string what = deed switch
        {
            hand_deed.key => random_hands.keys[choice % random_hands.keys.Length].ToString(),
            hand_deed.key_twice => $"{random_hands.keys[choice % random_hands.keys.Length]} twice",
            hand_deed.pad => $"pad {random_hands.pad_buttons[choice % random_hands.pad_buttons.Length].name}",
            hand_deed.button => random_hands.always_there[choice % random_hands.always_there.Length],
            _ => deed.ToString(),
        };
        return $"{from / 60.0:0.0} s{when} +{wait / 60.0:0.00}: {what}";
    }
}
