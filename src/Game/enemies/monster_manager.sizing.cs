namespace Game;

/// <summary>How many monsters a battle has, of which kinds, and how hard they hit.</summary>
public sealed partial class monster_manager
{
    /// <summary>What a touch of an ordinary monster and of a boss costs a hunter.</summary>
    public static int monster_power, boss_power;

    /// <summary>Kinds of this battle; those named more often come more often.</summary>
    readonly List<string> zombie_list_string = new(32);

    /// <summary>Cuts the product to a whole number.</summary>
    internal static int share(long number, float factor) => (int)(number * factor);

    /// <summary>A factor for each zone from 1 to 5, and one for any other.</summary>
    internal static float by_zone(float other, params ReadOnlySpan<float> factors) =>
        zone_now_int >= 1 && zone_now_int <= factors.Length ? factors[zone_now_int - 1] : other;

    /// <summary>Sizes the battle of the entered cell, or the next wave of a team-level battle, and starts it.</summary>
    public void monster_first_set()
    {
        StopRoutines();                                      // the last battle's spawning
        boss_skills.salvos_reset();
        foreach (monster_script monster in special_monsters) monster.Object.Active = false;

        string stage = map_script.map_select_string;
        battle_mode mode = battle_mode.now;
        monster_spawn_int = monster_kill_int = 0;
        monster_first_spawn_count = Math.Min(mode.first_wave, monster_max_spawn);
        monster_clear_int = mode.kill_target;
        monster_skin_set();

        mode.vanguard_start(this);
        if (!special_stage_set(stage) && stage != "car_gold") waves_start();

        int power = monster_power_of(stage);
        monster_power = power;
        if (stage == "boss")
        {
            boss_power = share(power, 1.5f) + 10;
            extra_spawn(boss_monster_script, new(camera_x + 2000, 0, 0));
        }
        if (!tutorial_script.tutorial_bool) ui.monster_kill_chk();
        if (stage == "monster_help") StartRoutine(npc_help_set());

        elites_set(stage);
        mode.great_ones_start(this);
    }

    // ---- numbers

    static int monster_power_of(string stage)
    {
        int zone = zone_now_int;
        // Early bosses hit as on a map with 50 cleared cells.
        int cleared = stage == "boss" && ui_script.battle_time_int <= 999 ? 50 : clear_map_int;
        int power = share(zone + share(20 * cleared * (zone + 7), 0.02f) + 5, by_zone(0.2f, 0.05f, 0.1f, 0.2f, 0.3f, 0.4f));
        power = Math.Max(power, 1);
        return is_map_battle && ui_script.is_hard ? power + share(power, 0.3f) : power;
    }

    // ---- who takes part

    /// <summary>Stages whose monsters do not come in waves.</summary>
    bool special_stage_set(string stage)
    {
        switch (stage)
        {
            case "monster_worm":
                StartRoutine(monster_worm_spawn_corou());
                return true;

            case "monster_gate":
                monster_clear_int = 0;
                extra_spawn(monster_gate_script, new(4400, 50, 50));
                return true;

            case "monster_big_lava":
                monster_clear_int = 0;
                extra_spawn(monster_big_lava_script, new(4200, -50, -50));
                return true;

            case "monster_bigworm":
                monster_clear_int = 0;
                for (int number = 1; number <= (clear_map_int > 40 ? 3 : clear_map_int > 20 ? 2 : 1); number++)
                    extra_spawn(monster_bigworm_script[number], new(6000, 0, 0));
                return true;

            default:
                return false;
        }
    }

    void waves_start()
    {
        if (game.tutorial_chk_int != 0)
        {
            StartRoutine(monster_first_spawn_corou());
            StartRoutine(monster_time_chk());
            return;
        }

        ReadOnlySpan<Vector2> first_five = [new(1000, 0), new(1200, 70), new(1300, -100), new(1200, 200), new(1100, -300)];
        monster_clear_int = first_five.Length;               // so few count as targets wherever they stand
        for (int i = 0; i < first_five.Length; i++)
            monster_script_list[i].monster_hp_first_set(new(tutorial_script.right_move_x + first_five[i].X, first_five[i].Y, first_five[i].Y));
    }

    void elites_set(string stage)
    {
        Array.Clear(elite_monster_show_bool);
        if (stage is not ("monster" or "monster_help" or "item_box") && !stage.Contains("hunter_")) return;

        for (int number = 1; number <= 3; number++)
        {
            if (clear_map_int <= 10 + 10 * number || monster_clear_int <= kills_per_elite * number) continue;

            elite_monster_show_bool[number] = true;
            monster_clear_int++;
        }
    }

    /// <summary>Brings great ones into a battle that has begun: so many bosses, elites and bigworms.</summary>
    public void great_ones_start(int bosses, int elite_count, int bigworms)
    {
        if (bosses > 0) extra_spawn(boss_monster_script, new(camera_x + 1500, 0, 0));
        if (bosses > 1) extra_spawn(boss_monster_script_2, new(camera_x + 1500, -300, 0));
        for (int number = 1; number <= elite_count; number++) extra_spawn(elite_monster_script[number], ran_pos_set(monster_spawn_count));
        for (int number = 1; number <= bigworms; number++) extra_spawn(monster_bigworm_script[number], ran_pos_set(monster_spawn_count));
        ui.monster_kill_chk();
    }

    // ---- kinds

    static readonly string[] mode_kinds = kinds("01 02 03 04 05 06 07 08 09 10 11 12 14 15 16 18 2_19 2_20 w_01 w_02 w_04 w_01 w_02 w_04 2_w_05");
    static readonly string[] other_zone_kinds = kinds("01 05 03 04 05 06 07 08");

    /// <summary>For each zone the kinds from the start, and those that join after 120, 180, 240 and 300 seconds of the run.</summary>
    static readonly string[][][] zone_kinds =
    [
        [kinds("01 05 07 09 10"), kinds("w_01 w_01"), kinds("03 03"), kinds("04 04"), kinds("w_01 06 08 06 08")],
        [kinds("13 18 13 18 15 11 01 05"), kinds("w_03 w_03"), kinds("03 12"), kinds("w_03 04"), kinds("w_03 12 12")],
        [kinds("01 10 16 16 17"), kinds("w_04 w_04"), kinds("16 03"), kinds("04 04"), kinds("w_04 06 08")],
        [kinds("01 05 15 14 09 02 02"), kinds("w_02 w_02"), kinds("03 04"), kinds("w_02 18"), kinds("02 02")],
        [kinds("02 02 18 11 01 14 2_20"), kinds("2_w_05 2_w_05"), kinds("03 18 2_w_05"), kinds("w_02 2_19"), kinds("2_w_05 2_20 2_19")],
    ];

    static string[] kinds(string numbers) => numbers.Split(' ').Select(number => "zombie_" + number).ToArray();

    void monster_skin_set()
    {
        zombie_list_string.Clear();
        if (!is_map_battle) zombie_list_string.AddRange(mode_kinds);
        else if (zone_now_int is < 1 or > 5) zombie_list_string.AddRange(other_zone_kinds);
        else
        {
            string[][] groups = zone_kinds[zone_now_int - 1];
            for (int i = 0; i < groups.Length; i++)
                if (i == 0 || ui_script.battle_time_int >= 60 + 60 * i) zombie_list_string.AddRange(groups[i]);
        }
    }

    /// <summary>Gives an ordinary monster one of the battle's kinds.</summary>
    public void monster_skin_select(Skeleton skeleton)
    {
        string zombie_string = map_script.map_select_string switch
        {
            "monster_worm" or "search" => "worm_01",
            "monster_big_lava" => "big_larva",
            _ => zombie_list_string[Rng.Range(0, zombie_list_string.Count)],
        };
        monster_figures.set(skeleton, zombie_string);
    }

    public void boss_skeleton_select(Skeleton skeleton)
    {
        int boss = battle_mode.now.boss_draw();
        if (boss is >= 1 and <= 5) monster_figures.set(skeleton, $"boss_0{boss}");
    }
}
