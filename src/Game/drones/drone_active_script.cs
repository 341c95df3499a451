using static Game.hunter_find_monster_script;

namespace Game;

/// <summary>The drones that fly beside the squad in battle: who sends them out, and what each of them fires.</summary>
public sealed class drone_active_script : SceneScript
{
    const int equipped = 100, special = 101;                 // owners of the shots
    const int special_shot = 4;                              // every fifth shot of the two together brings more
    const float entry_distance = 800;
    const string man_pistol = "man_pistol";

    static readonly float[] ahead = [0], three = [30, 0, -30], five = [50, 25, 0, -25, -50], both_ways = [0, -180], cross = [0, -90, -180, -270];

    /// <summary>The equipped drone is of one of the two best classes.</summary>
    public static bool drone_s_class_chk_bool;

    /// <summary>The pistol's, the equipped and the special one; set by the scene.</summary>
    public battle_drone drone_1 = null!, drone_2 = null!, drone_3 = null!;

    int shot_count;

    battle_drone[] drones => [drone_1, drone_2, drone_3];

    public override void FirstFrame() => dron_all_hide();

    public void dron_all_hide()
    {
        foreach (battle_drone drone in drones) drone.Object.Active = false;
        shot_count = 0;
    }

    /// <summary>Those that fly already wait left of the picture for the squad to come.</summary>
    public void drone_pos_reset()
    {
        foreach (battle_drone drone in drones)
            if (drone.Object.Active) drone.Object.Position = new(game.camera_obj.X - entry_distance, 0, 0);
    }

    // ---- who sends them out

    /// <summary>The equipped drone, with the values that <see cref="drone_script.drone_chk"/> has just worked out.</summary>
    public void drone_start()
    {
        drone_record drone = drone_record.parse(drone_equip_string);
        drone_s_class_chk_bool = drone.look == 2;
        if (drone_2.Object.Active) return;

        effects.dash_particle_start(1);
        sounds.dron_rise_play();
        drone_2.look_set(drone.type, drone.look);
        drone_2.start(leader, equipped, "drone_" + drone.type, static () => drone_script.drone_shot_wait_time);
    }

    /// <summary>The drone of a squad of nothing but elements.</summary>
    public void drone_start_special()
    {
        if (drone_3.Object.Active) return;

        drone_3.look_set(drone_script.drone_weap_name_2, 2);
        drone_3.start(leader, special, "drone_" + drone_script.drone_weap_name_2, static () => drone_script.drone_shot_wait_time_2);
    }

    /// <summary>The drone that the pistol's synergy brings; it flies beside its hunter.</summary>
    public void drone_start_man_pistol(int drone_bullet_num, hunter_script dron_hunter_script, string weap_string)
    {
        if (weap_string != man_pistol || drone_1.Object.Active) return;

        drone_1.look_set("normal", 2);
        drone_1.start(dron_hunter_script, drone_bullet_num, "drone_" + man_pistol, static () => wait_015);
    }

    // ---- what they fire

    /// <summary>At the squad's target, or without one where the hunter shoots.</summary>
    public void drone_shot(battle_drone drone)
    {
        float angle = find_monster_list.Count > 0 ? flight.angle(drone.Object.WorldPosition, target_monster_obj_Vector3) : drone.hunter.shot_angle_drone;
        drone.recoil(angle);

        if (drone == drone_1)
        {
            pair(drone, angle, supply_script.man_pistol_item_synergy_bool ? 20 : 0);
            return;
        }

        volley(drone, angle);
        if (shot_count == special_shot && (drone == drone_3 || drone_s_class_chk_bool)) special_start(drone, angle);
        shot_count = shot_count == special_shot ? 0 : shot_count + 1;
    }

    void volley(battle_drone drone, float angle)
    {
        switch (drone.drone_bullet_string)
        {
            case shot_kind.drone_rocket: bullets.bullet_start_roket(drone.drone_bullet_num, angle, drone.Object.Position, 0); break;
            case shot_kind.drone_double: pair(drone, angle, 10); break;
            case shot_kind.drone_multi: fan(drone, angle, drone_s_class_chk_bool ? five : three); break;
            case shot_kind.drone_roll: fan(drone, angle, drone_s_class_chk_bool ? cross : both_ways); break;
            default: fan(drone, angle, ahead); break;
        }
    }

    void special_start(battle_drone drone, float angle)
    {
        switch (drone.drone_bullet_string)
        {
            case shot_kind.drone_elect: StartRoutine(game.supply_manager_supply_script.shock_beam_fire_corou_drone(angle, drone.Object, drone.drone_bullet_num)); break;
            case shot_kind.drone_fire or shot_kind.drone_ice: shot(drone, angle, 0, drone.drone_bullet_string + "_big"); break;
        }
    }

    static void fan(battle_drone drone, float angle, float[] sides)
    {
        foreach (float side in sides) shot(drone, angle + side, 0, drone.drone_bullet_string);
    }

    /// <summary>Two shots side by side; without a distance between them one is enough.</summary>
    static void pair(battle_drone drone, float angle, float height)
    {
        shot(drone, angle, height, drone.drone_bullet_string);
        if (height > 0) shot(drone, angle, -height, drone.drone_bullet_string);
    }

    static void shot(battle_drone drone, float angle, float height, string kind) =>
        bullets.bullet_start(drone.drone_bullet_num, angle, drone.Object.WorldPosition, height, kind);
}
