/*
 * Gives each special weapon a short entry that picks a projectile and calls the start method made
 * for it. Pools give their next projectile, and the shot is dropped if there is none; next_of goes
 * round a fixed array; a few weapons own a single object that is used again and again. Item and
 * synergy flags are read at the moment of firing and decide between the variants. Attacks that
 * take several steps are started here as routines.
 */
using static Game.supply_script;

namespace Game;

/// <summary>One entry for every weapon that is no plain gun.</summary>
public sealed partial class bullet_manager
{
    const float extra_ball_height = 60;

    /// <summary>
    /// Angles added to the direction of the big rocket. Neither table may be longer than
    /// bullet_roket_obj_big_add, which has six places.
    /// </summary>
    static readonly float[] roket_sides = [0, 45, -45], roket_sides_more = [15, -15, 45, -45, 75, -75];

    int bullet_doctor_shock_count, base_wave_count;
    bool chk_drop_ice;

    /// <summary>
    /// Takes the objects in a circle: with five of them and a count of 4 it returns the last and
    /// sets the count to 0. It does not ask whether the object is still busy, and an empty array
    /// fails at the index.
    /// </summary>
    static T next_of<T>(T[] objects, ref int count)
    {
        T next = objects[count];
        count = (count + 1) % objects.Length;
        return next;
    }

    // ---- shots

    public void bullet_start_shotgun(int player_bullet_num, float angle, Vector3 start, float y_pos) =>
        shot_kind.of(shot_kind.shotgun).pool(this).next()?.bullet_shot_start(player_bullet_num, angle, start, y_pos, shot_kind.shotgun);

    public void bullet_start_roket(int player_bullet_num, float angle, Vector3 start, float y_pos)
    {
        sounds.roket_shot_play();
        bool is_drone = player_bullet_num is 100 or 101;
        // The number only selects the rocket and its kind; it is not handed to the rocket itself.
        free_roket(player_bullet_num)?.bullet_shot_start_roket(angle, start, y_pos, is_drone ? shot_kind.drone_rocket : shot_kind.roket);
    }

    /// <summary>The squad has two small rockets in the air at most.</summary>
    bullet_script? free_roket(int player_bullet_num)
    {
        if (player_bullet_num == 101) return bullet_roket_obj_drone_101;
        if (player_bullet_num == 100) return bullet_roket_obj_drone;
        // Stands after the drone checks, so the synergy changes the squad's rocket but not the
        // drones'.
        if (synergy_man_roket_bool) return bullet_roket_big;
        // Active is the only record of a rocket in flight. With both out the result is null and no
        // rocket starts, although the sound has already played.
        return !bullet_roket_obj[0].Object.Active ? bullet_roket_obj[0] : !bullet_roket_obj[1].Object.Active ? bullet_roket_obj[1] : null;
    }

    /// <summary>The big rocket bursts into smaller ones.</summary>
    public void roket_big_synergey_start(Vector3 start, float angle)
    {
        float[] sides = man_roket_item_synergy_bool ? roket_sides_more : roket_sides;
        // Begins at the first small rocket every time. A direction of 90 gives 90, 135 and 45 with
        // the short table.
        for (int i = 0; i < sides.Length; i++) bullet_roket_obj_big_add[i].bullet_shot_start_roket(angle + sides[i], start, 0, shot_kind.roket);
    }

    // ---- blades and bats

    /// <summary>One axe, two from level 2 and three from level 4, evenly around the hunter.</summary>
    public void axe_start(SceneObject man_obj, int player_bullet_num, float dir_scale, int man_lv)
    {
        int count = man_lv >= 4 ? 3 : man_lv >= 2 ? 2 : 1;
        // Two axes start at 0 and 180, three at 0, 120 and 240. Each comes from the pool
        // separately, so a short pool means fewer axes, not a failure.
        for (int i = 0; i < count; i++) axe_GameObject.next()?.axe_rotation_start(man_obj, dir_scale, man_lv, 360f / count * i);
    }

    public void axe_start_all(SceneObject man_obj, float dir_scale) => axe_all_axe_rotation.axe_rotation_start(man_obj, dir_scale, 0, 0);

    public void axe_360_start(SceneObject man_obj)
    {
        // Eight axes, from 0 to 315 in steps of 45, out of the same pool that axe_start uses.
        for (int angle = 0; angle < 360; angle += 45) axe_GameObject.next()?.axe_fly_start(man_obj, "man_1_bullet", angle);
    }

    public void bullet_start_bat(SceneObject start_obj, float angle, bool synergy_bool)
    {
        (synergy_bool ? bullet_baseball_script_big_1 : bullet_baseball_script_1).man_baseball_start(start_obj, angle);
        if (synergy_bool) base_wave_start(start_obj, angle);
        if (!man_baseball_item_a_bool) return;

        // The ball goes where the leader aims, whoever swings the bat.
        float leader_angle = leader.shot_angle_drone;
        // Goes through bullet_start, so the ball gets the random scatter there. It counts for
        // man_baseball_num, not for the swinger.
        bullet_start(damage_script.man_baseball_num, leader_angle, start_obj.Position, extra_ball_height, shot_kind.ball_count);
    }

    public void base_wave_start(SceneObject start_obj, float angle) => next_of(base_wave, ref base_wave_count).base_wave_start(start_obj, angle);

    // ---- thrown and placed things

    public void bomb_mine_select(Vector3 start) => bomb_mine_obj.next()?.bomb_mine_start(start);
    public void fire_ground_start(Vector3 start) => fire_walk_obj.next()?.fire_ground_start(start);

    public void turret_start(Vector3 start, Vector3 target, int man_num) => turret_obj.next()?.turret_start(start, target, man_num);
    /// <summary>
    /// Draws from bomb_obj; dynamite_obj serves only the skill below.
    /// </summary>
    public void dynamite_start(Vector3 start, Vector3 target, int man_num) => bomb_obj.next()?.dynamite_start(start, target, man_num);
    public void dynamite_skill_start(Vector3 start, Vector3 target, int man_num) => dynamite_obj.next()?.dynamite_skill_start(start, target, man_num);
    public void ice_bomb_start(Vector3 start, Vector3 target, int man_num) => ice_bomb_obj.next()?.ice_bomb_start(start, target, man_num);
    public void robot_fire_mi_start(Vector3 start, Vector3 target, int man_num) => robot_fire_mi.next()?.robot_fire_mi_start(start, target, man_num);
    /// <summary>
    /// There is one bind bomb, so a second throw takes the same object even if the first is still
    /// under way.
    /// </summary>
    public void bind_bomb_start(Vector3 start, Vector3 target, int man_num) => bullet_throw_script_bind_bomb_1.bind_bomb_start(start, target, man_num);

    public void shock_bomb_start(Vector3 start, Vector3 target, Vector3 target_2) => shock_bomb_obj.next()?.shock_bomb_start(start, target, target_2);
    public void bullet_heal_start(Vector3 start, SceneObject target_obj, float heal_float) => bullet_heal.next()?.bullet_homing_start_heal(start, target_obj, heal_float);

    /// <summary>
    /// Starts the routine itself, while the public patterns return theirs and leave the start to
    /// the caller.
    /// </summary>
    public void robot_fire_mi_start_chk(SceneObject start_obj, Vector3 target) => StartRoutine(robot_fire_mi_start_corou(start_obj, target));
    public void fire_gun_roll_start(float roll_angle, SceneObject start_obj) => fire_roll_obj.next()?.fire_big_roll_start(roll_angle, start_obj);
    public void shock_doctor_start(Vector3 target) => next_of(bullet_doctor_shock, ref bullet_doctor_shock_count).bullet_doctor_shock_start(target);

    /// <summary>Every second call lets ice rain around the hunter.</summary>
    public void ice_shard_drop(SceneObject start_obj)
    {
        // The field begins as false: the first call turns it true and nothing falls, the second
        // turns it back and the ice rains.
        chk_drop_ice = !chk_drop_ice;
        if (!chk_drop_ice) StartRoutine(ice_shard_drop_corou(start_obj));
    }
}
