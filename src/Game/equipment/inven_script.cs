using Engine;

namespace Game;

/// <summary>The inventory, and the stat sheet that turns a hunter with its gear into numbers.</summary>
public sealed partial class inven_script : SceneScript
{
    const float highest_cri_rate = 90, highest_headshot_rate = 20;       // percent
    const float shortest_wait = 0.07f;                                   // seconds between two volleys

    /// <summary>Level of the hunter whose sheet is being computed; 1 outside the squad.</summary>
    public static int chk_man_lv = 1;

    /// <summary>Percent that the hunter's level adds; the hunter catalog adds its share.</summary>
    public static int lv_plus_atk, lv_plus_atkspeed;

    /// <summary>The grid holds the saved list.</summary>
    public static bool inven_max_set_bool;

    public SceneObject canvas_inven = null!;                 // set by the scene

    // The last sheet, read right after player_state_set.
    public int select_state_hp, select_state_atk, select_state_boss_atk, select_state_def, select_state_cri_atk;
    public float select_state_cri_rate, select_state_atk_speed, select_state_headshot_rate;

    public override void Created() => inven_max_set_bool = false;

    /// <summary>Computes the sheet of a hunter string; a member of the squad takes up what its battle object needs.</summary>
    public void player_state_set(string man_string)
    {
        int slot = man_string == "" ? -1 : Array.IndexOf(game.man_string, man_string);
        hunter_script? member = slot > 0 ? game.man_hunter_script[slot] : null;
        chk_man_lv = member?.man_lv ?? 1;
        lv_plus_atk = lv_plus_atkspeed = 0;

        skin_manager catalog = skin_manager.skin_manager_singlton;
        catalog.skin_and_power_set(man_string);
        int attack = lv_plus_atk + m_bonus_script.member_bonus_atk, attack_speed = lv_plus_atkspeed + m_bonus_script.member_bonus_atk_spd;
        select_state_hp = raised(catalog.select_hp_max, m_bonus_script.member_bonus_hp);
        select_state_atk = select_state_boss_atk = raised(catalog.select_weap_power, attack);
        select_state_def = raised(catalog.select_def, m_bonus_script.member_bonus_def);
        select_state_cri_rate = Math.Min(highest_cri_rate, catalog.select_cri_rate + m_bonus_script.member_bonus_cri_rate);
        select_state_cri_atk = catalog.select_cri_power + m_bonus_script.member_bonus_cri_atk;
        select_state_atk_speed = Math.Max(shortest_wait, catalog.select_shot_wait_time * (100 - attack_speed) / 100);
        select_state_headshot_rate = Math.Min(highest_headshot_rate, catalog.select_headshot_int);
        if (member == null) return;

        member.my_face_num = catalog.select_face_num;
        member.hp_max = select_state_hp;
        member.hp_now = Math.Min(member.hp_now, member.hp_max);
        member.weap_type_chk_int = catalog.select_weap_type_num;
        member.man_type_chk_int = catalog.select_man_type_num;
    }

    static int raised(int value, int percent) => (int)(value * (100 + percent) / 100f);
}
