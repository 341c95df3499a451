namespace Game;

/// <summary>The squad: slots 1 to 6 by number (place 0 stays empty), and under the names that most scripts use.</summary>
public sealed partial class game_manager
{
    public const int squad_slots = 5, all_slots = 6;         // the sixth member is a bonus and is never saved

    public readonly SceneObject[] man_obj = new SceneObject[all_slots + 1];
    public readonly hunter_script[] man_hunter_script = new hunter_script[all_slots + 1];

    /// <summary>Hunter strings: the kind and its gear, "" for an empty slot.</summary>
    public readonly string[] man_string = Enumerable.Repeat("", all_slots + 1).ToArray();

    /// <summary>Free revives left in this run.</summary>
    public readonly int[] man_revive_chk_int = Enumerable.Repeat(1, all_slots + 1).ToArray();

    /// <summary>A hunter with what it wears today. One that is not the player's stays as it is.</summary>
    public static string in_present_gear(string hunter)
    {
        string kind = hunter.Split('*')[0];
        return kind == "" ? "" : hunter_get_string.Split(',').FirstOrDefault(owned => owned.Split('*')[0] == kind) ?? hunter;
    }

    /// <summary>For a squad that comes back: its hunters may have changed their gear since.</summary>
    public void gear_refresh()
    {
        for (int slot = 1; slot <= squad_slots; slot++) man_string[slot] = in_present_gear(man_string[slot]);
    }

    /// <summary>Works the squad's values out anew on the map, where healing asks for full health: another squad may have stood in its place, or its gear is new.</summary>
    public void squad_state_set()
    {
        m_bonus_manager_m_bonus_script.player_chk_m_bonus_set();
        foreach (int slot in filled_slots(squad_slots)) man_hunter_script[slot].hunter_state_set(slot);
    }

    /// <summary>Slots of the leader and of all who are with it, the dead too.</summary>
    public IEnumerable<int> filled_slots(int last = all_slots) => Enumerable.Range(1, last).Where(slot => slot == 1 || man_string[slot] != "");

    public SceneObject man_1_obj { get => man_obj[1]; set => man_obj[1] = value; }
    public SceneObject man_2_obj { get => man_obj[2]; set => man_obj[2] = value; }
    public SceneObject man_3_obj { get => man_obj[3]; set => man_obj[3] = value; }
    public SceneObject man_4_obj { get => man_obj[4]; set => man_obj[4] = value; }
    public SceneObject man_5_obj { get => man_obj[5]; set => man_obj[5] = value; }
    public SceneObject man_6_obj { get => man_obj[6]; set => man_obj[6] = value; }

    public hunter_script man_1_hunter_script { get => man_hunter_script[1]; set => man_hunter_script[1] = value; }
    public hunter_script man_2_hunter_script { get => man_hunter_script[2]; set => man_hunter_script[2] = value; }
    public hunter_script man_3_hunter_script { get => man_hunter_script[3]; set => man_hunter_script[3] = value; }
    public hunter_script man_4_hunter_script { get => man_hunter_script[4]; set => man_hunter_script[4] = value; }
    public hunter_script man_5_hunter_script { get => man_hunter_script[5]; set => man_hunter_script[5] = value; }
    public hunter_script man_6_hunter_script { get => man_hunter_script[6]; set => man_hunter_script[6] = value; }

    public string man_1_string { get => man_string[1]; set => man_string[1] = value; }
    public string man_2_string { get => man_string[2]; set => man_string[2] = value; }
    public string man_3_string { get => man_string[3]; set => man_string[3] = value; }
    public string man_4_string { get => man_string[4]; set => man_string[4] = value; }
    public string man_5_string { get => man_string[5]; set => man_string[5] = value; }
    public string man_6_string { get => man_string[6]; set => man_string[6] = value; }

    public int man_1_revive_chk_int { get => man_revive_chk_int[1]; set => man_revive_chk_int[1] = value; }
    public int man_2_revive_chk_int { get => man_revive_chk_int[2]; set => man_revive_chk_int[2] = value; }
    public int man_3_revive_chk_int { get => man_revive_chk_int[3]; set => man_revive_chk_int[3] = value; }
    public int man_4_revive_chk_int { get => man_revive_chk_int[4]; set => man_revive_chk_int[4] = value; }
    public int man_5_revive_chk_int { get => man_revive_chk_int[5]; set => man_revive_chk_int[5] = value; }
}
