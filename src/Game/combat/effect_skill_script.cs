using System.Numerics;
using Engine;

namespace Game;

/// <summary>The great effects of the skills, the explosions, and the small signs on each squad member.</summary>
public sealed class effect_skill_script : SceneScript
{
    public static effect_skill_script effect_skill_script_singlton = null!;

    public override void Created() => effect_skill_script_singlton = this;

    public void skill_all_hide() { }

    public void groggy_skill(SceneObject man_obj) { }
    public void redbull_skill(SceneObject man_obj) { }
    public void flame_skill_start() { }
    public void skill_roket_all_start() { }
    public void around_ball_start() { }
    public void shock_mine_bigdog_synergy_start(SceneObject start_man_obj) { }

    public void rage_all_start(float rage_time) { }
    public void moveup_start_all(float speed_time) { }
    public void speed_atk_all_start(float speed_atk_time) { }

    public void damage_particle_start(int man_num) { }
    public void dash_particle_start(int man_num) { }
    public void heal_skill_act(Vector3 position) { }

    public void ground_bomb_ParticleSystem_start(Vector3 position) { }
    public void ground_ice_ParticleSystem_start(Vector3 position) { }
    public void bind_bomb_ParticleSystem_start(Vector3 position) { }
    public void roket_big_hit_ParticleSystem_start(Vector3 position) { }
    public void robot_redbull_ground_fire_start(Vector3 position) { }

    // The skill buttons run these on their own object.
    public IEnumerator<Wait> plasma_skill_start(SceneObject start_man_obj, hunter_script start_hunter_script) { yield break; }
    public IEnumerator<Wait> elect_doctor_skill_start(SceneObject man_obj) { yield break; }
    public IEnumerator<Wait> animal_laser_skill_start(SceneObject man_obj) { yield break; }
    public IEnumerator<Wait> shock_mine_skill_start(SceneObject start_man_obj) { yield break; }
}
