/*
 * Turns one hit into damage, side effects and possibly death. The attacker's values are loaded
 * into fields first, then the rule for the weapon, the critical roll and the bonuses shape
 * damage_power_final, which number_show may still replace before hp_take subtracts it. Beams and
 * fire come through the same damage_start; the beam routines use flags to limit how often a
 * lasting contact hurts. These fields are shared by all hits on this monster, so each hit has to
 * load and finish before the next one begins.
 */
using static Game.damage_script;
using static Game.monster_manager;

namespace Game;

/// <summary>What a hit does to a monster.</summary>
public sealed partial class monster_script
{
    const int car = 0, drone = 100, special_drone = 101;     // owners that are no squad slots
    const float plain_push = 5;

    // The attacker of the last hit. Owners that nobody knows hit like the one before.
    int damage_power, cri_power, weap_type;
    float cri_rate, my_headshot_float, push_power;

    int damage_power_final;
    bool cri_bool;

    /// <param name="weap_what">Kind of the shot or blast; see <see cref="hit_rule"/>.</param>
    /// <param name="man_num">Who gets the credit: a squad slot, 0 the car, 100 the drone, 101 the special drone.</param>
    public void damage_start(string weap_what, int man_num, float damage_mod_float)
    {
        sounds.blood_hit_play();
        if (monster_over_lab_int == 0) blood_play();

        // Must come before everything that reads power, chance or push, because it overwrites
        // those fields.
        attacker_load(man_num);
        if (man_num is car or 1) crosshair.hit();
        // The range test also guards the array index: the car and the drones have no entry of
        // their own there.
        bool is_raging = man_num is >= 1 and <= all_slots && game.man_hunter_script[man_num].rage_bool;
        damage_power_final = damage_power + (is_raging ? share(damage_power, 0.2f) + 1 : 0);

        float cri_ran = Rng.Range(0f, 100f), headshot_ran_float = Rng.Range(0f, 100f);
        hit_rule rule = hit_rule.of(weap_what);
        // A rule replaces the roll, not the chance. With a chance of 10, a fixed roll of 0 hits
        // and one of 50 misses; null keeps the random roll.
        headshot_ran_float = rule.headshot ?? headshot_ran_float;
        cri_ran = weap_what == "girl_sniper" && supply_script.girl_sniper_item_a_bool ? 0 : rule.critical ?? cri_ran;
        if (weap_what == attack_names.fire_ground_walk_clone) push_power = 0;
        // Freeze and shock start before the bonuses below read their flags, so what they set by
        // then counts for this very hit.
        if (rule.freeze > 0)
            ice_start(weap_what == attack_names.ice_circle_col && supply_script.robot_circle_item_synergy_bool ? 3 : rule.freeze, man_num);
        if (rule.shock > 0) shock_start(rule.shock);

        cri_bool = cri_ran <= cri_rate;
        if (cri_bool)
        {
            if (m_bonus_script.elect_chk >= 3 && shock_bool) cri_power *= 2;
            // cri_power is a percentage: at 200 a damage of 50 becomes 100, and with the shock
            // bonus doubling it to 400, 200.
            damage_power_final = (int)(cri_power * 0.01f * damage_power_final);
        }
        // Rounding down could leave nothing: 3 times 0.2 gives 0.6, cut to 0 and lifted to 1.
        damage_power_final = Math.Max((int)(damage_power_final * damage_mod_float), 1);
        if (m_bonus_script.bomb_chk >= 3 && weap_type == 5 && (ice_ing_bool || fire_ing_bool || shock_bool)) damage_power_final *= 2;

        // Once either result window is open the hit still has its sound, freeze and shock, but
        // costs no health.
        if (game.ranking_dungeon_manager_script.ranking_end_pop.Active || game.challenge_manager_challenge_script.challenge_over_pop_obj.Active) return;

        if (rule.down != 0 && damage_power_final > hp_chk_30) groggy_start(rule.down);
        if (cri_bool || damage_power_final > hp_chk_30) jolt();
        // Has to run before hp_take, since a headshot empties the health there and the car stage
        // replaces the damage. It also reads cri_bool, which is cleared only afterwards.
        number_show(headshot_ran_float <= my_headshot_float);
        cri_bool = false;
        hp_take();
    }

    void blood_play()
    {
        SceneObject place = hit_blood_ParticleSystem.Object;
        place.Position = place.Position with { Y = Rng.LooksRange(0.1f, 0.3f) };
        hit_blood_ParticleSystem.Play();
    }

    void attacker_load(int man_num)
    {
        if (man_num is >= 1 and <= all_slots)
        {
            damage_power = (boss_monster_bool ? skin_manager.man_boss_power : skin_manager.man_power)[man_num];
            cri_rate = skin_manager.man_cri_rate[man_num];
            cri_power = skin_manager.man_cri_power[man_num];
            push_power = skin_manager.man_push_power[man_num];
            my_headshot_float = skin_manager.man_headshot_float[man_num];
            weap_type = skin_manager.man_weap_type[man_num];
            return;
        }
        // Returning here leaves all fields as the last known attacker set them.
        if (man_num is not (car or drone or special_drone)) return;

        (damage_power, cri_rate, cri_power) = man_num switch
        {
            car => (ui.car_atk_power, 10, 200),
            drone => (boss_monster_bool ? drone_script.drone_power_boss : drone_script.drone_power, drone_script.drone_cri_rate, drone_script.drone_cri_atk),
            _ => (boss_monster_bool ? drone_script.drone_power_boss_2 : drone_script.drone_power_2, drone_script.drone_cri_rate_2, drone_script.drone_cri_atk_2),
        };
        push_power = plain_push;
        my_headshot_float = 0;
        if (man_num != car) weap_type = drone_script.drone_weap_type_int;
    }

    void number_show(bool is_headshot)
    {
        if (map_script.map_select_string == "car_front")
        {
            damage_power_final = (int)monster_hp_max;        // whatever the car's crew hits is gone
            return;
        }

        string caption = cri_bool ? "orange" : "yellow";
        // Bosses survive headshots: they only get the yellow caption, even when the hit was
        // critical.
        if (is_headshot && boss_monster_bool) caption = "yellow";
        else if (is_headshot)
        {
            caption = "headshot";
            // Death itself is left to hp_take, which finds no health remaining. The number shown
            // is still the computed damage.
            monster_hp_now = 0;
            dash_ParticleSystem.Play();
            red_beam_ParticleSystem.Play();
            hit_blood_ParticleSystem_2.Play();
        }
        damage_script_singleton.damage_start(damage_power_final, Object.Position, my_size_y, caption);
    }

    void hp_take()
    {
        // Outside the battle, or without a living leader, health stays as it is, but the monster
        // still reacts to the blow.
        if (leader_lives && game_state == states.battle) monster_hp_now -= damage_power_final;
        if (monster_hp_now > 0)
        {
            if (boss_monster_bool || elite_monster_bool)
            {
                hp_bar_obj.Active = true;
                // The black part covers what is lost: 75 of 200 left gives 0.625. The cast keeps
                // the division from being done in integers.
                hp_bar_black_obj.Scale = hp_bar_black_obj.Scale with { X = 1 - (float)monster_hp_now / monster_hp_max };
            }
            damage_ani_push(push_power, push_power);
            damage_color_delay();
            return;
        }
        monster_hp_now = 0;
        hp_bar_obj.Active = false;
        // Further hits can arrive while the body fades; they must not start another death.
        if (Object.Active && !monster_die_bool) StartRoutine(monster_die_start_corou());
    }

    /// <summary>A hit that also sets the monster on fire.</summary>
    public void fire_gun_damage_start(int man_num, float damage_mod_float, float damage_dot_float)
    {
        damage_start("bullet", man_num, damage_mod_float);
        // A weaker flame never lowers the burn: with 0.5 already burning, a new 0.3 still burns at
        // 0.5.
        burn("bullet", man_num, MathF.Max(damage_dot_float, fire_damage_ing_float));
    }

    void burn(string weap_name, int man_num, float damage_mod_float) => StartRoutine(flame_damage_corou(weap_name, man_num, damage_mod_float));

    // ---- beams hurt as long as they last

    bool plasma_skill_overlap_bool, laser_overlap_bool_1, laser_overlap_bool_2;

    IEnumerator<Wait> plasma_skill_overlap_chk_corou()
    {
        // Contacts reported while the flag is up are dropped, so the beam hurts at once and then
        // not again until the wait is over.
        if (plasma_skill_overlap_bool) yield break;

        plasma_skill_overlap_bool = true;
        ice_awake_ParticleSystem.Play();
        damage_start("plasma_skill", girl_plasma_num, 1);
        yield return wait_03;
        plasma_skill_overlap_bool = false;
    }

    IEnumerator<Wait> laser_overlap_chk_corou_1(string weap_what)
    {
        if (laser_overlap_bool_1) yield break;

        laser_overlap_bool_1 = true;
        ice_awake_ParticleSystem.Play();
        yield return wait_02;
        // This beam hurts after the wait, and only if nothing has lowered the flag meanwhile.
        if (laser_overlap_bool_1) damage_start(weap_what, animal_laser_num, 1);
        laser_overlap_bool_1 = false;
    }

    IEnumerator<Wait> laser_overlap_chk_corou_2(string weap_what)
    {
        if (laser_overlap_bool_2) yield break;

        laser_overlap_bool_2 = true;
        red_beam_ParticleSystem.Play();
        yield return wait_02;
        // Two hits for one contact. The flag stays up between them, so a new contact cannot start
        // a second pair.
        if (laser_overlap_bool_2)
        {
            damage_start(weap_what, animal_laser_num, 1);
            yield return wait_01;
            damage_start(weap_what, animal_laser_num, 1);
        }
        laser_overlap_bool_2 = false;
    }
}
