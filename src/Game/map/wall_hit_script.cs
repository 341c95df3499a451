using static Game.attack_names;

namespace Game;

/// <summary>An obstacle on the street. It stops shots, and breaks when it has taken enough of them.</summary>
public sealed class wall_hit_script : SceneScript
{
    const int unbreakable = 100, explosive = 20;             // toughness from which an obstacle is so
    const int light_hit = 1, heavy_hit = 20, car_hit = 1000, driving_extra = 5;
    const float first_breakable_x = 1000;                    // those before it only frame the entry
    const float break_time = 0.5f, rise_speed = 300, push_out = 100;

    /// <summary>Hits it stands; from 100 on it never breaks.</summary>
    public int wall_destroy_int = unbreakable;
    public int wall_destroy_chk_int;
    public bool destroy_bool;

    public Sprite this_SpriteRenderer = null!;               // set by the scene
    public Collider this_BoxCollider2D = null!;

    Vector3 remember_my_Vector3;

    public override void Created() => remember_my_Vector3 = Object.Position;

    /// <summary>Whole again; it stays where it is.</summary>
    public void reset_obj()
    {
        wall_destroy_chk_int = 0;
        destroy_bool = false;
        this_SpriteRenderer.Color = color_alpha_1;
        this_BoxCollider2D.Enabled = true;
        Object.Rotation = 0;
    }

    /// <summary>Shown, whole and back in its first place.</summary>
    public void reset_obj_bonus_wall()
    {
        Object.Active = true;
        reset_obj();
        Object.Position = remember_my_Vector3;
    }

    // ---- hits

    public override void ContactEnter(Collider other)
    {
        SceneObject o = other.Object;
        if (Object.Name == bg_obj_no_hit)
        {
            if (o.Tag == wall_tag && o.Name != car_spine) o.Active = false;          // the squad's car only drives past
            else if (o.Layer == attack_layers.shot) flashes.bullet_flash_effect_start(o.Position, Object);
            return;
        }

        if (o.Name == bg_obj_no_hit && Object.Active) StartRoutine(repos_corou());
        if (o.Layer == attack_layers.shot || is_area_attack(o)) wall_hit(light_hit);
        else if (o.Layer == attack_layers.heavy_shot || o.Name is boss_col or monster_big_col) wall_hit(heavy_hit);
        else if (o.Name == car_spine && game_state == states.battle && player_control_script.driving_bool)
        {
            wall_hit(car_hit);
            Object.Z = -1000;                                // it flies over everything else
        }
    }

    void wall_hit(int weight)
    {
        flashes.bullet_flash_effect_start(Object.Position, Object);
        if (Object.Rotation != 0 && this_BoxCollider2D.Enabled) Object.Active = false;
        if (wall_destroy_int >= unbreakable || Object.X <= first_breakable_x) return;

        if (Rng.Range(0, 2) == 0) wall_destroy_chk_int += weight;
        if (player_control_script.driving_bool) wall_destroy_chk_int += driving_extra;
        if (wall_destroy_chk_int <= wall_destroy_int || destroy_bool) return;

        destroy_bool = true;
        if (wall_destroy_int < explosive) sounds.box_open_play();
        else
        {
            if (!ui_script.battle_clear_bool) sounds.roket_bomb_play();
            effects.ground_bomb_ParticleSystem_start(new(Object.X, Object.Y, 1000));
        }
        StartRoutine(destroy_start());
    }

    /// <summary>It spins, rises and fades, and is then ready for the next layout.</summary>
    IEnumerator<Wait> destroy_start()
    {
        float rotate_ran = Rng.Range(-5, 5) switch { -2 or -1 => -3, 1 or 2 => 3, int drawn => drawn };
        this_BoxCollider2D.Enabled = false;
        for (float ani_time = 0; ani_time <= break_time && game_state is not (states.map or states.battle_out); ani_time += Time.Delta)
        {
            this_SpriteRenderer.Color = color_alpha_1.WithAlpha(1 - ani_time / break_time);
            Object.Y += rise_speed * Time.Delta;
            if (Time.Delta > 0) Object.Rotation += rotate_ran;
            yield return Wait.NextFrame;
        }
        Object.Active = false;
        reset_obj();
        Object.Position = remember_my_Vector3;
    }

    /// <summary>Moves out of a wall that cannot be hit, a step at a time.</summary>
    IEnumerator<Wait> repos_corou()
    {
        this_BoxCollider2D.Enabled = false;
        Object.X += push_out;
        yield return Wait.NextFrame;
        this_BoxCollider2D.Enabled = true;
    }
}
