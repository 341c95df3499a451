namespace Game;

/// <summary>Hunters who join in the middle of a run, and what the squad has to say.</summary>
public sealed partial class ui_script
{
    const float friend_car_speed = 700, friend_car_behind = 500;
    const float bubble_shown = 305, bubble_hidden = -50, bubble_near = 5, bubble_rate = 7, bubble_seconds = 1.5f;

    const float beside_points = 127;

    public static bool friend_come_ing_bool;

    // set by the layout
    public SceneObject hunter_call_pop = null!, friend_come_left_obj = null!;
    public Image hunter_call_pop_face_Image = null!, friend_come_left_Image = null!;
    public Label friend_come_left_Text = null!, hunter_call_pop_name_Text = null!, hunter_call_pop_points_Text = null!;

    SceneObject hunter_call_pop_points = null!;
    Button hunter_call_pop_come = null!;
    int hunter_call_points;                                  // what the player gets instead of the hunter
    float friend_come_left_obj_first_pos_x;
    string who_arrives = "";                                 // and still offers to come, or is in the car
    Routine arrival, bubble;

    // ---- the offer after a won rescue

    public void hunter_call_pop_open()
    {
        sounds.score_up_play();
        game.bg_obj_bg_manager.hunter_call_obj.Active = false;
        hunter_call_points = 2 + Rng.Range(0, 2) + Rng.Range(0, 2);
        hunter_call_pop_points_Text.Text = $"+{hunter_call_points}";
        // The first companion cannot be sent away.
        hunter_call_pop_points.Active = !tutorial_script.tutorial_bool;
        hunter_call_pop_come.PlaceX = tutorial_script.tutorial_bool ? 0 : beside_points;
        hunter_call_pop.Active = true;
        canvas_control_ui.Active = false;
    }

    public void hunter_call_pop_ok_btn_click()
    {
        hunter_call_pop_hide();
        friend_come(stage);
        boxes_after_friend = StartRoutine(box_show_friend_come_wait_delay());
    }

    /// <summary>Power points instead of the hunter.</summary>
    public void hunter_call_pop_close()
    {
        if (tutorial_script.tutorial_bool)
        {
            sounds.warning_sound_play();
            return;
        }
        hunter_call_pop_hide();
        who_arrives = "";
        SceneObject leader = game.man_1_obj;
        for (int points = hunter_call_points; points > 0; points--)
            items.item_drop("power_up", leader.X, leader.Y, leader.Z);
        choice_boxes_show();
    }

    void hunter_call_pop_hide()
    {
        sounds.score_up_play();
        hunter_call_pop.Active = false;
        canvas_control_ui.Active = true;
    }

    IEnumerator<Wait> box_show_friend_come_wait_delay()
    {
        yield return Wait.Seconds(3.5);
        if (battle_clear_bool && is_fighting) choice_boxes_show();
    }

    // ---- the arrival

    public void friend_come(string hunter_string) => arrival = StartRoutine(friend_come_corou(hunter_string));

    /// <summary>Nobody is left on the street to be met, or the next battle needs the car.</summary>
    void friend_come_end()
    {
        if (arrival.Running)
        {
            friend_first_hp_full_bool = false;
            car_ParticleSystem.Stop();
            car_away();
        }
        arrival.Stop();
        friend_come_ing_bool = false;
        who_arrives = "";
    }

    /// <summary>With what he wears.</summary>
    static string hunter_of(string hunter_string)
    {
        string kind = hunter_string.Replace("hunter_", "");
        return hunter_get_string.Split(',').FirstOrDefault(owned => owned.Contains(kind)) ?? kind;
    }

    /// <summary>Whoever has been won is stored with the squad, rested: the program may end before he has come.</summary>
    public void who_arrives_add(squad_record squad)
    {
        const int rested = 99999;                            // whoever loads it knows how much he has
        int place = Array.IndexOf(squad.hunters, "", 1);
        if (who_arrives == "" || !battle_clear_bool || place < 0) return;

        squad.hunters[place] = who_arrives;
        squad.hit_points[place] = rested;
    }

    /// <summary>The car brings a hunter to the squad and drives on.</summary>
    IEnumerator<Wait> friend_come_corou(string hunter_string)
    {
        friend_come_ing_bool = true;
        string man = who_arrives = hunter_of(hunter_string);
        SceneObject car = game.car_obj;
        car.Active = true;
        car.Position = new(game.camera_obj.X - out_of_sight, 50, car.Z);
        sounds.car_start_play();
        car_ParticleSystem.Play();
        skins.car_SkeletonAnimation.Set(0, "car_move", loop: false);
        for (car_speed = friend_car_speed; car.X <= game.man_1_obj.X - friend_car_behind; car.X += car_speed * Time.Delta) yield return Wait.NextFrame;

        skins.car_SkeletonAnimation.Queue(0, "car_stop", loop: false);
        sounds.car_skid_play();
        for (float ani_time = 0; ani_time < 1.5f; ani_time += Time.Delta)
        {
            if (ani_time > 0.8f) friend_gets_out();
            car_speed = MathF.Max(car_speed - 5, 10);
            car.X += car_speed * Time.Delta;
            yield return Wait.NextFrame;
        }
        if (!tutorial_script.tutorial_bool) friend_left_text_show(man, 1);   // who joins there has a popup to speak in
        friend_first_hp_full_bool = false;
        yield return wait_05;

        game.skill_manager_skill_manager.friend_come_skill_set();
        if (game_state == states.battle) skins.car_door_close();
        friend_come_ing_bool = false;
        engine_start();
        for (; car.X <= game.camera_obj.X + out_of_sight; car_speed += 20)
        {
            car.X += car_speed * Time.Delta;
            yield return Wait.NextFrame;
        }
        car_ParticleSystem.Stop();
        car_away();
    }

    /// <summary>Whoever has been won belongs to the squad, even if it leaves before the car is there.</summary>
    void friend_gets_out()
    {
        if (who_arrives == "") return;

        (string man, who_arrives) = (who_arrives, "");
        friend_first_hp_full_bool = true;
        int slot = Array.IndexOf(game.man_string, "", 2, squad_slots - 1);
        if (slot > 0)
        {
            game.man_string[slot] = man;
            control.StartRoutine(control.man_go_corou(slot, 0.05f));
        }
        top_hp_first_set();
        sounds.car_door_play();
        skins.car_door_open();
        map.hunter_get_map_change();
        game.save_player();
    }

    // ---- the speech bubble at the left edge

    /// <param name="hunter_weap_string">Any string that names a hunter.</param>
    /// <param name="type">1 for a line of the battle, 2 for one about the hunter's own supply.</param>
    public void friend_left_text_show(string hunter_weap_string, int type)
    {
        if (battle_mode.now.is_scored) return;

        bubble.Stop();                                       // who speaks now interrupts the last one
        bubble = StartRoutine(friend_left_text_show_corou(hunter_weap_string, type));
    }

    IEnumerator<Wait> friend_left_text_show_corou(string hunter_weap_string, int type)
    {
        friend_come_left_obj.Active = true;
        skins.small_face_set(hunter_weap_string.Split('*')[0]);
        friend_come_left_Image.Picture = pictures.inven_face_sprite_script.sprite_img[skins.select_face_num];
        texts.friend_text_set(skins.select_face_num);
        string says = type == 1 ? texts.text_string_1 : texts.text_string_2;
        friend_come_left_Text.Text = "";

        SceneObject place = friend_come_left_obj;
        place.X = friend_come_left_obj_first_pos_x;
        for (float there = place.X + bubble_shown; place.X <= there - bubble_near && game_state == states.battle; slide(there)) yield return Wait.NextFrame;
        for (int letters = 1; letters <= says.Length && game_state == states.battle; letters++)
        {
            friend_come_left_Text.Text = says[..letters];
            yield return wait_0016;
        }
        for (float chk_time = 0; chk_time <= bubble_seconds && game_state == states.battle; chk_time += Time.Delta) yield return Wait.NextFrame;
        for (float away = friend_come_left_obj_first_pos_x + bubble_hidden; place.X >= away + bubble_near && game_state == states.battle; slide(away)) yield return Wait.NextFrame;
        place.Active = false;

        void slide(float to) => place.X = Ease.Toward(place.X, to, bubble_rate * Time.Delta);
    }
}
