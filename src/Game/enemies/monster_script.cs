using Engine;

namespace Game;

/// <summary>One monster.</summary>
public sealed class monster_script : SceneScript
{
    /// <summary>Height at which the monster's numbers are shown.</summary>
    public float my_size_y;

    public void damage_start(string weap_what, int man_num, float damage_mod_float) { }
    public void fire_gun_damage_start(int man_num, float damage_mod_float, float damage_dot_float) { }
    public void groggy_start_monster_chk(float down_speed) { }
}
