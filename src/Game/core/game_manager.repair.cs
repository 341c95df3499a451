using System.Text.RegularExpressions;

namespace Game;

/// <summary>
/// Repairs lists that earlier versions of the game could leave damaged: artifacts held twice, levels of two numbers,
/// hunters that never were, missing starters. Eleven taps on a hidden spot of the options open it.
/// </summary>
public sealed partial class game_manager
{
    const int taps_to_open = 10;
    static readonly string[] starters_to_have = ["man_roket", "girl_shotgun", "girl_uzi"];

    // set by the scene
    public SceneObject force_restore_pop = null!;

    int force_restore_int;

    /// <summary>The list under repair; the two flags tell whether a repair changed it.</summary>
    public string chk_all_string = "";
    public bool error_lv_chk_bool, error_name_chk_bool;

    public void force_restore_click()
    {
        if (++force_restore_int <= taps_to_open) return;

        force_restore_int = 0;
        force_restore_pop_open();
    }

    public void force_restore_pop_open() => force_restore_pop.Active = true;
    public void force_restore_pop_close() => force_restore_pop.Active = false;

    public void force_restore_start()
    {
        sounds.alarm_play();
        force_restore_pop.Active = false;

        // What is stored may be older than what the player holds.
        save_grids();
        store("HUNTER_GET_STRING");
        save_squad();
        artifact_string = merged_artifacts(artifact_string);
        inven_string = stored_repaired("INVEN_STRING");
        inven_manager_inven_script.inven_reload();
        storage_string = stored_repaired("STORAGE_STRING");
        storage_manager_storage_script.storage_reload();
        hunter_get_string = stored_repaired("HUNTER_GET_STRING");
        repair_owned_hunters();
        for (int squad = 1; squad <= squad_slots; squad++) save_squad_string[squad] = stored_repaired($"SAVE_SQUAD_STRING_{squad}");
        save_man_string = stored_repaired("SAVE_MAN_STRING");
        // The squad in the slots is stored again with the next change.
        for (int slot = 1; slot <= squad_slots; slot++) man_string[slot] = levels_repaired(man_string[slot]);
        db_manager_db_script.day_connent_time_click_string_restore();
    }

    /// <summary>An artifact held by several entries becomes one at the end, which counts them.</summary>
    static string merged_artifacts(string artifacts)
    {
        string[] entries = artifacts.Split(',', StringSplitOptions.RemoveEmptyEntries);
        var twice = entries.GroupBy(key).Where(group => group.Key != "" && group.Count() > 1).ToArray();
        HashSet<string> merged = twice.Select(group => group.Key).ToHashSet();
        return string.Join(',', entries.Where(entry => !merged.Contains(key(entry))).Concat(twice.Select(group => group.Key + group.Count())));

        static string key(string entry) => entry.Split('_') is [_, var number, ..] ? $"artifact_{number}_" : "";
    }

    string stored_repaired(string key)
    {
        string list = levels_repaired(Settings.GetString(key));
        if (error_lv_chk_bool) Settings.Set(key, list);
        return list;
    }

    string levels_repaired(string list)
    {
        chk_all_string = list;
        error_lv_chk_bool = false;
        error_lv_chk();
        return chk_all_string;
    }

    /// <summary>A level of two numbers, such as "_3/7", becomes the first of them.</summary>
    public void error_lv_chk()
    {
        string repaired = Regex.Replace(chk_all_string, "_([1-9])(/[1-9])+", "_$1");
        if (repaired == chk_all_string) return;

        chk_all_string = repaired;
        error_lv_chk_bool = true;
    }

    void repair_owned_hunters()
    {
        chk_all_string = hunter_get_string;
        error_name_chk_bool = false;
        error_name_chk();
        if (!error_name_chk_bool) return;

        hunter_get_string = chk_all_string;
        Settings.Set("HUNTER_GET_STRING", hunter_get_string);
    }

    /// <summary>Drops hunters of unknown kinds and adds the missing starters.</summary>
    public void error_name_chk()
    {
        List<string> hunters = chk_all_string.Trim(',').Split(',').ToList();
        bool changed = hunters.RemoveAll(hunter => !is_hunter_kind(hunter.Split('*')[0])) > 0;
        foreach (string starter in starters_to_have)
        {
            if (hunters.Any(hunter => hunter.Contains(starter))) continue;

            hunters.Add(starter);
            changed = true;
        }
        if (!changed) return;

        chk_all_string = string.Join(',', hunters);
        error_name_chk_bool = true;
    }

    static bool is_hunter_kind(string name)
    {
        skins.select_face_num = 0;
        skins.small_face_set(name);
        return skins.select_face_num != 0;
    }
}
