/*
 * Decides what a search spot or a boss leaves behind, and where it falls. A search click closes
 * the spot, shakes the heap and then draws among an artifact, gear, iron and worms; a boss of a
 * hard run may go straight to artifact_drop. That method draws among the kinds of the battle mode
 * or the zone that are not yet complete, and falls back to gear. The heap's position is stored at
 * the click, because the drops of a search use it later.
 */
namespace Game;

/// <summary>Where artifacts come from: search spots, and bosses of hard runs.</summary>
public sealed partial class artifact_script
{
    const int first_boss_kind = 18;                          // the boss of zone 1 has the next one

    /// <summary>
    /// The index is the zone, so place 0 is empty. Together with team_level_kinds these hold 1 to
    /// 18 once each, which place_of relies on: 14 gives zone_3, 5 gives zone_team_lv and 20 gives
    /// zone_2_hard_boss.
    /// </summary>
    static readonly int[][] zone_kinds = [[], [1, 2, 3], [10, 8, 6], [15, 14, 9], [13, 11, 12], [16, 17, 18]];
    public static readonly int[] team_level_kinds = [4, 5, 7];

    /// <summary>Where a kind is found, such as "zone_2"; the key of its text begins so.</summary>
    public static string place_of(int number)
    {
        if (number > first_boss_kind) return $"zone_{number - first_boss_kind}_hard_boss";

        return team_level_kinds.Contains(number) ? "zone_team_lv" : $"zone_{Array.FindIndex(zone_kinds, kinds => kinds.Contains(number))}";
    }

    Vector3 search_dummy_obj_Vector3;

    static bool is_boss_battle => map_script.map_select_string == "boss";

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
        search = StartRoutine(search_dummy_open_ani(stage.search_dummy_obj));
    }

    Routine search;

    /// <summary>What was in the heap has come out, and nothing of it bites any more.</summary>
    public bool is_search_over => !game.bg_obj_bg_manager.search_dummy_BoxCollider2D.Enabled && !search.Running
        && !game.game_manager_monster_manager.monster_script_list.Exists(static monster => monster is { Object.Active: true, monster_hp_now: > 0 });

    IEnumerator<Wait> search_dummy_open_ani(SceneObject heap)
    {
        foreach (int step in (int[])[-2, 4, -4, 4, -4])
        {
            shake(step);
            yield return wait_0033;
        }
        // The loop's steps add up to -2, so this brings the heap back to where it stood.
        shake(2);
        sounds.box_open_play();
        search_item_ran_start();

        void shake(int step) => heap.WorldPosition += new Vector3(step, 0, 0);
    }

    void search_item_ran_start()
    {
        Vector3 place = search_dummy_obj_Vector3;
        // Draws 0 to 9: three in ten each for an artifact, gear and iron, one in ten for worms.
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
        int[] in_boxes = battle_mode.now.artifacts;
        bool by_zone = in_boxes.Length == 0;
        // zone_kinds has kinds for zones 1 to 5 only; outside them nothing falls, not even gear.
        if (by_zone && zone_now_int is < 1 or > 5) return;

        artifact_chk();
        IEnumerable<int> found = by_zone ? zone_kinds[zone_now_int] : in_boxes;
        if (by_zone && is_boss_battle && ui_script.is_hard) found = found.Append(first_boss_kind + zone_now_int);
        // Complete kinds drop out: in zone 4, ten copies of 12 leave 13 and 11, with equal
        // chances.
        int[] wanted = found.Where(number => artifact_get_count[number] < artifact_kind.of(number).most).ToArray();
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
        // The half is an integer division. A chance of 0 gives 10, 30 and 60 percent for item_a,
        // item_b and item_c; a chance of 20 gives 20, 40 and 40.
        int drawn = Rng.Range(0, 100), chance = supply_script.magic_item_chance;
        drop(drawn < chance / 2 + 10 ? "item_a" : drawn < chance + 40 ? "item_b" : "item_c");
    }

    void drop(string what)
    {
        // The order matters: a boss battle uses the boss's place even when the mode lists
        // artifacts of its own.
        Vector3 place = is_boss_battle ? game.game_manager_monster_manager.monster_boss_obj.Position
            : battle_mode.now.artifacts.Length > 0 ? ui.box_obj.Object.Position : search_dummy_obj_Vector3;
        items.item_drop(what, place.X, place.Y, place.Z);
    }
}
