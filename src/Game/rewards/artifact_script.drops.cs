namespace Game;

/// <summary>Where artifacts come from: search spots, and bosses of hard runs.</summary>
public sealed partial class artifact_script
{
    const int kinds = 23, first_boss_kind = 18;              // the boss of zone 1 has the next one

    /// <summary>How many copies of each are still to be found, by number.</summary>
    static readonly int[] artifact_max_count_list = [0, 15, 15, 15, 30, 30, 15, 30, 15, 15, 15, 15, 10, 15, 15, 15, 10, 10, 10, 15, 15, 15, 15, 15];

    static readonly int[][] zone_kinds = [[], [1, 2, 3], [10, 8, 6], [15, 14, 9], [13, 11, 12], [16, 17, 18]];
    static readonly int[] team_level_kinds = [4, 5, 7];

    /// <summary>Owned copies by number; read after <see cref="artifact_chk"/>.</summary>
    public readonly int[] artifact_get_count = new int[kinds + 1];

    Vector3 search_dummy_obj_Vector3;

    static bool is_boss_battle => map_script.map_select_string == "boss";

    public override void FirstFrame() => artifact_state_plus_chk();

    /// <summary>Adds up what the owned ones bring.</summary>
    public void artifact_state_plus_chk()
    {
        artifact_chk();
        artifact_hp_plus_int = percent(2, 2, 18) + percent(1, 5);
        artifact_atk_plus_int = percent(2, 1, 10, 17) + percent(1, 4);
        artifact_def_plus_int = percent(2, 3, 16) + percent(1, 7);
        artifact_criatk_plus_int = percent(2, 6);
        artifact_man_atk_plus_int = percent(3, 8);
        artifact_girl_atk_plus_int = percent(3, 11);
        artifact_robot_atk_plus_int = percent(3, 9);
        artifact_atk_plus_boss_int = percent(2, 19, 20, 21, 22, 23);
        artifact_magicitem_plus_int = percent(1, 12);

        int percent(int per_copy, params ReadOnlySpan<int> numbers)
        {
            int copies = 0;
            foreach (int number in numbers) copies += artifact_get_count[number];
            return per_copy * copies;
        }
    }

    // ---- owned ones: "artifact_", number, "_", count, joined by commas

    public void artifact_chk()
    {
        Array.Clear(artifact_get_count);
        foreach (string entry in game.artifact_string.Split(',', StringSplitOptions.RemoveEmptyEntries))
            if (entry.Split('_') is [_, var number, var count] && int.TryParse(number, out int n) && n is >= 1 and <= kinds && int.TryParse(count, out int copies))
                artifact_get_count[n] = copies;
    }

    /// <summary>One more copy; its entry goes to the end.</summary>
    public void artifact_insert(string artifact_name)
    {
        artifact_chk();
        int count = int.TryParse(artifact_name.Split('_')[1], out int number) && number is >= 1 and <= kinds ? artifact_get_count[number] + 1 : 1;
        IEnumerable<string> others = game.artifact_string.Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Where(entry => !entry.StartsWith(artifact_name + "_", StringComparison.Ordinal));
        game.artifact_string = string.Join(',', others.Append($"{artifact_name}_{count}"));
        game.artifact_save();
        Settings.Flush();
        artifact_state_plus_chk();
    }

    // ---- the search spot

    public void search_click()
    {
        bg_manager stage = game.bg_obj_bg_manager;
        game.achieve_manager_achieve_script.day_achieve_search_clear_bool = true;
        game.achieve_manager_achieve_script.day_achieve_ok();
        sounds.item_equip_play();
        stage.search_icon.Active = stage.search_dummy_BoxCollider2D.Enabled = false;
        ui.battle_btn_show();
        ui.box_open_select_obj = null;
        search_dummy_obj_Vector3 = stage.search_dummy_obj.WorldPosition;
        StartRoutine(search_dummy_open_ani(stage.search_dummy_obj));
    }

    IEnumerator<Wait> search_dummy_open_ani(SceneObject heap)
    {
        foreach (int step in (int[])[-2, 4, -4, 4, -4])
        {
            shake(step);
            yield return wait_0033;
        }
        shake(2);
        sounds.box_open_play();
        search_item_ran_start();

        void shake(int step) => heap.WorldPosition += new Vector3(step, 0, 0);
    }

    void search_item_ran_start()
    {
        Vector3 place = search_dummy_obj_Vector3;
        switch (Rng.Range(0, 10))
        {
            case < 3: artifact_drop(); break;
            case < 6: item_drop(); break;
            case < 9: items.item_drop_many("iron_search", place.X, place.Y, place.Z); break;
            default: game.game_manager_monster_manager.monster_worm_spawn_search_stage(place); break;
        }
    }

    // ---- drops

    /// <summary>The boss leaves an artifact in every second battle of a hard run.</summary>
    public void boss_artifact_drop()
    {
        if (Rng.Range(0, 10) <= 4 && ui_script.is_hard) artifact_drop();
    }

    /// <summary>One that the player may still collect, or gear.</summary>
    public void artifact_drop()
    {
        bool team_level = team_lvup_script.team_lv_battle_bool;
        if (!team_level && zone_now_int is < 1 or > 5) return;

        artifact_chk();
        IEnumerable<int> found = team_level ? team_level_kinds : zone_kinds[zone_now_int];
        if (!team_level && is_boss_battle && ui_script.is_hard) found = found.Append(first_boss_kind + zone_now_int);
        int[] wanted = found.Where(number => artifact_get_count[number] < artifact_max_count_list[number]).ToArray();
        if (wanted.Length == 0) item_drop();
        else drop($"artifact_{wanted[Rng.Range(0, wanted.Length)]}");
    }

    void item_drop()
    {
        const int sure = 3, possible = 3;
        for (int i = 0; i < sure + possible; i++)
            if (i < sure || Rng.Range(0, 2) == 0) item_drop_ran();
    }

    void item_drop_ran()
    {
        int drawn = Rng.Range(0, 100), chance = supply_script.magic_item_chance;
        drop(drawn < chance / 2 + 10 ? "item_a" : drawn < chance + 40 ? "item_b" : "item_c");
    }

    void drop(string what)
    {
        Vector3 place = is_boss_battle ? game.game_manager_monster_manager.monster_boss_obj.Position
            : team_lvup_script.team_lv_battle_bool ? ui.box_obj.Object.Position : search_dummy_obj_Vector3;
        items.item_drop(what, place.X, place.Y, place.Z);
    }
}
