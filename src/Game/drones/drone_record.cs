namespace Game;

/// <summary>A drone as the save keeps it: "4N_rocket_1_x_x_0/b7/e22/h15/c10" is a new one of class 4 with four options.</summary>
/// <param name="options">The letter of what an option raises, and by how much.</param>
public readonly record struct drone_record(int grade, string type, int level, (char letter, int value)[] options)
{
    public const int best_grade = 5;

    /// <summary>The two best classes share a look, the others the first.</summary>
    public int look => grade >= 4 ? 2 : 1;

    /// <param name="drone_item_string">Only a type's name stands for one of the best class without options.</param>
    public static drone_record parse(string drone_item_string)
    {
        string[] fields = drone_item_string.Split('_');
        if (fields.Length == 1) return new(best_grade, drone_item_string, 1, []);

        // The first entry tells which option was changed last.
        string[] options = fields.Length > 5 ? fields[5].Split('/')[1..] : [];
        return new(fields[0][0] - '0', fields[1], int.Parse(fields[2]), options.Select(option => (option[0], int.Parse(option[1..]))).ToArray());
    }
}
