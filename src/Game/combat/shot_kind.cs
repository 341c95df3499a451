using static Game.supply_script;

namespace Game;

/// <summary>
/// A kind of shot: one row says which projectile flies, how far, and what it does where it meets something. Most are named
/// after the hunter who fires them. What supplies and synergies change is asked anew at every shot.
/// </summary>
/// <param name="pool">Where its projectiles come from.</param>
/// <param name="speed">Units a second.</param>
/// <param name="seconds">Time until it fades.</param>
public sealed record shot_kind(Func<bullet_manager, projectile_pool<bullet_script>> pool, float speed, float seconds)
{
    public const string shotgun = "shotgun", ball_count = "ball_count", police_turret = "police_turret", car_bullet = "car_bullet";
    public const string man_firegun_big = "man_firegun_big", girl_icegun_big = "girl_icegun_big", girl_assasin_skill = "girl_assasin_skill";
    public const string girl_plasma = "girl_plasma", girl_plasma_big = "girl_plasma_big", girl_plasma_split = "girl_plasma_split", robot_circle = "robot_circle";
    public const string drone_man_pistol = "drone_man_pistol", drone_normal = "drone_normal", drone_double = "drone_double", drone_multi = "drone_multi", drone_roll = "drone_roll";
    public const string drone_fire = "drone_fire", drone_fire_big = "drone_fire_big", drone_ice = "drone_ice", drone_ice_big = "drone_ice_big", drone_elect = "drone_elect";

    // no straight shots, but they touch things like these
    public const string roket = "roket", drone_rocket = "drone_rocket", bomb_mine = "bomb_mine", fire_ground = "fire_ground";

    public const int whole = 1000;                           // monsters that the great shots fly through; a plasma ball with fewer has split

    public Func<float> more_seconds { get; init; } = static () => 0;

    /// <summary>How many monsters it flies through.</summary>
    public Func<int> pierce { get; init; } = static () => 0;

    /// <summary>How often walls, monsters and the edges of the picture send it back; without any it stops at a wall and leaves the picture.</summary>
    public Func<int> bounces { get; init; } = static () => 0;
    public Func<bool> returns_from_monsters { get; init; } = static () => true;
    public Func<bool> passes_walls { get; init; } = static () => false;

    /// <summary>What an ordinary projectile of the pool looks like out of this gun; great ones keep their own look.</summary>
    public Picture? look { get; init; }

    /// <summary>A thin line of light hangs in the air behind it.</summary>
    public bool leaves_line { get; init; }

    public bool spins { get; init; }

    /// <summary>Sets the monster on fire.</summary>
    public bool burns { get; init; }

    /// <summary>Bursts into a ring of small balls.</summary>
    public bool splits { get; init; }

    /// <summary>Throws monsters down.</summary>
    public Func<bool> knocks { get; init; } = static () => false;

    /// <summary>A bomb hurts by its blast alone.</summary>
    public Action<bullet_script>? blast { get; init; }

    static readonly shot_kind plain = new(static b => b.bullet_orange, 2000, 0.5f);
    static readonly shot_kind drone_plain = plain with { pool = static b => drone_active_script.drone_s_class_chk_bool ? b.bullet_red_big : b.bullet_orange };

    static readonly shot_kind dagger = new(static b => synergy_girl_assasin_bool ? b.bullet_dagger_obj_big : b.bullet_dagger_obj, 1500, 0.7f)
    {
        spins = true,
        bounces = static () => girl_assasin_item_synergy_bool ? 5 : 3,
        returns_from_monsters = static () => synergy_girl_assasin_bool,
    };

    static readonly shot_kind fire = new(static b => b.bullet_fire_gun, 1000, 1) { burns = true };
    static readonly shot_kind ice = new(static b => b.bullet_icegun_obj, 1000, 1);
    static readonly shot_kind great_fire = new(static b => b.bullet_fire_gun_big, 700, 1.5f) { pierce = static () => whole };
    static readonly shot_kind great_ice = great_fire with { pool = static b => b.bullet_icegun_big_obj };
    static readonly shot_kind shock = new(static b => b.bullet_shock_obj, 1200, 0.7f);

    static readonly shot_kind plasma = new(static b => b.plasma_obj, 400, 2)
    {
        spins = true,
        pierce = static () => whole,
        passes_walls = static () => true,
        more_seconds = static () => girl_plasma_item_a_bool ? 1 : 0,
    };

    static readonly shot_kind rocket = plain with { blast = static shot => shot.roket_effect_start() };

    static Picture picture(string name) => Pictures.Find($"effects/shot/{name}");

    static readonly Dictionary<string, shot_kind> rows = new()
    {
        ["man_pistol"] = plain with { look = picture("slug"), pool = static b => synergy_man_pistol_bool ? b.bullet_red_big : b.bullet_orange, pierce = static () => man_pistol_item_a_bool ? 1 : 0 },
        ["girl_uzi"] = plain with { look = picture("dart"), pool = static b => synergy_girl_uzi_bool ? b.bullet_red_big : b.bullet_orange },
        ["girl_police"] = plain with { look = picture("tracer"), pool = static b => synergy_girl_police_bool ? b.bullet_red_big : b.bullet_orange },
        ["man_machinegun"] = plain with
        {
            look = picture("tracer_big"),
            pool = static b => synergy_man_machinegun_bool ? b.bullet_machinegun_big : b.bullet_orange,
            pierce = static () => man_machinegun_item_synergy_bool && synergy_man_machinegun_bool ? 1 : 0,
        },
        ["robot_submachinegun"] = plain with { pool = static b => synergy_robot_submachinegun_bool ? b.bullet_blue_big : b.bullet_blue },
        ["girl_heal"] = plain with { pool = static b => b.bullet_green },
        ["girl_sniper"] = new(static b => synergy_girl_sniper_bool ? b.bullet_sniper_cri : b.bullet_sniper, 2000, 0.7f)
        {
            pierce = static () => synergy_girl_sniper_bool ? 100 : 0,
            passes_walls = static () => synergy_girl_sniper_bool,
            leaves_line = true,
        },
        ["girl_archer"] = new(static b => synergy_girl_archer_bool ? b.bullet_arrow_big_obj : b.bullet_arrow_obj, 1500, 0.7f) { pierce = static () => girl_archer_item_a_bool ? 1 : 0 },
        [shotgun] = new(static b => synergy_girl_shotgun_bool ? b.bullet_shotgun_2 : b.bullet_shotgun, 1500, 0.3f) { pierce = static () => 1, knocks = static () => synergy_girl_shotgun_bool },
        ["girl_assasin"] = dagger with { bounces = static () => synergy_girl_assasin_bool ? dagger!.bounces() : 0 },
        [girl_assasin_skill] = dagger,
        [ball_count] = new(static b => b.ball_obj, 1500, 0.7f) { bounces = static () => 2 },

        ["man_firegun"] = fire,
        ["robot_redbull"] = fire with { look = picture("magma") },
        [man_firegun_big] = great_fire,
        ["girl_icegun"] = ice,
        [girl_icegun_big] = great_ice,
        ["robot_bigdog"] = shock with { pool = static b => synergy_robot_bigdog_bool ? b.bullet_shock_obj_big : b.bullet_shock_obj },
        [robot_circle] = new(static b => b.robot_ball_obj, 1200, 1),
        [girl_plasma] = plasma,
        [girl_plasma_big] = plasma with { pool = static b => b.plasma_obj_big, splits = true },
        [girl_plasma_split] = plasma with { pool = static b => b.plasma_obj_split, speed = 500, seconds = 0.7f, more_seconds = static () => girl_plasma_item_a_bool ? 0.6f : 0 },

        [drone_man_pistol] = plain with { pool = static b => b.bullet_red_big, pierce = static () => man_pistol_item_a_bool ? 1 : 0 },
        [drone_normal] = drone_plain,
        [drone_double] = drone_plain,
        [drone_fire] = fire,
        [drone_fire_big] = great_fire with { pool = static b => b.bullet_fire_drone_big, burns = true },
        [drone_ice] = ice,
        [drone_ice_big] = great_ice with { pool = static b => b.bullet_ice_drone_big },
        [drone_elect] = shock,

        [police_turret] = plain with { pool = static b => b.bullet_turret },
        [car_bullet] = plain with { pool = static b => b.bullet_car },

        [roket] = rocket,
        [drone_rocket] = rocket,
        [bomb_mine] = plain with { passes_walls = static () => true, blast = static mine => mine.bomb_mine_blast_start() },
        [fire_ground] = plain with { passes_walls = static () => true, blast = static _ => { } },       // burns whoever touches it, by its name alone
    };

    public static shot_kind of(string name) => rows.GetValueOrDefault(name, plain);
}
