/*
 * Moves one projectile through a single flight, as a shock bomb, a healing potion or a micro
 * missile. The public start methods go through start_life, which notes the kind, clears the flags
 * and starts a routine that moves the object once a frame. ContactEnter runs beside that routine
 * and reaches it only through micro_hit_bool and shock_bomb_particle_start_bool, which the flight
 * loops read. A potion ignores contacts and takes effect on arrival. Every life ends with the
 * object inactive.
 */
namespace Game;

/// <summary>Projectiles that curve: shock bombs, healing potions, micro missiles.</summary>
public sealed class bullet_homing_script : SceneScript
{
    const float hand_height = 30;
    const float dash_speed = 2000, dash_seconds = 1;
    const float straight_speed = 2000, straight_seconds = 0.5f;
    const float potion_buff_seconds = 4, potion_spin = 120;  // degrees a second

    // set by the scene
    public SceneObject my_obj = null!;                       // the picture
    public Collider my_CircleCollider2D = null!;
    public SceneObject? my_particle_obj;                     // the shock bomb's burst

    string my_bullet_string = "";
    int bullet_man_num;
    bool micro_hit_bool, shock_bomb_particle_start_bool;

    /// <summary>
    /// The routine passed in is only an iterator so far: its body first runs after StartRoutine,
    /// when the kind and the flags are already set. A flag left over from the last flight would end
    /// the new one at once.
    /// </summary>
    void start_life(Vector3 start, string kind, IEnumerator<Wait> life)
    {
        my_bullet_string = kind;
        my_obj.Active = true;
        micro_hit_bool = shock_bomb_particle_start_bool = false;
        Object.show_anew(start);
        StartRoutine(life);
    }

    // ---- shock bomb: lobbed to one point, from there it darts at another

    public void shock_bomb_start(Vector3 start, Vector3 target, Vector3 target_2)
    {
        // The collider stays off during the lob, so the bomb cannot burst on the way. The burst
        // object is hidden here because burst_corou leaves it active.
        my_particle_obj!.Active = my_CircleCollider2D.Enabled = false;
        start_life(start, "shock_bomb", shock_bomb_start_corou(start, target, target_2));
    }

    IEnumerator<Wait> shock_bomb_start_corou(Vector3 start, Vector3 target, Vector3 target_2)
    {
        sounds.woosh_play();
        for (throw_arc arc = new(start, target); arc.move(Object);) yield return Wait.NextFrame;

        // The list is asked at landing, not at the throw: with no monster in it, target_2 is
        // ignored and the bomb darts off at angle 180.
        bool has_target = hunter_find_monster_script.find_monster_list.Count > 0;
        Object.Rotation = has_target ? flight.angle(Object.Position, target_2) : 180;
        my_CircleCollider2D.Enabled = true;
        for (float time = 0; time <= dash_seconds; time += Time.Delta)
        {
            // Leaves without hiding the object, because burst_corou still shows the burst on it
            // and hides it afterwards.
            if (shock_bomb_particle_start_bool) yield break;

            Object.forward(dash_speed * Time.Delta);
            yield return Wait.NextFrame;
        }
        Object.Active = false;
    }

    public void shock_bomb_paticle_start()
    {
        shock_bomb_particle_start_bool = true;
        sounds.shock_beam_sound_play();
        StartRoutine(burst_corou());
    }

    IEnumerator<Wait> burst_corou()
    {
        my_CircleCollider2D.Enabled = my_obj.Active = false;
        Object.Rotation = 0;
        my_particle_obj!.Active = true;
        yield return wait_05;
        Object.Active = false;
    }

    // ---- healing potion

    public void bullet_homing_start_heal(Vector3 start, SceneObject target_obj, float heal_float) =>
        start_life(start, "heal", bullet_homing_start_heal_corou(start, target_obj, heal_float));

    IEnumerator<Wait> bullet_homing_start_heal_corou(Vector3 start, SceneObject target_obj, float heal_float)
    {
        float spin = start.X < target_obj.X ? -potion_spin : potion_spin;
        // Never nearly straight: the way bends to one side or the other.
        int bend = Rng.Range(-10, 10);
        // A draw of 3 becomes 5, 0 becomes -5, and -7 stays as it is.
        if (bend is > -5 and < 5) bend = bend > 0 ? 5 : -5;
        // At 2 ways a second the flight takes about half a second. The target's position is read
        // again at every step, so the potion follows a hunter who walks.
        for (curve way = new(100 * bend, 2); way.move(Object, start, target_obj.Position);)
        {
            Object.Rotation += spin * Time.Delta;
            yield return Wait.NextFrame;
        }

        sounds.potion_play();
        int slot = Array.IndexOf(game.man_obj, target_obj);
        // IndexOf gives -1 for a target outside man_obj. That target and slot 0 get neither
        // healing nor buffs, only the number display below.
        if (slot > 0)
        {
            hunter_script hunter = game.man_hunter_script[slot];
            hunter.heal_start(heal_float);
            yield return wait_02;
            hunter.rage_start_heal(potion_buff_seconds);
            hunter.speed_atk_start_heal(potion_buff_seconds);
        }
        numbers.damage_start(0, target_obj.Position, 120, "power");
        my_obj.Active = false;
        yield return wait_02;
        Object.Active = false;
    }

    // ---- micro missiles

    public void bullet_homing_start_micro(Vector3 start, Vector3 target, float plus_y_pos, int player_bullet_num)
    {
        bullet_man_num = player_bullet_num;
        start.Y += plus_y_pos;
        start_life(start, "micro", bullet_homing_start_micro_corou_2(start, target));
    }

    IEnumerator<Wait> bullet_homing_start_micro_corou_2(Vector3 start, Vector3 target)
    {
        int speed_ran = Rng.Range(2, 5), bend = Rng.Range(-10, 10), pos_ran = Rng.Range(-70, 70);
        // The same random number goes to X and Y, so the missiles scatter along one diagonal.
        target += new Vector3(pos_ran, pos_ran, 0);
        Vector3 last = start;
        // A bend of 3 gives 150, and 0 is replaced by 100 so that the way is never straight. The
        // loop ends on a hit or on arrival, and both lead to micro_end_corou.
        for (curve way = new(bend == 0 ? 100 : 50 * bend, speed_ran); !micro_hit_bool && way.move(Object, start, target); last = Object.Position)
        {
            // Without movement there is no direction to take, so the picture keeps its last angle.
            if (last != Object.Position) my_obj.Rotation = flight.angle(last, Object.Position);
            yield return Wait.NextFrame;
        }
        StartRoutine(micro_end_corou());
    }

    public void bullet_shot_start_micro_normal(int player_bullet_num, float angle, Vector3 start, float y_pos)
    {
        bullet_man_num = player_bullet_num;
        Object.Rotation = angle;
        start_life(new(start.X, start.Y + y_pos, start.Y), "micro", bullet_shot_corou_micro_normal());
    }

    IEnumerator<Wait> bullet_shot_corou_micro_normal()
    {
        // Without a hit the missile covers about 1000 units: 2000 a second for half a second.
        for (float time = 0; time <= straight_seconds && !micro_hit_bool; time += Time.Delta)
        {
            Object.forward(straight_speed * Time.Delta);
            yield return Wait.NextFrame;
        }
        StartRoutine(micro_end_corou());
    }

    IEnumerator<Wait> micro_end_corou()
    {
        my_obj.Active = false;
        yield return wait_01;
        flashes.bullet_flash_effect_start(Object.Position);
        yield return wait_01;
        Object.Active = false;
    }

    // ---- contacts

    public override void ContactEnter(Collider other)
    {
        bool is_monster = other.Object.Tag == attack_names.monster_tag;
        if (my_bullet_string == "shock_bomb")
        {
            bool is_wall = other.Object.Tag == attack_names.wall_tag && flight.is_wall(other);
            // Several contacts may arrive before burst_corou has switched the collider off; the
            // flag lets only the first start the burst.
            if ((is_monster || is_wall) && !shock_bomb_particle_start_bool) shock_bomb_paticle_start();
        }
        else if (my_bullet_string == "micro" && is_monster && !micro_hit_bool) micro_hit(flight.monster_of(other));
    }

    /// <summary>Ordinary monsters stop a missile; it flies through the great ones.</summary>
    void micro_hit(monster_script? monster)
    {
        // A contact without a monster script stops the missile too, though there is nothing to
        // damage. While the flag stays false, the missile flies on and can hit again.
        micro_hit_bool = monster == null || game.game_manager_monster_manager.monster_script_list.Contains(monster);
        monster?.damage_start("bullet", bullet_man_num, 1);
    }

    /// <summary>A way to a point that may move, bent to the side in its middle.</summary>
    struct curve(float bend, float ways_per_second)
    {
        /// <summary>
        /// The offset shrinks at the rate at which progress grows, so it reaches 0 just as progress
        /// reaches 1. With a bend of 1000 and 2 ways a second it loses 2000 a second and is gone
        /// after half a second.
        /// </summary>
        readonly float straightening = bend * ways_per_second;
        float left = bend, progress;

        /// <summary>
        /// Changes the struct's own fields, so it has to be called on one plain variable; a copy
        /// would advance by itself. The offset goes to X and Y alike, and halfway a bend of 1000
        /// shifts the object by 250: half the offset is left, and Lerp applies half of that.
        /// </summary>
        public bool move(SceneObject obj, Vector3 start, Vector3 target)
        {
            // The last position has a progress of 1 at most, so the object may stop just short of
            // the target.
            if (progress > 1) return false;

            Vector2 from = new(start.X, start.Y + hand_height), to = new(target.X + left, target.Y + left + hand_height);
            // Z takes the Y that the object had before this step.
            obj.Position = new(Vector2.Lerp(from, to, progress), obj.Y);
            left -= straightening * Time.Delta;
            progress += ways_per_second * Time.Delta;
            return true;
        }
    }
}
