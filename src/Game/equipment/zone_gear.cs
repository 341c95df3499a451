namespace Game;

/// <summary>
/// What a squad wears when it is fit for a zone: ordinary battles go well, and auto-play beats the boss in most attempts.
/// "Bench zones" shows how it fares.
/// </summary>
public static class zone_gear
{
    // by zone; class 3 is A, 4 S and 5 SS
    static readonly (int item_class, char weapon_make, char make, int level)[] gear = [(3, 'a', 'a', 1), (4, 'a', 'a', 7), (5, 'a', 'b', 11), (5, 'b', 'c', 39), (5, 'b', 'd', 55)];

    // Middling rolls, then the specials. The first place tells that none has been changed.
    static readonly string[] weapon_options = ["0", "b10", "d22", "e20", "skill", "weapa"], armour_options = ["0", "a10", "c10", "g30", "armod", "armoc"],
        pack_options = ["0", "a10", "e20", "c10", "packa", "packd"];

    /// <param name="kind">A hunter without gear.</param>
    /// <param name="zone">1 to 5.</param>
    public static string worn_by(string kind, int zone)
    {
        var (item_class, weapon_make, make, level) = gear[zone - 1];
        string weapon = item($"weap/{kind.Replace('_', '/')}", weapon_make, weapon_options);
        return $"{kind}*{weapon}*{item("armo", make, armour_options)}*{item("pack", make, pack_options)}";

        string item(string path, char its_make, string[] options)
        {
            int count = item_class < 4 ? item_class : item_class + 1;      // from S on there are specials
            return $"{item_class}S_{path}_{its_make}_{level}_x_{string.Join('/', options[..count])}";
        }
    }
}
