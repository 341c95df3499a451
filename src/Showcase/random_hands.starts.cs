namespace Showcase;

/// <summary>How the runs begin: a fresh install, the camp of somebody who owns a lot, or a run with all kinds of cells around the car.</summary>
public sealed partial class random_hands
{
    enum start_kind { fresh, camp, run }

    static start_kind drawn_start(Random chance) => chance.Next(9) switch { < 3 => start_kind.fresh, < 5 => start_kind.camp, _ => start_kind.run };

    // In memory where the system has such a folder: a run stores hundreds of times.
    static readonly string folder = Path.Combine(Directory.Exists("/dev/shm") ? "/dev/shm" : Path.GetTempPath(), $"hands-{Environment.ProcessId}");

    int stores;

    string next_store => Path.Combine(folder, $"{++stores}.db");

    void begin()
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        Directory.CreateDirectory(folder);
        AppDomain.CurrentDomain.ProcessExit += clean_up;
        Settings.Open(next_store);
        if (start == start_kind.fresh && seed % 3 == 0) fill_cloud();
        if (start != start_kind.fresh) prepare();
        Settings.Flush();
        wake();
    }

    /// <summary>The new player had played on another machine.</summary>
    void fill_cloud()
    {
        prepare();
        wake();
        cloud_answer(new([("unity_save_load", "save"), .. cloud_record.fields(), ("unity_id_code", "hands")]));
        Settings.Open(next_store);
    }

    static void clean_up(object? sender, EventArgs args)
    {
        Settings.UseMemory();
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }

    void wake()
    {
        static_state.restore();
        Device.Services.SignIn(static _ => { });
        Http.Client = new LocalServer { ["/datetime.php"] = static _ => "2026-01-01 12:00:00 Thu", [db_script.address("cloud_save_new")] = cloud_answer };
        Simulation.Reset();
        (Rng.Rules, Rng.Looks, player.chance) = (new(seed), new(seed), new(seed));
        game_scenes.define();
        Scenes.Start("main");
        option_script.load_btn_force_bool = seed % 2 == 0;   // as the support sets it for those who ask
        forget();
        acts = true;
        frames_pass(60);                                     // until the save has been read
        acts = false;
    }

    /// <summary>Only what has been handed to the disk is there at the next start.</summary>
    void kill()
    {
        Settings.WaitForWriter();
        string store = next_store;
        File.Copy(Path.Combine(folder, $"{stores - 1}.db"), store);
        Settings.Open(store);
        killed();
        wake();
        throw new restarted();
    }

    // ---- prepared saves

    static readonly string[][] squads =
    [
        ["man_pistol", "girl_uzi", "man_machinegun", "man_axe", "girl_heal"], ["man_roket", "girl_shotgun", "robot_micro", "girl_sniper", "man_flame"],
        ["girl_police", "man_firegun", "girl_icegun", "girl_archer", "robot_bigdog"], ["man_pistol", "girl_uzi"], ["man_pistol"],
    ];

    void prepare()
    {
        int gear = chance.Next(1, 6), zone = chance.Next(1, 6);
        string dressed(string kind) => zone_gear.worn_by(kind, gear);

        Settings.Set("TUTORIAL_CHK_INT", 2);
        Settings.Set("PLAYER_NAME", $"Hands {seed}");
        Settings.Set("HUNTER_GET_STRING", string.Join(',', hunter_kind.all.Where(kind => squads.Any(squad => squad.Contains(kind.name)) || chance.Next(2) == 0).Select(kind => dressed(kind.name))));
        Settings.Set("SAVE_CLEAR_ZONE_INT", zone - 1);
        Settings.Set("TEAM_LV", 15 * gear);
        Settings.Set("TEAM_LV_GET", chance.Next(1, 15 * gear));
        foreach ((string key, int most) in (ReadOnlySpan<(string, int)>)[("GOLD_TOTAL", 60000), ("IRON_TOTAL", 30000), ("DNA_TOTAL", 4000), ("STONE_TOTAL", 200), ("GEM_TOTAL", 12000)])
            Settings.Set(key, chance.Next(5) == 0 ? 0 : chance.Next(most));
        Settings.Set("FREE_ITEM_TICKET", chance.Next(4));
        Settings.Set("FREE_DRONE_TICKET", chance.Next(4));
        Settings.Set("RANKING_TICKET_INT", chance.Next(4));
        Settings.Set("DAILY_YMD_STRING_SAVE", chance.Next(4) == 0 ? "2025-12-31" : "2026-01-01");
        Settings.Set("BOX_RE_COUNT", chance.Next(3));
        Settings.Set("INVEN_STRING", string.Join(',', Enumerable.Range(0, chance.Next(42)).Select(_ => item())));
        Settings.Set("STORAGE_STRING", string.Join(',', Enumerable.Range(0, chance.Next(10)).Select(_ => item())));
        Settings.Set("DRONE_STRING", string.Join(',', Enumerable.Range(0, chance.Next(12)).Select(_ => $"{chance.Next(1, 6)}S_{drone_kind.names[chance.Next(drone_kind.names.Length)]}_1_x_x_0/b7")));
        for (int num = 1; num <= 3; num++)
        {
            Settings.Set($"SAVE_SQUAD_STRING_{num}", squad(squads[num - 1], 4));
            Settings.Set($"SAVE_SQUAD_SUPPLY_STRING_{num}", "supply_1_atk,supply_4_hp,");
        }
        Settings.Set("SAVE_SQUAD_NUM_TEAM_LV", 1);
        Settings.Set("SAVE_SQUAD_NUM_CHALLENGE_LV", 2);
        Settings.Set("SAVE_SQUAD_NUM_RANKING", 1);
        if (start == start_kind.run) prepare_run(zone);

        string item()
        {
            string[] parts = zone_gear.worn_by(hunter_kind.all[chance.Next(hunter_kind.all.Count)].name, chance.Next(1, 6)).Split('*');
            return parts[chance.Next(1, parts.Length)];
        }

        string squad(string[] kinds, int level, int leader_hp = 100_000) => new squad_record([.. Enumerable.Range(0, squad_slots).Select(i => i < kinds.Length ? dressed(kinds[i]) : "")],
            [.. Enumerable.Repeat(level, squad_slots)], [leader_hp, .. Enumerable.Repeat(100_000, squad_slots - 1)]).ToString();

        void prepare_run(int zone)
        {
            bool has_fallen = chance.Next(12) == 0;          // the leader, who has been raised once
            Settings.Set("SAVE_MAN_STRING", squad(squads[chance.Next(squads.Length)], chance.Next(1, 6), has_fallen ? 0 : 100_000));
            Settings.Set("MAN_REVIVE_CHK_STRING", has_fallen ? "0,1,1,1,1" : all_revives);
            Settings.Set("CLEAR_MAP_INT", chance.Next(1, 20));
            Settings.Set("ZONE_NOW_INT", zone);
            Settings.Set("ZONE_BEGUN_INT", zone);
            Settings.Set("HARD_MODE", chance.Next(5) == 0 ? 2 : 1);
            Settings.Set("POWER_POINT_NOW", chance.Next(12));
            Settings.Set("KILL_lV", chance.Next(1, 8));
            Settings.Set("CAR_NOW_POS_STRING", map_cell.start.ToString());
            Settings.Set("MAP_NOW_STRING", board());
            if (chance.Next(2) == 0) Settings.Set("SUPPLY_STRING", "supply_1_atk,supply_4_hp,supply_9_def,");
        }
    }

    /// <summary>Around the car lies one of everything that a zone may hold, the rest is walls.</summary>
    string board()
    {
        var cells = new zone_map(Enumerable.Repeat(map_token.wall, map_cell.count));
        string code = chance.Next(3) switch { 0 => "_number_2314", 1 => "_string_2314", _ => "_updown_121221" };
        string[] kinds = [.. cell_kind.all.Where(static kind => kind.use is not (cell_use.wall or cell_use.cleared)).Select(kind => kind.name switch
        {
            "hunter" => $"hunter_{hunter_kind.all[chance.Next(hunter_kind.all.Count)].name}",
            "friend_" => "friend_girl_heal",
            "inven_" => "inven_1_25",
            "storage_" => "storage_1_29",
            map_token.lock_kind or map_token.hint_kind => kind.name + code,
            _ => kind.name,
        })];
        string[] rich = ["boss", "item_box", "item_box_2", "bonus_box", "power_up", "hunter_girl_uzi", "hunter_man_axe", map_token.lock_kind + code];
        for (int x = -3; x <= 3; x++)
            for (int y = -3; y <= 3; y++)
            {
                string kind = chance.Next(3) == 0 ? rich[chance.Next(rich.Length)] : kinds[chance.Next(kinds.Length)];
                bool is_second_gate = kind.Contains(map_token.lock_kind) && cells.cells.Any(static cell => cell.Contains(map_token.lock_kind));
                cells[map_cell.start + new map_cell(x, y)] = is_second_gate ? chance.Next(2) == 0 ? "boss" : "hunter_girl_uzi" : kind;
            }
        cells.clear(map_cell.start);
        return cells.ToString();
    }
}
