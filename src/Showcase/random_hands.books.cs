namespace Showcase;

/// <summary>Keeps the books: whatever leaves the player's hands must have brought something.</summary>
public sealed partial class random_hands
{
    /// <summary>Something was paid, and what it is for is still to come.</summary>
    sealed record debt(string what, long until, Func<bool> is_settled);

    belongings had = new(), has = new();
    bool knows;                                              // what the player had a frame ago
    readonly List<debt> debts = [];

    void forget()
    {
        knows = false;
        debts.Clear();
        Array.Clear(unsaved);
        on_way = 0;
        pickups_forget();
        checks_forget();
        won_seen = is_promised = is_hunter_promised = cards_seen = false;
        solved_since = cleared_seen = 0;
        state_seen = "";
        (cover_before, state_before, won_before, fallen_before) = (null, "", false, false);
    }

    void look()
    {
        if (Scenes.Current != "main" && knows)               // back to the title: what is stored counts
        {
            killed();
            forget();
        }
        if (Scenes.Current != "main" || !inven_script.inven_max_set_bool || !drone_script.drone_max_set_bool) return;

        (had, has) = (has, had);
        has.look();
        if (knows)
        {
            cells_look();
            compare();
            gifts_look();
        }
        else compare_with_killed();
        knows = true;
        pickups_look();
        pause_look();
        doubts_look();
        promises_look();
        given_up_look();
        way_on_look();
        recruit_look();
        for (int i = debts.Count - 1; i >= 0; i--)
        {
            if (debts[i].is_settled()) debts.RemoveAt(i);
            else if (Time.GameTicks > debts[i].until)
            {
                hit("lost", debts[i].what);
                debts.RemoveAt(i);
            }
        }
    }

    // ---- what cells of the map give

    static readonly string[] counted = ["GOLD_TOTAL", "IRON_TOTAL", "DNA_TOTAL"];            // as in belongings.moneys

    readonly int[] unsaved = new int[counted.Length];        // the next whole save takes it along
    int on_way;                                              // a frame ago
    bool cell_gives;

    void cells_look()
    {
        cell_gives = false;
        for (int money = 0; money < counted.Length; money++)
        {
            int gain = has.money[money] - had.money[money];
            bool is_of_cell = gain > 0 && gain <= on_way;
            cell_gives |= is_of_cell;
            unsaved[money] = Math.Clamp(has.money[money] - Settings.GetInt(counted[money]), 0, unsaved[money] + (is_of_cell ? gain : 0));
        }
        on_way = game.map_manager_map_script.rewards_on_way;
    }

    bool gained(int money) => has.money[money] > had.money[money];

    void compare()
    {
        List<string> gear_gone = belongings.missing(had.gear, has.gear), drones_gone = belongings.missing(had.drones, has.drones);
        bool has_gained_money = Enumerable.Range(0, has.money.Length).Any(gained);
        bool new_gear = has.gear.Count + gear_gone.Count > had.gear.Count, new_drones = has.drones.Count + drones_gone.Count > had.drones.Count;
        bool new_hunter = has.hunters.Length > had.hunters.Length;
        if (gear_gone.Count > 0 && !has_gained_money && !new_gear) hit("lost", "gear vanished", string.Join(' ', gear_gone));
        if (drones_gone.Count > 0 && !has_gained_money && !new_drones) hit("lost", "drones vanished", string.Join(' ', drones_gone));
        if (had.hunters.Except(has.hunters).ToArray() is { Length: > 0 } gone) hit("lost", "hunters vanished", string.Join(' ', gone));

        spent_unasked(had.money[belongings.gems] - has.money[belongings.gems], new_gear || new_drones ? [] : [.. gear_gone, .. drones_gone]);

        bool got = has_gained_money || new_gear || new_drones || new_hunter || has.bought != had.bought;
        for (int money = 0; money < has.money.Length; money++)
        {
            int spent = had.money[money] - has.money[money];
            if (spent > 0 && !got && !gives_back(money)) spent_look(money, spent);
        }
    }

    /// <summary>Whoever leaves a battle that is not won leaves what it brought, and a run that ends takes its points along.</summary>
    static bool gives_back(int money) =>
        money is belongings.gold or belongings.iron or belongings.dna or belongings.points && !ui_script.battle_clear_bool && game_state is states.battle_out or states.map
        || money == belongings.points && game.kill_now == 0 && game.kill_lv == 1;

    void spent_look(int money, int spent)
    {
        string what = $"{belongings.moneys[money]} paid for nothing in {game_state}";
        switch (money)
        {
            case belongings.dna when game_state == states.dna_roll:
                int[] before = [.. has.money];
                owe("a turn of the DNA wheel without its prize", 3, () => Enumerable.Range(0, before.Length).Any(kind => has.money[kind] > before[kind]));
                break;
            case belongings.points when game.box_select_manager_script.map_supply_pop_obj.Active: break;
            case belongings.points when game_state == states.battle:
                owe("points paid at a box that gave nothing", 1, static () => items.item_item_script_list.Exists(static pickup => pickup.Object.Active));
                break;
            case belongings.gold or belongings.gems when is_map_battle && game_state == states.battle:
                owe("a better box that stayed closed", 2, static () => items.item_item_script_list.Exists(static pickup => pickup.Object.Active));
                break;
            case belongings.gems when game_state == states.map && spent == 200: break;           // the radar has looked through the fog
            case belongings.ranking_tickets:
                owe("a ticket without a battle", 8, static () => ranking_dungeon_script.ranking_battle_bool && game_state == states.battle);
                break;
            default:
                hit("lost", what, $"{spent}");
                break;
        }
    }

    void owe(string what, double seconds, Func<bool> is_settled) => debts.Add(new(what, Time.GameTicks + Time.ToTicks(seconds), is_settled));

    // ---- what lies and flies on the street

    /// <summary>A pickup as it was a frame ago.</summary>
    record struct loot(string name, bool lay, bool was_taken);

    loot[] street = [];

    void pickups_forget() => street = [];

    static bool is_dear(string name) => name is not ("" or "gold" or "iron" or "dna") && !name.Contains("supply_0_hpup");

    void pickups_look()
    {
        List<item_script> pickups = items.item_item_script_list;
        if (street.Length != pickups.Count) street = [.. Enumerable.Repeat(new loot("", false, false), pickups.Count)];
        for (int i = 0; i < street.Length; i++)
        {
            item_script pickup = pickups[i];
            loot before = street[i], now = pickup.Object.Active ? new(pickup.Object.Name, pickup.this_CircleCollider2D.Enabled, pickup.item_get_ani_bool) : new("", false, false);
            street[i] = now;
            if (before.name == "" || before.was_taken || now.name == before.name || !is_dear(before.name)) continue;

            bool is_paid = before.name.Contains("supply") || before.name.Contains("friend_lvup");
            if (before.lay && !is_paid || !ui_script.battle_clear_bool || !is_map_battle) continue;

            missed(before.name, is_paid ? "bought at a box and left behind" : $"{(before.name == "power_up" ? "points" : before.name.Contains("artifact") ? "an artifact" : "gear")} still in the air when the squad left");
        }
    }

    /// <summary>It is well if it has come to the player all the same.</summary>
    void missed(string name, string what)
    {
        string record = name.Length > 2 ? name[0] + name[2..] : name;
        bool is_full = !inven_script.empty_inven_chk_bool, came = name == "power_up" ? gained(belongings.points)
            : name.Contains("supply") || name.Contains("friend_lvup") ? has.bought != had.bought
            : name.Contains("artifact") ? game.artifact_string.Contains(name)
            : is_full || has.gear.Contains(record);
        if (!came) hit("lost", what, name);
    }

    // ---- the program is killed

    belongings? left;
    string left_state = "";
    bool left_fight;
    string[] left_debts = [];

    void killed()
    {
        left_debts = [.. debts.Select(static debt => debt.what)];
        left = null;
        if (!knows) return;

        left = has;
        for (int money = 0; money < counted.Length; money++) left.money[money] -= unsaved[money];
        left_state = game_state;
        left_fight = game.inven_manager_inven_script.in_battle || game_state == states.car_start;   // on the way there it is paid for
        has = new();
    }

    static string bought(belongings owned) => owned.bought[..owned.bought.LastIndexOf(' ')];

    /// <summary>In a battle, what it has brought may be gone. What the player had before must be there.</summary>
    void compare_with_killed()
    {
        if (left is not { } before) return;

        left = null;
        if (came_from_cloud)
        {
            (came_from_cloud, left_fight, left_debts) = (false, false, []);
            if (in_cloud == null) return;

            before = in_cloud;
            left_state = "the cloud";
        }
        var after = new belongings();
        after.look();
        if (left_debts.Length > 0 && !left_fight) hit("lost", $"killed: {left_debts[0]}");
        if (left_fight) return;

        if (belongings.missing(before.gear, after.gear) is { Count: > 0 } gear) hit("lost", $"killed in {left_state}: gear is gone", string.Join(' ', gear));
        if (belongings.missing(before.drones, after.drones) is { Count: > 0 } drones) hit("lost", $"killed in {left_state}: drones are gone", string.Join(' ', drones));
        if (before.hunters.Except(after.hunters).ToArray() is { Length: > 0 } hunters) hit("lost", $"killed in {left_state}: hunters are gone", string.Join(' ', hunters));
        // Rerolls are read with the next offer.
        if (left_state == states.map && bought(before) != bought(after)) hit("lost", "killed in map: what was bought for the run is gone", $"{bought(before)} > {bought(after)}");
        for (int money = 0; money < after.money.Length; money++)
            if ((money != belongings.points || left_state == states.map) && money != belongings.ranking_tickets && after.money[money] != before.money[money])
                hit("lost", $"killed in {left_state}: {belongings.moneys[money]} {(after.money[money] < before.money[money] ? "are gone" : "came back")}", $"{before.money[money]} > {after.money[money]}");
    }
}
