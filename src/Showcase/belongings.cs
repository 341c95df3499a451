namespace Showcase;

/// <summary>What a player owns at a moment: money, gear wherever it lies, drones and hunters.</summary>
sealed class belongings
{
    public static readonly string[] moneys = ["gold", "iron", "dna", "stones", "gems", "points", "box tickets", "drone tickets", "ranking tickets"];
    public const int gold = 0, iron = 1, dna = 2, stones = 3, gems = 4, points = 5, box_tickets = 6, drone_tickets = 7, ranking_tickets = 8;

    public readonly int[] money = new int[moneys.Length];
    public readonly List<string> gear = [], drones = [];
    public string[] hunters = [];

    /// <summary>All else that can be bought: room, abilities, supplies, levels of the squad, rerolls.</summary>
    public string bought = "";

    string hunters_text = "";

    public void look()
    {
        inven_script bag = game.inven_manager_inven_script;
        storage_script storage = game.storage_manager_storage_script;
        drone_script hangar = game.drone_manager_drone_script;
        (money[gold], money[iron], money[dna], money[stones], money[gems]) = (game.gold_total, game.iron_total, game.dna_total, game.stone_total, game.gem_total);
        (money[points], money[box_tickets], money[drone_tickets], money[ranking_tickets]) = (game.power_point_now, free_item_ticket, free_drone_ticket, ranking_ticket_int);
        gear.Clear();
        take(gear, inven_script.inven_max_set_bool ? bag.inven_all_string_list : game.inven_string.Split(','));
        take(gear, storage_script.storage_max_set_bool ? storage.storage_all_string_list : game.storage_string.Split(','));
        hunters_text = hunter_get_string;
        string[] entries = hunters_text.Split(',', StringSplitOptions.RemoveEmptyEntries);
        hunters = [.. entries.Select(hunter_record.kind_of).Where(static kind => kind != "")];
        foreach (string entry in entries) take(gear, entry.Split('*').Skip(1));
        drones.Clear();
        take(drones, drone_script.drone_max_set_bool ? hangar.drone_all_string_list : game.drone_string.Split(','));
        take(drones, [drone_equip_string]);
        int levels = 0;
        for (int slot = 1; slot <= squad_slots; slot++) levels += game.man_hunter_script[slot].man_lv;
        bought = $"{game.team_lv_get} {shop_inven_get_int} {shop_storage_get_int} {game.supply_string.Length} {levels} {box_select_manager.box_re_count}";
    }

    /// <summary>New, seen and locked are the same thing.</summary>
    static void take(List<string> to, IEnumerable<string> records)
    {
        foreach (string record in records)
            if (record.Length > 2) to.Add(record[0] + record[2..]);
    }

    /// <summary>What is in the first list and not in the second.</summary>
    public static List<string> missing(List<string> before, List<string> after)
    {
        if (before.Count == after.Count && before.SequenceEqual(after)) return [];

        var left = new List<string>(after);
        return [.. before.Where(record => !left.Remove(record))];
    }
}
