/*
 * Picks the skeleton file for a monster's kind and uses the kind itself as the skin name.
 */
namespace Game;

/// <summary>Which skeleton file draws which kind of monster.</summary>
static class monster_figures
{
    public static void set(Skeleton skeleton, string kind)
    {
        skeleton.DataName = data_of(kind);
        skeleton.SkinName = kind;
        skeleton.Rebuild();
    }

    /// <summary>
    /// Kinds without an entry go by their name: zombie_2_19 gives monster_2, while zombie_02 does
    /// not contain "zombie_2_" and gives monster_1.
    /// </summary>
    static string data_of(string kind) => kind switch
    {
        "boss_01" or "boss_02" or "boss_03" => "boss_1",
        "boss_04" => "boss_2",
        "boss_05" => "boss_3",
        "bigworm" => "bigworm",
        "mold" => "gate",
        "big_larva" => "monster_2",
        _ => kind.Contains("zombie_2_") ? "monster_2" : "monster_1",
    };
}
