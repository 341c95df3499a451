/*
 * Opens the map screen, brings view and light onto the car, and keeps the marks moving until the
 * player leaves. canvas_map_open sets up the still parts and then starts routines that run side by
 * side; map_first_move slides the view, and after that starts the dark and the mark under the car.
 * The two endless loops, for the mark and for the circles, hold a flag so that opening again does
 * not double them, and end once game_state is home or battle. Frame moves waiting cells and the
 * aim while the canvas is active. canvas_map_close drops the board.
 */
namespace Game;

/// <summary>The map screen: the board around the squad's car, and what the run has to show.</summary>
public sealed partial class map_script
{
    /// <summary>
    /// The board is 16 * 128 = 2048 wide; place_of spaces the cells by the same cell_size, so a
    /// change moves cells, car and view edges together.
    /// </summary>
    public const float cell_size = 128, board_size = 16 * cell_size;
    const float slide_seconds = 0.5f, slide_way = 0.3f;      // of the board's width
    const float circle_turn = 90;                            // degrees a second

    // set by the scene
    public SceneObject canvas_map = null!, car_map_obj = null!, car_pos_obj = null!, mask_black = null!;
    public map_car_look car_look = null!;
    public ScrollView map_scroll = null!;
    public Image[] map_bg_grid = [], mask_black_Image = [];
    public SceneObject map_power_point_obj = null!, hard_text_obj = null!, rader_btn_obj = null!, force_call_btn_obj = null!;
    public SceneObject map_shop_obj = null!, map_save_squad_obj = null!, map_artifact_obj = null!, map_achieve_obj = null!, map_storage_obj = null!,
        map_ui_ranking_obj = null!, map_drone_obj = null!, map_player_chk_obj = null!;
    public Label clear_text = null!, map_power_point_text = null!;

    /// <summary>
    /// The first tells map_select_circle_show that the view is still sliding in; the other two are
    /// up while their loop runs and turn a second start away.
    /// </summary>
    bool map_first_move_bool, map_select_circle_rotation_bool, car_pos_scale_corou_bool;

    /// <summary>Where a cell, and the car on it, stands on the board.</summary>
    public static Vector3 place_of(map_cell cell) => new(cell_size * cell.x - 960, 960 - cell_size * cell.y, 1);

    // ---- opening and closing

    public void canvas_map_open()
    {
        game.drone_set_drone_active_script.dron_all_hide();
        ui.canvas_home_ui.Active = false;
        ui.top_iron_left();
        force_clear_move_bool = false;
        ground_set();
        Pictures.Expect(place_picture);
        bg_manager.streets_expect();

        canvas_map.Active = true;
        map_select_pop.Active = ui.man_face_arrow_right.Active = false;
        puzzle_script puzzle = game.puzzle_manager_puzzle_script;
        puzzle.puzzle_lock_set_obj.Active = puzzle.puzzle_hint_set_obj.Active = false;
        game.achieve_manager_achieve_script.day_achieve_free_chk();
        map_location_set();
        car_map_obj.Position = mask_black.Position = place_of(car);
        car_map_obj.Scale = Vector3.One;
        car_look.stand();
        // Kept out of sight by its scale; car_pos_scale_corou, started by map_first_move after the
        // slide, makes it grow.
        car_pos_obj.Scale = Vector3.Zero;
        StartRoutine(map_first_move());
        StartRoutine(map_location_set_corou(0.5f));

        ui.canvas_control_ui.Active = ui.canvas_battle_ui.Active = false;
        ui.battle_time_obj.Active = game.option_btn.Active = true;
        ui.battle_time_set();
        ui_script.battle_time_ing_bool = false;
        game.supply_manager_supply_script.supply_chk(game.supply_string);
        game.squad_state_set();
        ui.walk_battle_in_chk_bool = false;
        puzzle.chk_puzzle();
        ui.top_hp_first_hide();
        run_show();
        StartRoutine(map_select_circle_corou());
        side_buttons_set();
        StartRoutine(chk_bg_ani_start_corou());
        game.achieve_manager_achieve_script.day_achieve_chk_map_open();
        clear_move_btn_set_obj.Active = ui.hunter_call_pop.Active = game.box_select_manager_script.map_supply_pop_obj.Active = false;

        // zone_1_robot_talk_set takes the flag down itself, so the next opening goes the other way
        // and hides the talk's parts, unless the flag has been set again.
        if (zone_1_robot_talk_bool) zone_1_robot_talk_set();
        else zone_1_robot_talk_set_hide();
        clear_text_obj.Active = false;
    }

    /// <summary>The run is over, and its board with it.</summary>
    public void canvas_map_close()
    {
        canvas_map.Active = false;
        // Whatever reads cells without asking for null, such as map_scan, must not run from here
        // until there is a new board.
        board = null;
    }

    void ground_set()
    {
        Picture[] grounds = [pictures.bg_grid_1, pictures.bg_grid_2, pictures.bg_grid_3, pictures.bg_grid_4, pictures.bg_grid_5];
        // Zone 1 takes the first picture and zone 5 the last; in a zone outside that range the
        // tiles keep the picture they had.
        if (zone_now_int >= 1 && zone_now_int <= grounds.Length)
            foreach (Image tile in map_bg_grid) tile.Picture = grounds[zone_now_int - 1];
    }

    void run_show()
    {
        map_power_point_obj.Active = true;
        map_power_point_text.Text = game.power_point_now.ToString();
        game.iron_dna_top_show(true);
        hard_text_obj.Active = ui_script.is_hard;
        clear_text_set();
    }

    void clear_text_set() => clear_text.Text = $"<color='#777777'>CLEAR : </color>{clear_map_int}";

    void side_buttons_set()
    {
        // A text in man_5_string means that the last place is taken. A full squad loses the radar
        // and the button of the squad check, and gains the save buttons unless the tutorial runs.
        bool is_full = game.man_5_string != "", in_tutorial = tutorial_script.tutorial_bool;
        force_call_btn_obj.Active = achieve_script.force_call_btn_bool;
        rader_btn_obj.Active = achieve_script.rader_btn_bool && !is_full;
        rader_pop_obj.Active = force_call_ruok_pop.Active = false;
        player_chk_script squad_check = game.player_chk_manager_player_chk_script;
        squad_check.player_map_get_chk_pop_btn_obj.Active = achieve_script.hunter_map_now_btn_bool && !is_full;
        squad_check.player_map_get_chk_pop_obj.Active = false;

        map_save_squad_obj.Active = map_clear_save_btn.Object.Active = is_full && !in_tutorial;
        // Beside a visible save button this one moves to answer_x; alone it stands at 0.
        map_clear_out_btn.PlaceX = map_save_squad_obj.Active ? answer_x : 0;
        map_shop_obj.Active = map_artifact_obj.Active = map_achieve_obj.Active = map_ui_ranking_obj.Active = map_drone_obj.Active
            = game.achieve_manager_achieve_script.day_achieve_btn_map.Active = !in_tutorial;
        map_storage_obj.Active = false;
        ui.lock_ui_chk();
        if (in_tutorial) tutorial_go_on();
    }

    void tutorial_go_on()
    {
        if (game.tutorial_chk_int == 1)
        {
            // With 2 cleared the tutorial is sent to step 20, with 6 to 22 and with 11 to 24; at
            // other counts the 0 leaves it where it is.
            int step = clear_map_int switch { 2 => 20, 6 => 22, 11 => 24, _ => 0 };
            if (step != 0) game.tutorial_manager_tutorial_script.tutorial_force_next(step);
        }
        // The end of a range is exclusive, hence the + 1: slots 1 to squad_slots are covered and
        // slot 0 is left out. Levels above 1 stay as they are.
        foreach (hunter_script member in game.man_hunter_script[1..(squad_slots + 1)]) member.man_lv = Math.Max(member.man_lv, 1);
    }

    // ---- the way in: the view slides onto the car, and the light gathers around it

    IEnumerator<Wait> map_first_move()
    {
        map_first_move_bool = true;
        // Rewards still under way from before are credited now, so that no icon flies across the
        // sliding view.
        reward_icons_settle();
        map_car_man_obj.Active = map_car_hp_particle.Object.Active = false;
        mask_alpha_set(0);
        // Must come before view_of, which works out the scroll position from the current zoom.
        // Zooms stays off until the end, as another zoom would make the goal wrong.
        zoom_first();
        map_scroll.Zooms = false;

        Vector2 goal = view_of(car);
        for (float time = 0; time <= slide_seconds; time += Time.Delta)
        {
            // Starts 0.3 to the side and closes in evenly: after 0.25 seconds the offset is 0.3 *
            // (1 - 0.5) = 0.15, and at 0.5 seconds it is 0.
            map_scroll.NormalizedPosition = goal - new Vector2(slide_way * (1 - Math.Min(1, 2 * time)), 0);
            yield return Wait.NextFrame;
        }
        // The last frame of the loop can fall short of slide_seconds, so the goal is set exactly.
        map_scroll.NormalizedPosition = goal;

        StartRoutine(mask_black_ani_start());
        StartRoutine(car_pos_scale_corou());
        // The seconds gone serve as alpha, so the dark ends at about 0.5. Leaving the map cuts the
        // fade short, but Zooms and the flag are still set back below.
        for (float time = 0; time <= slide_seconds && is_on_map; time += Time.Delta)
        {
            mask_alpha_set(time);
            yield return Wait.NextFrame;
        }
        map_scroll.Zooms = true;
        map_first_move_bool = false;
    }

    /// <summary>Keeps a car that drives on in sight.</summary>
    IEnumerator<Wait> view_follow_corou()
    {
        // Worked out once, so car must already be the new cell when this routine starts.
        Vector2 goal = view_of(car);
        for (float time = 0; time <= slide_seconds && is_on_map; time += Time.Delta)
        {
            map_scroll.NormalizedPosition = Ease.Toward(map_scroll.NormalizedPosition, goal, 6 * Time.Delta);
            yield return Wait.NextFrame;
        }
    }

    void mask_alpha_set(float alpha)
    {
        foreach (Image part in mask_black_Image) part.Color = part.Color.WithAlpha(alpha);
    }

    /// <summary>The dark around the car opens wide and settles.</summary>
    IEnumerator<Wait> mask_black_ani_start()
    {
        const float phase = 0.2f, wide = 2.5f, settled = 2;
        float scale = 1;
        // Each phase eases with a factor that grows from 0 to 5 * 0.2 = 1 and is then set to its
        // goal exactly. If the map is left meanwhile, the loops are skipped and the scale still
        // ends at 2.
        foreach (float goal in (float[])[wide, settled])
        {
            for (float time = 0; time <= phase && is_on_map; time += Time.Delta)
            {
                mask_black.Scale = new(scale = Ease.Toward(scale, goal, 5 * time));
                yield return Wait.NextFrame;
            }
            mask_black.Scale = new(scale = goal);
        }
    }

    // ---- what moves while the screen is open

    public override void Frame()
    {
        if (!canvas_map.Active) return;

        foreach (map_car_move_clear cell in map_icon_list)
            if (cell.is_waiting) cell.sway();
        aim_move();
    }

    /// <summary>
    /// Not the opposite of is_left: in a state named by neither, the fades and slides that ask for
    /// is_on_map stop, while the endless loops go on.
    /// </summary>
    static bool is_on_map => game_state is states.map or states.map_select;
    static bool is_left => game_state is states.home or states.battle;

    /// <summary>The mark under the car breathes.</summary>
    IEnumerator<Wait> car_pos_scale_corou()
    {
        if (car_pos_scale_corou_bool) yield break;

        car_pos_scale_corou_bool = true;
        float scale = 1;
        // The state is asked in both loops, so the routine ends within a frame of leaving. Time
        // starts at 0, so each goal yields at least once and the outer loop cannot spin without a
        // wait.
        while (!is_left)
            foreach (float goal in (float[])[1.2f, 1])
                for (float time = 0; time <= 0.3f && !is_left; time += Time.Delta)
                {
                    // The scale carries over from one goal to the next, so the mark swings between
                    // 1 and 1.2 without a jump.
                    car_pos_obj.Scale = new(scale = Ease.Toward(scale, goal, 3 * time));
                    yield return Wait.NextFrame;
                }
        car_pos_scale_corou_bool = false;
    }

    /// <summary>The circles on the cells within reach turn.</summary>
    IEnumerator<Wait> map_select_circle_corou()
    {
        if (map_select_circle_rotation_bool) yield break;

        map_select_circle_rotation_bool = true;
        while (!is_left)
        {
            // move_buttons is read anew each frame, so buttons that are exchanged meanwhile turn
            // too. Time.Delta keeps the speed at 90 degrees a second whatever the frame rate.
            foreach (map_move_button button in move_buttons) button.circle.Rotation += circle_turn * Time.Delta;
            yield return Wait.NextFrame;
        }
        map_select_circle_rotation_bool = false;
    }

    /// <summary>They grow out of the ground, once the view has arrived.</summary>
    IEnumerator<Wait> map_select_circle_show()
    {
        // Shrunk before the wait, or the circles would stand at their old size while the view
        // slides in.
        circles_scale(0);
        if (map_first_move_bool) yield return wait_05;

        for (float scale = 0; scale < 1;)
        {
            // Full size takes 1 / 5 = 0.2 seconds. The cap makes the last step land on exactly 1,
            // which is applied before the loop ends.
            scale = Math.Min(1, scale + 5 * Time.Delta);
            circles_scale(scale);
            yield return Wait.NextFrame;
        }

        void circles_scale(float scale)
        {
            foreach (map_move_button button in move_buttons) button.circle.Scale = new(scale);
        }
    }
}
