using System.Globalization;

namespace Game;

/// <summary>A piece of gear taken apart, such as "4S_pack_d_1_x_0/a9/e22/c14/packh".</summary>
/// <param name="item_class">1 to 5: C, B, A, S and SS.</param>
/// <param name="state">'N' new, 'S' seen, 'L' locked.</param>
/// <param name="path">"armo", "pack", or of a weapon also who carries it: "weap/man/pistol".</param>
/// <param name="make">"a" to "c" for weapons, to "e" for the others.</param>
/// <param name="options">From class B on: which option has been changed, the rolled ones, and specials from class S on.</param>
public readonly record struct item_record(int item_class, char state, string path, string make, int level, string options)
{
    public const char new_item = 'N', seen = 'S', locked = 'L';
    public const int b_class = 2, s_class = 4, ss_class = 5, most_rolled = 3;
    const int levels_a_star = 10, last_level = 59, most_stars = 5, percent_a_star = 5;

    static readonly int[] levels = [0, 3, 4, 6, 7, 9];       // by class; SS begins anew with every star

    public bool is_locked => state == locked;
    public bool is_weapon => path.StartsWith("weap", StringComparison.Ordinal);

    /// <summary>"weap", "armo" or "pack".</summary>
    public string kind => path[..4];

    /// <summary>The only hunter that can carry the weapon, such as "man_pistol"; "" for what fits everybody.</summary>
    public string owner => is_weapon ? path["weap/".Length..].Replace('/', '_') : "";

    public bool fits(string hunter_kind) => !is_weapon || owner == hunter_kind;

    // ---- levels: those of SS gear run from 1 to 9, 11 to 19 and so on, a star for each ten

    public int max_level => levels[item_class];
    public int stars => item_class == ss_class ? Math.Clamp(level / levels_a_star, 0, most_stars) : 0;
    public int step_level => level > levels_a_star ? (level - 1) % levels_a_star + 1 : level;

    /// <summary>Percent that the stars add to hit points, attack and defence of whoever wears it.</summary>
    public int star_bonus => item_class == ss_class ? percent_a_star * Math.Clamp((level - 1) / levels_a_star, 0, most_stars) : 0;

    /// <summary>What the workshop can do for it now.</summary>
    public upgrade_step next_step =>
        item_class < ss_class ? level < max_level ? upgrade_step.level : upgrade_step.item_class
        : level >= last_level ? upgrade_step.none
        : step_level == max_level ? upgrade_step.star
        : upgrade_step.level;

    // ---- options

    /// <summary>1 to 3 once the workshop has changed that option: no other can be changed from then on.</summary>
    public int changed_option => options.Split('/')[0] is ['1' or '2' or '3'] number ? number[0] - '0' : 0;

    public int rolled_options => Math.Clamp(item_class - 1, 0, most_rolled);

    // ---- as text

    /// <summary>False for a damaged record.</summary>
    public static bool try_parse(string item_string, out item_record item)
    {
        item = default;
        string[] fields = item_string.Split('_');
        if (fields.Length < 4 || fields[0] is not [>= '1' and <= '5', _, ..] || fields[2] == "") return false;
        if (!fields[1].StartsWith("weap/", StringComparison.Ordinal) && fields[1] is not ("armo" or "pack")) return false;
        if (!int.TryParse(fields[3].Split('/')[0], NumberStyles.None, CultureInfo.InvariantCulture, out int level)) return false;

        item = new(fields[0][0] - '0', fields[0][1], fields[1], fields[2], level, fields.Length > 5 ? fields[5] : "");
        return true;
    }

    /// <summary>For records that have been looked at before.</summary>
    public static item_record parse(string item_string) =>
        try_parse(item_string, out item_record item) ? item : throw new FormatException($"No item: \"{item_string}\"");

    public override string ToString() => $"{item_class}{state}_{path}_{make}_{level}_x{(options == "" ? "" : "_" + options)}";
}

/// <summary>What comes next in the life of an item.</summary>
public enum upgrade_step : byte { none, level, star, item_class }
