/*
 * Fires a hunter's weapon. shot_start is asked at each physics step of shooting and starts
 * shot_start_corou unless attack_bool says that a volley is under way. That routine shows the
 * muzzle, lets volley_start fire for weapon_name, steps through the returned stages itself, and
 * then waits my_shot_wait_time before it lowers attack_bool. The volleys are built from pieces
 * such as shot, fan, pellets and cue_shot, and goes_on tests many of their stages for level,
 * option and button. Their angle parameter is fixed at the start, while aim follows shot_angle_mod
 * as the hunter goes on aiming.
 */
using static Game.hunter_find_monster_script;
using static Game.supply_script;

namespace Game;

/// <summary>
/// The volleys of the 24 kinds. A volley starts at once and goes on in stages, most of them only while the hunter keeps
/// shooting; a stage that does not happen costs no time. Then the hunter waits its interval: together they are its rate of fire.
/// </summary>
public sealed partial class hunter_script
{
    const int with_item = 100;                               // a stage that the weapon's special option adds; others need a level

    /// <summary>
    /// Each number is put to goes_on. Level 1 without the option fires 3 shots, the first and the
    /// two stages of 0; level 5 with it fires 7.
    /// </summary>
    static readonly int[] uzi_stages = [0, 0, with_item, with_item, 2, 4];
    static readonly int[] submachinegun_stages = [2, 3, 4, 5, with_item, with_item];
    static readonly int[] micro_stages = [2, 4];

    // Angles beside the aim.
    static readonly float[] straight = [0];
    static readonly float[] five_ways = [0, 25, -25, 50, -50], seven_ways = [0, 25, -25, 50, -50, 75, -75];
    /// <summary>
    /// Indexed by level, 1 to 5, so the entry at 0 just fills the place. Level 2 has one arrow here
    /// and gets its second in archer_volley; the dagger table does the same with assasin_volley.
    /// </summary>
    static readonly float[][] arrows = [straight, straight, straight, [0, 25, -25], [10, -10, 30, -30], five_ways];
    static readonly float[][] daggers = [straight, straight, straight, [0, 15, -15], [0, 15, -15, 0], [0, 15, -15, 25, -25]];
    /// <summary>
    /// Three groups per table, fired one after another, the third with the special option. In
    /// pellets_1 that makes 1 + 2 pellets, or 5 with the third.
    /// </summary>
    static readonly float[][] pellets_1 = [straight, [7, -7], [15, -15]], pellets_2 = [[7, -7], [15, -15], [25, -25]], pellets_4 = [[0, 7, -7], [15, -15], [25, -25]];
    static readonly float[] dog_8 = [0, 180, 90, 270, 45, 135, 225, 315], dog_12 = [0, 180, 90, 270, 30, 210, 60, 240, 120, 300, 150, 330];
    static readonly float[][] dog = [straight, straight, [0, 180], [0, 180, 90, 270], [0, 180, 60, 240, 120, 300], dog_8];

    /// <summary>
    /// Switches between 0 and 1 in every_second_volley; counted from 0, the first call gives false
    /// and the second true.
    /// </summary>
    int shot_count;
    int gun_angle_ran_int;                                   // 5 or -5: shots that swing from side to side
    Routine? volley;

    /// <summary>
    /// Holds man_lv inside the tables, where an index beyond 5 would throw.
    /// </summary>
    int level => Math.Clamp(man_lv, 1, 5);
    float aim => shot_angle_mod;

    /// <summary>Asked at every step while the hunter shoots; nothing happens while a volley is under way.</summary>
    void shot_start(float shot_angle_final)
    {
        // attack_bool stays up through the stages and the interval, so this test also keeps the
        // rate of fire.
        if (!attack_bool && hp_now > 0) volley = StartRoutine(shot_start_corou(shot_angle_final));
    }

    IEnumerator<Wait> shot_start_corou(float angle)
    {
        // Raised before anything else, because shot_start comes again at the next physics step.
        attack_bool = true;
        if (ui.auto_front_shot_chk_bool && map_script.auto_on_off_bool) angle = 0;

        muzzle_start();
        // The stages are stepped from here instead of being started as a routine of their own, so
        // their time passes before the interval begins.
        IEnumerator<Wait>? stages = volley_start(angle);
        while (stages != null && stages.MoveNext()) yield return stages.Current;

        // The bar runs beside this routine and shows for intervals of 1 or more. The interval is
        // read after the stages, since uzi_volley sets it at its end.
        if (my_shot_wait_time >= 1) StartRoutine(shot_wait_start_corou());
        yield return Wait.Seconds(my_shot_wait_time);

        // The button may have been let go during the wait. beams_hurt(false) undoes what the flame
        // and the laser turned on in volley_start.
        if (!player_control_script.shot_btn_enter_bool) my_shot_enter_bool = fire_flame_push_col_obj.Active = false;
        beams_hurt(false);
        attack_bool = false;
    }

    void muzzle_start()
    {
        switch (weapon_name)
        {
            case "girl_shotgun": heavy_shot(shot_ParticleSystem_shotgun, push: 4); break;
            case "man_roket": heavy_shot(shot_ParticleSystem_roket, push: 8); break;
            case "man_flame": shot_sound(); break;
            case "animal_laser":
                shot_sound();
                laser_obj.Position = muzzle;
                break;
            case "robot_circle": break;                      // shows its shot itself
            default:
                shot_ParticleSystem.Object.Position = muzzle;
                shot_ani_start();
                break;
        }

        void heavy_shot(Particles flash, int push)
        {
            StartRoutine(shot_push_corou(push));
            flash.Object.Position = muzzle;
            my_SkeletonAnimation.Set(2, "shoot", loop: false);
            picture_kick();
            shot_sound();
            flash.Play();
        }
    }

    /// <summary>The leader's greatest guns throw the picture back as well.</summary>
    void picture_kick()
    {
        if (is_leader) control.picture.kick(aim);
    }

    /// <summary>Beside the pivot, which is turned upside down when the hunter faces left.</summary>
    Vector3 muzzle => faces_right ? shot_fire_vector_3 : shot_fire_vector_3 with { Y = -shot_fire_vector_3.Y };

    /// <summary>Fires what the kind fires at once; gives back its further stages, if it has any.</summary>
    IEnumerator<Wait>? volley_start(float angle)
    {
        // A weapon that is not listed gets null and fires nothing, though its muzzle and its
        // interval still run. Kinds that return null are done at once; the others hand back an
        // iterator.
        switch (weapon_name)
        {
            case "man_pistol" or "girl_heal":
                casing();
                shot(angle);
                return null;
            case "man_machinegun":
                casing();
                shot(angle + Rng.Range(-10f, 10f));
                return null;
            case "man_roket":
                bullets.bullet_start_roket(player_bullet_num, angle, Object.Position, my_bullet_start_y_pos);
                return null;
            case "man_axe":
                axe_volley();
                return null;
            case "man_flame":
                fire_flame_obj.Active = fire_flame_push_col_obj.Active = true;
                beams_hurt(true);
                return null;
            case "animal_laser":
                laser_obj.Active = true;
                beams_hurt(true);
                return null;
            case "girl_plasma":
                if (my_shot_enter_bool) shot(aim, my_synergy_bool ? shot_kind.girl_plasma_big : weapon_name);
                return null;
            case "girl_uzi": return uzi_volley(angle);
            case "robot_submachinegun": return submachinegun_volley(angle);
            case "robot_micro": return micro_volley(angle);
            case "man_baseball": return baseball_volley(angle);
            case "robot_circle": return circle_volley(angle);
            case "girl_shotgun": return shotgun_volley(angle);
            case "girl_sniper": return sniper_volley(angle);
            case "girl_police": return police_volley(angle);
            case "robot_redbull": return redbull_volley(angle);
            case "man_firegun": return firegun_volley(angle);
            case "girl_icegun": return icegun_volley(angle);
            case "man_doctor": return doctor_volley();
            case "girl_archer": return archer_volley(angle);
            case "man_bomb": return bomb_volley();
            case "girl_assasin": return assasin_volley();
            case "robot_bigdog": return bigdog_volley();
            default: return null;
        }
    }

    // ---- the pieces that volleys are made of

    void shot(float angle) => shot(angle, weapon_name);
    void shot(float angle, string kind) => bullets.bullet_start(player_bullet_num, angle, Object.Position, my_bullet_start_y_pos, kind);

    void fan(float angle, float[] sides)
    {
        // fan(90, five_ways) fires at 90, 115, 65, 140 and 40.
        foreach (float side in sides) shot(angle + side);
    }

    void pellets(float angle, float[] sides)
    {
        foreach (float side in sides) bullets.bullet_start_shotgun(player_bullet_num, angle + side, Object.Position, my_bullet_start_y_pos);
    }

    void cue_shot(float angle)
    {
        // muzzle_start covers the first shot of a volley; later ones get their sound, gesture and
        // flash here.
        shot_ani_start();
        shot(angle);
    }

    void shot_sound() => gun_sounds.shot_sound_play(weapon_name);

    /// <summary>Empty cases fly while the squad is small enough for them to be seen; out of a machine gun they pour.</summary>
    void casing()
    {
        if (game.man_string[4] == "" || weapon_name == "man_machinegun") bullet_empty_ParticleSystem.Play();
    }

    /// <summary>Still shooting, and of the level (or with the special option) that a stage needs.</summary>
    bool goes_on(int stage, bool item_bool) => my_shot_enter_bool && (stage == with_item ? item_bool : man_lv >= stage);

    /// <summary>
    /// Keeps the drawn side, so that the next shot can go to the opposite one.
    /// </summary>
    void swing() => gun_angle_ran_int = either(5);
    static int either(int side) => Rng.Range(0, 2) == 0 ? side : -side;

    // ---- the kinds

    void axe_volley()
    {
        if (!my_synergy_bool) bullets.axe_start(Object, player_bullet_num, my_skel_obj.Scale.X, man_lv);
        else if (!bullet_manager.synergy_man_axe_ing_bool)
        {
            // One flag for the whole squad: while it is up no second joint throw starts. It is not
            // lowered here.
            bullet_manager.synergy_man_axe_ing_bool = true;
            bullets.axe_start_all(Object, my_skel_obj.Scale.X);
        }
    }

    IEnumerator<Wait> uzi_volley(float angle)
    {
        shot(angle + Rng.Range(-5f, 5f));
        foreach (int stage in uzi_stages)
        {
            if (!goes_on(stage, girl_uzi_item_a_bool)) continue;

            yield return wait_01;
            cue_shot(aim + Rng.Range(-5f, 5f));
        }
        // Set on every volley, so the interval returns to its origin on the first one that ends
        // after the buff.
        my_shot_wait_time = skill_buff_act_bool ? 0.1f : my_shot_wait_time_origin;
    }

    IEnumerator<Wait> submachinegun_volley(float angle)
    {
        burst(angle);
        foreach (int stage in submachinegun_stages)
        {
            if (!goes_on(stage, robot_submachinegun_item_a_bool)) continue;

            yield return wait_01;
            shot_ani_start();
            burst(aim);
        }

        void burst(float at)
        {
            casing();
            // The buff is asked for each burst, so it can widen or narrow a volley under way.
            fan(at, skill_buff_act_bool ? five_ways : straight);
        }
    }

    IEnumerator<Wait> micro_volley(float angle)
    {
        missiles();
        if (my_synergy_bool) yield break;

        foreach (int stage in micro_stages)
        {
            if (!goes_on(stage, false)) continue;

            yield return wait_01;
            casing();
            shot_ani_start();
            missiles();
        }

        void missiles() => StartRoutine(bullets.bullet_micro_start(Object, my_bullet_start_y_pos, player_bullet_num, gun_point, angle, my_synergy_bool));
    }

    IEnumerator<Wait> baseball_volley(float angle)
    {
        bullets.bullet_start_bat(Object, angle, my_synergy_bool);
        if (!my_synergy_bool || !man_baseball_item_synergy_bool) yield break;

        yield return wait_05;
        bullets.base_wave_start(Object, angle);
    }

    IEnumerator<Wait> circle_volley(float angle)
    {
        shot_ani_start();
        if (my_synergy_bool)
        {
            StartRoutine(bullets.ice_360_skill_corou(Object));
            // Keeps the volley open while the ice routine runs beside it, so the interval starts
            // later by this wait.
            yield return wait_1;
            yield break;
        }

        shot(angle);
        for (int extra = robot_circle_item_a_bool ? 2 : 0; extra > 0; extra--)
        {
            yield return wait_01;
            shot(angle);
        }
    }

    IEnumerator<Wait> shotgun_volley(float angle)
    {
        float[][] groups = man_lv >= 4 ? pellets_4 : man_lv >= 2 ? pellets_2 : pellets_1;
        pellets(angle, groups[0]);
        yield return wait_005;
        pellets(angle, groups[1]);
        if (girl_shotgun_item_a_bool)
        {
            yield return wait_005;
            pellets(angle, groups[2]);
        }
        // The full volley, at level 4 with the synergy and both options, comes to 3 + 2 + 2 and
        // then 3 + 2 more, 12 pellets in all. The button is asked once, between the two salvos.
        if (man_lv < 4 || !my_synergy_bool || !girl_shotgun_item_synergy_bool) yield break;

        yield return wait_03;
        if (!my_shot_enter_bool) yield break;

        shot_ParticleSystem_shotgun.Play();
        shot_ani_start();
        pellets(angle, groups[0]);
        yield return wait_005;
        pellets(angle, groups[1]);
    }

    IEnumerator<Wait> sniper_volley(float angle)
    {
        picture_kick();
        shot(angle);
        if (!my_synergy_bool) yield break;

        shot_big_fire.Play();
        if (!girl_sniper_item_synergy_bool) yield break;

        yield return wait_01;
        // Letting go of the button counts up to here; after this test it no longer calls off the
        // second shot, which goes along the first one's angle.
        if (!my_shot_enter_bool) yield break;

        yield return wait_02;
        shot_big_fire.Play();
        shot(angle);
    }

    IEnumerator<Wait> police_volley(float angle)
    {
        // burst fires 1 bullet, 3 with the synergy, 5 when it is wide as well. With level 4, the
        // synergy and both options that makes 5 + 5 + 5 + 3 + 3 = 21.
        burst(girl_police_item_synergy_bool);
        for (int stage = 2; stage <= 4; stage += 2)
        {
            if (!goes_on(stage, false)) continue;

            yield return wait_01;
            shot_ani_start();
            burst(girl_police_item_synergy_bool);
        }
        // The extra bursts stay narrow and do not ask for the button.
        for (int extra = girl_police_item_a_bool ? 2 : 0; extra > 0; extra--)
        {
            yield return wait_01;
            shot_ani_start();
            burst(false);
        }

        void burst(bool is_wide)
        {
            shot(angle);
            if (!my_synergy_bool) return;

            shot(angle + 15);
            shot(angle - 15);
            if (!is_wide) return;

            shot(angle + 30);
            shot(angle - 30);
        }
    }

    IEnumerator<Wait> redbull_volley(float angle)
    {
        shot_sound();
        shot(angle);
        if (goes_on(with_item, robot_redbull_item_a_bool))
        {
            // The side is drawn once for the pair: 5 gives angle + 5 and then angle - 5.
            swing();
            yield return wait_01;
            cue_shot(angle + gun_angle_ran_int);
            if (my_shot_enter_bool)
            {
                yield return wait_01;
                cue_shot(angle - gun_angle_ran_int);
            }
        }
        // The synergy is asked first, so volleys without it do not count.
        if (my_synergy_bool && every_second_volley())
            bullets.robot_fire_mi_start_chk(Object, find_monster_list.Count > 0 ? target_monster_obj_Vector3 : ahead);

        for (int stage = 2; stage <= 5; stage++)
        {
            // Level 3 passes stages 2 and 3 and fires one pair; level 4 ends on a single shot to a
            // newly drawn side.
            if (!goes_on(stage, false)) continue;

            bool there = stage % 2 == 0;                     // to one side, then to the other
            if (there) swing();
            yield return wait_01;
            cue_shot(angle + (there ? gun_angle_ran_int : -gun_angle_ran_int));
        }
    }

    /// <summary>Counts on from one battle to the next.</summary>
    bool every_second_volley() => (shot_count = (shot_count + 1) % 2) == 0;

    IEnumerator<Wait> firegun_volley(float angle)
    {
        // No yield in here, so this is an ordinary method: the first shot goes off during the call
        // and the caller gets the iterator of the stages.
        shot_sound();
        shot(angle);
        return swinging_stages(man_firegun_item_a_bool);
    }

    IEnumerator<Wait> icegun_volley(float angle)
    {
        shot_sound();
        if (my_synergy_bool)
        {
            shot(angle, shot_kind.girl_icegun_big);
            if (my_shot_enter_bool)
            {
                yield return wait_01;
                cue_shot(angle);
            }
            if (girl_icegun_item_synergy_bool) bullets.ice_shard_drop(Object);
        }
        else shot(angle);

        // An iterator cannot return another one, so its steps are passed on one by one.
        IEnumerator<Wait> stages = swinging_stages(girl_icegun_item_a_bool);
        while (stages.MoveNext()) yield return stages.Current;
    }

    IEnumerator<Wait> swinging_stages(bool item_bool)
    {
        if (goes_on(2, false))
        {
            swing();
            yield return wait_01;
            cue_shot(aim + gun_angle_ran_int);
        }
        if (goes_on(4, false))
        {
            yield return wait_01;
            // Answers the shot of stage 2 on the other side; both follow the aim of their moment.
            cue_shot(aim - gun_angle_ran_int);
        }
        if (!goes_on(with_item, item_bool)) yield break;

        // The button was asked once for both shots, so the second comes even when it is let go
        // between them.
        for (int extra = 0; extra < 2; extra++)
        {
            yield return wait_01;
            cue_shot(aim);
        }
    }

    IEnumerator<Wait> doctor_volley()
    {
        if (my_synergy_bool) StartRoutine(game.supply_manager_supply_script.shock_beam_corou(shot_angle_drone, Object));

        bullets.shock_doctor_start(find_monster_list.Count > 0 ? target_monster_obj_Vector3 : ahead);
        for (int strike = 1; strike <= 2; strike++)
        {
            if (!goes_on(2 * strike, false)) continue;

            yield return wait_01;
            // The strikes go down the list: with two monsters, strike 1 is aimed at the second and
            // the later ones at the same again.
            bullets.shock_doctor_start(listed_monster(strike));
        }
        if (!goes_on(with_item, man_doctor_item_a_bool)) yield break;

        for (int strike = 3; strike <= 4; strike++)
        {
            yield return wait_01;
            bullets.shock_doctor_start(listed_monster(strike));
        }
    }

    IEnumerator<Wait> archer_volley(float angle)
    {
        fan(angle, arrows[level]);
        if (man_lv == 2) shot(angle + either(10));

        bool is_wide = girl_archer_item_synergy_bool;
        if (!my_synergy_bool) yield break;

        if (is_wide && man_lv >= 5) fan(angle, [75, -75]);
        // The button is asked before the wait, not after it. A wide volley at level 5 comes to 7 +
        // 7 + 7 arrows.
        for (int again = is_wide ? 2 : 1; again > 0 && my_shot_enter_bool; again--)
        {
            yield return wait_02;
            shot_ani_start();
            fan(aim, is_wide ? seven_ways : five_ways);
        }
    }

    IEnumerator<Wait> bomb_volley()
    {
        Vector3 target = listed_monster(0);
        bullets.dynamite_start(Object.Position, target, player_bullet_num);
        if (!goes_on(with_item, man_bomb_item_a_bool)) yield break;

        // The second place is chosen before the wait, so the dynamite is thrown to where that
        // monster stood then. With fewer than two it goes to the first target again.
        if (find_monster_list.Count >= 2) target = listed_monster(1);
        yield return wait_02;
        bullets.dynamite_start(Object.Position, target, player_bullet_num);
    }

    IEnumerator<Wait> assasin_volley()
    {
        if (!my_shot_enter_bool) yield break;

        float[] sides = daggers[level];
        for (int i = 0; i < sides.Length; i++)
        {
            // The first dagger goes at once, the others one wait apart, each by the aim of its
            // moment. Level 4 throws at 0, 15, -15 and 0 again.
            if (i > 0) yield return wait_01;
            shot(aim + sides[i]);
        }
        if (man_lv == 2)
        {
            yield return wait_01;
            shot(aim + either(15));
        }
        if (!goes_on(with_item, girl_assasin_item_a_bool)) yield break;

        yield return wait_01;
        shot(aim + 15);
        yield return wait_01;
        shot(aim - 15);
    }

    IEnumerator<Wait> bigdog_volley()
    {
        if (!my_shot_enter_bool) yield break;

        // Counted first, so the volleys count without the option too.
        if (every_second_volley() && robot_bigdog_item_a_bool) effects.shock_mine_bigdog_synergy_start(Object);

        bool is_great = man_lv >= 5 && my_synergy_bool;
        // Great volleys are fired twice: 2 x 8 shots, or 2 x 12 with the option. The second comes
        // without asking for the button.
        float[] sides = is_great && robot_bigdog_item_synergy_bool ? dog_12 : dog[level];
        fan(aim, sides);
        if (!is_great) yield break;

        yield return wait_02;
        fan(aim, sides);
    }
}
