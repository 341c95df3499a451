using System.Numerics;
using Engine;

namespace Game;

/// <summary>Projectiles that curve: shock bombs, healing potions, micro missiles.</summary>
public sealed class bullet_homing_script : SceneScript
{
    public void shock_bomb_start(Vector3 start, Vector3 target, Vector3 target_2) { }
    public void shock_bomb_paticle_start() { }
    public void bullet_homing_start_heal(Vector3 start, SceneObject target_obj, float heal_float) { }
    public void bullet_homing_start_micro(Vector3 start, Vector3 target, float plus_y_pos, int player_bullet_num) { }
    public void bullet_shot_start_micro_normal(int player_bullet_num, float angle, Vector3 start, float y_pos) { }
}
