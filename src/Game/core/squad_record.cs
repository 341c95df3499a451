namespace Game;

/// <summary>
/// A squad as it is stored: hunter strings, levels and hit points of five slots. The parts follow each other without
/// a separator: "man_string_a,b,,,man_lv_3,1,1,1,1man_hp_60,50,1,1,1".
/// </summary>
public sealed record squad_record(string[] hunters, int[] levels, int[] hit_points)
{
    const string hunters_mark = "man_string_", levels_mark = "man_lv_", hit_points_mark = "man_hp_";

    public const string empty = "man_string_,,,,,man_lv_1,1,1,1,1man_hp_1,1,1,1,1";

    /// <exception cref="FormatException">the text is not a squad</exception>
    public static squad_record parse(string text)
    {
        int levels_at = text.IndexOf(levels_mark), hit_points_at = text.IndexOf(hit_points_mark);
        if (!text.Contains(hunters_mark) || levels_at < 0 || hit_points_at < levels_at) throw new FormatException($"'{text}' is not a squad");

        return new(
            five(text[..levels_at].Replace(hunters_mark, "")),
            numbers(text[(levels_at + levels_mark.Length)..hit_points_at]),
            numbers(text[(hit_points_at + hit_points_mark.Length)..]));
    }

    /// <summary>
    /// What can still be read of a squad that was kept for long. Hunters that nobody knows leave their slot empty,
    /// levels and hit points that are missing count as 1.
    /// </summary>
    public static squad_record salvage(string text)
    {
        int levels_at = text.IndexOf(levels_mark), hit_points_at = text.IndexOf(hit_points_mark);
        if (hit_points_at < 0) hit_points_at = text.Length;
        if (levels_at < 0 || levels_at > hit_points_at) levels_at = hit_points_at;

        string[] hunters = text[..levels_at].Replace(hunters_mark, "").Split(',');
        return new(
            slots(i => i < hunters.Length && hunter_kind.face_of(hunters[i].Split('*')[0]) > 0 ? hunters[i] : ""),
            ones(text[levels_at..hit_points_at].Replace(levels_mark, "")),
            ones(text[hit_points_at..].Replace(hit_points_mark, "")));

        static int[] ones(string list)
        {
            string[] entries = list.Split(',');
            return slots(i => i < entries.Length && int.TryParse(entries[i], out int number) ? number : 1);
        }

        static T[] slots<T>(Func<int, T> of) => Enumerable.Range(0, squad_slots).Select(of).ToArray();
    }

    /// <summary>The first five of a list; older records hold more.</summary>
    public static string[] five(string list)
    {
        string[] entries = list.Split(',');
        return entries.Length >= squad_slots ? entries[..squad_slots]
            : throw new FormatException($"'{list}' has fewer than {squad_slots} entries");
    }

    public static int[] numbers(string list) =>
        five(list).Select(entry => int.TryParse(entry, out int number) ? number : throw new FormatException($"'{entry}' is not a number")).ToArray();

    public override string ToString() =>
        hunters_mark + string.Join(',', hunters) + levels_mark + string.Join(',', levels) + hit_points_mark + string.Join(',', hit_points);
}
