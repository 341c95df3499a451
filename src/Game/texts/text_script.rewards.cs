namespace Game;

/// <summary>What achievements ask for and give, and how hunters are won.</summary>
public sealed partial class text_script
{
    /// <summary>Title, or the name of the hunter that is won, and what to do for it.</summary>
    public string achieve_string_1 = "", achieve_string_2 = "";

    public string day_achieve_string_1 = "", day_achieve_string_2 = "";

    /// <param name="number">1 to 58.</param>
    public void achieve_text_set(int number)
    {
        if (words.find($"achieve_{number}_title") is not { } title) return;

        (int count, int goal) = number switch
        {
            9 => (achieve_script.achieve_gate_open, 11),
            10 => (achieve_script.achieve_boss_kill, 15),
            12 => (achieve_script.achieve_stage_clear, 1001),
            14 => (achieve_script.achieve_stage_clear, 16),
            41 => (achieve_script.achieve_item_broken, 501),
            42 => (achieve_script.achieve_drone_broken, 101),
            43 => (achieve_script.achieve_item_sell, 501),
            44 => (achieve_script.achieve_drone_sell, 101),
            _ => (0, 0),
        };
        achieve_string_1 = title;
        achieve_string_2 = progress($"achieve_{number}_info", count, goal);
    }

    /// <param name="row">1 to 21.</param>
    public void day_achieve_text_set(int row)
    {
        int count = row is >= 10 and <= 12 ? achieve_script.day_achieve_item_open_int : achieve_script.day_achieve_drone_open_int;
        int goal = row switch { 10 or 13 => 6, 11 or 14 => 16, 12 or 15 => 31, _ => 0 };
        if (words.find($"day_achieve_{row}") != null) day_achieve_string_1 = progress($"day_achieve_{row}", count, goal);
    }

    /// <summary>How far the player is; at the goal the text may be another one.</summary>
    /// <param name="goal">0 for what is not counted.</param>
    string progress(string key, int count, int goal) => goal == 0 ? of(key) : count < goal ? of(key, count) : of(key + "_full");

    // ---- how hunters are won

    /// <summary>The achievement that brings a hunter, by face number; 0 where it comes in another way.</summary>
    static readonly int[] achievement_of = [0, 0, 0, 0, 1, 0, 18, 0, 2, 6, 0, 9, 4, 50, 8, 16, 5, 3, 10, 20, 7, 17, 51, 52, 58];

    public void how_get_text_set(int face)
    {
        if (!is_face(face)) return;

        achieve_text_set(achievement_of[face]);
        achieve_string_1 = words.hunter(face);
        if (achievement_of[face] == 0) achieve_string_2 = face switch
        {
            1 => "",                                         // everybody begins with this one
            3 => of("day_bonus_sp_3"),
            10 => of("day_bonus_sp_7"),
            _ => of("tuto_get"),
        };
    }
}
