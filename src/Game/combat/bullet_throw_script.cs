/*
 * Throws bombs, missiles and a turret along an arc and plays out what happens where they land. The
 * public start methods hand a routine to start_life, which shows the object and runs it; each
 * routine ends in bullet_hide. In flight a throw_arc moves the object frame by frame. Bombs keep
 * their collider off until they land and then wake it briefly, while the turret fires ordinary
 * bullets and the missile leaves its fire to the effects.
 */
namespace Game;

/// <summary>Attacks that are thrown. Where they land a collider wakes, which the monsters know by its name.</summary>
public sealed partial class bullet_throw_script : SceneScript
{
    const float tumble = 540;                                // degrees a second
    const float turret_step = 15, turret_last = 720;

    // set by the scene
    public Collider? my_CircleCollider2D;
    public SceneObject my_obj = null!;                       // the picture
    public Particles? my_ParticleSystem;
    public SceneObject? turret_rotation_obj;                 // the turret's gun

    /// <summary>
    /// Shared with the falling ice, which flashes in the same way when it lands.
    /// </summary>
    static void flash(Vector3 place) => flashes.bullet_flash_effect_start(place);

    /// <summary>Shows the object and runs its life from the beginning; an earlier life ends.</summary>
    void start_life(Vector3 start, IEnumerator<Wait> life)
    {
        Object.show_anew(start);
        StartRoutine(life);
    }

    public void bullet_hide() => Object.Active = false;

    // ---- bombs

    // The credit is one for all bombs of a kind: it belongs to the latest thrower.
    public void dynamite_start(Vector3 start, Vector3 target, int man_num)
    {
        damage_script.dynamite_bomb_num = man_num;
        throw_start(start, target, attack_names.dynamite);
    }

    public void dynamite_skill_start(Vector3 start, Vector3 target, int man_num) => throw_start(start, target, attack_names.dynamite_skill);

    public void ice_bomb_start(Vector3 start, Vector3 target, int man_num)
    {
        damage_script.ice_bomb_num = man_num;
        throw_start(start, target, attack_names.ice_bomb);
    }

    /// <summary>
    /// The name does two jobs: monsters know the attack by it, and the routine reads it after the
    /// landing to choose the effect.
    /// </summary>
    void throw_start(Vector3 start, Vector3 target, string name)
    {
        Object.Name = name;
        my_obj.Active = true;
        start_life(start, throw_start_corou(start, target));
    }

    /// <summary>
    /// arc.move both moves the object and tells whether the flight goes on, so the loop needs no
    /// step of its own. The picture turns one way for a target on the left and the other way for
    /// the rest, a target straight above or below included.
    /// </summary>
    IEnumerator<Wait> throw_start_corou(Vector3 start, Vector3 target)
    {
        my_CircleCollider2D!.Enabled = false;
        float side = target.X < start.X ? 1 : -1;
        for (throw_arc arc = new(start, target); arc.move(Object);)
        {
            my_obj.Rotation += side * tumble * Time.Delta;
            yield return Wait.NextFrame;
        }

        // Only the picture is hidden here. The object itself must stay active for one more wait,
        // or its collider could hit nothing.
        my_CircleCollider2D.Enabled = true;
        my_obj.Active = false;
        sounds.roket_bomb_play();
        // A Z of 1000 puts the effect far behind; flying shots use -1000 to be in front.
        Vector3 place = Object.Position with { Z = 1000 };
        // The reach names do not match the attack names: dynamite is drawn with bomb_reach,
        // dynamite_skill with dynamite_reach.
        if (Object.Name == attack_names.ice_bomb) effects.ground_ice_ParticleSystem_start(place);
        else effects.ground_bomb_ParticleSystem_start(place, Object.Name == attack_names.dynamite ? effect_skill_script.bomb_reach : effect_skill_script.dynamite_reach);
        yield return wait_01;

        bullet_hide();
    }

    public void bind_bomb_start(Vector3 start, Vector3 target, int man_num) => start_life(start, bind_bomb_corou(start, target));

    /// <summary>
    /// Unlike the other bombs it does not tumble, and its picture stays visible until the object is
    /// hidden.
    /// </summary>
    IEnumerator<Wait> bind_bomb_corou(Vector3 start, Vector3 target)
    {
        my_CircleCollider2D!.Enabled = false;
        for (throw_arc arc = new(start, target); arc.move(Object);) yield return Wait.NextFrame;

        my_CircleCollider2D.Enabled = true;
        gun_sounds.revol_sound_play();
        effects.bind_bomb_ParticleSystem_start(Object.Position with { Z = 1000 });
        yield return wait_02;

        bullet_hide();
    }

    // ---- fire missile and the ground that it sets on fire

    public void robot_fire_mi_start(Vector3 start, Vector3 target, int man_num)
    {
        my_obj.Active = true;
        start_life(start, robot_fire_mi_corou(start, target));
    }

    IEnumerator<Wait> robot_fire_mi_corou(Vector3 start, Vector3 target)
    {
        Vector3 last = start;
        // last is updated after the wait and before the next move, so it holds the place of the
        // frame before and the angle follows the curve of the arc.
        for (throw_arc arc = new(start, target); arc.move(Object); last = Object.Position)
        {
            my_obj.Rotation = flight.angle(last, Object.Position);
            yield return Wait.NextFrame;
        }

        my_obj.Active = false;
        sounds.roket_shot_play();
        effects.robot_redbull_ground_fire_start(Object.Position with { Z = 1000 });
        yield return wait_01;

        bullet_hide();
    }

    /// <summary>Burns for a moment, or for four seconds with the red robot's synergy weapon.</summary>
    public void robot_redbull_ground_fire_start(Vector3 start) => start_life(start, ground_fire_corou());

    /// <summary>
    /// With the synergy the collider stays awake for all four waits. Otherwise it sleeps after the
    /// first short wait, and the remaining 0.9 seconds only let the particles die away.
    /// </summary>
    IEnumerator<Wait> ground_fire_corou()
    {
        my_CircleCollider2D!.Enabled = true;
        my_ParticleSystem?.Play();
        if (supply_script.robot_redbull_item_synergy_bool)
        {
            for (int second = 0; second < 4; second++) yield return wait_1;
        }
        else
        {
            yield return wait_01;
            my_CircleCollider2D.Enabled = false;
            my_ParticleSystem?.Stop();
            yield return Wait.Seconds(0.9);
        }
        bullet_hide();
    }

    // ---- turret

    public void turret_start(Vector3 start, Vector3 target, int man_num) => start_life(start, throw_start_corou_turret(start, target, man_num));

    IEnumerator<Wait> throw_start_corou_turret(Vector3 start, Vector3 target, int man_num)
    {
        turret_rotation_obj!.Rotation = 0;
        for (throw_arc arc = new(start, target); arc.move(Object);) yield return Wait.NextFrame;

        // Angles from 0 to 720 in steps of 15 make 49 shots over two full turns. The first shot
        // skips turret_works, so a turret that lands fires at least once, even if the battle has
        // just ended.
        for (float angle = 0; angle <= turret_last && (angle == 0 || turret_works()); angle += turret_step)
        {
            turret_rotation_obj.Rotation = angle;
            bullets.bullet_start(man_num, angle, turret_rotation_obj.WorldPosition, 0, shot_kind.police_turret);
            yield return wait_015;
        }
        flash(Object.Position);
        bullet_hide();
    }

    /// <summary>
    /// The property pattern also lets a missing hunter pass: null is not an object with hp_now
    /// below 1, so the turret goes on. A hunter with 0 hp stops it, and so does a leader with 0.
    /// </summary>
    static bool turret_works() =>
        game_state is not (states.map or states.home or states.battle_out or states.zone_team_lv) && !ui_script.battle_clear_bool
        && supply_script.synergy_turret_hunter_script is not { hp_now: < 1 } && leader.hp_now != 0;
}
