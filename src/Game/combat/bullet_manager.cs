using System.Numerics;
using Engine;

namespace Game;

/// <summary>Hands out everything that the squad, the drones and the car fire. All of it is made at scene start and used in turn.</summary>
public sealed class bullet_manager : SceneScript
{
    /// <summary>The circling axes of the axe synergy are out.</summary>
    public static bool synergy_man_axe_ing_bool;

    /// <summary>Look of the axes: 1, 2 or 3, set with the axe hunter's skin.</summary>
    public static int axe_SpriteRenderer_num = 1;

    public SceneObject bullet_ratget_circle = null!;

    public void bullet_all_hide() { }
    public void dagger_sprite_set(int sprite_num) { }
    public void bomb_sprite_set(int sprite_num) { }

    // Shots. The owner is a squad slot 1 to 6, 0 the car, 100 the drone, 101 the special drone.
    public void bullet_start(int player_bullet_num, float angle, Vector3 start, float y_pos, string bullet_chk) { }
    public void bullet_start_shotgun(int player_bullet_num, float angle, Vector3 start, float y_pos) { }
    public void bullet_start_roket(int player_bullet_num, float angle, Vector3 start, float y_pos) { }
    public void roket_big_synergey_start(Vector3 start, float angle) { }

    // Blades and bats.
    public void axe_start(SceneObject man_obj, int player_bullet_num, float dir_scale, int man_lv) { }
    public void axe_start_all(SceneObject man_obj, float dir_scale) { }
    public void axe_360_start(SceneObject man_obj) { }
    public void bullet_start_bat(SceneObject start_obj, float angle, bool synergy_bool) { }
    public void base_wave_start(SceneObject start_obj, float angle) { }

    // Thrown and placed things.
    public void bomb_mine_select(Vector3 start) { }
    public void turret_start(Vector3 start, Vector3 target, int man_num) { }
    public void shock_bomb_start(Vector3 start, Vector3 target, Vector3 target_2) { }
    public void dynamite_start(Vector3 start, Vector3 target, int man_num) { }
    public void dynamite_skill_start(Vector3 start, Vector3 target, int man_num) { }
    public void bind_bomb_start(Vector3 start, Vector3 target, int man_num) { }
    public void ice_bomb_start(Vector3 start, Vector3 target, int man_num) { }
    public void bullet_heal_start(Vector3 start, SceneObject target_obj, float heal_float) { }
    public void robot_fire_mi_start_chk(SceneObject start_obj, Vector3 target) { }
    public void robot_fire_mi_start(Vector3 start, Vector3 target, int man_num) { }
    public void fire_ground_start(Vector3 start) { }
    public void fire_gun_roll_start(float roll_angle, SceneObject start_obj) { }
    public void shock_doctor_start(Vector3 target) { }
    public void ice_shard_drop(SceneObject start_obj) { }

    /// <summary>Called at every step while the squad aims; the circle vanishes soon after the last call.</summary>
    public void target_circle_start(Vector3 target, bool view_bool) { }

    // Patterns over several steps. The caller runs them on the object that shall own them.
    public IEnumerator<Wait> dynamite_man_1_skill_start_corou(SceneObject man_obj) { yield break; }
    public IEnumerator<Wait> dynamite_full_start_skill_start_corou(SceneObject man_obj) { yield break; }
    public IEnumerator<Wait> ice_bomb_skill_start_corou() { yield break; }
    public IEnumerator<Wait> assasin_360_skill_corou(SceneObject man_obj) { yield break; }
    public IEnumerator<Wait> ice_360_skill_corou(SceneObject man_obj) { yield break; }
    public IEnumerator<Wait> bullet_micro_start(SceneObject start_obj, float y_pos, int player_bullet_num, SceneObject gun_target_obj, float angle, bool synergy_bool) { yield break; }
    public IEnumerator<Wait> bullet_micro_skill_start(SceneObject start_obj, float y_pos, int player_bullet_num, SceneObject gun_target_obj) { yield break; }
    public IEnumerator<Wait> bullet_micro_skill_all_down_start(SceneObject man_obj) { yield break; }
    public IEnumerator<Wait> defense_area_shot(SceneObject start_obj, float angle) { yield break; }
}
