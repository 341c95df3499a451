namespace Game;

/// <summary>
/// Names by which the two sides of a battle know each other's colliders. Whoever is touched decides by name or tag
/// what the touch does, so both sides take the words from here.
/// </summary>
public static class attack_names
{
    // Blasts and bombs of the hunters.
    public const string roket = "roket";
    public const string roket_shard = "roket_shard";
    public const string rocket_col_drone = "rocket_col_drone";
    public const string rocket_col_drone_101 = "rocket_col_drone_101";
    public const string dynamite = "dynamite";
    public const string dynamite_skill = "dynamite_skill";
    public const string ice_bomb = "ice_bomb";
    public const string bomb_mine_col = "bomb_mine_col";
    public const string binding_bomb = "binding_bomb";

    // Blades and bats.
    public const string axe_obj_col = "axe_obj_col";
    public const string bat_col = "bat_col";
    public const string bat_wave_col = "bat_wave_col";
    public const string around_obj = "around_obj";

    // Fire.
    public const string fire_col = "fire_col";
    public const string fire_col_drone = "fire_col_drone";
    public const string fire_ground_walk = "fire_ground_walk";
    public const string fire_ground_walk_clone = "fire_ground_walk(Clone)";
    public const string flame_skill = "flame_skill";
    public const string robot_redbull_mi_ground = "robot_redbull_mi_ground";
    public const string bullet_fire_gun_big = "bullet_fire_gun_big";
    public const string bullet_fire_gun_big_roll = "bullet_fire_gun_big_roll";

    // Ice and electricity.
    public const string ice_circle_col = "ice_circle_col";
    public const string bullet_ice_gun_big = "bullet_ice_gun_big";
    public const string bullet_ice_gun_big_shard = "bullet_ice_gun_big_shard";
    public const string plasma_skill_col = "plasma_skill_col";
    public const string laser_col = "laser_col";
    public const string laser_col_double = "laser_col_double";
    public const string laser_col_skill = "laser_col_skill";
    public const string shock_beam = "shock_beam";
    public const string shock_beam_drone = "shock_beam_drone";
    public const string shock_beam_drone_101 = "shock_beam_drone_101";
    public const string shock_bomb_col = "shock_bomb_col";
    public const string shock_circle_col = "shock_circle_col";
    public const string bullet_doctor_shock_col = "bullet_doctor_shock_col";

    // Pushes, knock-downs and shields.
    public const string push_col = "push_col";
    public const string push_col_car = "push_col_car";
    public const string down_circle_col = "down_circle_col";
    public const string down_col_rebull_skill = "down_col_rebull_skill";
    public const string protect_col = "protect_col";
    public const string defense_area_col = "defense_area_col";
    public const string defense_area_col_hit = "defense_area_col_hit";
    public const string heal_ground_protect = "heal_ground_protect";

    // Heavy shots, which also sweep enemy bullets away.
    public const string red_big = "red_big";
    public const string bullet_big_blue = "bullet_big_blue";
    public const string bullet_machinegun_big = "bullet_machinegun_big";
    public const string bullet_orange_sniper_cri = "bullet_orange_sniper_cri";
    public const string bullet_arrow_big = "bullet_arrow_big";
    public const string bullet_dagger_big = "bullet_dagger_big";
    public const string bullet_drone_big = "bullet_drone_big";

    // What hurts the hunters, and their own body.
    public const string hit_col_1 = "hit_col_1";
    public const string hit_col_boss = "hit_col_boss";
    public const string boss_col = "boss_col";
    public const string monster_big_col = "monster_big_col";
    public const string player_col = "player_col";

    // Walls and grounds.
    public const string limit_up = "limit_up";
    public const string limit_down = "limit_down";
    public const string limit_left = "limit_left";
    public const string limit_right = "limit_right";
    public const string bg_obj_no_hit = "bg_obj_no_hit";
    public const string car_spine = "car_spine";
    public const string protect = "protect";
    public const string heal_ground_col = "heal_ground_col";

    public const string monster_tag = "monster";
    public const string monster_bullet_tag = "monster_bullet_1";
    public const string wall_tag = "wall";
    public const string hit_box_tag = "hit_box";

    /// <summary>Squad slot of the tags "man_1_bullet" to "man_5_bullet"; 0 for any other tag.</summary>
    public static int bullet_tag_slot(string tag) =>
        tag is ['m', 'a', 'n', '_', >= '1' and <= '5', '_', 'b', 'u', 'l', 'l', 'e', 't'] ? tag[4] - '0' : 0;

    public static string bullet_tag(int slot) => $"man_{slot}_bullet";

    /// <summary>A blade, beam, flame or circle of the squad. Pushes, pulls and shields strike nothing.</summary>
    public static bool is_area_attack(SceneObject o) =>
        o.Layer == attack_layers.area_attack && o.Name is not (push_col or push_col_car or protect_col or binding_bomb);
}

/// <summary>Collision layers: who notices whom. Objects left on layer 0 meet everything.</summary>
public static class attack_layers
{
    public const int hunter = 8;             // the hunters' bodies
    public const int monster = 9;            // the monsters' bodies
    public const int monster_attack = 10;    // what the monsters swing, shoot and drop
    public const int shot = 11;              // the hunters' ordinary projectiles
    public const int heavy_shot = 12;        // their heavy attacks, which crush crates and bullets
    public const int area_attack = 13;       // flames, beams, circles, blades
    public const int stage = 14;             // walls, crates, stage triggers, the car
    public const int detection = 15;         // the circle that finds targets
    public const int pickup = 16;            // things to pick up
    public const int pickup_area = 17;       // the leader's circle that does it

    static readonly int[][] meetings =
    [
        [hunter, monster, monster_attack, stage],
        [monster, monster, shot, heavy_shot, area_attack, stage, detection],
        [monster_attack, heavy_shot, area_attack, stage],
        [stage, stage, shot, heavy_shot, area_attack],
        [pickup, pickup_area],
    ];

    /// <summary>Tells the triggers which layers meet; all other pairs of the layers above pass through each other.</summary>
    public static void set()
    {
        for (int a = hunter; a <= pickup_area; a++)
            for (int b = a; b <= pickup_area; b++) Triggers.SetMeeting(a, b, false);
        foreach (int[] row in meetings)
            foreach (int other in row.AsSpan(1)) Triggers.SetMeeting(row[0], other, true);
    }
}
