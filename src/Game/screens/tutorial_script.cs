namespace Game;

/// <summary>
/// Leads a new player through the first minutes, step by step: the story, the training field, and then the first map, which
/// calls some steps itself. The scenes that the steps start stand in a file of their own.
/// </summary>
public sealed partial class tutorial_script : screen_script
{
    const int training_kills = 5, replay_end = 4;

    /// <summary>The tutorial runs; much of the game is kinder then.</summary>
    public static bool tutorial_bool;

    /// <summary>Fallen monsters of the training field.</summary>
    public static int kill_5_chk_int;
    public static float right_move_x;

    /// <summary>From 1 to 26; 0 before the first one and after a restart.</summary>
    public int tutorial_step;

    bool replays;                                            // only the story, seen again from the options

    hunter_script man => game.man_1_hunter_script;

    public override void Created()
    {
        tutorial_bool = false;
        kill_5_chk_int = 0;
    }

    public override void FirstFrame() => tutorial_text.Text = "";

    public void tutorial_hide()
    {
        tutorial_bool = replays = false;
        tutorial_canvas.Active = tutorial_obj_set.Active = intro_set_obj.Active = false;
    }

    /// <summary>The very first start of the game.</summary>
    public void tutorial_start()
    {
        ui.team_lv_obj_all_hide();
        ui.bg_home_set.Active = false;
        effects.skill_all_hide();
        tutorial_bool = true;
        hunter_get_string = "man_pistol,";
        tutorial_step = 0;
        game_state = states.tuto;

        foreach (SceneObject shown in (SceneObject[])[tutorial_canvas, tutorial_obj_set, bg_hide_top.Object, bg_hide_bottom.Object]) shown.Active = true;
        bg_manager stage = game.bg_obj_bg_manager;
        SceneObject[] hidden =
        [
            bg_car_set, ui.battle_pause_btn_obj, ui.canvas_home_ui, game.option_btn, .. game.man_obj[1..], game.car_obj, ui.monster_kill_obj, ui.monster_kill_score_obj,
            ui.battle_time_obj, ui.monster_arrow_left, ui.monster_arrow_right, ui.man_face_arrow_right, game.gold_total_obj, game.gem_total_obj,
            btn_next, btn_next_bottom, man_bottom_set_obj, tuto_cont_obj, tuto_shot_obj, stage.bg_limit_left_obj, stage.bg_limit_right_obj,
        ];
        foreach (SceneObject each in hidden) each.Active = false;
        options_by_keys(false);
        game.iron_dna_top_show(false);

        field_camera();
        car_SkeletonAnimation.Set(0, "car_move", loop: true);
        music.music_change("tuto");
        StartRoutine(bg_slide_corou());
        StartRoutine(tuto_start_delay());
    }

    /// <summary>The story once more, over the camp.</summary>
    public void tuto_start_option()
    {
        replays = true;
        tutorial_step = 0;
        tutorial_canvas.Active = true;
        intro_open();
        tutorial_next_click();
    }

    void replay_close()
    {
        replays = false;
        tutorial_step = replay_end;                          // ends what still moves in the pictures
        tutorial_canvas.Active = intro_set_obj.Active = btn_next.Active = story_canvas.HidesScene = false;
        game_state = ui.below_option;
    }

    /// <summary>On the field the arrows walk. Whoever presses one while the leader speaks would frame the gear, and Enter would open it.</summary>
    static void options_by_keys(bool on) => game.option_btn.Get<Button>()!.TakesFocus = on;

    // ---- from step to step

    public void tutorial_next_click()
    {
        sounds.score_up_play();
        tutorial_step++;
        tutorial_next();
    }

    /// <summary>Anywhere on the text will do, once it has been told to its end.</summary>
    void talk_click()
    {
        if (btn_next.Active || btn_next_bottom.Active) tutorial_next_click();
    }

    /// <summary>The map and the choice boxes call their steps, whatever came before.</summary>
    public void tutorial_force_next(int step)
    {
        tutorial_step = step;
        tutorial_next();
    }

    public void tutorial_next()
    {
        man_bottom_set_obj.Active = btn_next_bottom.Active = btn_next.Active = false;
        pointed = null;
        if (replays && tutorial_step == replay_end)
        {
            replay_close();
            return;
        }
        texts.tuto_string_set(tutorial_step);
        texts.tuto_string += " ";

        switch (tutorial_step)
        {
            // the story
            case 1:
                StartRoutine(intro_img_start_corou(1));
                StartRoutine(tutorial_center_text_corou());
                break;
            case 2:
                StartRoutine(intro_img_start_corou(2));
                StartRoutine(tutorial_center_text_corou());
                intro_1_ParticleSystem.Play();
                break;
            case 3:
                StartRoutine(intro_img_start_corou(3));
                StartRoutine(tutorial_center_text_corou());
                intro_1_ParticleSystem.Stop();
                intro_2_ParticleSystem.Play();
                break;

            // the training field
            case 4:
                intro_2_ParticleSystem.Stop();
                StartRoutine(tutorial_next_4_man_start());
                break;
            case 5:
                talk();
                man.my_SkeletonAnimation.Set(0, "reload", loop: false);
                man.my_SkeletonAnimation.Queue(0, "idle", loop: true);
                break;
            case 6:
                hint_show(tuto_cont_obj, tuto_con_text, tuto_dash_text);
                (bg_manager.bg_limit_left, bg_manager.bg_limit_right, bg_manager.bg_limit_up) = (-1000, 1200, house_fronts);
                break;
            case 7:
                tuto_cont_obj.Active = false;
                StartRoutine(move_chk_corou());
                break;
            case 8:
                shot_joy_stick.Active = true;
                hint_show(tuto_shot_obj, tuto_shot_text_1, tuto_shot_text_2);
                break;
            case 9:
                game_state = states.tuto;
                bg_manager.bg_limit_right = 3000;
                shot_joy_stick.Active = tuto_shot_obj.Active = false;
                stand_and_talk();
                break;
            case 10:
                game_state = states.battle;
                shot_joy_stick.Active = true;
                StartRoutine(right_move_chk());
                pointed = way_on;
                break;
            case 11:
                StartRoutine(music.tuto_battle_music_start());
                shot_joy_stick.Active = false;
                stand_and_talk();
                map_script.map_select_string = "monster";
                kill_5_chk_int = 0;                          // from here on every one of them counts
                game.game_manager_monster_manager.monster_first_set();
                game_state = states.tuto;
                StartRoutine(infected_seen_corou());
                break;
            case 12:
                shot_joy_stick.Active = true;
                game_state = states.battle;
                StartRoutine(kill_5_chk());
                break;
            case 13:
                StartRoutine(music.music_volume_down());
                ui.canvas_battle_ui.Active = false;
                game_state = states.tuto;
                stand_and_talk();
                shot_joy_stick.Active = false;
                break;
            case 14:
                shot_joy_stick.Active = false;
                talk();
                break;
            case 15:
                StartRoutine(tuto_1_end());
                break;

            // the first map
            case 16 or 20 or 22:
                tutorial_canvas.Active = true;
                pointed = next_cell;
                talk();
                break;
            case 24:
                tutorial_canvas.Active = true;
                talk();
                break;
            case 17 or 21 or 23:
                tutorial_canvas.Active = false;
                break;
            case 18:
                tutorial_canvas.Active = true;
                shot_joy_stick.Active = false;
                game_state = states.tuto;
                man.my_SkeletonAnimation.Set(0, "idle", loop: true);
                game.man_hunter_script[2].my_SkeletonAnimation.Set(0, "idle", loop: true);
                pointed = first_box;
                talk();
                StartRoutine(shot_enter_bool_chk());
                StartRoutine(prices_seen_corou());
                break;
            case 19:
                game_state = states.battle;
                game.box_select_manager_script.boxes_meet_again();
                tutorial_canvas.Active = false;
                break;
            case 25:
                talk();
                break;
            case 26:
                tutorial_end();
                break;
        }
    }

    /// <summary>The options have closed over the training field.</summary>
    public void field_return()
    {
        ui.canvas_control_ui.Active = tutorial_step >= 7;
        game_state = tutorial_step is 7 or 8 or 10 or 12 ? states.battle : states.tuto;
    }

    void talk() => StartRoutine(tutorial_man_text_corou());

    void stand_and_talk()
    {
        man.my_SkeletonAnimation.Set(0, "idle", loop: true);
        talk();
    }

    void tutorial_end()
    {
        tutorial_canvas.Active = false;
        ui.map_out_click();
        tutorial_bool = false;
        game.tutorial_chk_int = 2;
        Settings.Set("TUTORIAL_CHK_INT", 2);
        ui_script.first_gift_promise();
        Settings.Flush();
        ui.first_gift_tell();
    }

    /// <summary>The player has read everything and may go on.</summary>
    public bool waits_for_a_tap =>
        btn_next.ActiveInHierarchy || btn_next_bottom.ActiveInHierarchy || tuto_cont_obj.ActiveInHierarchy || tuto_shot_obj.ActiveInHierarchy;

    // ---- hints speak of what the player holds in the hand

    /// <summary>Keys and mouse, a pad, or a finger on the drawn sticks.</summary>
    static string hand => Input.UsesPad ? "_pad" : Input.UsesTouch ? "" : "_keys";

    void hint_show(SceneObject panel, Label first, Label second)
    {
        first.Text = words.find($"tuto_{tutorial_step}{hand}") ?? texts.tuto_string;
        second.Text = words.find($"tuto_{tutorial_step}_2{hand}") ?? texts.tuto_string_2;
        foreach (SceneObject keys in key_hints) keys.Active = hand == "_keys";
        foreach (SceneObject sticks in stick_hints) sticks.Active = hand != "_keys";
        panel.Active = true;
    }

    // ---- an arrow hops over what the leader speaks of

    const float hop_height = 14, hops_per_second = 1.6f;

    Func<Vector2?>? pointed;                                 // in canvas units; nothing while it cannot be seen

    public override void Frame()
    {
        if (game_state == states.tuto && Input.PointerPressed && !Input.PointerTaken) talk_click();
        if (tutorial_step is 16 or 20 or 22 && has_driven_on) tutorial_force_next(tutorial_step + 1);
        // Who strikes Enter before all is said must not open what lies around.
        if (!btn_next_bottom.Active && man_bottom_set_obj.Get<Button>()!.IsInFront) Focus.GiveWay();

        Vector2? place = tutorial_canvas.Active ? pointed?.Invoke() : null;
        pointer.Object.Active = place != null;
        if (place == null) return;

        pointer.Place = place.Value;
        float hop = MathF.Abs(MathF.Sin(MathF.PI * hops_per_second * Time.RealTicks / Time.TicksPerSecond));
        pointer_arrow.PlaceY = arrow_height + hop_height * hop;
    }

    /// <summary>Whoever already drives where the arrow points need not be told any more.</summary>
    static bool has_driven_on => game_state is states.map_select or states.map_supply or states.car_start or states.battle_ready;

    /// <summary>The road ahead, as far as it can be seen.</summary>
    Vector2? way_on()
    {
        const float from_edge = 90;
        Vector3 goal = game.man_1_obj.WorldPosition with { X = right_move_x };
        Vector2 place = on_canvas(goal);
        return place with { X = MathF.Min(place.X, View.Size.X / 2 - from_edge) };
    }

    static Vector2 on_canvas(Vector3 place) => (control.battle_camera.ToViewport(place) - new Vector2(0.5f)) * View.Size;

    /// <summary>The top of the first panel on the street, once it is there.</summary>
    static Vector2? first_box()
    {
        const float panel_top = 228;
        box_select_manager boxes = game.box_select_manager_script;
        choice_stand stand = boxes.stands[1];
        return boxes.box_obj.Active && stand.panel.text.Active ? on_canvas(stand.Object.WorldPosition + new Vector3(0, panel_top, 0)) : null;
    }

    /// <summary>The first cell within reach that has not been visited, unless the bag or another screen lies on it.</summary>
    static Vector2? next_cell()
    {
        map_script map = game.map_manager_map_script;
        Button? next = map.move_buttons.Find(move => move.is_offered && !map.is_cleared(move.move.way))?.button;
        return next is { IsInFront: true } ? next.Middle : null;
    }
}
