using Engine;

namespace Game;

/// <summary>The run's supplies with their levels and bonuses, the hunters' synergies and the special options of their weapons.</summary>
public sealed class supply_script : SceneScript
{
    // Supplies of the run: the number of times each was taken.
    public static int supply_plus_2_movespeed, supply_plus_6_heal, supply_plus_8_bulletspeed, supply_plus_19_healauto;

    /// <summary>The squad's full walking speed in units a second.</summary>
    public static float player_speed = 400;

    /// <summary>Bonus chance for better boxes and drops.</summary>
    public static int magic_item_chance;

    /// <summary>The kind's synergy works in this battle.</summary>
    public static bool synergy_man_pistol_bool, synergy_girl_uzi_bool, synergy_man_machinegun_bool, synergy_girl_shotgun_bool;
    public static bool synergy_man_roket_bool, synergy_robot_submachinegun_bool, synergy_girl_sniper_bool, synergy_girl_police_bool;
    public static bool synergy_girl_archer_bool, synergy_girl_assasin_bool, synergy_robot_bigdog_bool, synergy_man_axe_bool;

    public static hunter_script? synergy_man_axe_hunter_script, synergy_turret_hunter_script;
    public static int protect_circle_man_num;

    // Special options of the best weapons: "a" strengthens the attack, "synergy" the kind's synergy.
    public static bool man_pistol_item_a_bool, man_pistol_item_synergy_bool;
    public static bool girl_uzi_item_a_bool, girl_uzi_item_synergy_bool;
    public static bool man_machinegun_item_a_bool, man_machinegun_item_synergy_bool;
    public static bool man_axe_item_a_bool, man_axe_item_synergy_bool;
    public static bool girl_shotgun_item_a_bool, girl_shotgun_item_synergy_bool;
    public static bool girl_heal_item_a_bool, girl_heal_item_synergy_bool;
    public static bool man_roket_item_a_bool, man_roket_item_synergy_bool;
    public static bool robot_submachinegun_item_a_bool, robot_submachinegun_item_synergy_bool;
    public static bool robot_micro_item_a_bool, robot_micro_item_synergy_bool;
    public static bool man_flame_item_a_bool, man_flame_item_synergy_bool;
    public static bool animal_laser_item_a_bool, animal_laser_item_synergy_bool;
    public static bool girl_sniper_item_a_bool, girl_sniper_item_synergy_bool;
    public static bool girl_police_item_a_bool, girl_police_item_synergy_bool;
    public static bool man_firegun_item_a_bool, man_firegun_item_synergy_bool;
    public static bool girl_icegun_item_a_bool, girl_icegun_item_synergy_bool;
    public static bool man_doctor_item_a_bool, man_doctor_item_synergy_bool;
    public static bool girl_archer_item_a_bool, girl_archer_item_synergy_bool;
    public static bool man_bomb_item_a_bool, man_bomb_item_synergy_bool;
    public static bool robot_circle_item_a_bool, robot_circle_item_synergy_bool;
    public static bool girl_assasin_item_a_bool, girl_assasin_item_synergy_bool;
    public static bool man_baseball_item_a_bool, man_baseball_item_synergy_bool;
    public static bool girl_plasma_item_a_bool, girl_plasma_item_synergy_bool;
    public static bool robot_bigdog_item_a_bool, robot_bigdog_item_synergy_bool;
    public static bool robot_redbull_item_a_bool, robot_redbull_item_synergy_bool;

    /// <summary>Answer of <see cref="synergy_bool_chk"/>.</summary>
    public bool synergy_chk_bool;

    public void supply_chk(string supply_string) { }
    public void supply_insert(string supply) { }
    public void supply_item_first_start() { }
    public void item_special_chk() { }
    public void item_sp_option_all_false() { }
    public void dash_cool_time_chk() { }
    public void synergy_man_chk(int man_num)
    {
        if (game_manager.game_state is not ("battle" or "walk_start" or "car_start")) return;

        damage_script.damage_script_singleton.weapon_owner_set(game_manager.game_manager_singleton.man_hunter_script[man_num]);
    }

    public void synergy_bool_chk(string kind, int level) { }
    public void synergy_obj_all_hide() { }

    public IEnumerator<Wait> shock_beam_corou(float angle, SceneObject start_obj)
    {
        yield break;
    }

    public IEnumerator<Wait> robot_circle_skill_start(float pos_x, float pos_y, float pos_z)
    {
        yield break;
    }
}
