using static Game.supply_script;

namespace Game;

/// <summary>A straight projectile; also a rocket, a bomb mine and a patch of burning ground.</summary>
public sealed partial class bullet_script : SceneScript
{
    const float depth = -1000;                               // in front of everything that stands
    const float barrel = 60;                                 // so far it is hidden behind whoever fires it
    const float spin_speed = 600;                            // degrees a second
    const int whole_plasma = 1000;

    readonly record struct kind_stats(float speed, float seconds, int pierce = 0, bool spins = false);

    public SceneObject my_obj = null!;                       // the picture, set by the scene

    public string bullet_chk_string = "";
    public int bullet_man_num;
    public int pierce_int, bullet_bounce_int;
    public float speed, bullet_time, bullet_hide_time;

    Vector3 my_size;
    bool is_flying, is_fading, is_spinning;
    float barrel_left;
    bool shot_hit_bool;                                      // touched a monster and may not touch another
    int edge_bounces;                                        // that the screen's edges allow; 0: they let it out
    float edge_wait;

    static int dagger_bounces => girl_assasin_item_synergy_bool ? 5 : 3;
    const int ball_bounces = 2;

    bool is_dagger => bullet_chk_string is "girl_assasin" or "girl_assasin_skill";

    public override void Created() => my_size = Object.Scale;

    // ---- start

    public void bullet_shot_start(int player_bullet_num, float angle, Vector3 start, float y_pos, string bullet_chk)
    {
        leave_barrel(start, y_pos);
        Object.Rotation = angle;
        Object.Scale = my_size;
        bullet_chk_string = bullet_chk;
        bullet_man_num = player_bullet_num;

        kind_stats stats = stats_of(bullet_chk);
        bool driving = player_control_script.driving_bool;
        speed = driving ? player_control_script.car_speed * 500 + 2500 : stats.speed * (1 + supply_plus_8_bulletspeed * 0.05f);
        bullet_hide_time = driving ? 0.7f : stats.seconds;
        pierce_int = stats.pierce;
        is_spinning = stats.spins;
        my_obj.Rotation = 0;

        edge_bounces = bullet_chk switch
        {
            "girl_assasin" when synergy_girl_assasin_bool => dagger_bounces,
            "girl_assasin_skill" => dagger_bounces,
            "ball_count" => ball_bounces,
            _ => 0,
        };
        bullet_time = edge_wait = bullet_bounce_int = 0;
        shot_hit_bool = is_fading = false;
        is_flying = true;
    }

    void leave_barrel(Vector3 start, float y_pos)
    {
        Object.show_anew(new(start.X, start.Y + y_pos, start.Z + 1));
        barrel_left = barrel;
    }

    void move()
    {
        float way = speed * Time.Delta;
        Object.forward(way);
        if (barrel_left <= 0) return;

        barrel_left -= way;
        if (barrel_left <= 0) Object.Z = depth;
    }

    static kind_stats stats_of(string kind) => kind switch
    {
        "man_pistol" or "drone_man_pistol" => new(2000, 0.5f, man_pistol_item_a_bool ? 1 : 0),
        "man_machinegun" => new(2000, 0.5f, man_machinegun_item_synergy_bool && synergy_man_machinegun_bool ? 1 : 0),
        "girl_sniper" => new(2000, 0.7f, synergy_girl_sniper_bool ? 100 : 0),
        "girl_archer" => new(1500, 0.7f, girl_archer_item_a_bool ? 1 : 0),
        "shotgun" => new(1500, 0.3f, 1),
        "ball_count" => new(1500, 0.7f),
        "girl_assasin" or "girl_assasin_skill" => new(1500, 0.7f, spins: true),
        "man_firegun" or "drone_fire" or "robot_redbull" or "girl_icegun" or "drone_ice" => new(1000, 1),
        "man_firegun_big" or "drone_fire_big" or "girl_icegun_big" or "drone_ice_big" => new(700, 1.5f, 1000),
        "drone_elect" or "man_doctor" or "robot_bigdog" => new(1200, 0.7f),
        "robot_circle" => new(1200, 1),
        "girl_plasma" or "girl_plasma_big" => new(400, girl_plasma_item_a_bool ? 3 : 2, whole_plasma, spins: true),
        "girl_plasma_split" => new(500, girl_plasma_item_a_bool ? 1.3f : 0.7f, whole_plasma, spins: true),
        _ => new(2000, 0.5f),
    };

    // ---- flight

    public override void Frame()
    {
        if (!is_flying || Time.Delta == 0) return;

        if (is_spinning) my_obj.Rotation -= spin_speed * Time.Delta;
        if (edge_bounces > 0) edge_chk();

        is_fading |= bullet_time > bullet_hide_time || game_state is states.map or states.battle_out;
        bullet_time += Time.Delta;
        move();
        if (is_fading) fade();
    }

    /// <summary>Shrinks to nothing within ten frames, and still hits.</summary>
    void fade()
    {
        Object.Scale = new(Object.Scale.X - my_size.X / 10, Object.Scale.Y - my_size.Y / 10, 1);
        if (Object.Scale.X < my_size.X / 10) bullet_hide();
    }

    void edge_chk()
    {
        edge_wait -= Time.Delta;
        if (edge_wait > 0) return;

        bool is_outside = sight.is_at_edge(Object.Position);
        edge_wait = is_outside ? 0.2f : 0.1f;
        if (is_outside) bounce_chk(edge_bounces);
    }

    /// <summary>Sends the projectile back with some scatter, for another whole flight; one bounce too many ends it.</summary>
    public void bounce_chk(int max_bounce)
    {
        pierce_int = 1;
        bullet_time = 0;
        Object.Rotation = Rng.Range(Object.Rotation - 135, Object.Rotation - 225);
        if (++bullet_bounce_int > max_bounce) bullet_hide();
    }

    public void bullet_hide()
    {
        is_flying = false;
        Object.Active = false;
    }

    // ---- contacts

    public override void ContactEnter(Collider other)
    {
        if (bullet_chk_string == fire_ground) return;

        if (flight.is_wall(other)) wall_hit();
        else if (!shot_hit_bool && other.Object.Tag == attack_names.monster_tag) monster_hit(flight.monster_of(other));
    }

    void wall_hit()
    {
        switch (bullet_chk_string)
        {
            case "roket" or "drone_rocket": roket_effect_start(); break;
            case "girl_assasin" when synergy_girl_assasin_bool: bounce_chk(dagger_bounces); break;
            case "girl_assasin_skill": bounce_chk(dagger_bounces); break;
            case "ball_count": bounce_chk(ball_bounces); break;
            case "girl_plasma_big": plasma_split(); break;
            case "bomb_mine" or "girl_plasma" or "girl_plasma_split": break;
            case "girl_sniper" when synergy_girl_sniper_bool: break;
            default: bullet_hide(); break;
        }
    }

    void monster_hit(monster_script? monster)
    {
        shot_hit_bool = true;
        if (monster == null) return;

        switch (bullet_chk_string)
        {
            case "roket" or "drone_rocket":
                roket_effect_start();
                return;
            case "bomb_mine":
                StartRoutine(bomb_mine_col_start_corou());
                return;
            case "man_firegun" or "robot_redbull" or "drone_fire" or "drone_fire_big":
                monster.fire_gun_damage_start(bullet_man_num, 1, 1);
                break;
            default:
                monster.damage_start(bullet_chk_string, bullet_man_num, 1);
                damage_follow_up(monster);
                break;
        }

        if (pierce_int <= 0) bullet_hide();
        else
        {
            pierce_int--;
            shot_hit_bool = false;
        }
    }

    void damage_follow_up(monster_script monster)
    {
        switch (bullet_chk_string)
        {
            case "shotgun" when synergy_girl_shotgun_bool: monster.groggy_start_monster_chk(1); break;
            case "ball_count": bounce_chk(ball_bounces); break;
            case "girl_plasma_big": plasma_split(); break;
            default:
                if (is_dagger && synergy_girl_assasin_bool) bounce_chk(dagger_bounces);
                break;
        }
    }

    /// <summary>The great ball bursts once into a ring of small ones.</summary>
    void plasma_split()
    {
        if (pierce_int != whole_plasma) return;

        pierce_int--;
        if (shot_hit_bool) sounds.roket_shot_play();
        int count = girl_plasma_item_synergy_bool ? 6 : 4;
        float first = count == 6 ? 0 : 45;
        for (int i = 0; i < count; i++)
            bullets.bullet_start(bullet_man_num, Object.Rotation + first + 360 / count * i, Object.Position, 0, "girl_plasma_split");
        bullet_hide();
    }
}
