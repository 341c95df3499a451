/*
 * Heals the squad, dashes, runs timed buffs and throws the skills of a hunter. Much of it is
 * coroutines that raise a flag, wait and lower it, and the flags steer the rest of the class:
 * dash_bool and skill_bool hold back a follower's walking, skill_buff_act_bool widens or quickens
 * volleys. The healer's clock in heal_target_chk_corou leads through heal_start to flying potions,
 * while regeneration adds to hp_now itself. A dash obeys the locks that find_way refreshes. The
 * clocks of the buffs are fields, so that a second start can turn back the one already running.
 */
using static Game.player_control_script;
using static Game.hunter_find_monster_script;

namespace Game;

/// <summary>Heals, dash, buffs, and the skills that a hunter throws by itself.</summary>
public sealed partial class hunter_script
{
    const float dash_reach = 350, dash_reach_laser = 500, dash_reach_upgrade = 150;
    /// <summary>
    /// Ticks of heal_target_chk_corou, each made of two waits. heal_time_max_chk draws from the
    /// least wait to about 5 above it.
    /// </summary>
    const int healer_wait = 15, healer_wait_synergy = 17, healer_wait_spread = 5;
    const float speed_atk_share = 0.7f, moveup_factor = 1.5f;

    int heal_time, heal_auto_time_now;
    float heal_time_max;
    bool heal_auto_start_bool;
    float speed_atk_ing_time, moveup_ing_time, rage_ing_time, skill_buff_ing_time;
    /// <summary>
    /// Not 0 only while shot_wait_start_corou runs its bar; idle_ani reads it to start the reload
    /// gesture further in.
    /// </summary>
    float reload_time_float;
    Routine? dash_routine;

    // ---- heals

    /// <summary>Heals by a percentage of the maximum.</summary>
    public void heal_start(float heal_float)
    {
        if (hp_now == 0) return;

        heal_ParticleSystem.Play();
        // For 15 percent of 150 this is 22.5, and MathF.Round takes a half to the even neighbour,
        // 22.
        int heal_int = heal_amount(heal_float, hp_max);
        // Compared before the heal is added, so a full hunter shows no number. hp_now may stand
        // above hp_max when hp_set is called.
        if (hp_now != hp_max) numbers.damage_start(heal_int, Object.Position, number_height, "heal");
        hp_now += heal_int;
        hp_set();
    }

    // The percentage last: 0.01 is not exact, and halves would round the wrong way.
    public static int heal_amount(float percent, int hp_max) => (int)MathF.Round(percent * hp_max * 0.01f);

    public void heal_start_auto(int heal_int)
    {
        if (hp_now == 0) return;

        hp_now += heal_int;
        hp_set();
        if (hp_now < hp_max) numbers.damage_start(heal_int, Object.Position, number_height, "heal");
    }

    /// <summary>The healer's own heal: a potion for the most wounded, or one for everybody.</summary>
    public void heal_start()
    {
        if (weapon_name == "girl_heal" && my_synergy_bool) StartRoutine(heal_start_all_corou());
        else heal_bullet_start();
    }

    void heal_bullet_start()
    {
        // One pass keeps the two most wounded. Wounds of 1, 2 and 4 in slots 1 to 3 give first 1,
        // then 2 before 1, then 4 before 2. The comparison is strict, so the lower slot wins a
        // tie, and a squad in full health still gets a potion.
        hunter_script? first = null, second = null;
        for (int slot = 1; slot <= all_slots; slot++)
        {
            hunter_script member = game.man_hunter_script[slot];
            if (!member.is_here) continue;

            if (first == null || member.wounds > first.wounds) (first, second) = (member, first);
            else if (second == null || member.wounds > second.wounds) second = member;
        }
        if (first == null) return;

        if (my_face_num == 6) skill_ani();
        bullets.bullet_heal_start(Object.Position, first.Object, my_heal_float);
        if (second != null && skill_manager.heal_2_man_bool) bullets.bullet_heal_start(Object.Position, second.Object, my_heal_float);
    }

    /// <summary>On its feet beside the leader.</summary>
    public bool is_here => game.man_string[my_slot] != "" && hp_now > 0;
    /// <summary>
    /// The ratio weighs loss against size: 25 of 100 gives 4, 50 of 100 gives 2. is_here has sorted
    /// out members at 0 beforehand.
    /// </summary>
    float wounds => (float)hp_max / hp_now;

    void skill_ani()
    {
        my_SkeletonAnimation.ClearTracks();
        my_SkeletonAnimation.Set(0, "skill", loop: false);
    }

    IEnumerator<Wait> heal_start_all_corou()
    {
        sounds.skill_act_play();
        // Holds a follower still through is_hindered and bars dash_start until the wait is over.
        skill_bool = true;
        if (my_heal_float == 0) my_heal_float = heal_base;
        skill_ani();
        effects.heal_skill_act(Object.Position);
        for (int slot = 1; slot <= all_slots; slot++)
            if (slot == 1 || game.man_hunter_script[slot].is_here) bullets.bullet_heal_start(Object.Position, game.man_obj[slot], my_heal_float);
        yield return wait_05;
        skill_bool = false;
    }

    /// <summary>Healers of the rear slots have no button: they heal by the clock.</summary>
    IEnumerator<Wait> heal_target_chk_corou()
    {
        // The wait is drawn before the first tick, or heal_time_max could still be 0 and the heal
        // would come at once.
        heal_time_max_chk();
        heal_time = 0;
        while (!is_over())
        {
            yield return wait_05;
            if (is_over()) yield break;

            if (ui_script.battle_clear_bool) heal_time = 0;
            yield return wait_05;
            if (hp_now <= 0 || !ui_script.battle_time_ing_bool || bg_manager.synergy_no_start_bool) continue;

            heal_time++;
            // A full clock outside battle stays full, so the heal comes on the first counted tick
            // back in it.
            if (heal_time < heal_time_max || game_state != states.battle) continue;

            heal_time_max_chk();
            heal_time = 0;
            heal_start();
        }

        static bool is_over() => game_state is states.home or states.battle_out or states.map or states.zone_team_lv;
    }

    void heal_time_max_chk()
    {
        int least = weapon_name == "girl_heal" && my_synergy_bool ? healer_wait_synergy : healer_wait;
        float wait = Rng.Range(least, least + healer_wait_spread);
        bool is_faster = supply_script.girl_heal_item_a_bool || achieve_script.skill_colltime_minus > 0;
        // A wait of 15 with skill_colltime_minus 10 becomes 15 - 3 - 1.5 = 10.5, which takes 11
        // ticks. Either bonus alone already brings the fifth off.
        heal_time_max = is_faster ? wait - 0.2f * wait - 0.01f * achieve_script.skill_colltime_minus * wait : wait;
    }

    /// <summary>Regeneration; the supplies run it on their own object, so it also outlasts a battle that is entered on foot.</summary>
    public IEnumerator<Wait> heal_start_auto_corou(float heal_float, float heal_auto_time)
    {
        // A second call leaves the running regeneration as it is, with the first amount and
        // period.
        if (heal_auto_start_bool) yield break;

        heal_auto_start_bool = true;
        heal_auto_time_now = 0;
        while (!is_over())
        {
            yield return wait_05;
            // A break, not a yield break: the flag below must be lowered or regeneration could not
            // start again.
            if (is_over()) break;

            yield return wait_05;
            if (game_state != states.battle || !ui_script.battle_time_ing_bool || ui_script.battle_clear_bool || leader.hp_now <= 0) continue;
            if (++heal_auto_time_now < heal_auto_time) continue;

            heal_auto_time_now = 0;
            // The cast drops the fraction: 0.5 gives 5.5 and heals 5.
            heal_start_auto((int)(heal_float * 11));
        }
        heal_auto_start_bool = false;

        bool is_over() => game_state is states.map or states.home or states.battle_out or states.zone_team_lv || hp_now <= 0;
    }

    // ---- dash

    public void dash_start()
    {
        if (dash_bool || skill_bool || groggy_bool || driving_bool) return;
        if (hp_now > 0 && leader.hp_now > 0 && game_state == states.battle) dash_go();
    }

    /// <summary>A dodge may interrupt a running dash with a new one.</summary>
    void dash_go()
    {
        // A stopped dash does not reach its own clean-up; the new run lowers the flags and stops
        // the smoke for both.
        dash_routine?.Stop();
        dash_routine = StartRoutine(dash_start_corou());
    }

    IEnumerator<Wait> dash_start_corou()
    {
        dash_bool = true;
        sounds.dash_sound_play();
        effects.dash_particle_start(player_bullet_num);
        ground_smoke_ParticleSystem.Play();

        // The order counts: turn the pivot, set the reach along it, then read the end in world
        // space. The reach is 350 or 500, and the upgrade adds 150.
        dash_point_angle.Rotation = dash_direction();
        float reach = supply_script.animal_laser_item_a_bool ? dash_reach_laser : dash_reach;
        if (achieve_script.dash_upgrade_int == 1) reach += dash_reach_upgrade;
        dash_point.Position = new(reach, 0, 0);
        Vector3 target = dash_point.WorldPosition;

        my_SkeletonAnimation.ClearTracks();
        my_SkeletonAnimation.SetupPose();
        push_col_obj.Active = supply_script.robot_micro_item_a_bool;
        my_SkeletonAnimation.Set(0, "dash", loop: false);
        my_SkeletonAnimation.Queue(0, "idle", loop: true);
        // The gesture is the clock: the dash lasts until the body shows something other than
        // "dash", so another gesture set meanwhile ends it.
        while (my_SkeletonAnimation.Current() == "dash")
        {
            // A barred side stops the dash, but not the way back from it.
            if ((target.X - Object.X) * pos_x_lock > 0) target.X = Object.X;
            if ((target.Y - Object.Y) * pos_y_lock > 0) target.Y = Object.Y;
            float y = Ease.Toward(Object.Y, target.Y, 3 * Time.Delta);
            Object.Position = new(Ease.Toward(Object.X, target.X, 4 * Time.Delta), y, y);
            yield return Wait.NextFrame;
        }

        ground_smoke_ParticleSystem.Stop();
        push_col_obj.Active = dash_bool = monster_overlap_bool = false;
        // Hands a shot button noted during the dash back to the shared flag, so that the leader
        // shoots on.
        if (is_leader && dash_ing_shot_btn_enter_bool)
        {
            shot_btn_enter_bool = true;
            dash_ing_shot_btn_enter_bool = false;
        }
    }

    /// <summary>The way of the dash in degrees, after the hunter has turned to it. Without a stick it goes where the leader looks.</summary>
    float dash_direction()
    {
        float dash_angle = joystick_angle;
        if (!is_leader && dash_angle != 0)
        {
            dash_angle += Rng.Range(-10, 10);
            look(leader.Object.X < Object.X ? -1 : 1);
        }
        else look(leader.faces_right ? 1 : -1);

        // The stick counts from the left, the pivot from the right: 180 becomes 0, 270 becomes 90.
        if (dash_angle != 0) return dash_angle - 180;
        bool backwards = my_shot_enter_bool && control_dir == -1;        // the stick's angle is 0 when it points left
        return faces_right && !backwards ? 0 : 180;
    }

    // ---- buffs: a second start lets the running one begin again

    bool is_fighting => game_state == states.battle && !ui_script.battle_clear_bool;

    /// <summary>
    /// The buff is an unstarted iterator until StartRoutine, so a dead hunter returns without any
    /// of its code having run.
    /// </summary>
    void caption_start(string kind, IEnumerator<Wait> buff)
    {
        if (hp_now <= 0) return;

        caption(kind);
        signs[kind].Play();
        StartRoutine(buff);
    }

    public void speed_atk_start(float time) => caption_start("speed", speed_atk_corou(time));
    public void speed_atk_start_heal(float time) => StartRoutine(speed_atk_corou(time));
    public void moveup_start(float time) => caption_start("moveup", moveup_corou(time));
    public void rage_start(float time) => caption_start("power", rage_corou(time));
    public void rage_start_skill_weap(float time) => caption_start("skill_shot", rage_corou(time));
    public void rage_start_heal(float time) => StartRoutine(rage_corou(time));

    IEnumerator<Wait> speed_atk_corou(float time)
    {
        // Reset before the test: a second start turns back the clock of the running loop and ends.
        // That loop keeps its own time limit. With 5 seconds and a second start after 3, the buff
        // lasts about 8.
        speed_atk_ing_time = 0;
        if (speed_atk_bool) yield break;

        speed_atk_bool = true;
        quick_ParticleSystem.Play();
        shot_wait_set();
        for (; speed_atk_ing_time <= time && is_fighting; speed_atk_ing_time += 0.1f) yield return wait_01;

        speed_atk_bool = false;
        shot_wait_set();
        quick_ParticleSystem.Stop();
    }

    /// <summary>Dodges every blow; a faster leader makes the whole squad faster.</summary>
    IEnumerator<Wait> moveup_corou(float time)
    {
        moveup_ing_time = 0;
        if (moveup_bool) yield break;

        moveup_bool = true;
        speed_ParticleSystem.Play();
        // Read behind the test, so a second start cannot take the raised speed as its base: 200
        // goes to 300 and back to 200, not to 450.
        float remeber_my_speed = supply_script.player_speed;
        if (is_leader) speed = supply_script.player_speed = remeber_my_speed * moveup_factor;
        // Watches the state alone, so unlike speed_atk_corou and rage_corou it runs on after
        // battle_clear_bool is set.
        for (; moveup_ing_time <= time && game_state == states.battle; moveup_ing_time += 0.1f) yield return wait_01;

        if (is_leader) speed = supply_script.player_speed = remeber_my_speed;
        moveup_bool = false;
        speed_ParticleSystem.Stop();
    }

    IEnumerator<Wait> rage_corou(float time)
    {
        rage_ing_time = 0;
        if (rage_bool) yield break;

        rage_bool = true;
        rage_ParticleSystem.Play();
        for (; rage_ing_time <= time && is_fighting; rage_ing_time += 0.1f) yield return wait_01;

        rage_bool = false;
        rage_ParticleSystem.Stop();
    }

    public IEnumerator<Wait> skill_buff_act_corou(int act_time)
    {
        // While it is up, submachinegun bursts go out five ways and the uzi's interval shrinks to
        // 0.1. The loop adds up frame times and does not ask whether the battle goes on.
        skill_buff_act_bool = true;
        for (skill_buff_ing_time = 0; skill_buff_ing_time < act_time; skill_buff_ing_time += Time.Delta) yield return Wait.NextFrame;
        skill_buff_act_bool = false;
    }

    // ---- what a hunter throws

    /// <summary>A fan of five great fireballs.</summary>
    public void fire_gun_skill_start() => StartRoutine(fire_gun_skill_corou(shot_angle_mod));

    IEnumerator<Wait> fire_gun_skill_corou(float angle)
    {
        // One shot at the angle, then pairs at 15 and 30 to both sides; the angle is that of the
        // start, wherever the hunter aims by then.
        shot(angle, shot_kind.man_firegun_big);
        for (int side = 15; side <= 30; side += 15)
        {
            yield return wait_01;
            shot(angle + side, shot_kind.man_firegun_big);
            shot(angle - side, shot_kind.man_firegun_big);
        }
    }

    public void shock_bomb_start() => StartRoutine(shock_bomb_corou());

    IEnumerator<Wait> shock_bomb_corou()
    {
        if (find_monster_list.Count > 0) bullets.shock_bomb_start(Object.Position, ahead, target_monster_obj_Vector3);
        yield return wait_03;
        // The list is asked again, since it may have emptied during the wait. With one monster
        // left listed_monster gives that one.
        if (find_monster_list.Count > 0) bullets.shock_bomb_start(Object.Position, ahead + new Vector3(-70, 200, 0), listed_monster(1));
    }

    public void turret_start() =>
        bullets.turret_start(Object.Position, ahead + new Vector3(Rng.Range(-200, 200), Rng.Range(-200, 200), 0), player_bullet_num);

    public void ice_bomb_start() => bullets.ice_bomb_start(Object.Position, target_or_ahead, player_bullet_num);
    public void dynamite_skill_start() => bullets.dynamite_skill_start(Object.Position, target_or_ahead, player_bullet_num);

    /// <summary>Where to throw: at the target, or ahead when there is nobody.</summary>
    public Vector3 target_or_ahead => find_monster_list.Count > 0 && target_monster_obj is { } target ? target.Position : ahead;

    /// <summary>Place of a listed monster, of the last one when there are fewer, of the point ahead when there is none.</summary>
    Vector3 listed_monster(int index) => find_monster_list.Count == 0 ? ahead : find_monster_list[Math.Min(index, find_monster_list.Count - 1)].Position;

    /// <summary>A skill begins. What strengthens the squad shows a sign of its own instead of the common ring.</summary>
    public void skill_particle_start(bool has_sign)
    {
        sounds.skill_act_play();
        if (!has_sign) skill_act_ParticleSystem.Play();
        if (weapon_name != "girl_heal") StartRoutine(skill_gesture_corou());
    }

    /// <summary>Only the upper half: the legs and the shots go on.</summary>
    IEnumerator<Wait> skill_gesture_corou()
    {
        // Track 3 is kept apart from the body on 0, the aim on 1 and the shot on 2, and is cleared
        // at the end so that it no longer covers them.
        const int over_all = 3;
        my_SkeletonAnimation.Set(over_all, "skill_up", loop: false);
        yield return Wait.Seconds(my_SkeletonAnimation.Length("skill_up"));
        my_SkeletonAnimation.ClearTrack(over_all);
    }

    public void speed_ParticleSystem_play() => item_speed_ParticleSystem.Play();

    // ---- the wait between the volleys of slow weapons

    IEnumerator<Wait> shot_wait_start_corou()
    {
        reload_bar_set_obj.Active = true;
        gun_sounds.cock_sound_play(weapon_name);
        // Ends 0.1 before the interval does. With an interval of 2 the bar stands at 0.75 after
        // half a second and the loop ends at about 1.9.
        for (reload_time_float = 0; reload_time_float < my_shot_wait_time - 0.1f && game_state is not (states.battle_out or states.home); reload_time_float += Time.Delta)
        {
            reload_bar_black_obj.Scale = new(1 - reload_time_float / my_shot_wait_time, 1, 1);
            yield return Wait.NextFrame;
        }
        gun_sounds.cock_sound_play(weapon_name);
        reload_bar_set_obj.Active = false;
        reload_time_float = 0;
        effects.dash_particle_start(player_bullet_num);
    }
}
