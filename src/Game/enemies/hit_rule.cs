using static Game.attack_names;

namespace Game;

/// <summary>What a kind of shot or blast does to a monster besides its damage.</summary>
/// <param name="headshot">Fixes the roll of 0 to 100 that must not pass the chance; null rolls.</param>
/// <param name="critical">The same for critical hits.</param>
/// <param name="down">Strength of the knock-down when the hit is a heavy one.</param>
/// <param name="freeze">Seconds.</param>
/// <param name="shock">Seconds.</param>
public sealed record hit_rule(float? headshot = null, float? critical = null, int down = 0, float freeze = 0, float shock = 0)
{
    public const float never = 10000;

    static readonly hit_rule
        plain = new(),
        bomb = new(never, down: 3),
        ice = new(never, freeze: 2),
        fire = new(never),
        electric = new(never, shock: 1),
        drone = new(headshot: 0.5f),
        dull = new(never, never);

    static readonly Dictionary<string, hit_rule> rules = all(
        (bomb, [shot_kind.roket, shot_kind.drone_rocket, "bomb", shot_kind.bomb_mine]),
        (bomb with { down = 2 }, [roket_shard]),
        (ice, [shot_kind.robot_circle, "girl_icegun", shot_kind.girl_icegun_big, ice_bomb, bullet_ice_gun_big_shard, ice_circle_col, shot_kind.drone_ice, shot_kind.drone_ice_big]),
        (fire, [shot_kind.drone_fire, fire_col, fire_ground_walk_clone, bullet_fire_gun_big_roll, flame_skill, laser_col, bullet_fire_gun_big]),
        (electric, [shot_kind.drone_elect, shock_beam, shock_bomb_col, shock_circle_col, "man_doctor", bullet_doctor_shock_col, "shock_beam_drone",
            "robot_bigdog", shot_kind.girl_plasma, shot_kind.girl_plasma_big, shot_kind.girl_plasma_split, "plasma_skill"]),
        (drone, [shot_kind.drone_double, shot_kind.drone_multi, shot_kind.drone_roll, shot_kind.drone_normal]),
        (dull, ["ice_ing", "protect_circle", down_circle_col]));

    public static hit_rule of(string weap_what) => rules.GetValueOrDefault(weap_what, plain);

    static Dictionary<string, hit_rule> all(params (hit_rule rule, string[] names)[] groups) =>
        groups.SelectMany(group => group.names, (group, name) => (name, group.rule)).ToDictionary();
}
