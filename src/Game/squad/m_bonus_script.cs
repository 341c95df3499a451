using Engine;

namespace Game;

/// <summary>What the make-up of the squad is worth: bonuses for all, and sometimes a sixth member.</summary>
public sealed class m_bonus_script : SceneScript
{
    public static int fire_chk, ice_chk, elect_chk, bomb_chk, special_chk;

    /// <summary>Percentage points, the sum of all active bonuses.</summary>
    public static int member_bonus_atk, member_bonus_hp, member_bonus_def, member_bonus_cri_atk, member_bonus_cri_rate,
        member_bonus_atk_spd, member_bonus_avoid, member_bonus_skill_cool;

    public void player_chk_m_bonus_set() { }
    public void m_bonus_all_reset() { }
    public void m_bonus_pop_open() { }
    public void m_bonus_pop_close() { }
}
