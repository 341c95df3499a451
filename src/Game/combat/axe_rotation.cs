using static Game.supply_script;

namespace Game;

/// <summary>Axes that circle the axe hunter or fly straight away from it. Each hangs at the end of an arm.</summary>
public sealed class axe_rotation : SceneScript
{
    const float out_seconds = 1.5f, back_end = 2.3f, back_factor = 1.5f;
    const float buff_factor = 1.25f;
    const float fly_speed = 500, fly_seconds = 5, fly_spin = -25;
    const float smallest = 0.3f, full_size_at = 130;

    // set by the scene: colliders at the ends of the arms, each with its picture
    public SceneObject[] axe_obj_col = null!;
    public Sprite[] axe_obj_SpriteRenderer = null!;

    /// <summary>How far the axes are from the centre, in units of the stage.</summary>
    float reach;

    /// <summary>In the axes' own units, and the sign of their turn; 0 while they fly straight.</summary>
    public float circle_radius => turns_to == 0 ? 0 : reach / Object.Scale.X;
    public int turns_to { get; private set; }

    static hunter_script? axe_hunter => numbers.man_axe_hunter_script;

    // ---- around the hunter

    public void axe_rotation_start(SceneObject man_obj, float dir_scale, int man_lv, float angle)
    {
        float dir = dir_scale > 0 ? -50 : 50;
        Object.Rotation = dir_scale > 0 ? angle : -angle;
        Object.Scale = synergy_man_axe_bool ? new(0.75f) : new(0.85f);
        arms_set(count: !synergy_man_axe_bool ? 1 : man_axe_item_synergy_bool ? 5 : 4, mirrored: dir > 0);
        turns_to = Math.Sign(dir);
        Object.show_anew(centre(man_obj));
        StartRoutine(my_rotation_start(man_obj, 5 * dir, dir * 0.5f));
    }

    static Vector3 centre(SceneObject man_obj) => man_obj.Position + new Vector3(0, 30, 0);

    void arms_set(int count, bool mirrored)
    {
        Picture picture = pictures.battle_axe_sprite_script.sprite_img[bullet_manager.axe_SpriteRenderer_num];
        for (int i = 0; i < axe_obj_col.Length; i++)
        {
            axe_obj_col[i].Active = i < count;
            axe_obj_col[i].Rotation = 360f / count * i;
            axe_obj_SpriteRenderer[i].Picture = picture;
            axe_obj_SpriteRenderer[i].Object.Scale = new(mirrored ? -1 : 1, 1, 1);
        }
        reach = 0;
        arms_move(0);
    }

    void arms_move(float distance)
    {
        reach += distance;
        foreach (SceneObject arm in axe_obj_col)
        {
            arm.Position = Vector3.Zero;
            arm.forward(reach / Object.Scale.X);
        }
        pictures_grow(reach);
    }

    /// <summary>Out of the hand and back into it: near the hunter an axe is smaller to the eye.</summary>
    void pictures_grow(float way)
    {
        float size = MathF.Min(smallest + way / full_size_at, 1);
        foreach (Sprite picture in axe_obj_SpriteRenderer)
            picture.Object.Scale = new(MathF.CopySign(size, picture.Object.Scale.X), size, 1);
    }

    IEnumerator<Wait> my_rotation_start(SceneObject man_obj, float speed, float picture_spin)
    {
        int man_lv = axe_hunter?.man_lv ?? 1, range = man_lv >= 5 ? 2 : man_lv >= 3 ? 1 : 0;
        float go_back_speed = 20 * range + 10 * supply_plus_8_bulletspeed + (man_axe_item_a_bool ? 300 : 200);
        speed *= 1 + 0.02f * supply_plus_8_bulletspeed + 0.03f * range;
        bool is_synergy = synergy_man_axe_bool;
        if (is_synergy)
        {
            go_back_speed += 50;
            speed *= 0.5f + 0.02f * supply_plus_8_bulletspeed;
        }

        for (float time = 0; is_synergy ? time < out_seconds || synergy_goes_on() : time <= back_end; time += Time.Delta)
        {
            while (stands_still) yield return Wait.NextFrame;
            Object.Rotation += speed * (axe_hunter is { speed_atk_bool: true } ? buff_factor : 1) * Time.Delta;
            Object.Position = centre(man_obj);
            foreach (Sprite picture in axe_obj_SpriteRenderer) picture.Object.Rotation += picture_spin;
            if (time < out_seconds) arms_move(go_back_speed * Time.Delta);
            else if (!is_synergy) arms_move(-back_factor * go_back_speed * Time.Delta);
            yield return wait_0016;
        }
        if (is_synergy) bullet_manager.synergy_man_axe_ing_bool = false;
        Object.Active = false;
    }

    /// <summary>While the leader lies on the ground and his squad waits for the player's word.</summary>
    static bool stands_still => leader.hp_now < 1 && game_state == states.battle;

    static bool synergy_goes_on() =>
        game_state is not (states.map or states.home) && !ui_script.battle_clear_bool && synergy_man_axe_hunter_script is not { hp_now: 0 };

    // ---- straight away

    /// <param name="man_num_tag">Credits the hit to a squad slot. The tag stays on: later circles of this object hit by it too.</param>
    public void axe_fly_start(SceneObject man_obj, string man_num_tag, float angle)
    {
        Object.Scale = new(0.7f);
        Object.Rotation = angle;
        arms_set(count: 1, mirrored: false);
        turns_to = 0;
        axe_obj_col[0].Tag = man_num_tag;
        Object.show_anew(man_obj.Position + new Vector3(0, 20, 0));
        StartRoutine(axe_fly_corou());
    }

    IEnumerator<Wait> axe_fly_corou()
    {
        for (float time = 0; time <= fly_seconds; time += Time.Delta)
        {
            while (stands_still) yield return Wait.NextFrame;
            Object.forward(fly_speed * Time.Delta);
            pictures_grow(time * fly_speed);
            axe_obj_SpriteRenderer[0].Object.Rotation += fly_spin;
            yield return wait_0016;
        }
        Object.Active = false;
    }
}
