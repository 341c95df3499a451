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

    /// <param name="drone_item_string">Only a type's name stands for one of the best class without options.</param>
    public static drone_record parse(string drone_item_string)
    {
        string[] fields = drone_item_string.Split('_');
        if (fields.Length == 1) return new(best_grade, 'S', drone_item_string, 1, 0, []);

        string[] options = fields.Length > 5 ? fields[5].Split('/') : ["0"];
        return new(fields[0][0] - '0', fields[0][1], fields[1], int.Parse(fields[2]), int.Parse(options[0]), options.Skip(1).Select(drone_option.parse).ToArray());
    }

    public override string ToString() =>
        $"{grade}{state}_{type}_{level}_x_x" + (options.Length == 0 ? "" : $"_{changed}/{string.Join('/', options)}");
}
