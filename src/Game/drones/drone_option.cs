namespace Game;

/// <summary>What a drone brings besides its power, such as "b7".</summary>
/// <param name="letter">"a" to "g" help every hunter, "h" the drone itself.</param>
/// <param name="value">Percent; of "d", "f" and "g" in tenths.</param>
public readonly record struct drone_option(char letter, int value)
{
    const string letters = "abcdefgh";

    /// <summary>An ordinary option: any letter, with a value out of its range.</summary>
    public static drone_option drawn()
    {
        char letter = any_letter();
        (int least, int most) = range(letter);
        return new(letter, Rng.Range(least, most + 1));
    }

    /// <summary>One of the two best classes: any letter, at its best.</summary>
    public static drone_option drawn_special()
    {
        char letter = any_letter();
        return new(letter, range(letter).most);
    }

    /// <summary>How good a drawn value is, from 1 to 5.</summary>
    public int grade
    {
        get
        {
            int value = this.value;
            int[] steps = letter switch                      // where the grades 2 to 5 begin
            {
                'a' or 'b' or 'c' => [6, 7, 8, 10],
                'd' or 'h' => [13, 15, 17, 19],
                _ => [15, 19, 23, 27],
            };
            return 1 + steps.Count(step => value >= step);
        }
    }

    /// <summary>The value as the player reads it.</summary>
    public string amount => letter switch
    {
        'd' or 'f' or 'g' => $"{value / 10}.{value % 10}%",
        'e' => $"{value} %",
        _ => $"{value}%",
    };

    /// <summary>Null for what is damaged.</summary>
    public static drone_option? try_parse(string option) =>
        option is [>= 'a' and <= 'h', ..] && int.TryParse(option[1..], out int value) ? new drone_option(option[0], value) : null;

    static char any_letter() => letters[Rng.Range(0, letters.Length)];

    static (int least, int most) range(char letter) => letter switch
    {
        'a' or 'b' or 'c' => (5, 10),
        'd' or 'h' => (10, 20),
        _ => (10, 30),
    };

    public override string ToString() => $"{letter}{value}";
}
