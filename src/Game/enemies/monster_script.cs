using System.Numerics;
using Engine;

namespace Game;

/// <summary>One monster of any kind; its kind is the skin name of its skeleton.</summary>
public sealed partial class monster_script : SceneScript
{
    public long monster_hp_max, monster_hp_now;

    /// <summary>Height at which the monster's numbers are shown.</summary>
    public int my_size_y;

    /// <summary>A boss or one of the special monsters.</summary>
    public bool boss_monster_bool;
    public bool elite_monster_bool, monster_die_bool;
    public bool groggy_bool, ice_ing_bool, shock_bool, fire_ing_bool, bind_bool, damage_push_bool;

    /// <summary>A telegraphed attack is under way.</summary>
    public bool boss_big_attack_bool;

    public Skeleton monster_SkeletonAnimation = null!;       // set by the scene

    public void monster_hp_first_set(Vector3 pos) { }
    public void damage_start(string weap_what, int man_num, float damage_mod_float) { }
    public void fire_gun_damage_start(int man_num, float damage_mod_float, float damage_dot_float) { }

    /// <summary>Knocks the monster down unless it is a boss.</summary>
    public void groggy_start_monster_chk(float down_speed) { }

    public IEnumerator<Wait> monster_die_start_corou() { yield break; }
}
