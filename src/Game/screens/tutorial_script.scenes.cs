/*
 * Runs the tutorial as a set of routines that share tutorial_step. tuto_start_delay opens the
 * story and calls tutorial_next_click; after that a routine either plays along until the step has
 * moved on, or waits for something the player does and then calls tutorial_next_click itself. The
 * story goes from picture to picture through intro_img_start_corou, then the car brakes, the
 * leader gets out and speaks, and tuto_1_end leads to the map. Since loops end by comparing
 * tutorial_step with fixed numbers, a step put in or taken out means changing those numbers too.
 */
namespace Game;

/// <summary>What moves in the tutorial, and what waits for the player.</summary>
public sealed partial class tutorial_script
{
    /// <summary>
    /// Speed counts units per second, and brake is what the speed loses in each second.
    /// </summary>
    const float tile_width = 3072, road_speed = 500, brake = 400;
    const float stop_at = 680;                               // of the middle tile, so that the car stands between the fires
    /// <summary>
    /// 2 * 500 = 1000, and 500 * 500 / (2 * 400) = 312.5 to come to rest, 1312.5 in all. It has to
    /// agree with the waits before car_stop in tutorial_next_4_man_start.
    /// </summary>
    const float stop_way = 2 * road_speed + road_speed * road_speed / (2 * brake);          // two seconds, and then the brakes
    const float figure_scale = 300, leader_depth = -500, way_down = -100;
    const float close_up = 0.76f;                             // until the fight begins, one sees them from near
    const float house_fronts = 215;                          // nobody walks higher
    const float training_speed = 500, training_health = 60;

    readonly List<char> talk_string_list = [];
    /// <summary>
    /// Shared with talk_string_list by both typed texts, so two runs of type_corou must not write
    /// at the same time.
    /// </summary>
    int talk_string_chk_int;
    float bg_speed, ani_time, ran_float;

    // ---- the road

    void field_camera()
    {
        game.camera_obj.Position = new(0, 0, game.camera_obj.Z);
        control.battle_camera.Size = 480;
        (control.battle_camera.Zoom, control.battle_camera.Lift) = (close_up, new(0, 105));
        // Puts the tiles at -3072, 0 and 3072, so the middle one lies under the camera.
        road_set(0);
        bg_car_set.Position = default;
    }

    void road_set(float x)
    {
        for (int i = 0; i < bg.Length; i++) bg[i].Position = new((i - 1) * tile_width + x, 0, 10_000);
    }

    void road_move(float way)
    {
        foreach (SceneObject tile in bg) tile.X -= way;
    }

    IEnumerator<Wait> bg_slide_corou()
    {
        // Full speed holds until step 4 has come and the car plays car_stop. Either alone is not
        // enough: at step 4 the car still has its two seconds to drive.
        bg_speed = road_speed;
        while (tutorial_step != 4 || car_SkeletonAnimation.Current() != "car_stop")
        {
            // With tiles at -3080, -8 and 3064 the first has left: it takes the place of the last
            // plus 3072, which is 6136. Counting from the neighbour, not from a fixed place,
            // leaves no gap whatever the length of a frame.
            road_move(bg_speed * Time.Delta);
            // A tile that has left follows the one before it in the ring.
            for (int i = 0; i < bg.Length; i++)
                if (bg[i].X <= -tile_width) bg[i].X = bg[(i + bg.Length - 1) % bg.Length].X + tile_width;
            yield return Wait.NextFrame;
        }
        // No tile changes place while braking: road_set has put them so that the left one ends
        // near -2392, short of -3072.
        while (bg_speed > 0)
        {
            road_move(bg_speed * Time.Delta);
            bg_speed -= brake * Time.Delta;
            yield return Wait.NextFrame;
        }
    }

    IEnumerator<Wait> tuto_start_delay()
    {
        // The story covers the screen before the setting up below begins, and the wait lets it be
        // seen first.
        intro_open();
        yield return wait_05;

        game.map_manager_map_script.map_location_tuto();
        game.bg_obj_bg_manager.bg_first_install();
        game.inven_manager_inven_script.inven_max_set();
        game.storage_manager_storage_script.storage_max_set();
        game.drone_manager_drone_script.drone_max_set();
        tutorial_next_click();
    }

    // ---- the story

    void intro_open()
    {
        // HidesScene stays on until intro_end_corou; street_expect_corou takes it as the sign that
        // the story is still running.
        intro_set_obj.Active = story_canvas.HidesScene = true;
        intro_black_Image.Color = Color.Black;
        tutorial_text.Text = "";
        intro_dark.Color = Color.Clear;
        picture_show(1);
        StartRoutine(drift(1, 20, 0.2f));
    }

    /// <summary>
    /// Takes 1 to 3 for a picture, and 4 to put all of them away, in which case there is no
    /// skeleton to start.
    /// </summary>
    void picture_show(int picture)
    {
        for (int each = 1; each < intro_img.Length; each++)
        {
            intro_img[each].Object.Active = each == picture;
            // The virus starts clear, as intro_2_virus_corou gives it size and colour later; the
            // other details are there at once.
            intro_img_obj[each].Color = each == 2 ? color_alpha_0 : color_alpha_1;
        }
        if (picture == intro_img.Length) return;

        intro_scene[picture].Set(0, "begin", loop: false);
        intro_scene[picture].Queue(0, "go_on", loop: true);
    }

    /// <summary>The picture slides past, ever slower, until the next one comes.</summary>
    IEnumerator<Wait> drift(int picture, float side, float rate)
    {
        // The way goes from -side to side, so the sign of side sets the direction: 20 drifts
        // right, -20 left.
        Vector2 goal = new(side, sky_height);
        intro_img[picture].Place = new(-side, sky_height);
        do
        {
            intro_img[picture].Place = Ease.Toward(intro_img[picture].Place, goal, rate * Time.Delta);
            yield return Wait.NextFrame;
        }
        while (tutorial_step <= picture);
    }

    /// <summary>
    /// One change of picture: dim, swap, clear, then set the detail going. For 2 it darkens picture
    /// 1, shows 2 and its drift, clears, begins to prepare 3 and lets the virus grow. Picture 1
    /// skips the dimming because intro_open has shown it already, and 4 stands for the end of the
    /// story.
    /// </summary>
    IEnumerator<Wait> intro_img_start_corou(int picture)
    {
        if (picture > 1)
        {
            yield return StartRoutine(intro_dim_corou(1));
            picture_show(picture);
        }
        if (picture == intro_img.Length)
        {
            intro_dark.Color = Color.Clear;                  // the black ground is as dark
            StartRoutine(intro_end_corou());
            yield break;
        }
        if (picture == 1 && !replays) StartRoutine(street_expect_corou());
        if (picture == 2) StartRoutine(drift(2, -20, 0.5f));
        if (picture == 3) StartRoutine(glare_corou());
        // Waited for, so the detail begins to move when the picture is fully clear.
        yield return StartRoutine(intro_dim_corou(0));
        if (picture + 1 < intro_img.Length) StartRoutine(next_expect_corou(picture + 1));
        StartRoutine(picture switch
        {
            1 => flicker_corou(1, color_alpha_1, color_alpha_0),
            2 => intro_2_virus_corou(),
            _ => flicker_corou(3, color_alpha_1, color_alpha_05),
        });
    }

    /// <summary>Below the one that is seen, the next picture shows itself for a frame now and then: so it is painted, and stays so.</summary>
    IEnumerator<Wait> next_expect_corou(int next)
    {
        // It ends with the picture off. intro_img_start_corou turns it on for good after the
        // dimming, so this routine has to be through before that.
        while (tutorial_step < next)
        {
            intro_img[next].Object.Active = true;
            yield return Wait.NextFrame;

            intro_img[next].Object.Active = false;
            yield return wait_03;
        }
    }

    /// <summary>The street is painted while the story is told, and after its first picture.</summary>
    IEnumerator<Wait> street_expect_corou()
    {
        while (story_canvas.HidesScene)
        {
            Pictures.Expect(street);
            yield return Wait.NextFrame;
        }
    }

    IEnumerator<Wait> intro_dim_corou(float goal)
    {
        // Ends on exact equality, so Ease.Step has to land on goal and not just come near it.
        while (intro_dark.Color.A != goal)
        {
            intro_dark.Color = Color.Black.WithAlpha(Ease.Step(intro_dark.Color.A, goal, 3 * Time.Delta));
            yield return Wait.NextFrame;
        }
    }

    /// <summary>Black clears, and there is the road.</summary>
    IEnumerator<Wait> intro_end_corou()
    {
        // Car and scene are on before the black begins to clear, or there would be nothing behind
        // it. At 2 per second the clearing takes half a second.
        bg_car_set.Active = true;
        story_canvas.HidesScene = false;
        for (float alpha = 1; alpha > 0; alpha -= 2 * Time.Delta)
        {
            intro_black_Image.Color = Color.Black.WithAlpha(alpha);
            yield return Wait.NextFrame;
        }
        intro_set_obj.Active = false;
    }

    IEnumerator<Wait> flicker_corou(int picture, Color bright, Color dim)
    {
        Image detail = intro_img_obj[picture];
        // null keeps the colour as it is, so a round is two flashes and then a dim stretch of
        // three waits, 0.15 to 0.6 seconds long.
        Color?[] cycle = [bright, dim, bright, dim, null, null];
        for (int i = 0; tutorial_step <= picture; i = (i + 1) % cycle.Length)
        {
            detail.Color = cycle[i] ?? detail.Color;
            ran_float = Rng.LooksRange(0.05f, 0.2f);
            yield return Wait.Seconds(ran_float);
        }
        detail.Color = color_alpha_0;
    }

    /// <summary>The light stays in the eyes of the nearest one while he walks.</summary>
    IEnumerator<Wait> glare_corou()
    {
        while (tutorial_step <= 3)
        {
            // Sets the place alone; flicker_corou changes the colour of the same image meanwhile.
            intro_img_obj[3].Object.WorldPosition = new(nearest.BonePlace("eyes"), 0);
            yield return Wait.NextFrame;
        }
    }

    IEnumerator<Wait> intro_2_virus_corou()
    {
        const float largest = 3;
        Image virus = intro_img_obj[2];
        float size = 0;
        for (float time = 0; tutorial_step <= 2; time += Time.Delta)
        {
            // Grows from nothing toward 3, while the alpha swings between 1 and 0.7 on a clock of
            // its own.
            size = Ease.Toward(size, largest, 0.5f * Time.Delta);
            virus.Object.Scale = new(size, size, 1);
            virus.Color = Color.White.WithAlpha(soft_pulse.between(1, 0.7f, time));
            yield return Wait.NextFrame;
        }
    }

    // ---- the first hunter

    IEnumerator<Wait> tutorial_next_4_man_start()
    {
        StartRoutine(intro_img_start_corou(4));
        // The middle tile starts at 680 + 1312.5 = 1992.5 and rolls to about 680 by the time the
        // car stands. This needs bg_slide_corou to be running already.
        road_set(stop_at + stop_way);                        // nobody sees it yet
        tutorial_text.Text = "";
        yield return wait_1;

        StartRoutine(music.music_volume_down());
        yield return wait_1;

        car_SkeletonAnimation.Set(0, "car_stop", loop: false);
        sounds.car_skid_play();
        player_control_script.dash_cool_time = 2;
        supply_script.player_speed = 400;
        game.man_1_string = "man_pistol";
        man.hunter_set();
        // Comes after hunter_set, so that the training health stands whatever that call has put
        // there.
        man.hp_now = (int)training_health;
        // One second at 500 carries the upper mask from 290 to about 790 and the lower one as far
        // down; then both are switched off.
        for (ani_time = 0; ani_time < 1; ani_time += Time.Delta)
        {
            bg_hide_top.PlaceY += 500 * Time.Delta;
            bg_hide_bottom.PlaceY -= 500 * Time.Delta;
            yield return Wait.NextFrame;
        }
        bg_hide_top.Object.Active = bg_hide_bottom.Object.Active = false;
        yield return wait_01;

        car_SkeletonAnimation.SetAttachment("door", "door_open");
        sounds.car_door_play();
        game.man_1_obj.Active = true;
        man.my_skel_obj.Scale = new(figure_scale);
        game.man_1_obj.Position = new(0, -10, leader_depth);
        // Not waited for, so the door closes behind him while he is still walking.
        StartRoutine(man_1_move_down());
        yield return wait_05;

        car_SkeletonAnimation.SetAttachment("door", "door_close");
    }

    IEnumerator<Wait> man_1_move_down()
    {
        man.my_SkeletonAnimation.Set(0, "run", loop: true);
        // From -10 to -100 at 100 per second, a walk of about 0.9 seconds. The talk begins where
        // it ends.
        while (game.man_1_obj.Y > way_down)
        {
            game.man_1_obj.Position = new(0, game.man_1_obj.Y - 100 * Time.Delta, leader_depth);
            yield return Wait.NextFrame;
        }
        game.option_btn.Active = true;
        stand_and_talk();
    }

    // ---- typed texts

    IEnumerator<Wait> type_corou(Label label, SceneObject next)
    {
        // The step this text belongs to. It is compared after each wait and before the next
        // letter, so an old run stops without adding to a text that a newer one has begun.
        int step = tutorial_step;
        label.Text = "";
        talk_string_list.Clear();
        talk_string_list.AddRange(texts.tuto_string);
        Wait pace = text_script.language_string == "ENGLISH" ? wait_001 : wait_0016;
        for (talk_string_chk_int = 0; talk_string_chk_int < talk_string_list.Count; talk_string_chk_int++)
        {
            label.Text += talk_string_list[talk_string_chk_int];
            yield return pace;
            if (tutorial_step != step) yield break;          // the player is further already
        }
        yield return wait_03;
        if (tutorial_step != step) yield break;

        next.Active = true;
        Focus.LeadTo(next.Get<Button>()!);                   // wherever on the map or street the frame was
    }

    IEnumerator<Wait> tutorial_center_text_corou() => type_corou(tutorial_text, btn_next);

    IEnumerator<Wait> tutorial_man_text_corou()
    {
        // Emptied before the box appears, or the last speech would be seen during the wait.
        tutorial_man_text.Text = "";
        man_bottom_set_obj.Active = true;
        btn_next_bottom.Active = bg_hide_top.Object.Active = bg_hide_bottom.Object.Active = intro_set_obj.Active = false;
        yield return wait_03;
        yield return StartRoutine(type_corou(tutorial_man_text, btn_next_bottom));
    }

    // ---- what the player does

    IEnumerator<Wait> move_chk_corou()
    {
        game.control_ui.Active = ui.canvas_battle_ui.Active = true;
        shot_joy_stick.Active = false;
        ui.battle_btn_show();
        control.dash_reset();
        game.skill_manager_skill_manager.skill_reset();
        ui.dash_btn.Active = true;
        player_control_script.speed = man.my_speed = training_speed;
        game_state = states.battle;
        // Time to try the sticks. If the options are open when it is over, the step waits until
        // they are closed.
        yield return Wait.Seconds(3);
        while (game_state == states.option) yield return Wait.NextFrame;
        tutorial_next_click();
    }

    IEnumerator<Wait> right_move_chk()
    {
        // Counted from where the leader stands when the step begins, so the goal is 1000 to the
        // right of any start.
        right_move_x = game.man_1_obj.X + 1000;
        while (game.man_1_obj.X < right_move_x) yield return wait_0033;
        tutorial_next_click();
    }

    IEnumerator<Wait> kill_5_chk()
    {
        while (kill_5_chk_int < training_kills) yield return wait_02;
        tutorial_next_click();
    }

    IEnumerator<Wait> shot_enter_bool_chk()
    {
        player_control_script.shot_btn_enter_bool = false;
        yield return wait_05;

        while (tutorial_step == 18)
        {
            // This branch does not yield: tutorial_next_click has to move tutorial_step off 18 at
            // once, or the loop would never give the frame back.
            if (player_control_script.shot_btn_enter_bool) tutorial_next_click();
            else yield return Wait.NextFrame;
        }
    }

    /// <summary>They stand still until the leader has spoken: the camera goes to meet them.</summary>
    IEnumerator<Wait> infected_seen_corou()
    {
        const float ahead = 580, rate = 3;                   // the leader stays at the other edge
        SceneObject camera = game.camera_obj;
        while (tutorial_step == 11)
        {
            // Aims 580 ahead of the leader, less the shift the picture has already, and closes a
            // part of the remaining way in each frame.
            camera.X = Ease.Toward(camera.X, game.man_1_obj.X + ahead - control.picture.aside, rate * Time.Delta);
            yield return Wait.NextFrame;
        }
    }

    /// <summary>The picture goes on moving, until the prices stand clear of what is said about them.</summary>
    IEnumerator<Wait> prices_seen_corou()
    {
        // The call in the head of the loop runs after the wait, so a frame passes before the
        // picture is first moved.
        for (; tutorial_step == 18; control.picture.frame(game.camera_obj.Position)) yield return Wait.NextFrame;
    }

    // ---- off to the map

    IEnumerator<Wait> tuto_1_end()
    {
        ui.top_lv_reset();
        clear_map_int = 0;
        zone_now_int = 1;
        StartRoutine(man_move_right());
        yield return wait_05;

        game.all_black_start();
        yield return wait_05;

        // Done under the black, so nobody sees the street vanish and the map take its place.
        tutorial_canvas.Active = tutorial_obj_set.Active = false;
        options_by_keys(true);
        game.monster_all_hide();
        StartRoutine(music.tuto_map_play());
        game.map_manager_map_script.map_icon_first_set();
        ui.canvas_open("map");
        ui.battle_time_first();
        tutorial_next_click();
        ui.battle_pause_btn_obj.Active = true;
    }

    IEnumerator<Wait> man_move_right()
    {
        SceneObject leader = game.man_1_obj;
        man.my_skel_obj.Scale = new(figure_scale);
        // An alpha of 1 is not enough: the cover may keep it from an earlier use while it is
        // switched off, so it has to be active as well.
        while (game.all_black_obj_Image.Color.A < 1 || !game.all_black_obj.Active)
        {
            // Set again if something else has replaced it, but not in each frame, which would hold
            // the run at its first picture.
            if (man.my_SkeletonAnimation.Current() != "run") man.my_SkeletonAnimation.Set(0, "run", loop: true);
            leader.Position = new(leader.X + 400 * Time.Delta, leader.Y, leader.Y);
            yield return Wait.NextFrame;
        }
        leader.Active = false;
    }
}
