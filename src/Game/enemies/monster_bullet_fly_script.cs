/*
 * Flies one enemy bullet in a straight line until its time runs out, it passes the upper or lower
 * limit of the ground, or something stops it. monster_bullet_fly_start places the object and
 * starts fly, which moves it each frame along the rotation set there. Those endings go through
 * bullet_hide, which shows a flash, while bullet_hide_reset takes the bullet away without one.
 */
using static Game.attack_names;

namespace Game;

/// <summary>One enemy bullet. It is slow enough to walk around, and shields and heavy shots sweep it away.</summary>
public sealed class monster_bullet_fly_script : SceneScript
{
    const float height = 100, depth = -10000, margin = 100, life = 5;

    public Sprite this_SpriteRenderer = null!;               // set by the scene
    public Particles bullet_fly_effect = null!;
    public float fly_speed = 300;

    public void monster_bullet_fly_start(Vector3 start, float angle, int sprite_num)
    {
        StopRoutines();                                      // taken again in mid-flight it must not fly twice as fast
        this_SpriteRenderer.Picture = pictures.monster_bullet_sprite_script.sprite_img[sprite_num];
        Object.Position = new(start.X, start.Y + height, depth);
        // The rotation also carries the heading: fly turns it into (sin, -cos), the reverse of
        // angle. An angle of 0 gives -90 and so a flight to the left.
        Object.Rotation = angle - 90;
        Object.Active = true;
        StartRoutine(fly());
    }

    IEnumerator<Wait> fly()
    {
        bullet_fly_effect.Play();
        (float sin, float cos) = MathF.SinCos(Object.Rotation * (MathF.PI / 180));
        for (float fly_time = 0; fly_time <= life; fly_time += Time.Delta)
        {
            Vector3 now = Object.Position;
            // Only Y is limited here. Sideways the flight ends with its 5 seconds of life, after
            // about 1500 units at a speed of 300.
            if (now.Y > bg_manager.bg_limit_up + margin || now.Y < bg_manager.bg_limit_down - margin) break;

            float way = fly_speed * Time.Delta;
            Object.Position = now with { X = now.X + sin * way, Y = now.Y - cos * way };
            yield return Wait.NextFrame;
            if (game_state != states.home) continue;

            bullet_hide_reset();                             // fired while the squad was leaving
            yield break;
        }
        bullet_hide();
    }

    void bullet_hide()
    {
        flashes.monster_bullet_effect_start_green(Object.Position);
        Object.Active = false;
    }

    public void bullet_hide_reset() => Object.Active = false;

    public override void ContactEnter(Collider other)
    {
        SceneObject o = other.Object;
        // bat_col is among the heavy names too, so a bat first removes the bullet here and then
        // sends a ball off from the same place below.
        if (o.Tag == wall_tag || o.Name is protect_col or defense_area_col || o.Layer == attack_layers.heavy_shot || is_heavy(o.Name)) bullet_hide();
        if (o.Name != bat_col) return;

        bullets.bullet_start(damage_script.man_baseball_num, leader.shot_angle_drone, Object.WorldPosition, 0, shot_kind.ball_count);
    }

    static bool is_heavy(string name) => name is bullet_fire_gun_big or bullet_ice_gun_big or bullet_arrow_big or shock_beam or bullet_dagger_big
        or bullet_drone_big or bullet_machinegun_big or bullet_orange_sniper_cri or axe_obj_col or dynamite or ice_bomb or heal_ground_protect or roket
        or shock_circle_col or ice_circle_col or red_big or bullet_big_blue or bullet_fire_gun_big_roll or bat_col or defense_area_col_hit;
}
