/*
 * Adds the extras of a synergy to a hunter. hunter_set starts supply_chk_delay, which upgrades the
 * beam or the flame until range_set puts the plain form back. The mine and turret coroutines each
 * loop on their own timer until auto_skills_end() is true.
 */
using static Game.supply_script;

namespace Game;

/// <summary>What a hunter's synergy does without the trigger: greater beams and flames, mines, turrets.</summary>
public sealed partial class hunter_script
{
    const float auto_skill_wait = 4;

    float bomb_mine_auto_time, turret_auto_time;
    public bool turret_start_corou_active_bool;

    /// <summary>The supplies decide on synergies a moment after the set-up.</summary>
    IEnumerator<Wait> supply_chk_delay()
    {
        yield return wait_05;
        if (weapon_name == "animal_laser" && my_synergy_bool) laser_grow(animal_laser_item_synergy_bool);
        if (weapon_name != "man_flame") yield break;

        // The second look catches a flame synergy that is decided after the first.
        for (int look_again = 0; look_again < 2; look_again++)
        {
            if (man_flame_item_synergy_bool && my_synergy_bool) man_flame_3way_obj.Active = true;
            yield return wait_05;
        }
    }

    void laser_grow(bool is_double)
    {
        laser_blue_obj.Active = false;
        laser_big_obj.Active = true;
        // Set in both cases, because range_set does not restore this height.
        laser_big_obj.Y = is_double ? -0.2f : 0;
        laser_double_obj.Active = is_double;
        if (is_double) laser_col_obj.Position = new(4, 0.2f, 0);
    }

    public IEnumerator<Wait> bomb_mine_start_corou()
    {
        bomb_mine_auto_time = 0;
        while (!auto_skills_end())
        {
            yield return wait_01;
            // At 0.016 seconds a frame, 35 passes make 4.06 and exceed the wait. The time also
            // grows while the hunter holds fire, so a mine that is due falls on the first pass in
            // which it shoots.
            bomb_mine_auto_time += 0.1f + Time.Delta;
            if (bomb_mine_auto_time <= auto_skill_wait || !my_shot_enter_bool) continue;

            bomb_mine_auto_time = 0;
            bullets.bomb_mine_select(Object.Position);
            if (!man_bomb_item_synergy_bool) continue;

            yield return wait_01;
            bullets.bomb_mine_select(Object.Position);
        }
    }

    public IEnumerator<Wait> turret_start_corou()
    {
        // Keeps a second start from running another timer beside the first. state_reset clears the
        // flag as well, since a stopped coroutine never reaches its last line.
        if (turret_start_corou_active_bool) yield break;

        turret_start_corou_active_bool = true;
        turret_auto_time = 0;
        while (!auto_skills_end())
        {
            yield return wait_01;
            turret_auto_time += 0.1f + Time.Delta;
            if (turret_auto_time <= auto_skill_wait || hunter_find_monster_script.find_monster_list.Count == 0) continue;

            turret_auto_time = 0;
            turret_start();
            if (!robot_submachinegun_item_synergy_bool) continue;

            yield return wait_05;
            turret_start();
        }
        turret_start_corou_active_bool = false;
    }

    bool auto_skills_end() =>
        game_state is states.map or states.home or states.battle_out or states.zone_team_lv || ui_script.battle_clear_bool || hp_now <= 0 || leader.hp_now <= 0;
}
