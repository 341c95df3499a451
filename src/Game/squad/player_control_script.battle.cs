namespace Game;

/// <summary>The dash and shot buttons, the pickup circle and the two banners of a battle.</summary>
public sealed partial class player_control_script
{
    const float pickup_radius = 200, pickup_sweep = 2000, car_pickup_scale = 0.8f;
    const float banner_height = 50, banner_rate = 10, banner_there = 2;
    const float hint_side = 1500, level_side = 1200;

    public static bool dash_cool_ing_bool;

    /// <summary>Shooting was asked for during the leader's dash and begins when it ends.</summary>
    public static bool dash_ing_shot_btn_enter_bool;
    public static float dash_cool_time = 2;

    /// <summary>The next battle begins with the hint that auto-play is off.</summary>
    public static bool manual_play_obj_show_bool;

    public Label dash_cool_text = null!;                     // set by the scene
    public Image dash_cool_Image = null!;
    public Element manual_play_obj_RectTransform = null!, team_lv_up_alarm_obj_RectTransform = null!;

    float dash_ing_time;

    // ---- dash

    public void dash_btn_click()
    {
        if (dash_cool_ing_bool || leader.groggy_bool)
        {
            sounds.warning_sound_play();
            return;
        }
        foreach (int slot in game.filled_slots()) game.man_hunter_script[slot].dash_start();
        StartRoutine(dash_cool_corou());
    }

    IEnumerator<Wait> dash_cool_corou()
    {
        dash_cool_ing_bool = true;
        int shown = -1;
        for (dash_ing_time = 0; dash_ing_time < dash_cool_time && dash_cool_ing_bool && game_state != states.map; dash_ing_time += Time.Delta)
        {
            float left = dash_cool_time - dash_ing_time;
            dash_cool_Image.Fill = left / dash_cool_time;
            int tenths = (int)MathF.Ceiling(left * 10);
            if (tenths != shown) dash_cool_text.Text = ((shown = tenths) * 0.1f).ToString("N1");
            yield return Wait.NextFrame;
        }
        dash_reset();
    }

    public void dash_reset()
    {
        dash_ing_time = 0;
        dash_cool_text.Text = "";
        dash_cool_Image.Fill = 0;
        dash_cool_ing_bool = false;
    }

    // ---- shot button

    public void shot_btn_enter()
    {
        if (leader.hp_now <= 0) return;

        if (leader.dash_bool) dash_ing_shot_btn_enter_bool = true;
        else
        {
            shot_btn_enter_bool = true;
            dash_ing_shot_btn_enter_bool = false;
        }
    }

    public void shot_btn_exit() => shot_btn_enter_bool = dash_ing_shot_btn_enter_bool = false;

    // ---- pickups

    public void item_get_area_set()
    {
        item_get_col_CircleCollider2D.Offset = driving_bool ? new(100, 100) : Vector2.Zero;
        item_get_col_CircleCollider2D.Radius = pickup_radius;
        item_get_col_obj.Scale = new(driving_bool ? car_pickup_scale : 1);
        item_get_col_obj.Active = false;
        StartRoutine(show_corou());

        IEnumerator<Wait> show_corou()
        {
            yield return wait_05;
            item_get_col_obj.Active = true;
        }
    }

    /// <summary>Sweeps up everything that lies on the field.</summary>
    public void item_get_col_clear_expand()
    {
        if (!driving_bool) StartRoutine(sweep_corou());

        IEnumerator<Wait> sweep_corou()
        {
            item_get_col_CircleCollider2D.Radius = pickup_sweep;
            yield return wait_02;
            item_get_col_CircleCollider2D.Radius = pickup_radius;
        }
    }

    // ---- banners slide in from the right, rest, and leave to the left

    public void manual_play_obj_show() => StartRoutine(manual_play_corou());

    IEnumerator<Wait> manual_play_corou()
    {
        Element banner = manual_play_obj_RectTransform;
        manual_play_obj_show_bool = false;
        // Asked for while the last stage is still seen; the new one begins behind the black cover.
        while (!ui_script.is_covered) yield return Wait.NextFrame;
        while (game_state != states.battle) yield return Wait.NextFrame;
        yield return Wait.Seconds(driving_bool ? 1.8 : 1.3);
        if (game_state != states.battle) yield break;

        banner.Place = new(hint_side, banner_height);
        banner.Object.Active = true;
        while (!is_over() && slide(banner, 0)) yield return Wait.NextFrame;
        for (float rest = 0; rest <= 1 && !control_enter_bool && !is_over(); rest += 0.1f) yield return wait_01;
        yield return wait_05;
        while (!is_over() && slide(banner, -hint_side)) yield return Wait.NextFrame;
        banner.Object.Active = false;

        bool is_over() => !banner.Object.Active || game_state != states.battle || game.all_black_obj.Active && game.all_black_obj_Image.Color.A > 0;
    }

    /// <summary>The banner of a gained team level.</summary>
    public IEnumerator<Wait> team_lv_up_alarm_obj_show_corou()
    {
        Element banner = team_lv_up_alarm_obj_RectTransform;
        banner.Place = new(level_side, banner_height);
        banner.Object.Active = true;
        while (game_state == states.battle && slide(banner, 0)) yield return Wait.NextFrame;
        banner.Place = new(0, banner_height);
        yield return wait_1;
        while (game_state == states.battle && slide(banner, -level_side)) yield return Wait.NextFrame;
        banner.Object.Active = false;
    }

    /// <summary>Moves a banner a frame's way; false when it has arrived.</summary>
    static bool slide(Element banner, float x)
    {
        banner.Place = Ease.Toward(banner.Place, new Vector2(x, banner_height), banner_rate * Time.Delta);
        return MathF.Abs(banner.PlaceX - x) > banner_there;
    }
}
