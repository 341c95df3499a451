using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// One of the six hunters of a battle. The object's name is the squad slot: "man_1" leads, "man_2" to "man_5" follow,
/// "man_6" is the guest that some squads bring along. A hunter with no hit points is dead until it is revived.
/// </summary>
public sealed partial class hunter_script : SceneScript
{
    // ---- who it is

    /// <summary>Squad slot 1 to 6, which every shot carries to the damage.</summary>
    public int player_bullet_num;
    public string weapon_name = "";
    public int my_face_num, man_lv = 1;
    public int man_type_chk_int, weap_type_chk_int;
    public bool my_synergy_bool;

    public int hp_max, hp_now, hp_red_int_chk;
    public int my_def, my_avoid_rate;
    public float my_shot_wait_time, my_shot_wait_time_origin;
    public float my_heal_float, my_speed;
    public int range_plus_int;

    // ---- what it is doing

    public bool attack_bool, my_shot_enter_bool;
    public bool skill_bool, dash_bool;
    public bool groggy_bool, damage_push_bool, shot_push_bool, damage_color_bool;
    public bool monster_overlap_bool;
    public bool speed_atk_bool, moveup_bool, rage_bool, skill_buff_act_bool;

    /// <summary>Sides on which the way is barred: -1, 0 or 1, by the stage's limits and by walls.</summary>
    public int pos_x_lock, pos_y_lock, wall_lock_x, wall_lock_y;
    public float move_x, move_y;

    /// <summary>Aiming angles lie 180 degrees from the direction of fire; <see cref="shot_angle_drone"/> is that direction.</summary>
    public float shot_angle, shot_angle_mod, shot_angle_drone;

    // ---- its body in the scene

    public SceneObject my_skel_obj = null!, player_col_obj = null!, push_col_obj = null!;
    public Skeleton my_SkeletonAnimation = null!;
    public SceneObject gun_point_angle = null!, gun_point = null!;

    // ---- set-up

    public void hunter_state_set(int man_num) { }
    public void hunter_set() { }
    public void hp_set() { }

    // ---- movement and aim

    public void man_pos_distance() { }
    public void run_ani() { }
    public void idle_ani() { }
    public void walk_ani() { }
    public void shot_ani_start() { }

    // ---- hits, death, revive

    /// <param name="hit_dir">Side of the attacker: -1 left, 1 right.</param>
    public void damage_start(int damage, int hit_dir, bool groggy_bool) { }
    public void die_start() { }
    public void hunter_revive() { }

    // ---- heals, dash, buffs, skills

    /// <summary>Heals by a percentage of the maximum.</summary>
    public void heal_start(float heal_float) { }

    /// <summary>The healer's own heal: a potion for the most wounded, or one for everybody.</summary>
    public void heal_start() { }
    public void heal_start_auto(int heal_int) { }
    public IEnumerator<Wait> heal_start_auto_corou(float heal_float, float heal_auto_time) { yield break; }

    public void dash_start() { }

    public void speed_atk_start(float time) { }
    public void speed_atk_start_heal(float time) { }
    public void moveup_start(float time) { }
    public void rage_start(float time) { }
    public void rage_start_skill_weap(float time) { }
    public void rage_start_heal(float time) { }
    public IEnumerator<Wait> skill_buff_act_corou(int act_time) { yield break; }

    public void fire_gun_skill_start() { }
    public void shock_bomb_start() { }
    public void turret_start() { }
    public void ice_bomb_start() { }
    public void dynamite_skill_start() { }
    public void skill_particle_start() { }
    public void speed_ParticleSystem_play() { }

    public IEnumerator<Wait> bomb_mine_start_corou() { yield break; }
    public IEnumerator<Wait> turret_start_corou() { yield break; }
}
