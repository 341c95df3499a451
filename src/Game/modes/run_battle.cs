/*
 * Sets the rules of a battle on a map cell by overriding battle_mode: wave size, kills needed,
 * monster growth and health, drops, experience and the ending. Cleared cells, zone, hard mode and
 * stage are read from shared state at each call, so nothing is stored here. A stage name that
 * matches no special case gets the ordinary rules.
 */
using static Game.monster_manager;

namespace Game;

/// <summary>The battle of a cell of the map, with the squad of the run.</summary>
public sealed class run_battle : battle_mode
{
    static string stage => map_script.map_select_string;

    // ---- the monsters

    public override int first_wave
    {
        get
        {
            // With 4 cells cleared in zone 1 this asks for 24. Box stages take three quarters
            // after the clamp, so they can fall below 20.
            int wave = Math.Clamp(clear_map_int + zone_now_int + 19, 20, monster_max_spawn);
            return stage is "gold_box" or "iron_box" or "item_box" or "item_box_2" ? share(wave, 0.75f) : wave;
        }
    }

    public override int kill_target
    {
        get
        {
            if (stage is "car_front" or "car_gold") return 10_000;                       // they end at the finish
            if (stage == "monster_worm") return pool_size;

            // A wave of 24 with 4 cleared gives 40 + 1 = 41, then 57 with the normal surcharge;
            // the zone factor follows.
            int cleared = clear_map_int;
            float crowd = cleared switch { < 2 => 1.5f, < 4 => 1.6f, < 6 => 1.7f, < 8 => 1.8f, _ => 2 };
            int target = share(first_wave, crowd) + share(cleared * cleared, 0.1f);
            target += share(target, ui_script.is_hard ? 0.8f : 0.4f);
            target = share(target, by_zone(0.8f, 0.7f, 0.75f, 0.8f, 0.85f, 0.9f));
            return Math.Max(target + cleared, 20);
        }
    }

    public override int growth_set() => clear_map_int * (zone_now_int + 7);
    public override int hp_times => 1;

    /// <summary>A product with a fraction is cut to a whole number at every step.</summary>
    public override long hp(monster_script monster, long hp)
    {
        hp += share(hp, 0.3f);
        if (!monster.monster_hp_boss_chk_bool) hp = share(hp, by_zone(1, 0.05f, 0.15f, 0.3f, 0.5f, 0.7f));
        // The tutorial value bypasses the floor of 10. Hard mode comes last: 100 in zone 2 becomes
        // 2800, or 2700 for a boss or elite.
        hp = tutorial_script.tutorial_bool && game.tutorial_chk_int != 2 ? clear_map_int + 2 : Math.Max(hp, 10);
        return ui_script.is_hard ? hp * (monster.boss_monster_bool || monster.elite_monster_bool ? 3 : 4) + 700 * zone_now_int + 1000 : hp;
    }

    public override void drop(monster_script monster)
    {
        if (stage is "monster_worm" or "car_front") return;

        if (stage == "monster_bigworm") monster.drop_many("gold");
        else if (stage is "monster_gate" or "monster_big_lava") monster.drop_many(stage);
        else if (monster.monster_hp_boss_chk_bool) monster.drop_many("boss");
        else if (monster.elite_monster_bool) monster.drop_many("monster_elite");
        else if (Rng.Range(0, 3) == 0 && !tutorial_script.tutorial_bool)
            items.item_drop("normal", monster.Object.X, monster.Object.Y, monster.Object.Z);
    }

    public override int exp_for_team => team_exp.of_run_kill(zone_now_int);

    // ---- its end

    public override void won() => ui.reward_arrival = ui.StartRoutine(ui.battle_clear_corou());

    public override IEnumerator<Wait> way_back()
    {
        // A battle left without being cleared takes back its level and experience before the way
        // out starts.
        if (!ui_script.battle_clear_bool) ui.lv_exp_rollback();
        return ui.battle_out_corou();
    }
}
