/*
 * Reads the gate's code from the map string, shows the one of three inputs that suits its kind,
 * and compares the entry with the digits after each press. Control runs from puzzle_lock_open
 * through a click method to open, whose routine drops the lock and opens the door. The keypad
 * opens at once, while dials and toggles pass a second, delayed check. puzzle_ok_bool, set by open
 * and cleared by the next puzzle_lock_open, blocks input and closing in between. The paper's
 * pop-up takes its symbols from the same code through chk_puzzle.
 */
namespace Game;

/// <summary>
/// The code lock of a map's gate, and the paper that tells its code. Codes are typed on a keypad, dialled on four
/// turning buttons, or set on six toggles.
/// </summary>
public sealed partial class puzzle_script : screen_script
{
    const int dials = 4, toggles = 6, clear_key = 100;
    const int arrows = 5, letters = 10;                      // what a dial goes through
    const float panel_below = -500, panel_fallen = -600, panel_away = -800;

    // set by the layout
    public SceneObject map_icon_puzzle_hint = null!;
    public Particles map_icon_puzzle_hint_ParticleSystem = null!;
    public SceneObject puzzle_lock_set_obj = null!, puzzle_lock_obj = null!, puzzle_lock_close_btn = null!;
    public SceneObject puzzle_lock_number_obj = null!, puzzle_lock_string_obj = null!, puzzle_lock_onoff_obj = null!;
    public Particles open_ParticleSystem = null!;
    /// <summary>
    /// One longer than needed, as are the arrays below: places count from 1, as the buttons pass
    /// them, and index 0 stays null. Loops over them therefore start at 1 or use [1..].
    /// </summary>
    public readonly Image[] puzzle_number_input_Image = new Image[dials + 1], puzzle_string_input_Image = new Image[dials + 1];
    public readonly SceneObject[] puzzle_string_btn = new SceneObject[dials + 1];
    public readonly Image[] puzzle_onoff_input_image = new Image[toggles + 1], puzzle_onoff_btn_Image = new Image[toggles + 1];
    public SceneObject puzzle_hint_set_obj = null!, puzzle_hint_obj = null!, puzzle_hint_number = null!, puzzle_hint_ox_updown = null!;
    public readonly Image[] puzzle_Image = new Image[dials + 1], puzzle_Image_ox = new Image[toggles + 1];

    SceneObject lock_paper = null!;
    puzzle_code? code;                                       // of the gate that the map still has
    /// <summary>
    /// The entry in the same form as code.digits, so that the two compare as strings. The keypad
    /// appends to it; dials and toggles rebuild it from values.
    /// </summary>
    string puzzle_input_string_number = "";
    readonly int[] values = new int[toggles + 1];            // of the dials or toggles, from 1
    Routine? lock_rise;
    Routine asks_again;
    bool puzzle_ok_bool;                                     // solved: nothing can be changed any more

    // ---- the gate of the map

    /// <summary>Reads gate and code from the map. The paper's icon shows as long as it can still be of use.</summary>
    public void chk_puzzle()
    {
        code = puzzle_code.find(map_now_string);
        map_icon_puzzle_hint.Active = puzzle_code.is_hint_found(map_now_string);
        if (code == null) return;

        Image[] symbols = code.is_toggled ? puzzle_Image_ox : puzzle_Image;
        // Each digit character is the index of its picture: "1324" puts pictures 1, 3, 2 and 4
        // into places 1 to 4. Places beyond the last digit are emptied, so nothing of an earlier
        // code remains.
        for (int i = 1; i < symbols.Length; i++) symbols[i].Picture = i <= code.digits.Length ? hints(code.kind).sprite_img[code.digits[i - 1] - '0'] : pictures.empty_sprite;
    }

    static sprite_script hints(string kind) => kind switch
    {
        "number" => pictures.puzzle_hint_num_sprite_script,
        "string" => pictures.puzzle_hint_string_sprite_script,
        "arrow" => pictures.puzzle_hint_arrow_sprite_script,
        "oxselect" => pictures.puzzle_hint_ox_sprite_script,
        _ => pictures.puzzle_hint_updown_sprite_script,
    };

    static sprite_script inputs(string kind) => kind switch
    {
        "number" => pictures.puzzle_in_num_sprite_script,
        "string" => pictures.puzzle_in_string_sprite_script,
        "arrow" => pictures.puzzle_in_arrow_sprite_script,
        "oxselect" => pictures.puzzle_in_ox_sprite_script,
        _ => pictures.puzzle_in_updown_sprite_script,
    };

    // ---- the lock

    /// <summary>The leader stands before the lock.</summary>
    public void puzzle_lock_open()
    {
        // Lets go of the stick before its canvas is hidden further down.
        control.variableJoystick.PointerUp();
        puzzle_ok_bool = false;
        puzzle_input_string_number = "";
        sounds.score_up_play();
        // The map may have changed since the last look, so the code is read again before anything
        // is laid out for it.
        chk_puzzle();
        if (code == null)
        {
            door_open();                                     // nobody could know how
            return;
        }

        // Toggles know just 1 and 2 and start at 2, while dials start at 0. The pictures set below
        // have to agree with these values.
        Array.Fill(values, code.is_toggled ? 2 : 0);
        for (int i = 1; i <= dials; i++)
        {
            puzzle_number_input_Image[i].Picture = pictures.empty_sprite;
            puzzle_number_input_Image[i].Color = Color.White;
            puzzle_string_btn[i].Rotation = 0;
            puzzle_string_input_Image[i].Picture = code.kind == "string" ? inputs("string").sprite_img[0] : pictures.empty_sprite;
        }
        // Runs for the other kinds as well; toggle_show then clears the signs, and the value 0 is
        // not used as a picture index.
        for (int i = 1; i <= toggles; i++) toggle_show(i);
        puzzle_lock_number_obj.Active = code.kind == "number";
        puzzle_lock_string_obj.Active = code.kind is "string" or "arrow";
        puzzle_lock_onoff_obj.Active = code.is_toggled;
        lock_paper.Active = puzzle_code.is_hint_found(map_now_string);
        puzzle_lock_set_obj.Active = puzzle_lock_close_btn.Active = true;
        // The keypad is left out; for the other two kinds the focus goes to the first button of
        // the group just shown.
        if (code.kind != "number") Focus.LeadTo((code.is_toggled ? puzzle_onoff_btn_Image[1].Object : puzzle_string_btn[1]).Get<Button>()!);
        ui.canvas_control_ui.Active = false;
        lock_rise = StartRoutine(rise_corou(puzzle_lock_set_obj, puzzle_lock_obj));
    }

    public void puzzle_lock_close()
    {
        // A solved lock is taken away by puzzle_ok_close_corou, which also opens the door; closing
        // by hand would cut that short.
        if (puzzle_ok_bool) return;

        game_state = states.battle;
        sounds.score_up_play();
        puzzle_lock_set_obj.Active = false;
        ui.canvas_control_ui.Active = true;
        // Closing twice in a row must not leave two routines waiting, so the earlier one goes
        // first.
        asks_again.Stop();
        asks_again = game.bg_obj_bg_manager.puzzle_lock_area.StartRoutine(ask_again_corou());
    }

    /// <summary>Whoever still stands before the lock and pushes on toward the gate need not walk back first.</summary>
    static IEnumerator<Wait> ask_again_corou()
    {
        // After a pause it waits for a push to the right, a value above 0, while the battle runs.
        // Without this the lock would come back at once for a leader who merely stands there.
        yield return wait_1;
        while (player_control_script.horizon_joystick_float <= 0 || game_state != states.battle) yield return Wait.NextFrame;

        Collider area = game.bg_obj_bg_manager.puzzle_lock_area.Get<Collider>()!;
        area.Enabled = false;
        area.Enabled = true;                                 // meets him anew
    }

    static IEnumerator<Wait> rise_corou(SceneObject pop, SceneObject panel)
    {
        // Starts from below each time, which also brings back a lock that fell off when it was
        // last solved.
        panel.Position = new(0, panel_below, 0);
        // Each step eases toward 0, so the end is set at 5 short of it and not at 0 itself. Hiding
        // the pop-up ends the rise too.
        while (panel.Y < -5 && pop.Active)
        {
            panel.Position = Ease.Toward(panel.Position, Vector3.Zero, 5 * Time.Delta);
            yield return Wait.NextFrame;
        }
    }

    // ---- input

    /// <param name="num">A digit, or 100 to begin again.</param>
    public void puzzle_number_click(int num)
    {
        if (puzzle_ok_bool) return;

        gun_sounds.cock_sound_play("pistol");
        if (num == clear_key)
        {
            puzzle_input_string_number = "";
            foreach (Image place in puzzle_number_input_Image[1..]) place.Picture = pictures.empty_sprite;
        }
        else if (puzzle_input_string_number.Length < dials)
        {
            // The digit is appended first, so the new length is also the place of its picture: the
            // first digit goes to place 1. Further digits are ignored once four are there, until
            // the entry is cleared.
            puzzle_input_string_number += num;
            puzzle_number_input_Image[puzzle_input_string_number.Length].Picture = inputs("number").sprite_img[num];
        }
        if (is_right) open();
        // Red digits tell that they must go before others can come.
        bool is_wrong = puzzle_input_string_number.Length == dials && !is_right;
        // Runs after a clearing too, when the length is 0, and so turns the places white again.
        foreach (Image place in puzzle_number_input_Image[1..]) place.Color = is_wrong ? color_red : Color.White;
    }

    /// <summary>Turns a dial on by one.</summary>
    public void puzzle_string_click(int num)
    {
        if (puzzle_ok_bool || code == null) return;

        gun_sounds.cock_sound_play("pistol");
        int places = code.kind == "arrow" ? arrows : letters;
        // Goes round from the last place to 0: an arrow dial counts 0 to 4, a letter dial 0 to 9.
        values[num] = (values[num] + 1) % places;
        // Ten letters make a full turn in steps of 36 degrees, so value 3 stands at -108. Arrows
        // move by quarter turns, so value 4 is at -360 and looks turned like value 0; the picture
        // beside it tells them apart.
        puzzle_string_btn[num].Rotation = values[num] * (code.kind == "arrow" ? -90 : -36);
        puzzle_string_input_Image[num].Picture = inputs(code.kind).sprite_img[values[num]];
        input_set(dials);
    }

    public void puzzle_updown_click(int num)
    {
        if (puzzle_ok_bool || code == null) return;

        gun_sounds.cock_sound_play("pistol");
        values[num] = values[num] == 1 ? 2 : 1;
        toggle_show(num);
        input_set(toggles);
    }

    void toggle_show(int num)
    {
        // False without a code as well. The button then gets picture 2 and the sign is emptied,
        // whatever is in values.
        bool is_toggled = code is { is_toggled: true };
        puzzle_onoff_btn_Image[num].Picture = pictures.puzzle_onoff_btn_sprite_script.sprite_img[is_toggled ? values[num] : 2];
        puzzle_onoff_input_image[num].Picture = is_toggled ? inputs(code!.kind).sprite_img[values[num]] : pictures.empty_sprite;
    }

    void input_set(int count)
    {
        // Leaves out the unused index 0. With count 4, the values 1, 3, 2, 4 become "1324".
        puzzle_input_string_number = string.Concat(values[1..(count + 1)]);
        // Each press that completes the code starts its own delay, so several can be under way
        // together.
        if (is_right) StartRoutine(ok_delay_corou());
    }

    bool is_right => code != null && puzzle_input_string_number == code.digits;

    /// <summary>A dial that only passes the right place opens nothing.</summary>
    IEnumerator<Wait> ok_delay_corou()
    {
        yield return wait_03;
        // Everything is asked again, because during the delay the dial may have moved on, another
        // delay may have opened the lock, or the player may have closed it.
        if (is_right && !puzzle_ok_bool && puzzle_lock_set_obj.Active) open();
    }

    // ---- the gate opens

    void open()
    {
        // Set first, so that neither a press nor the close button can interfere while the routine
        // runs.
        puzzle_ok_bool = true;
        puzzle_lock_close_btn.Active = false;
        sounds.alarm_play();
        sounds.box_open_play();
        open_ParticleSystem.Play();
        StartRoutine(puzzle_ok_close_corou());
    }

    /// <summary>The lock falls off, and the door opens for whoever still stands before it.</summary>
    IEnumerator<Wait> puzzle_ok_close_corou()
    {
        yield return wait_05;
        yield return wait_02;

        // A rise still under way would pull the panel up while the loop below pulls it down, and
        // neither might reach its end.
        lock_rise?.Stop();                                   // the code may be faster than the lock
        // The target of -800 lies beyond the end at -600, so the easing passes that mark while
        // still moving. The loop also ends when the gate is gone, for instance with a change of
        // stage.
        while (puzzle_lock_set_obj.Active && puzzle_lock_obj.Y > panel_fallen && game.bg_obj_bg_manager.is_gate_here)
        {
            puzzle_lock_obj.Position = Ease.Toward(puzzle_lock_obj.Position, new Vector3(0, panel_away, 0), 5 * Time.Delta);
            yield return Wait.NextFrame;
        }
        puzzle_lock_set_obj.Active = false;
        // The gate is asked for once more, since the loop above may have ended because it was no
        // longer there.
        if (game.bg_obj_bg_manager.is_gate_here) door_open();
    }

    static void door_open()
    {
        bg_manager stage = game.bg_obj_bg_manager;
        // Both go before the door opens: the area that brings up the lock, and the paper that has
        // served its purpose.
        stage.puzzle_lock_area.Active = stage.puzzle_hint_battle_obj.Active = false;
        stage.door_open();
    }

    // ---- the paper with the code

    public void map_select_pop_puzzle_hint_open()
    {
        control.variableJoystick.PointerUp();
        sounds.score_up_play();
        chk_puzzle();
        puzzle_hint_number.Active = code is { is_toggled: false };
        // Exactly one of the two groups shows: four symbols for typed and dialled codes, six for
        // toggled ones.
        puzzle_hint_ox_updown.Active = !puzzle_hint_number.Active;
        puzzle_hint_set_obj.Active = true;
        StartRoutine(rise_corou(puzzle_hint_set_obj, puzzle_hint_obj));
        ui.canvas_control_ui.Active = false;
    }

    public void map_select_pop_puzzle_hint_close()
    {
        sounds.score_up_play();
        puzzle_hint_set_obj.Active = false;
        // The paper can be opened from three places. Over the map, the map is refreshed; in battle
        // the controls return, except when the lock still stands beneath and needs them hidden.
        if (game.map_manager_map_script.canvas_map.Active) game.map_manager_map_script.map_rotation_particle_chk();
        else if (game_state == states.battle && !puzzle_lock_set_obj.Active) ui.canvas_control_ui.Active = true;
    }

    public void puzzle_hint_first_get()
    {
        sounds.skill_act_play();
        // Switched on directly, without reading the map; the next chk_puzzle decides again from
        // the map string.
        map_icon_puzzle_hint.Active = true;
        map_icon_puzzle_hint_ParticleSystem.Play();
    }
}
