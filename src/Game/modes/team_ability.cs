namespace Game;

/// <summary>
/// The ladder of team abilities. Slot 1 is empty and owned from the start; each of the other 98 is bought with DNA and
/// adds its step to one of nine bonuses.
/// </summary>
public static class team_ability
{
    public const int slots = 99, kinds = 9;
    const int dna_per_slot = 25, cri_atk = 5, cri_atk_step = 5;

    /// <summary>Kinds 1 to 9: HP, attack, defence, critical rate, critical damage, evasion, attack speed, move speed, power-point exp. 0 for slot 1.</summary>
    public static int kind_of(int slot)
    {
        if (slot < 2) return 0;
        if (slot % 5 != 0)
        {
            int place = slot - slot / 5 - 2;                 // among the slots that are no multiples of five
            return (place % 3) switch { 0 => 2, 1 => 1, _ => 3 };
        }
        return (slot % 30) switch { 5 => 5, 10 => 6, 15 => 4, 20 => 7, 25 => 8, _ => 9 };
    }

    /// <summary>Percent that one slot of a kind adds.</summary>
    public static int step_of(int kind) => kind == cri_atk ? cri_atk_step : 1;

    public static int dna_for(int slot) => slot * dna_per_slot;

    /// <summary>Percent by kind, place 0 empty, for the first slots of the ladder.</summary>
    public static int[] bonuses(int owned)
    {
        var bonuses = new int[kinds + 1];
        for (int slot = 2; slot <= Math.Min(owned, slots); slot++)
        {
            int kind = kind_of(slot);
            bonuses[kind] += step_of(kind);
        }
        return bonuses;
    }
}
