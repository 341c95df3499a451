/*
 * Leads from the press of the battle button to a running battle. battle_btn_click clears away what
 * the last battle left, starts the black cover and picks one of two coroutines: one for a squad
 * that fights from the car, one for a squad that walks in or is let out of it. Each way waits for
 * is_covered before new_stage swaps the scenery, so the change is not seen. The state passes to
 * battle only when the arrival is far enough along, and the running routine in entry keeps a
 * second start out.
 */
namespace Game;

/// <summary>How every battle begins: the screen goes black, the stage is built, and the squad arrives on foot, by car or in it.</summary>
public sealed partial class ui_script
{
    const float entry_size = 380, driving_size = 480;
    /// <summary>
    /// Speeds are in units per second; car_brakes and car_leaves are changes of speed per second.
    /// Each is multiplied by Time.Delta, so the pace does not hang on the frame rate.
    /// </summary>
    const float walk_speed = 400, car_arrives = 400, car_starts = 50, car_brakes = 200, car_slowest = 10, car_leaves = 3000;
    const float out_of_sight = 1500;

    // set by the scene
    public SceneObject dash_btn = null!, box_open_pop = null!;

    /// <summary>The squad is on its way in.</summary>
    public bool auto_front_shot_chk_bool;

    /// <summary>The next battle is entered on foot, from the last one.</summary>
    public bool walk_battle_in_chk_bool;

    Routine entry;
    float car_speed;
    int remember_talk_chk;

    /// <summary>
    /// The coroutines poll this each frame: scenery may be swapped only once the cover is fully
    /// opaque.
    /// </summary>
    internal static bool is_covered => game.all_black_obj_Image.Color.A >= 1;

    // ---- the start of every battle

    /// <summary>Enters the cell that <see cref="map_script.map_select_string"/> names.</summary>
    public void battle_btn_click()
    {
        if (entry.Running) return;                           // a second tap

        team_lv_obj_all_hide();
        control_stop();
        box_open_pop.Active = false;
        friend_come_end();
        items.item_all_hide();
        if (is_map_battle && battle_clear_bool) game.save_game();            // who drives straight on does not pass the map, which stores a win
        game.inven_manager_inven_script.inven_item_all_count();
        // Without a leader no battle starts. The clearing up and the save above have happened by
        // then, but the screen has not gone dark.
        if (game.man_1_string == "") return;

        game.all_black_start();
        battle_btn_show();
        bullets.bullet_all_hide();
        // Leaves out index 0 and the last entry; the slots count from 1.
        foreach (hunter_script member in game.man_hunter_script[1..^1]) member.flame_ParticleSystem.Stop();
        numbers.damage_all_hide();
        effects.skill_all_hide();
        music.music_change("battle");

        skins.car_SkeletonAnimation.TimeScale = 1;           // it stood still at the camp, and nearer
        game.car_obj.Scale = Vector3.One;
        // Driving goes before walking. The walk flag is read here and cleared on the next line, so
        // the two must not change places.
        entry = StartRoutine(player_control_script.driving_bool ? battle_start_car_corou() : battle_start_corou(walk_battle_in_chk_bool ? "walk" : "car"));
        walk_battle_in_chk_bool = battle_clear_bool = win_waits = false;
        if (is_map_battle) friend_first_hp_full_bool = false;            // only the modes bring a rested squad
        // Must come before the battle can add experience: battle_out_corou calls lv_exp_rollback
        // when the battle was not won.
        remember_lv_exp();
        exp_next_set();
        exp_plus(0);
        game.option_btn.Active = false;
        game.inven_manager_inven_script.inven_empty_chk();
        control.item_get_area_set();
        map.clear_move_btn_set_obj.Active = false;
        skill_manager skills = game.skill_manager_skill_manager;
        skills.skill_1_obj.Active = skills.skill_2_obj.Active = skills.skill_3_obj.Active = false;
        if (player_control_script.manual_play_obj_show_bool && !map_script.map_select_string.Contains("monster")) control.manual_play_obj_show();
        map.clear_text_obj.Active = control.manual_play_obj_RectTransform.Object.Active = false;
        game.bg_obj_bg_manager.puzzle_hint_battle_obj.Active = false;
    }

    /// <summary>Lets go of both sticks.</summary>
    public void control_stop()
    {
        // Clears the values as well as the sticks they come from. Both ways in by car call this
        // again under the black cover, so that nothing pressed while the picture darkens is
        // carried onto the new stage.
        player_control_script.shot_btn_enter_bool = player_control_script.control_enter_bool = false;
        player_control_script.control_dir = control.auto_x = control.auto_y = 0;
        player_control_script.horizon_joystick_float = player_control_script.vertical_joystick_float = 0;
        player_control_script.horizon_joystick_float_shot = player_control_script.vertical_joystick_float_shot = player_control_script.joystick_angle_shot = 0;
        control.variableJoystick_shot.Feed(Vector2.Zero);
        control.variableJoystick.PointerUp();
    }

    // ---- on foot or by car

    IEnumerator<Wait> battle_start_corou(string what)
    {
        game.bg_obj_bg_manager.hunter_call_obj.Active = false;
        hunter_find_monster_script.find_monster_list.Clear();
        dash_btn.Active = true;
        canvas_control_ui.Active = what == "walk";           // who comes from the map sees it until all is black
        top_hp_first_hide();
        monster_kill_obj.Active = monster_kill_score_obj.Active = game.car_obj.Active = canvas_battle_ui.Active = false;
        // Only the car sets its state here. Walkers keep the old one until walk_in_corou has built
        // the new stage and sets walk_start.
        if (what == "car") game_state = states.car_start;
        auto_front_shot_chk_bool = true;
        foreach (hunter_script member in game.man_hunter_script[1..^1])
        {
            member.shot_angle = 180;
            member.gun_point_angle.Rotation = 0;
        }

        // Waits for the whole arrival. By car that lasts until the car is out of sight, although
        // the state has usually turned to battle well before.
        yield return StartRoutine(what == "walk" ? walk_in_corou() : drive_in_corou());
        yield return wait_0016;                              // a pause that begins just now holds what follows

        auto_front_shot_chk_bool = false;
        // The player may have gone to the map or the camp during the arrival; the battle's bar
        // must not open over it.
        if (has_left) yield break;

        canvas_battle_ui.Active = true;
        control.variableJoystick.dummy_show();
        items.item_drop_man_now_chk();
        remark();
        if (game_state != states.battle) yield break;

        game.drone_manager_drone_script.drone_battle_start_chk();
        if (battle_mode.now.exp_for_team > 0 && game.man_5_string != "")
            game.team_lvup_manager_team_lvup_script.team_lv_battle_exp_bar_obj.Active = true;
    }

    /// <summary>The squad runs out of the old stage and into the new one.</summary>
    IEnumerator<Wait> walk_in_corou()
    {
        // ToArray fixes who walks. Left as a query, the filter would run again in each frame of
        // the loop below, and whoever fell meanwhile would stop moving.
        hunter_script[] walkers = game.man_hunter_script[1..].Where(member => member.Object.Active && member.hp_now > 0).ToArray();
        foreach (hunter_script walker in walkers)
        {
            walker.run_ani();
            walker.my_skel_obj.Scale = hunter_script.right_look;
        }
        gun_sounds.click_sound_play();
        while (!is_covered)
        {
            foreach (hunter_script walker in walkers) walker.Object.X += walk_speed * Time.Delta;
            yield return Wait.NextFrame;
        }

        game.drone_set_drone_active_script.dron_all_hide();
        game.monster_all_hide();
        home_hide();
        yield return wait_02;

        new_stage();
        game.camera_obj.Position = game.camera_obj.Position with { X = 3000, Y = 100 };
        // Has to stand before player_first_start, which places the squad by it. The car itself is
        // inactive here and is put back after the arrival.
        game.car_obj.Position = new(2500, 50, 500_000);      // the squad starts from its place
        game_state = states.walk_start;
        game.drone_set_drone_active_script.drone_pos_reset();
        control.player_first_start();
        gun_sounds.click_sound_play();
        control.variableJoystick.dummy_show();
        battle_time_go_on();
        if (bg_manager.monster_show_bool) game.game_manager_monster_manager.monster_first_set();

        // Waits for the leader to come to rest, but for about half a second at most, so that an
        // animation that does not reach "idle" cannot hold up the battle.
        for (float ran_float = 0; ran_float <= 0.5f && game.man_1_SkeletonAnimation.Current() != "idle"; ran_float += Time.Delta) yield return Wait.NextFrame;
        canvas_battle_ui.Active = true;
        game_state = states.battle;
        game.car_obj.Active = false;
        game.car_obj.Position = new(2300, 50, 50);
    }

    void new_stage()
    {
        // The size for arrivals on foot or by car. battle_start_car_corou sets its wider one after
        // this call, and would lose it if the order were turned round.
        control.battle_camera.Size = entry_size;
        box_obj_all_hide();
        game.bg_obj_bg_manager.bg_set();
        monster_bullets.monster_bullet_all_hide();
        boss_skills.boss_obj_all_hide();
        foreach (SceneObject man in game.man_obj[1..]) man.Active = false;
        game.iron_dna_top_show(false);
    }

    /// <summary>The car skids onto the stage, lets everybody out and races away.</summary>
    IEnumerator<Wait> drive_in_corou()
    {
        SceneObject car = game.car_obj;
        engine_start();
        while (!is_covered) yield return Wait.NextFrame;

        canvas_control_ui.Active = true;
        game.drone_set_drone_active_script.dron_all_hide();
        control_stop();
        game.camera_obj.Position = game.camera_obj.Position with { X = 3000, Y = 100 };
        // Both ways in by car reset the skills; walk_in_corou does not, so walking on leaves them
        // as they are.
        game.skill_manager_skill_manager.skill_reset();
        new_stage();
        car.Active = true;
        car.Position = new(2300, 50, 50);
        home_hide();
        skins.car_SkeletonAnimation.Set(0, "car_move", loop: false);
        skins.car_SkeletonAnimation.Queue(0, "car_stop", loop: false);
        // Replaces the 50 that engine_start has set. In 0.6 seconds at 400 the car covers about
        // 240 units, from 2300 to roughly 2540.
        car_speed = car_arrives;
        if (bg_manager.monster_show_bool) game.game_manager_monster_manager.monster_first_set();

        for (float ani_time = 0; ani_time < 0.6f; ani_time += Time.Delta)
        {
            car.X += car_speed * Time.Delta;
            yield return Wait.NextFrame;
        }

        sounds.car_skid_play();
        bool player_go_bool = false;
        // Braking by 200 a second for 1.5 seconds takes the car from 400 to about 100, so
        // car_slowest is only a floor. It rolls some 375 units further, to about 2915, just short
        // of the camera at 3000.
        for (float ani_time = 0; ani_time < 1.5f && !has_left; ani_time += Time.Delta)
        {
            if (ani_time > 0.8f && !player_go_bool)
            {
                // The flag lets the squad out once, in the first frame after 0.8 seconds, while
                // the car is still rolling.
                player_go_bool = true;
                game.drone_set_drone_active_script.drone_pos_reset();
                control.player_first_start();
                sounds.car_door_play();
                skins.car_door_open();
            }
            car_speed = MathF.Max(car_slowest, car_speed - car_brakes * Time.Delta);
            car.X += car_speed * Time.Delta;
            yield return Wait.NextFrame;
        }

        car_ParticleSystem.Stop();
        gun_sounds.click_sound_play();
        engine_start();
        battle_time_go_on();
        // Measured from the camera, which may move: with it at 3000 the car has to pass 4500.
        // Leaving the battle ends the loop early.
        for (float ani_time = 0; car.X <= game.camera_obj.X + out_of_sight && !has_left; ani_time += Time.Delta)
        {
            // Changes the state only from car_start, so a state set by something else in the
            // meantime is not overwritten.
            if (ani_time > 0.3f && game_state == states.car_start) game_state = states.battle;
            car_speed += car_leaves * Time.Delta;
            car.X += car_speed * Time.Delta;
            yield return Wait.NextFrame;
        }
        gun_sounds.click_sound_play();
        car_ParticleSystem.Stop();
        car_away();
        // Where the mode cannot wait, a set flag takes effect only now, when the car is gone. It
        // is cleared before the exit so that it counts once.
        if (battle_mode.now.can_wait || !game.ranking_battle_out_focus_bool) yield break;

        game.ranking_battle_out_focus_bool = false;
        canvas_battle_out_click();
    }

    static bool has_left => game_state is states.home or states.map;

    /// <summary>Out of the picture; at the camp it stays.</summary>
    void car_away() => game.car_obj.Active = bg_home_set.Active;

    void engine_start()
    {
        sounds.car_start_play();
        // A slow start for the car to speed up from; who needs another pace sets it after this
        // call.
        car_speed = car_starts;
        skins.car_SkeletonAnimation.Set(0, "car_start", loop: true);
        car_ParticleSystem.Play();
    }

    /// <summary>Now and then somebody has a word to say, and not the same one twice in a row.</summary>
    void remark()
    {
        if (Rng.Range(0, 3) != 0) return;

        // The leader is listed whatever his state, so the list is not empty and the draw below has
        // something to pick.
        int[] man_left_talk_List_int = Enumerable.Range(1, squad_slots).Where(slot => slot == 1 || game.man_hunter_script[slot].is_here).ToArray();
        int talk_chk_int = man_left_talk_List_int[Rng.Range(0, man_left_talk_List_int.Length)];
        // The same speaker drawn again means silence, not a new draw. A leader who is alone speaks
        // once and then stays quiet until somebody else has been drawn.
        if (talk_chk_int == remember_talk_chk) return;

        remember_talk_chk = talk_chk_int;
        if (bg_manager.monster_show_bool) friend_left_text_show(game.man_string[talk_chk_int], 1);
    }

    // ---- in the car

    IEnumerator<Wait> battle_start_car_corou()
    {
        SceneObject car = game.car_obj, camera = game.camera_obj;
        game.skill_manager_skill_manager.skill_reset();
        dash_btn.Active = car.Active = canvas_control_ui.Active = false;
        skins.car_SkeletonAnimation.Set(0, "car_move", loop: true);
        while (!is_covered) yield return Wait.NextFrame;

        control_stop();
        home_hide();
        game.drone_set_drone_active_script.dron_all_hide();
        game.monster_all_hide();                             // of a won battle from which the squad drives straight on
        new_stage();
        control.battle_camera.Size = driving_size;
        car.Active = true;
        car.Position = new(2500, 0, 50);
        // Starts 2000 units ahead of the car and eases back toward a point 500 in front of it. In
        // the one second of the loop the car goes from 2500 to about 2900, so that point ends near
        // 3400.
        camera.Position = new(4500, 0, camera.Z);
        top_car_hp_show();
        top_lv_set_obj.Active = true;
        sounds.car_start_play();
        canvas_battle_ui.Active = true;
        skins.car_SkeletonAnimation.Set(0, "car_move", loop: true);
        car_speed = car_arrives;                             // also the pace at which it rolls out in the end

        for (float ani_time = 0; ani_time < 1; ani_time += Time.Delta)
        {
            camera.Position = new(Ease.Toward(camera.X, car.X + 500, 2 * Time.Delta), 0, camera.Z);
            car.Position = new(car.X + car_speed * Time.Delta, 0, car.Z);
            yield return Wait.NextFrame;
        }
        // The controls wake with the state, while the clock and the monsters wait a moment longer.
        game_state = states.battle;
        canvas_control_ui.Active = true;
        yield return wait_05;

        battle_time_go_on();
        game.game_manager_monster_manager.monster_first_set();
    }

    /// <summary>The car stands at the camp again, whole.</summary>
    public void car_reset()
    {
        car_ParticleSystem.Stop();
        foreach (Particles fire in car_fire[1..]) fire.Stop();
        game.car_obj.Active = true;
        game.car_obj.Position = new(280, -80, 0);
        // Camp size only; battle_btn_click sets the scale back to one before the next battle.
        game.car_obj.Scale = new(camp_unit / Skeleton.NaturalScale);
    }
}
