namespace Game;

/// <summary>Hunters who join in the middle of a run.</summary>
public sealed partial class ui_script
{
    const float friend_car_speed = 700, friend_car_behind = 500;

    public static bool friend_come_ing_bool;

    public void hunter_call_pop_open()
    {
        sounds.score_up_play();
        game.bg_obj_bg_manager.hunter_call_obj.Active = false;
        hunter_call_pop.Active = true;
        canvas_control_ui.Active = false;
    }

    public void hunter_call_pop_ok_btn_click()
    {
        hunter_call_pop_hide();
        StartRoutine(friend_come_corou(stage));
        StartRoutine(box_show_friend_come_wait_delay());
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
        SceneObject leader = game.man_1_obj;
        for (int points = 2 + (Rng.Range(0, 2) == 0 ? 1 : 0) + (Rng.Range(0, 2) == 0 ? 1 : 0); points > 0; points--)
            items.item_drop("power_up", leader.X, leader.Y, leader.Z);
        choice_boxes_show();
    }

    void hunter_call_pop_hide()
    {
        sounds.score_up_play();
        hunter_call_pop.Active = false;
        canvas_control_ui.Active = true;
    }

    static IEnumerator<Wait> box_show_friend_come_wait_delay()
    {
        yield return Wait.Seconds(3.5);
        choice_boxes_show();
    }

    /// <summary>The car brings a hunter to the squad and drives on.</summary>
    public IEnumerator<Wait> friend_come_corou(string hunter_string)
    {
        friend_come_ing_bool = true;
        string kind = hunter_string.Replace("hunter_", "");
        string man = hunter_get_string.Split(',').FirstOrDefault(owned => owned.Contains(kind)) ?? kind;
        SceneObject car = game.car_obj;
        car.Active = true;
        car.Position = new(game.camera_obj.X - out_of_sight, 50, car.Z);
        sounds.car_start_play();
        car_ParticleSystem.Play();
        skins.car_SkeletonAnimation.Set(0, "car_move", loop: false);
        for (car_speed = friend_car_speed; car.X <= game.man_1_obj.X - friend_car_behind; car.X += car_speed * Time.Delta) yield return Wait.NextFrame;

        skins.car_SkeletonAnimation.Queue(0, "car_stop", loop: false);
        sounds.car_skid_play();
        bool player_go_bool = false;
        friend_first_hp_full_bool = true;
        for (float ani_time = 0; ani_time < 1.5f; ani_time += Time.Delta)
        {
            if (ani_time > 0.8f && !player_go_bool && !has_left)
            {
                player_go_bool = true;
                friend_gets_out(man);
            }
            car_speed = MathF.Max(car_speed - 5, 10);
            car.X += car_speed * Time.Delta;
            yield return Wait.NextFrame;
        }
        friend_left_text_show(man, 1);
        friend_first_hp_full_bool = false;
        yield return wait_05;

        game.skill_manager_skill_manager.friend_come_skill_set();
        if (game_state == states.battle) skins.car_door_close();
        friend_come_ing_bool = false;
        engine_start();
        for (; car.X <= game.camera_obj.X + out_of_sight && !has_left; car_speed += 20)
        {
            car.X += car_speed * Time.Delta;
            yield return Wait.NextFrame;
        }
        car_ParticleSystem.Stop();
        car.Active = false;
    }

    void friend_gets_out(string man)
    {
        int slot = Array.IndexOf(game.man_string, "", 2, squad_slots - 1);
        if (slot > 0)
        {
            game.man_string[slot] = man;
            control.StartRoutine(control.man_go_corou(slot, 0.05f));
        }
        top_hp_first_set();
        sounds.car_door_play();
        skins.car_door_open();
        game.map_manager_map_script.hunter_get_map_change();
        game.save_player();
    }

    /// <summary>Somebody of the squad says something at the left edge of the screen.</summary>
    [to_come] public void friend_left_text_show(string hunter_weap_string, int type) { }
}
