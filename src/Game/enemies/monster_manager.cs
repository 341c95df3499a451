namespace Game;

/// <summary>Keeps every enemy of the scene, sizes each battle and brings its monsters in.</summary>
public sealed partial class monster_manager : SceneScript
{
    public const int pool_size = 200, monster_max_spawn = 170;
    const int together = 11;                                 // so many come at once into a running battle, the rest one by one
    const int kills_per_elite = 30;
    const int elites = 5;

    /// <summary>A kill target that nobody reaches: worms out of a searched heap do not win a battle.</summary>
    internal const int endless = 1000;

    /// <summary>Kills so far and kills that win the battle; monsters set up so far.</summary>
    public static int monster_kill_int, monster_clear_int, monster_spawn_int;

    public readonly List<SceneObject> monster_obj_list = new(pool_size);
    public readonly List<monster_script> monster_script_list = new(pool_size);

    // Set by the scene. Elite 1 stands at place 1, place 0 stays empty.
    public SceneObject monster_obj = null!;
    public monster_script boss_monster_script = null!, boss_monster_script_2 = null!, monster_gate_script = null!, monster_big_lava_script = null!;
    public readonly monster_script[] elite_monster_script = new monster_script[elites + 1], monster_bigworm_script = new monster_script[elites + 1];
    public readonly npc_script[] npcnpc_script = new npc_script[3];

    public SceneObject monster_boss_obj => boss_monster_script.Object;
    public monster_script elite_monster_script_1 => elite_monster_script[1];
    public monster_script elite_monster_script_2 => elite_monster_script[2];
    public monster_script elite_monster_script_3 => elite_monster_script[3];
    public monster_script elite_monster_script_4 => elite_monster_script[4];
    public monster_script elite_monster_script_5 => elite_monster_script[5];
    public monster_script monster_bigworm_script_1 => monster_bigworm_script[1];
    public monster_script monster_bigworm_script_2 => monster_bigworm_script[2];
    public monster_script monster_bigworm_script_3 => monster_bigworm_script[3];
    public monster_script monster_bigworm_script_4 => monster_bigworm_script[4];
    public monster_script monster_bigworm_script_5 => monster_bigworm_script[5];

    readonly bool[] elite_monster_show_bool = new bool[elites + 1];
    int monster_first_spawn_count;

    /// <summary>The next monster of the pool that is sent in.</summary>
    int monster_spawn_count;

    static float camera_x => game.camera_obj.X;

    IEnumerable<monster_script> special_monsters =>
        [boss_monster_script, boss_monster_script_2, monster_gate_script, monster_big_lava_script, .. elite_monster_script[1..], .. monster_bigworm_script[1..]];

    // ---- the pool

    public override void FirstFrame()
    {
        for (int i = 0; i < pool_size; i++)
        {
            SceneObject clone_obj = monster_obj.Clone(Object, i.ToString());
            monster_obj_list.Add(clone_obj);
            monster_script_list.Add(clone_obj.Get<monster_script>()!);
            monster_script_list[i].my_BoxCollider2D.Enabled = false;         // two hundred on one spot would all meet each other
        }
        monster_obj.Active = false;
        monster_all_hide();
    }

    /// <summary>Hides every monster and helper 0.1 s later; set a battle up no sooner than after that.</summary>
    public void monster_all_hide() => StartRoutine(monster_all_hide_delay_corou());

    IEnumerator<Wait> monster_all_hide_delay_corou()
    {
        yield return wait_01;
        foreach (SceneObject monster in monster_obj_list) monster.Active = false;
        foreach (monster_script monster in special_monsters) monster.Object.Active = false;
        foreach (npc_script npc in npcnpc_script) npc.Object.Active = false;
    }

    // ---- where monsters appear

    /// <summary>A place ahead of the camera, the farther the later the monster comes.</summary>
    Vector3 ran_pos_set(float number)
    {
        number += battle_mode.now.wave_distance;
        float x = map_script.map_select_string == "car_front" ? Rng.Range(number * 100 + camera_x + 2000, number * 200 + camera_x + 2000)
            : game_state == states.battle ? Rng.Range(number * 20 + camera_x + 1700, number * 50 + camera_x + 1700)
            : Rng.Range(number * 20 + camera_x + 200, number * 50 + camera_x) + 200;
        x += battle_mode.now.squad_distance;
        int y = Rng.Range(-600, 600);
        return new(x, y, y);
    }

    // ---- who comes when

    IEnumerator<Wait> monster_first_spawn_corou()
    {
        for (int i = 0; i < monster_first_spawn_count; i++)
        {
            monster_script_list[i].monster_hp_first_set(ran_pos_set(i + 1));
            if (i >= together && game_state == states.battle) yield return wait_005;
        }
    }

    /// <summary>Sends further monsters in at the edges of the screen, and the elites when enough others have died.</summary>
    IEnumerator<Wait> monster_time_chk()
    {
        monster_spawn_count = monster_first_spawn_count;
        int monster_spawn_time = 0;
        while (true)
        {
            int monster_spawn_time_wait = map_script.map_select_string switch
            {
                "car_front" => 2,
                "boss" when monster_boss_obj.Active => 10,
                _ => 1,
            };
            if (monster_spawn_time == monster_spawn_time_wait && game_state == states.battle)
            {
                monster_script_list[monster_spawn_count++].monster_new_spawn();
                monster_spawn_time = 0;
            }
            elites_chk();
            yield return wait_05;

            if (game_state == states.battle) monster_spawn_time++;
            bool is_over = ui_script.battle_clear_bool || game_state is states.map or states.battle_out or states.ranking_dungeon or states.home or states.zone_team_lv;
            if (is_over || monster_spawn_int == monster_clear_int || monster_spawn_count >= monster_max_spawn) yield break;
        }
    }

    void elites_chk()
    {
        for (int number = 1; number <= elites; number++)
        {
            if (!elite_monster_show_bool[number] || monster_kill_int < kills_per_elite * number) continue;

            elite_monster_show_bool[number] = false;
            elite_monster_script[number].monster_new_spawn();
        }
    }

    /// <summary>All 200 monsters of the pool, in columns of five that crawl to the left.</summary>
    IEnumerator<Wait> monster_worm_spawn_corou()
    {
        int row = 1, column_x = 4300, column_y = 400;
        monster_spawn_count = 0;
        while (monster_spawn_count < pool_size && game_state is not (states.map or states.home))
        {
            if (game_state == states.battle)
            {
                float y = column_y - 200 * row + Rng.Range(-150f, 100f);
                monster_script_list[monster_spawn_count++].monster_hp_first_set(new(column_x + Rng.Range(-50, 50), y, y));
                if (++row == 5) (row, column_x, column_y) = (0, column_x + 70, 450);
            }
            yield return wait_0033;
        }
    }

    /// <summary>Fifteen worms come out of a searched heap.</summary>
    public void monster_worm_spawn_search_stage(Vector3 start_pos)
    {
        monster_spawn_count = monster_kill_int = 0;
        monster_clear_int = endless;                         // the numbers of the last battle must not end this one
        foreach (int row in (ReadOnlySpan<int>)[100, 300, 200])
            foreach (int column in (ReadOnlySpan<int>)[0, 100, -100, 200, -200])
            {
                float y = start_pos.Y + row;
                monster_script_list[monster_spawn_count++].monster_hp_first_set(new(start_pos.X + column, y, y));
            }
    }

    /// <summary>A monster on top of the kill target.</summary>
    static void extra_spawn(monster_script monster, Vector3 pos)
    {
        monster_clear_int++;
        monster.monster_hp_first_set(pos);
    }

    // ---- helpers of rescue battles

    /// <summary>One helper, a second and a third on maps that are cleared further; no two look alike.</summary>
    IEnumerator<Wait> npc_help_set()
    {
        List<string> npc_skin_name_list = ["npc_01", "npc_02", "npc_03", "npc_04", "npc_05"];
        for (int i = 0; i < npcnpc_script.Length; i++)
        {
            if (i > 0)
            {
                yield return Wait.Seconds(Rng.Range(3, 6));
                if (clear_map_int <= 20 * i || game_state != states.battle) yield break;
            }
            int look = Rng.Range(0, npc_skin_name_list.Count);
            npcnpc_script[i].npc_help_start(npc_skin_name_list[look]);
            npc_skin_name_list.RemoveAt(look);
        }
    }
}
