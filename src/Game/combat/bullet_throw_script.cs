using System.Numerics;
using Engine;

namespace Game;

/// <summary>Attacks that are thrown, placed or swung: bombs, turrets, bats, waves, shards, lightning.</summary>
public sealed class bullet_throw_script : SceneScript
{
    public void dynamite_start(Vector3 start, Vector3 target, int man_num) { }
    public void dynamite_skill_start(Vector3 start, Vector3 target, int man_num) { }
    public void ice_bomb_start(Vector3 start, Vector3 target, int man_num) { }
    public void robot_fire_mi_start(Vector3 start, Vector3 target, int man_num) { }
    public void turret_start(Vector3 start, Vector3 target, int man_num) { }
    public void bullet_doctor_shock_start(Vector3 target) { }
    public void fire_big_roll_start(float pos_z, SceneObject start_obj) { }
    public void man_baseball_start(SceneObject start_obj, float angle) { }
    public void base_wave_start(SceneObject start_obj, float angle) { }
    public void ice_shard_drop(Vector3 start) { }
    public void elect_doctor_skill_start(Vector3 target) { }
    public void laser_skill_ball_start(float angle) { }
    public void bullet_hide() { }

    // Run by others, so that they can show this hidden object.
    public IEnumerator<Wait> bind_bomb_start(Vector3 start, Vector3 target, int man_num) { yield break; }
    public IEnumerator<Wait> robot_redbull_ground_fire_start(Vector3 start) { yield break; }
}
