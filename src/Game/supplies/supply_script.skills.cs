/*
 * Runs the timed skills as coroutines that step once a frame or after a short wait: rolling and
 * walking fire, the healing ground, the protect circle, the beams and the robot's blast. The
 * long-running ones loop until is_over reports that the battle, the hunter or the leader is done,
 * and keep their clocks in fields of the object. synergy_man_chk and synergy_start store the
 * followed objects before they start a routine, and that order must be kept, because the routines
 * read those fields directly.
 */
namespace Game;

/// <summary>
/// The skills that hunters bring without a button. Whoever starts one twice has it twice as often: all runs of a
/// skill share its clock.
/// </summary>
public sealed partial class supply_script
{
    const float fire_roll_wait = 7, heal_ground_wait = 10;
    const int heal_pulses = 5, heal_pulses_more = 7;
    const float heal_ground_depth = 9000, protect_circle_depth = 10000;  // on the street, behind all who stand on it
    const float doctor_beam_height = 70, doctor_side = 10;
    const int equipped_drone = 100, special_drone = 101;

    static readonly Vector3 heal_ground_size = new(300, 230, 300), heal_ground_size_more = new(450, 350, 300);

    // ---- set by the scene

    public SceneObject heal_ground_obj = null!, protect_circle_obj = null!, protect_circle_col_obj = null!;
    public Collider heal_ground_col = null!;
    public shock_beam_script shock_beam_obj = null!, shock_beam_obj_sp_2 = null!, shock_beam_obj_sp_3 = null!;
    public shock_beam_script shock_beam_obj_drone = null!, shock_beam_obj_drone_2 = null!;
    public SceneObject robot_circle_skill_obj = null!, robot_circle_skill_col_obj = null!;
    public Particles robot_circle_skill_ParticleSystem = null!;

    // ---- whom they follow

    SceneObject? heal_ground_target_obj, protect_circle_target_obj;
    /// <summary>
    /// The healing ground reads this field at each check instead of taking a parameter, so a new
    /// hunter can take over a run in progress, and null ends it.
    /// </summary>
    hunter_script? heal_ground_hunter_script;

    float fire_roll_time, heal_ground_time, protect_circle_time;
    Vector3 remember_fire_ground_pos;
    bool heal_ground_start_corou_active_bool;
    public int range_up_int;
    int beam_shot_chk_int;

    /// <summary>
    /// Ends the healing ground at its next check, since is_over counts null as over. The protect
    /// circle's routine is not stopped: it shows its circle again on the next frame unless is_over
    /// holds by then.
    /// </summary>
    public void synergy_obj_all_hide()
    {
        heal_ground_hunter_script = null;                    // the next battle may have none
        heal_ground_obj.Active = protect_circle_obj.Active = false;
    }

    /// <summary>
    /// A missing hunter counts as fallen, because the pattern fails on null as well as on hp of 0
    /// or less. The leader's death ends a skill even while its own hunter lives.
    /// </summary>
    static bool is_over(hunter_script? hunter) =>
        game_state is states.map or states.home or states.battle_out or states.zone_team_lv || ui_script.battle_clear_bool || hunter is not { hp_now: > 0 } || leader.hp_now <= 0;

    // ---- fire

    /// <summary>Balls of fire roll off to both sides while the squad shoots.</summary>
    public IEnumerator<Wait> fire_roll_start_corou(SceneObject man_obj, hunter_script hunter)
    {
        fire_roll_time = 0;
        while (true)
        {
            // The clock runs on while the button is up, so after more than 7 seconds without a
            // shot the balls roll as soon as it is pressed.
            if (fire_roll_time > fire_roll_wait && player_control_script.shot_btn_enter_bool)
            {
                fire_roll_time = 0;
                // Steps of 180 give the angles 0 and 180, two balls; with the weapon's special,
                // steps of 90 give 0, 90, 180 and 270, four balls.
                for (int angle = 0; angle < 360; angle += man_firegun_item_synergy_bool ? 90 : 180) bullets.fire_gun_roll_start(angle, man_obj);
            }
            if (is_over(hunter) || bg_manager.synergy_no_start_bool) yield break;

            fire_roll_time += Time.Delta;
            yield return Wait.NextFrame;
        }
    }

    /// <summary>The ground burns where the hunter walks.</summary>
    public IEnumerator<Wait> fire_ground_walk_corou(SceneObject man_obj, hunter_script hunter)
    {
        yield return wait_05;
        while (!is_over(hunter))
        {
            // Standing still lays no second fire on the same spot. The remembered place outlasts
            // the run, so a later run that begins exactly there also waits for a move.
            if (man_obj.Position != remember_fire_ground_pos)
            {
                remember_fire_ground_pos = man_obj.Position;
                bullets.fire_ground_start(remember_fire_ground_pos);
            }
            yield return wait_03;
        }
    }

    // ---- healing ground

    public IEnumerator<Wait> heal_ground_start_corou()
    {
        // One run is enough: synergy_start has already stored the new target and hunter, and the
        // run in progress follows them.
        if (heal_ground_start_corou_active_bool) yield break;

        heal_ground_start_corou_active_bool = true;
        while (true)
        {
            // The header has no step: the clock advances in the body, and only while battle time
            // runs. It starts from 0 after the last pulse, so the 10 seconds lie between the end
            // of one ground and the start of the next.
            for (heal_ground_time = 0; heal_ground_time <= heal_ground_wait || leader.hp_now < 1;)
            {
                if (ui_script.battle_time_ing_bool && !bg_manager.synergy_no_start_bool) heal_ground_time += Time.Delta;
                heal_ground_obj.Active = false;
                yield return Wait.NextFrame;

                if (!is_over(heal_ground_hunter_script) && !bg_manager.synergy_no_start_bool) continue;

                // Without this the guard at the top would turn away later starts.
                heal_ground_start_corou_active_bool = false;
                yield break;
            }

            // It stays where it appears, and heals all who stand in it at every pulse.
            bool is_more = girl_uzi_item_synergy_bool && synergy_girl_uzi_bool;
            heal_ground_obj.Scale = is_more ? heal_ground_size_more : heal_ground_size;
            heal_ground_obj.Position = heal_ground_target_obj!.Position with { Z = heal_ground_depth };
            heal_ground_obj.Active = true;
            // A ground once laid pulses to its end; is_over is asked again only in the waiting
            // loop above.
            for (int pulse = is_more ? heal_pulses_more : heal_pulses; pulse > 0; pulse--)
            {
                heal_ground_col.Enabled = true;
                yield return wait_01;
                heal_ground_col.Enabled = false;
                if (pulse > 1) yield return wait_1;
            }
        }
    }

    // ---- protect circle

    public IEnumerator<Wait> protect_circle_start_corou(hunter_script hunter)
    {
        for (protect_circle_time = 0; protect_circle_time <= 1; protect_circle_time += Time.Delta)
        {
            if (game_state is states.map or states.home or states.battle_out || ui_script.battle_clear_bool) break;
            yield return Wait.NextFrame;
        }

        // Levels 1 to 5 give 0 to 8 and higher ones no more; the supply's bonus comes on top.
        // Level 3 without that bonus gives 2 * 2 = 4, so the circle measures 120 + 96 = 216 by 80
        // + 64 = 144. The size then stays for the whole run.
        range_up_int = 2 * Math.Clamp(hunter.man_lv - 1, 0, 4) + supply_plus_8_bulletspeed;
        protect_circle_obj.Scale = new(120 + 24 * range_up_int, 80 + 16 * range_up_int, 300);
        protect_circle_time = 0;
        while (!is_over(hunter))
        {
            protect_circle_obj.Position = protect_circle_target_obj!.Position with { Z = protect_circle_depth };
            protect_circle_obj.Active = true;
            if (ui_script.battle_time_ing_bool) protect_circle_time += Time.Delta;
            if (protect_circle_time > 1) protect_circle_time = 0;
            // Off in the first half of each second and on in the second half. While battle time
            // stands still the clock does too, and the collider keeps its state.
            protect_circle_col_obj.Active = protect_circle_time > 0.5f;
            yield return Wait.NextFrame;
        }
        protect_circle_obj.Active = protect_circle_col_obj.Active = false;
    }

    // ---- beams

    /// <summary>Every second request fires.</summary>
    /// <param name="angle">Direction of fire.</param>
    public IEnumerator<Wait> shock_beam_corou(float angle, SceneObject start_obj)
    {
        // Flips between 0 and 1: the first request makes it 1 and fires, the next makes it 0 and
        // ends here.
        beam_shot_chk_int = 1 - beam_shot_chk_int;
        if (beam_shot_chk_int == 0) yield break;

        shock_beam_obj.fire(angle, start_obj, doctor_beam_height);
        if (man_doctor_item_synergy_bool)
        {
            // The side beams leave 10 degrees to either side: a shot at 90 also fires at 100 and
            // 80.
            shock_beam_obj_sp_2.fire(angle + doctor_side, start_obj, doctor_beam_height);
            shock_beam_obj_sp_3.fire(angle - doctor_side, start_obj, doctor_beam_height);
        }
        sounds.shock_beam_sound_play();
    }

    /// <param name="man_num">100 for the equipped drone, 101 for the special one; others have no beam.</param>
    public IEnumerator<Wait> shock_beam_fire_corou_drone(float angle, SceneObject start_obj, int man_num)
    {
        if (man_num is not (equipped_drone or special_drone)) yield break;

        (man_num == equipped_drone ? shock_beam_obj_drone : shock_beam_obj_drone_2).fire(angle, start_obj, 0);
        sounds.shock_beam_sound_play();
    }

    // ---- the round robot's skill

    public IEnumerator<Wait> robot_circle_skill_start(float pos_x, float pos_y, float pos_z)
    {
        robot_circle_skill_obj.Position = new(pos_x, pos_y, pos_z);
        yield return wait_0033;

        robot_circle_skill_obj.Active = true;
        robot_circle_skill_ParticleSystem.Play();
        sounds.thunder_play();
        yield return wait_01;

        robot_circle_skill_col_obj.Active = true;
        yield return wait_01;

        robot_circle_skill_col_obj.Active = false;
        yield return wait_1;

        robot_circle_skill_obj.Active = false;
    }
}
