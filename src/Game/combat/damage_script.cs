namespace Game;

/// <summary>
/// Pops numbers and captions over monsters and hunters. Also knows which squad slot gets the credit for attacks
/// that carry no owner of their own.
/// </summary>
public sealed class damage_script : SceneScript
{
    const int labels = 50;
    const float longest_delay = 0.15f;

    readonly record struct request(float due, damage_num_script label, int damage, Vector3 position, float size_y, string kind);

    public static damage_script damage_script_singleton = null!;

    public static int man_pistol_num, man_axe_num, man_flame_num, animal_laser_num, man_roket_num, man_baseball_num,
        dynamite_bomb_num, ice_bomb_num, shock_beam_num, shock_circle_num, bomb_mine_num, ice_circle_num, doctor_bullet_num,
        fire_gun_bullet_num, defense_area_col_hit_num, ice_gun_big_shard_num, robot_micro_num, girl_uzi_num, girl_plasma_num,
        robot_bigdog_num, robot_redbull;
    public static float man_baseball_bat_size_float = 3;

    public hunter_script? man_axe_hunter_script;
    public SceneObject damage_num_obj = null!;               // the template, set by the scene

    public readonly List<damage_num_script> damage_num_script_list = new(labels);
    readonly List<request> requests = new(labels);
    int damage_num_script_int;

    public override void Created() => damage_script_singleton = this;

    public override void FirstFrame()
    {
        for (int i = 0; i < labels; i++)
        {
            damage_num_script label = damage_num_obj.Clone(Object).Get<damage_num_script>()!;
            label.first_set();
            damage_num_script_list.Add(label);
        }
        damage_num_obj.Active = false;
    }

    /// <param name="size_y">How far above the position the number appears.</param>
    /// <param name="damage_color_string">Kind of caption: "yellow", "orange", "headshot", "red", "heal", "avoid", "power" ...</param>
    public void damage_start(int damage, Vector3 position, float size_y, string damage_color_string)
    {
        if (leader.hp_now < 1 || damage_num_script_list.Count == 0) return;

        // The hits of one volley land together; a short delay keeps their numbers apart.
        damage_num_script_int = (damage_num_script_int + 1) % labels;
        requests.Add(new(Time.Now + Rng.LooksRange(0, longest_delay), damage_num_script_list[damage_num_script_int], damage, position, size_y, damage_color_string));
    }

    public override void Frame()
    {
        int waiting = 0;
        for (int i = 0; i < requests.Count; i++)
        {
            request next = requests[i];
            if (next.due > Time.Now) requests[waiting++] = next;
            else next.label.damage_start(next.damage, next.position, next.size_y, next.kind);
        }
        requests.RemoveRange(waiting, requests.Count - waiting);
    }

    public void damage_all_hide()
    {
        damage_num_script_int = 0;
        requests.Clear();
        foreach (damage_num_script label in damage_num_script_list) label.hide_obj();
    }

    /// <summary>From now on a hunter gets the credit for the area attacks of its kind.</summary>
    public void weapon_owner_set(hunter_script hunter)
    {
        int slot = hunter.player_bullet_num;
        switch (hunter.weapon_name)
        {
            case "man_pistol": man_pistol_num = slot; break;
            case "man_flame": man_flame_num = slot; break;
            case "man_roket": man_roket_num = slot; break;
            case "man_firegun": fire_gun_bullet_num = slot; break;
            case "man_doctor": doctor_bullet_num = shock_beam_num = shock_circle_num = slot; break;
            case "man_bomb": bomb_mine_num = slot; break;
            case "girl_uzi": girl_uzi_num = slot; break;
            case "girl_icegun": ice_gun_big_shard_num = slot; break;
            case "girl_plasma": girl_plasma_num = slot; break;
            case "robot_micro": robot_micro_num = slot; break;
            case "robot_circle": ice_circle_num = slot; break;
            case "robot_bigdog": robot_bigdog_num = slot; break;
            case "robot_redbull": robot_redbull = slot; break;
            case "man_axe":
                man_axe_num = slot;
                man_axe_hunter_script = hunter;
                break;
            case "man_baseball":
                man_baseball_num = slot;
                man_baseball_bat_size_float = 3 + 0.5f * hunter.man_lv + 0.2f * supply_script.supply_plus_8_bulletspeed;
                break;
        }
    }
}
