/*
 * Flies a reusable projectile and decides what each contact does to it. bullet_shot_start takes
 * the rules of the flight from shot_kind and sets is_flying; from then on Frame turns, moves,
 * bounces and fades it until bullet_hide. ContactEnter runs beside that and leads to wall_hit or
 * monster_hit, which may bounce, split, blast or hide it. The routines for rockets and mines share
 * move, the contacts and bullet_hide, but keep is_flying false.
 */
using static Game.supply_script;

namespace Game;

/// <summary>A straight projectile; also a rocket, a bomb mine and a patch of burning ground.</summary>
public sealed partial class bullet_script : SceneScript
{
    const float depth = -1000;                               // in front of everything that stands
    const float barrel = 60;                                 // so far it is hidden behind whoever fires it
    const float spin_speed = 600;                            // degrees a second

    /// <summary>Speed that each level of the special bullets adds.</summary>
    public const int percent_per_supply = 5;

    public SceneObject my_obj = null!;                       // the picture, set by the scene

    public string bullet_chk_string = "";
    public int bullet_man_num;
    public int pierce_int, bullet_bounce_int;
    public float speed, bullet_time, bullet_hide_time;

    Vector3 my_size;
    Picture? own_look;                                       // kept while a gun gives it another one
    shot_kind kind = shot_kind.of("");
    bool is_flying, is_fading;
    /// <summary>
    /// Distance still to fly before Z jumps to depth.
    /// </summary>
    float barrel_left;
    bool shot_hit_bool;                                      // touched a monster and may not touch another
    int bounces;                                             // allowed in this flight
    /// <summary>
    /// Seconds until edge_chk looks again.
    /// </summary>
    float edge_wait;

    /// <summary>
    /// The scale from the scene is kept because fade shrinks the object; each start puts it back.
    /// </summary>
    public override void Created() => my_size = Object.Scale;

    // ---- start

    public void bullet_shot_start(int player_bullet_num, float angle, Vector3 start, float y_pos, string bullet_chk)
    {
        leave_barrel(start, y_pos);
        Object.Rotation = angle;
        Object.Scale = my_size;
        bullet_chk_string = bullet_chk;
        bullet_man_num = player_bullet_num;

        kind = shot_kind.of(bullet_chk);
        bool driving = player_control_script.driving_bool;
        // Outside the car each supply level adds 5 percent: level 4 gives 1 + 4 * 0.05 = 1.2 times
        // the speed of the kind. The f in 100f matters, since 5 / 100 in whole numbers would be 0.
        speed = driving ? player_control_script.car_speed * 500 + 2500 : kind.speed * (1 + supply_plus_8_bulletspeed * (percent_per_supply / 100f));
        bullet_hide_time = driving ? 0.7f : kind.seconds + kind.more_seconds();
        pierce_int = kind.pierce();
        bounces = kind.bounces();
        my_obj.Rotation = 0;
        look_set();
        if (kind.leaves_line) bullets.lines.start(this);

        bullet_time = edge_wait = bullet_bounce_int = 0;
        shot_hit_bool = is_fading = false;
        is_flying = true;
    }

    /// <summary>
    /// The first borrowed picture saves the object's own one in own_look, and ??= keeps later ones
    /// from overwriting it. A kind without a look then gets the own picture back; if none was ever
    /// borrowed, own_look is null and the sprite stays as it is.
    /// </summary>
    void look_set()
    {
        if (my_obj.Get<Sprite>() is not { } sprite) return;

        Picture? look = Object.Layer == attack_layers.shot ? kind.look : null;
        if (look != null) own_look ??= sprite.Picture;
        else look = own_look;
        if (look != null) sprite.Picture = look;
    }

    void leave_barrel(Vector3 start, float y_pos)
    {
        Object.show_anew(new(start.X, start.Y + y_pos, start.Z + 1));
        barrel_left = barrel;
    }

    /// <summary>
    /// Z changes once, when the barrel distance is used up. At speed 3000 and a frame of 1/60
    /// second the way is 50, so barrel_left goes 60, 10, -40 and the second frame brings the shot
    /// to the front.
    /// </summary>
    void move()
    {
        float way = speed * Time.Delta;
        Object.forward(way);
        if (barrel_left <= 0) return;

        barrel_left -= way;
        if (barrel_left <= 0) Object.Z = depth;
    }

    // ---- flight

    public override void Frame()
    {
        // The test for a standing clock is needed because fade shrinks by frame, not by time, and
        // would go on during a pause.
        if (!is_flying || Time.Delta == 0) return;

        if (kind.spins) my_obj.Rotation -= spin_speed * Time.Delta;
        if (bounces > 0) edge_chk();

        // Once set, is_fading stays set, even if a bounce puts bullet_time back to 0. The edge
        // check comes first, so a bounce there can still renew the flight before its time is
        // compared.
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
        // The longer wait after a bounce gives the shot time to come back inside before the same
        // edge can cost it another one.
        edge_wait = is_outside ? 0.2f : 0.1f;
        if (is_outside) bounce_chk();
    }

    /// <summary>Sends the projectile back with some scatter, for another whole flight; one bounce too many ends it.</summary>
    void bounce_chk()
    {
        pierce_int = 1;
        bullet_time = 0;
        // Half a turn, give or take 45 degrees: a shot flying at 90 leaves somewhere between -45
        // and -135.
        Object.Rotation = Rng.Range(Object.Rotation - 135, Object.Rotation - 225);
        if (++bullet_bounce_int > bounces) bullet_hide();
    }

    public void bullet_hide()
    {
        is_flying = false;
        Object.Active = false;
    }

    // ---- contacts

    public override void ContactEnter(Collider other)
    {
        if (flight.is_wall(other)) wall_hit();
        else if (!shot_hit_bool && other.Object.Tag == attack_names.monster_tag) monster_hit(flight.monster_of(other));
    }

    /// <summary>
    /// The order ranks the rules: splitting goes before bouncing, bouncing before passing through,
    /// and a blast comes only for kinds that do none of these.
    /// </summary>
    void wall_hit()
    {
        if (kind.splits) plasma_split();
        else if (bounces > 0) bounce_chk();
        else if (kind.passes_walls()) return;
        else if (kind.blast != null) kind.blast(this);
        else bullet_hide();
    }

    void monster_hit(monster_script? monster)
    {
        // Set before the null check, so a contact without a monster script also uses up the touch.
        shot_hit_bool = true;
        if (monster == null) return;

        // A blasting kind deals no direct damage here, and shot_hit_bool stays set, so a second
        // monster cannot set off another blast.
        if (kind.blast != null)
        {
            kind.blast(this);
            return;
        }
        if (kind.burns) monster.fire_gun_damage_start(bullet_man_num, 1, 1);
        else monster.damage_start(bullet_chk_string, bullet_man_num, 1);

        if (kind.knocks()) monster.groggy_start_monster_chk(1);
        if (kind.splits) plasma_split();
        else if (bounces > 0 && kind.returns_from_monsters()) bounce_chk();

        // A pierce_int of 2 hits three monsters: two contacts count it down to 0, the third hides
        // the shot. A bounce just before has set it to 1, so the shot lives on for the way back.
        if (pierce_int <= 0) bullet_hide();
        else
        {
            pierce_int--;
            shot_hit_bool = false;
        }
    }

    /// <summary>The great ball bursts once into a ring of small ones.</summary>
    void plasma_split()
    {
        // The count doubles as the mark of an unburst ball; lowering it below keeps a second
        // contact from bursting it again.
        if (pierce_int != shot_kind.whole) return;

        pierce_int--;
        // shot_hit_bool is set here only when a monster caused the burst, so a wall bursts the
        // ball without this sound.
        if (shot_hit_bool) sounds.roket_shot_play();
        int count = girl_plasma_item_synergy_bool ? 6 : 4;
        // Six balls leave at 0, 60 up to 300 degrees from the flight direction, four at 45, 135,
        // 225 and 315. Both counts divide 360 evenly, so the whole-number division loses nothing.
        float first = count == 6 ? 0 : 45;
        for (int i = 0; i < count; i++)
            bullets.bullet_start(bullet_man_num, Object.Rotation + first + 360 / count * i, Object.Position, 0, shot_kind.girl_plasma_split);
        bullet_hide();
    }
}
