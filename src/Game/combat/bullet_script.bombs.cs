/*
 * Runs rockets, mines and burning ground as routines, apart from the Frame flight of ordinary
 * shots. Each start method shows the object anew, calls bomb_start, which clears is_flying so that
 * Frame leaves it alone, and starts a routine. Rockets and mines end in a second routine that
 * wakes a blast collider for one wait and then calls bullet_hide. A mine starts its blast itself
 * after the last blink; both blast methods are public, so a blast can also be set off from
 * elsewhere.
 */
namespace Game;

/// <summary>Rockets, bomb mines and burning ground. Their blasts are colliders of their own, which the monsters know by name.</summary>
public sealed partial class bullet_script
{
    const float roket_acceleration = 1000, roket_seconds = 2;
    const float mine_top = 180, mine_rise_speed = 1000, mine_slowest = 10, mine_brake = 10, mine_fall = 50;
    const float flight_height = 60;                          // of a rocket above the ground
    const int mine_blinks = 10, fire_ground_seconds = 5;

    // set by the scene
    public Collider? my_CircleCollider2D;                    // what touches walls and monsters
    public SceneObject? roket_col_obj, bomb_mine_col_obj, mine_red_icon_obj;

    /// <summary>
    /// Clearing shot_hit_bool lets the next monster contact count again, and the picture is
    /// switched on because an earlier blast left it off.
    /// </summary>
    void bomb_start(string bullet_chk)
    {
        is_flying = shot_hit_bool = false;
        my_obj.Active = true;
        bullet_chk_string = bullet_chk;
        kind = shot_kind.of(bullet_chk);
    }

    // ---- rocket

    public void bullet_shot_start_roket(float angle, Vector3 start, float y_pos, string bullet_chk)
    {
        roket_col_obj!.Active = false;
        leave_barrel(start, y_pos);
        bomb_start(bullet_chk);
        Object.Rotation = angle;
        StartRoutine(roket_shot_corou());
    }

    /// <summary>
    /// Speed grows from 0 by 1000 a second, so a full flight of two seconds ends near 2000 and
    /// covers about 2000 units. A rocket whose time runs out just vanishes, without a blast.
    /// </summary>
    IEnumerator<Wait> roket_shot_corou()
    {
        speed = 0;
        for (bullet_time = 0; bullet_time <= roket_seconds && game_state is not (states.map or states.battle_out); bullet_time += Time.Delta)
        {
            speed += roket_acceleration * Time.Delta;
            move();
            yield return Wait.NextFrame;
        }
        bullet_hide();
    }

    public void roket_effect_start() => StartRoutine(roket_effect_start_corou());

    IEnumerator<Wait> roket_effect_start_corou()
    {
        if (game_state != states.battle)
        {
            bullet_hide();
            yield break;
        }

        bool is_great = Object.Name == "roket_big";
        Vector3 place = Object.Position with { Z = Object.Y + 100 };
        my_obj.Active = false;                               // only its blast flies on
        if (is_great) effects.roket_big_hit_ParticleSystem_start(place, flight_height);
        else effects.ground_bomb_ParticleSystem_start(place, bullet_chk_string == shot_kind.drone_rocket ? effect_skill_script.drone_reach : effect_skill_script.roket_reach, flight_height);
        sounds.roket_bomb_play();
        roket_col_obj!.Active = true;
        yield return wait_01;

        roket_col_obj.Active = false;
        bullet_hide();
        // Hiding changes only is_flying and Active, so place and direction of the blast can still
        // be read here.
        if (is_great) bullets.roket_big_synergey_start(Object.Position, Object.Rotation);
    }

    // ---- mine

    public void bomb_mine_start(Vector3 start)
    {
        // All three go off first, so that the mine touches nothing and cannot blast while it is in
        // the air.
        mine_red_icon_obj!.Active = bomb_mine_col_obj!.Active = my_CircleCollider2D!.Enabled = false;
        Object.show_anew(start);
        bomb_start(shot_kind.bomb_mine);
        StartRoutine(bomb_mine_start_corou(landing_height: start.Y + 10 * Rng.Range(-10, 10), side_speed: 15 * Rng.Range(-10, 10)));
    }

    /// <summary>
    /// The mine climbs to 180 above its landing height, then drops to it. Brake and fall count per
    /// step, not per second: the speed runs 1000, 990, 980 on the way up and 10, 60, 110 on the way
    /// down. mine_slowest keeps the climb above zero, so the first loop cannot stall below its top.
    /// </summary>
    IEnumerator<Wait> bomb_mine_start_corou(float landing_height, float side_speed)
    {
        for (float rise = mine_rise_speed; Object.Y <= landing_height + mine_top; rise = MathF.Max(rise - mine_brake, mine_slowest))
        {
            toss(rise);
            yield return wait_0016;
        }
        for (float fall = mine_slowest; Object.Y >= landing_height; fall = MathF.Min(fall + mine_fall, mine_rise_speed))
        {
            toss(-fall);
            yield return wait_0016;
        }

        my_CircleCollider2D!.Enabled = true;
        for (int blink = 0; blink < mine_blinks; blink++)
        {
            yield return wait_03;
            mine_red_icon_obj!.Active = true;
            yield return wait_03;
            mine_red_icon_obj.Active = false;
        }
        bomb_mine_blast_start();

        // Y and Z change by the same amount, so depth keeps step with height.
        void toss(float up) => Object.Position += new Vector3(side_speed, up, up) * Time.Delta;
    }

    public void bomb_mine_blast_start() => StartRoutine(bomb_mine_col_start_corou());

    IEnumerator<Wait> bomb_mine_col_start_corou()
    {
        // Goes off before the wait, so that no further contact arrives while the blast is pending.
        my_CircleCollider2D!.Enabled = false;
        yield return wait_02;

        sounds.roket_shot_play();
        effects.ground_bomb_ParticleSystem_start(Object.Position);
        my_obj.Active = mine_red_icon_obj!.Active = false;
        bomb_mine_col_obj!.Active = true;
        yield return wait_01;

        bomb_mine_col_obj.Active = false;
        bullet_hide();
    }

    // ---- burning ground

    public void fire_ground_start(Vector3 start)
    {
        Object.show_anew(start);
        bomb_start(shot_kind.fire_ground);
        StartRoutine(fire_ground_start_corou());
    }

    /// <summary>
    /// Only the waits end the fire; the game state is not looked at.
    /// </summary>
    IEnumerator<Wait> fire_ground_start_corou()
    {
        for (int second = 0; second < fire_ground_seconds; second++) yield return wait_1;
        bullet_hide();
    }
}
