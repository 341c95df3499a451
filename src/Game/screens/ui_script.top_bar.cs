/*
 * Keeps the top strip in step with the squad or the car, moves the iron and DNA counters and
 * slides the alert banner. The strip has two forms that share top_lv_set_obj and the exp bar:
 * top_hp_first_set shows the squad, and top_car_hp_show clears that away before it shows the car.
 * From then on top_hp_set and car_hp_set redraw the hit points. car_hp_set also changes the car's
 * value and ends the run when it falls to zero.
 */
namespace Game;

/// <summary>The strip at the top of a battle: the squad's faces with their hit points, or the car's.</summary>
public sealed partial class ui_script
{
    const int car_hp_full = 200, car_danger = 60;
    const float exp_bar_y = 13, exp_bar_car_y = 45;
    const float alert_above = 500, alert_rest = 160, alert_gone = 510, alert_near = 10, alert_rate = 3;
    const int car_fire_step = 40;                            // the car burns from 140, 100 and 60 hit points down

    static readonly Color fallen = Color.Hex("#55506a");

    /// <summary>One member of the strip.</summary>
    public sealed record top_man(SceneObject obj, Image face, life_bar life);

    // set by the scene
    public readonly top_man[] top_man_set = new top_man[squad_slots + 1];
    public SceneObject top_lv_set_obj = null!, top_inven_btn = null!, top_car_hp_set_obj = null!, car_hp_black_obj = null!, car_hp_green_obj = null!;
    public Element exp_row = null!;                          // the exp bar in its frame
    public Image exp_fill = null!;
    public SceneObject alert_obj = null!;
    public Label alert_text = null!, battle_top_inven_count_text = null!;
    public Label car_hp_text = null!, top_car_player_name_text = null!, top_car_player_lv_text = null!;
    public Particles car_ParticleSystem = null!;
    public readonly Particles[] car_fire = new Particles[4]; // 1 to 3

    /// <summary>
    /// top_car_hp_show has to fill these before car_hp_set is used, which divides by car_hp_max and
    /// takes it as the upper bound.
    /// </summary>
    public int car_hp_now, car_hp_max, car_atk_power;

    // ---- the squad

    public void top_hp_first_set()
    {
        top_lv_set_obj.Active = true;
        top_inven_btn.Active = !map_load_pop.Active;
        for (int slot = 1; slot <= squad_slots; slot++)
        {
            // Slot 1 is filled in every case, later ones only if they have a name. A skipped place
            // is not hidden here; top_hp_first_hide does that.
            if (slot > 1 && game.man_string[slot] == "") continue;

            hunter_script member = game.man_hunter_script[slot];
            top_man_set[slot].obj.Active = true;
            // With 30 of 120 hit points the lost share is 0.75; at or above the maximum it is 0.
            top_hp_set(slot, member.hp_now < member.hp_max ? 1 - (float)member.hp_now / member.hp_max : 0);
            // small_face_set gets the name up to the first '*', and select_face_num is read right
            // after it, before the next slot calls it again.
            skins.small_face_set(game.man_string[slot].Split('*')[0]);
            top_man_set[slot].face.Picture = pictures.small_face_sprite_script.sprite_img[skins.select_face_num];
        }
    }

    /// <param name="scale_x">Share of the hit points that is lost.</param>
    public void top_hp_set(int man_num, float scale_x)
    {
        if (man_num is < 1 or > squad_slots) return;

        hunter_script member = game.man_hunter_script[man_num];
        top_man place = top_man_set[man_num];
        // Number and colours come from the member, the bar from scale_x, so hp_now has to be up to
        // date before the call.
        bool is_low = member.hp_now <= member.hp_red_int_chk;
        place.life.text.Text = member.hp_now.ToString();
        place.life.text.Color = is_low ? color_orange : color_white;
        place.life.black.Scale = new(scale_x, 1, 1);
        place.life.upper.Active = is_low;
        place.face.Color = member.hp_now > 0 ? Color.White : fallen;
    }

    public void top_hp_first_hide()
    {
        top_inven_btn.Active = top_car_hp_set_obj.Active = top_lv_set_obj.Active = false;
        foreach (top_man place in top_man_set[1..]) place.obj.Active = false;
        exp_bar_height(exp_bar_y);
    }

    void exp_bar_height(float y) => exp_row.PlaceY = y;

    // ---- the car

    void top_car_hp_show()
    {
        car_atk_power = 10;
        // Must come first, as it also hides the car's set and top_lv_set_obj and lowers the exp
        // bar, all of which the following lines set for the car.
        top_hp_first_hide();
        top_car_hp_set_obj.Active = top_lv_set_obj.Active = true;
        car_hp_now = car_hp_max = car_hp_full;
        // A change of 0 only redraws the strip with the full values.
        car_hp_set(0);
        car_ParticleSystem.Play();
        exp_bar_height(exp_bar_car_y);
        top_car_player_name_text.Say(name_shown);
        top_car_player_lv_text.Text = game.team_lv.ToString();
    }

    public void car_hp_set(int change)
    {
        // Remembered before the change, so that further hits on a wreck do not end the run again.
        // In the tutorial the lower bound is 1, and the car cannot be lost.
        bool was_wreck = car_hp_now == 0;
        car_hp_now = Math.Clamp(car_hp_now + change, tutorial_script.tutorial_bool ? 1 : 0, car_hp_max);
        if (car_hp_now == 0 && !was_wreck) car_lost();

        bool is_low = car_hp_now <= car_danger;
        // At 50 of 200 the black part covers 0.75 of the bar, and the number is orange.
        car_hp_black_obj.Scale = car_hp_black_obj.Scale with { X = 1 - (float)car_hp_now / car_hp_max };
        car_hp_text.Text = car_hp_now.ToString();
        car_hp_text.Color = is_low ? color_orange : color_white;
        car_hp_green_obj.Active = !is_low;
        // At 90 hit points fires 1 and 2 play, with their thresholds of 140 and 100, but not fire
        // 3 with 60. Place 0 is unused.
        for (int fire = 1; fire < car_fire.Length; fire++)
            if (car_hp_now <= car_danger + car_fire_step * (3 - fire)) car_fire[fire].Play();
    }

    void car_lost()
    {
        car_ParticleSystem.Stop();
        skins.car_SkeletonAnimation.Set(0, "car_stop", loop: false);
        sounds.car_skid_play();
        game_state = states.battle_out;                      // what still happens counts no more
        lv_exp_rollback();
        game.game_over_start_force_back();
    }

    // ---- where iron and DNA stand

    public void top_iron_right()
    {
        battle_time_obj.Active = false;
        counters_set(Anchor.TopRight, -670, -870);
    }

    public void top_iron_left()
    {
        counters_set(Anchor.TopLeft, 370, 170);
        battle_time_obj.Active = (game.map_manager_map_script.canvas_map.Active || game_state == states.battle)
            && battle_mode.now.has_clock && game.tutorial_chk_int > 0;
    }

    /// <summary>
    /// The x values count from the given corner, hence negative ones for the right. Each counter's
    /// height is read before its anchor changes and is then put back.
    /// </summary>
    static void counters_set(Vector2 corner, float iron_x, float dna_x)
    {
        set(game.iron_total_obj, iron_x);
        set(game.dna_total_obj, dna_x);

        void set(SceneObject counter, float x)
        {
            Element place = counter.Get<Element>()!;
            float y = place.PlaceY;
            place.Anchor = corner;
            place.Place = new(x, y);
        }
    }

    // ---- an alert

    public void alert_start(string _) => StartRoutine(alert_corou());

    /// <summary>Slides down, rests, and slides out.</summary>
    IEnumerator<Wait> alert_corou()
    {
        SceneObject banner = alert_obj;
        banner.Active = true;
        // Starts at 500 and stops sliding once Y is below 170, a little short of the goal of 160,
        // so the loop need not wait for an easing movement to arrive exactly.
        for (banner.Position = new(0, alert_above, 0); banner.Y >= alert_rest + alert_near; slide(alert_rest)) yield return Wait.NextFrame;
        yield return wait_1;
        // Aims at 510, beyond the 500 that ends the loop, so that the banner really passes it and
        // is then hidden.
        for (; banner.Y <= alert_above; slide(alert_gone)) yield return Wait.NextFrame;
        banner.Active = false;

        void slide(float y) => banner.Position = Ease.Toward(banner.Position, new Vector3(0, y, 0), alert_rate * Time.Delta);
    }
}
