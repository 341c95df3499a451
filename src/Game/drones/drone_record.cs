namespace Game;

/// <summary>A drone as the save keeps it: "4N_rocket_1_x_x_0/b7/e22/h15/c10" is a new one of class 4 with four options.</summary>
/// <param name="grade">Class, from 1 to 5.</param>
/// <param name="state">'N' new, 'S' seen, 'L' locked.</param>
/// <param name="changed">Number of the rolled option that was changed last, 0 for none.</param>
/// <param name="options">Up to three rolled ones, then up to two specials.</param>
public readonly record struct drone_record(int grade, char state, string type, int level, int changed, drone_option[] options)
{
    public const int best_grade = 5, most_rolled = 3;
    const int levels_a_star = 10, percent_a_star = 20;

    /// <summary>The two best classes share a look, the others the first.</summary>
    public int look => grade >= 4 ? 2 : 1;

    // Levels of the best class run from 1 to 9, 11 to 19 and so on, a star for each ten.
    public int stars => grade == best_grade ? level / levels_a_star : 0;
    public int step_level => level > levels_a_star ? (level - 1) % levels_a_star + 1 : level;

    /// <summary>Percent that the stars add to its own power.</summary>
    public int star_bonus => grade == best_grade ? (level - 1) / levels_a_star * percent_a_star : 0;

    /// <summary>Percent that options and stars add to its own power.</summary>
    public int atk_plus => star_bonus + options.Where(static option => option.letter == 'h').Sum(static option => option.value);

    public IEnumerable<drone_option> rolled => options.Take(most_rolled);
    public IEnumerable<drone_option> specials => options.Skip(most_rolled);

    /// <summary>A new drone of a class, as boxes hold it: a better one has more options.</summary>
    public static drone_record made(int grade)
    {
        string type = drone_kind.names[Rng.Range(0, drone_kind.names.Length)];
        var options = new drone_option[grade switch { <= most_rolled => grade - 1, 4 => most_rolled + 1, _ => most_rolled + 2 }];
        for (int i = 0; i < options.Length; i++) options[i] = i < most_rolled ? drone_option.drawn() : drone_option.drawn_special();
        return new(grade, 'N', type, 1, 0, options);
    }

    // ---- what the workshop can do for it

    static readonly int[] levels = [0, 3, 4, 5, 7, 9];       // by class; the best one begins anew with every star
    const int last_level = 59;

    public bool is_locked => state == 'L';
    public int max_level => levels[grade];

    public upgrade_step next_step =>
        grade < best_grade ? level < max_level ? upgrade_step.level : upgrade_step.item_class
        : level >= last_level ? upgrade_step.none
        : step_level == max_level ? upgrade_step.star
        : upgrade_step.level;

    /// <summary>The next level; a star skips one, so that 9 is followed by 11.</summary>
    public drone_record levelled => this with { level = level + (next_step == upgrade_step.star ? 2 : 1) };

    /// <summary>The next class at level 1, with one option more, or one and a special.</summary>
    public drone_record classed()
    {
        IEnumerable<drone_option> gained = grade < most_rolled + 1 ? [drone_option.drawn()] : [];
        if (grade >= most_rolled) gained = gained.Append(drone_option.drawn_special());
        return this with { grade = grade + 1, level = 1, options = [.. options, .. gained] };
    }

    public bool can_change(int number) => number >= 1 && number <= rolled.Count() && (changed == 0 || changed == number);

    /// <summary>A new option in place of one of the first three, which from now on is the only one that can be changed.</summary>
    public drone_record option_changed(int number) =>
        this with { changed = number, options = options.Select((option, place) => place == number - 1 ? drone_option.drawn() : option).ToArray() };

    // ---- as text

    /// <summary>Whether a record names a class and a kind of drone at all; what else is missing counts as nothing.</summary>
    public static bool is_drone(string drone_item_string) =>
        drone_item_string.Split('_') is [[>= '1' and <= '5', _, ..], var type, ..] && drone_kind.find(type) != null;

    /// <param name="drone_item_string">Only a type's name stands for one of the best class without options. What is no drone at all has no known type.</param>
    public static drone_record parse(string drone_item_string)
    {
        if (!is_drone(drone_item_string)) return new(best_grade, 'S', drone_item_string, 1, 0, []);

        string[] fields = drone_item_string.Split('_');
        string[] options = fields.Length > 5 ? fields[5].Split('/') : [""];
        // Without the mark of the changed option the list begins with an option.
        bool has_mark = int.TryParse(options[0], out int changed);
        return new(fields[0][0] - '0', fields[0][1], fields[1], fields.Length > 2 && int.TryParse(fields[2], out int level) ? Math.Max(level, 1) : 1, changed,
            options.Skip(has_mark ? 1 : 0).Select(drone_option.try_parse).OfType<drone_option>().ToArray());
    }

    public override string ToString() =>
        $"{grade}{state}_{type}_{level}_x_x" + (options.Length == 0 ? "" : $"_{changed}/{string.Join('/', options)}");
}
