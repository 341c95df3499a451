using System.Numerics;
using Engine;

namespace Game;

/// <summary>A straight projectile; also a rocket, a bomb mine and a patch of burning ground.</summary>
public sealed class bullet_script : SceneScript
{
    public string bullet_chk_string = "";
    public int bullet_man_num;
    public int pierce_int, bullet_bounce_int;
    public float speed, bullet_time, bullet_hide_time;

    public void bullet_shot_start(int player_bullet_num, float angle, Vector3 start, float y_pos, string bullet_chk) { }
    public void bullet_shot_start_roket(float angle, Vector3 start, float y_pos, string bullet_chk) { }
    public void bomb_mine_start(Vector3 start) { }
    public void fire_ground_start(Vector3 start) { }
    public void bounce_chk(int max_bounce) { }
    public void bullet_hide() { }
}
