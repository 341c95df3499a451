namespace Game;

/// <summary>
/// The whole save state as the game server keeps it for a signed-in player. A record is read completely before any of it is
/// applied: a broken one changes nothing.
/// </summary>
public sealed class cloud_record
{
    const string pair_separator = "_____", run_separator = "___", no_run = "x";

    static readonly string[] counters = ["stage_clear", "boss_kill", "gate_open", "item_broken", "drone_broken", "item_sell", "drone_sell"];
    static readonly string[] team_parts = ["lv", "exp", "lv_get", "zone_clear", "lv_stage", "lv_gem", "ch", "ch_gem"];
    static readonly string[] run_parts =
        ["revive", "clear_map_int", "pp_now", "exp_now", "kill_now", "kill_lv", "man_string", "car_now_pos_string", "map_now_string", "zone_now_int", "battle_time_int", "supply_string"];

    // ---- written

    public static (string, string)[] fields()
    {
        achieve_script achievements = game.achieve_manager_achieve_script;
        db_script server = game.db_manager_db_script;
        int[] counts = [achieve_script.achieve_stage_clear, achieve_script.achieve_boss_kill, achieve_script.achieve_gate_open, achieve_script.achieve_item_broken,
            achieve_script.achieve_drone_broken, achieve_script.achieve_item_sell, achieve_script.achieve_drone_sell];
        return
        [
            ("unity_player_name", player_name),
            ("unity_team_lv", line(team_parts, ",", game.team_lv, game.team_lv_exp_string, game.team_lv_get, save_clear_zone_int, game.team_lv_stage, game.team_lv_gem, game.challenge_lv, game.challenge_gem)),
            ("unity_gem", $"{game.gem_total}"),
            ("unity_gold", $"gold:{game.gold_total},iron:{game.iron_total},dna:{game.dna_total},stone:{game.stone_total}"),
            ("unity_free", $"{free_item_ticket},{free_drone_ticket}"),
            ("unity_hunter_string", hunter_get_string),
            .. Enumerable.Range(1, squad_slots).Select(static squad => ($"unity_save_squad_{squad}", game.save_squad_string[squad] + pair_separator + game.save_squad_supply_string[squad])),
            ("unity_inven_string", game.inven_string),
            ("unity_storage_string", game.storage_string),
            ("unity_drone_string", drone_equip_string + pair_separator + game.drone_string),
            ("unity_artifact_string", game.artifact_string),
            ("unity_achieve_string", achievements.achieve_string),
            ("unity_achieve_chk", string.Concat(counters.Zip(counts, static (key, count) => $"{key}:{count}{key}_end"))),
            ("unity_shop_buy", $"1,{shop_inven_get_int},{shop_storage_get_int}"),
            ("unity_day_bonus", $"{server.daily_ymd_string_save},{server.day_bonus_get_chk},{server.day_bonus_get_number},{server.day_bonus_sp_get_int},{server.day_bonus_sp_number}"),
            ("unity_map_now_data", game.map_manager_map_script.canvas_map.Active ? run() : no_run),
            ("unity_etc", ""),
        ];
    }

    static string run() => line(run_parts, run_separator, game.man_revive_chk_string, clear_map_int, game.power_point_now, (int)game.exp_now, game.kill_now, game.kill_lv,
        game.save_man_string, car_now_pos_string, map_now_string, zone_now_int, ui_script.battle_time_int, game.supply_string);

    static string line(string[] keys, string separator, params object[] values) => string.Join(separator, keys.Zip(values, static (key, value) => $"{key}:{value}"));

    // ---- read

    readonly string text;
    readonly List<Action> changes = [];

    /// <summary>What the player is asked about: "Lv. 12   Wolves", and when it was stored.</summary>
    public string level => team[0];
    public string name { get; }
    public string date => db_script.section(text, "date") ?? "";

    readonly string[] team;

    /// <exception cref="FormatException">something is missing, or is no number</exception>
    public cloud_record(string text)
    {
        this.text = text;
        name = section("player_name");
        set(() => player_name = name);
        team = parts(section("team_lv"), ",", team_parts, least: 4);
        read_team();
        read_money();

        for (int squad = 1; squad <= squad_slots; squad++)
        {
            (string hunters, string supplies) = pair(section($"save_squad_{squad}"));
            int number = squad;
            set(() => (game.save_squad_string[number], game.save_squad_supply_string[number]) = (hunters, supplies));
        }
        string owned = section("hunter_string"), bag = section("inven"), storage = section("storage"), artifacts = section("artifact");
        (string worn, string drones) = pair(section("drone"));
        int[] shop = numbers(section("shop_buy"), 3);
        set(() =>
        {
            (hunter_get_string, game.inven_string, game.storage_string, game.artifact_string) = (owned, bag, storage, artifacts);
            (drone_equip_string, game.drone_string) = (worn, drones);
            (shop_inven_get_int, shop_storage_get_int) = (shop[1], shop[2]);
        });
        read_achievements();
        read_days(section("day_bonus"));
        if (db_script.section(text, "map_now_data") is { } now and not ("" or no_run)) read_run(now);
        string code = section("id_code");
        set(() => player_code = code);
        if (text.Contains("use_gem=")) read_overrides();
    }

    void set(Action change) => changes.Add(change);

    public void apply()
    {
        foreach (Action change in changes) change();
    }

    string section(string key) => db_script.section(text, key) ?? throw new FormatException($"the record has no {key}");

    static int number(string text) => int.TryParse(text, out int value) ? value : throw new FormatException($"'{text}' is no number");

    static int[] numbers(string list, int least)
    {
        int[] values = list.Split(',').Select(number).ToArray();
        return values.Length >= least ? values : throw new FormatException($"'{list}' has fewer than {least} numbers");
    }

    /// <summary>The values of "key:value" parts in their order; older records may end early.</summary>
    static string[] parts(string line, string separator, string[] keys, int least)
    {
        string[] found = line.Split(separator);
        if (found.Length < least) throw new FormatException($"'{line}' has fewer than {least} parts");

        return found.Take(keys.Length).Select((part, i) =>
            part.StartsWith(keys[i] + ":", StringComparison.Ordinal) ? part[(keys[i].Length + 1)..] : throw new FormatException($"'{part}' is no {keys[i]}")).ToArray();
    }

    static (string, string) pair(string both)
    {
        string[] found = both.Split(pair_separator);
        return found.Length == 2 ? (found[0], found[1]) : throw new FormatException($"'{both}' is no pair");
    }

    void read_team()
    {
        int lv = number(team[0]), bought = number(team[2]), zone = number(team[3]);
        long exp = long.TryParse(team[1], out long value) ? value : throw new FormatException($"'{team[1]}' is no number");
        int[] later = team.Skip(4).Select(number).ToArray();
        set(() =>
        {
            (game.team_lv, save_clear_zone_int) = (lv, zone);
            (team_lvup_script.team_lv_exp_long, game.team_lv_exp_string) = (exp, exp.ToString());
            db_script.set_levels([bought, .. later]);
        });
    }

    void read_money()
    {
        int gems = number(section("gem"));
        string[] money = parts(section("gold"), ",", ["gold", "iron", "dna", "stone"], least: 3);
        int gold = number(money[0]), iron = number(money[1]), dna = number(money[2]);
        int? stone = money.Length > 3 ? number(money[3]) : null;
        int[] free = numbers(section("free"), 2);
        set(() =>
        {
            (game.gem_total, game.gold_total, game.iron_total, game.dna_total) = (gems, gold, iron, dna);
            game.stone_total = stone ?? game.stone_total;
            (free_item_ticket, free_drone_ticket) = (free[0], free[1]);
        });
    }

    void read_achievements()
    {
        string tokens = section("achieve"), counts = section("achieve_chk");
        int?[] values;
        if (counts.Contains("stage_clear:"))
            values = counters.Select(key => (int?)counter(counts, key)).ToArray();
        else values = [.. numbers(counts, 3).Take(3), null, null, null, null];

        set(() =>
        {
            achieve_script script = game.achieve_manager_achieve_script;
            script.achieve_string = tokens;
            achieve_script.achieve_stage_clear = values[0] ?? achieve_script.achieve_stage_clear;
            achieve_script.achieve_boss_kill = values[1] ?? achieve_script.achieve_boss_kill;
            achieve_script.achieve_gate_open = values[2] ?? achieve_script.achieve_gate_open;
            achieve_script.achieve_item_broken = values[3] ?? achieve_script.achieve_item_broken;
            achieve_script.achieve_drone_broken = values[4] ?? achieve_script.achieve_drone_broken;
            achieve_script.achieve_item_sell = values[5] ?? achieve_script.achieve_item_sell;
            achieve_script.achieve_drone_sell = values[6] ?? achieve_script.achieve_drone_sell;
        });
    }

    static int counter(string counts, string key)
    {
        int start = counts.IndexOf(key + ":", StringComparison.Ordinal), end = counts.IndexOf(key + "_end", StringComparison.Ordinal);
        if (start < 0 && key == "drone_sell") return 0;      // younger than the others
        return start < 0 || end < start ? throw new FormatException($"no counter {key}") : number(counts[(start + key.Length + 1)..end]);
    }

    void read_days(string line)
    {
        string[] days = line.Split(',');
        if (days.Length < 5) throw new FormatException($"'{line}' has no five values of the day");

        int[] values = days[1..5].Select(number).ToArray();
        set(() =>
        {
            db_script server = game.db_manager_db_script;
            server.daily_ymd_string_save = days[0];
            (server.day_bonus_get_chk, server.day_bonus_get_number, server.day_bonus_sp_get_int, server.day_bonus_sp_number) = (values[0], values[1], values[2], values[3]);
        });
    }

    void read_run(string now)
    {
        string[] run = parts(now, run_separator, run_parts, least: run_parts.Length);
        int[] revives = squad_record.numbers(run[0]);
        int cleared = number(run[1]), points = number(run[2]), exp = number(run[3]), kills = number(run[4]), kill_level = number(run[5]), zone = number(run[9]), seconds = number(run[10]);
        squad_record.parse(run[6]);
        set(() =>
        {
            revives.CopyTo(game.man_revive_chk_int, 1);
            (clear_map_int, game.power_point_now, game.exp_now, game.kill_now, game.kill_lv) = (cleared, points, exp, kills, kill_level);
            game.save_man_string = run[6];
            game.save_man_string_split_set();
            (car_now_pos_string, map_now_string, zone_now_int, ui_script.battle_time_int, game.supply_string) = (run[7], run[8], zone, seconds, run[11]);
        });
    }

    /// <summary>The support's own values go before those of the record.</summary>
    void read_overrides()
    {
        int gems = number(section("use_gem")), gold = number(section("use_gold")), dna = number(section("use_dna"));
        int[] iron = section("use_iron").Split('_').Select(number).ToArray(), free = numbers(section("use_free"), 2), levels = numbers(section("use_team_lv"), 2);
        set(() =>
        {
            (game.gem_total, game.gold_total, game.iron_total, game.dna_total) = (gems, gold, iron[0], dna);
            if (iron.Length > 1) game.stone_total = iron[1];
            (free_item_ticket, free_drone_ticket) = (free[0], free[1]);
            game.team_lv = levels[0];
            db_script.set_levels(levels[1..]);
        });
        read_days(section("use_day_bonus"));
    }
}
