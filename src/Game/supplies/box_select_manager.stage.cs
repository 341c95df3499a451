namespace Game;

/// <summary>
/// The boxes on the street: they hop out of the ground together, fly apart into a row, and raise their panels of light.
/// </summary>
public sealed partial class box_select_manager
{
    const float street_y = -50;
    const float near = 300, far = 600;                       // places in the row

    /// <summary>Half the width of the row with its panels, how high they rise with the bag's button above them, and the room for the button that opens one.</summary>
    public const float row_half = far + 130, row_height = 520, row_below = 35;

    const float spread_rate = 5, arrived = 5;
    const float reading_seconds = 7;                         // the picture turns to the row for so long

    static readonly int[] hop = [16, 12, 8, 5, 3, 2, 1];

    // ---- set by the scene

    public SceneObject box_obj = null!, exit_obj = null!, box_re_btn_stage = null!;
    public Collider exit_obj_BoxCollider2D = null!;
    public Particles box_show_ParticleSystem = null!;

    /// <summary>Where the boxes of the same numbers stand.</summary>
    public readonly choice_stand[] stands = new choice_stand[box_count + 1];

    Routine box_show_routine, box_text_bg_routine, exit_ani_routine, explain_routine;

    /// <summary>The leader is about to explain the boxes: a new player must not leave before.</summary>
    public bool will_explain => explain_routine.Running;

    IEnumerable<choice_stand> shown_stands => stands.Skip(1).Take(show_num);

    /// <summary>The leader stands before boxes of which he can still have one, or they are just coming.</summary>
    public bool is_choosing => cards_routine.Running || box_show_routine.Running
        || box_obj.Active && MathF.Abs(game.man_1_obj.X - box_obj.X) < row_half
            && Enumerable.Range(1, show_num).Any(number => !stands[number].is_taken && (boxes[number].is_free || boxes[number].cost <= game.power_point_now));

    /// <summary>Ends the offer, cards that are still to come too.</summary>
    public void box_obj_hide()
    {
        cards_routine.Stop();
        box_show_routine.Stop();
        box_text_bg_routine.Stop();
        exit_ani_routine.Stop();
        box_obj.Active = exit_obj.Active = false;
    }

    /// <summary>A leader who walked up to a box while nothing could be opened need not step back first.</summary>
    public void boxes_meet_again()
    {
        foreach (Collider shape in shown_stands.Select(static stand => stand.BoxCollider2D).Where(static shape => shape.Enabled))
        {
            shape.Enabled = false;
            shape.Enabled = true;
        }
    }

    void stage_boxes_show()
    {
        for (int i = 1; i <= box_count; i++) stands[i].close(boxes[i], shown: i <= show_num);
        box_re_btn_stage.Active = false;
        box_show_routine = StartRoutine(box_show_corou());
        if (tutorial_script.tutorial_bool && clear_map_int == 1 && game.tutorial_chk_int == 1) explain_routine = StartRoutine(boxes_explain_corou());
    }

    /// <summary>The first victory is seen before anybody speaks, and who has come with it is introduced.</summary>
    IEnumerator<Wait> boxes_explain_corou()
    {
        yield return wait_05;
        yield return win_show.is_seen;
        yield return wait_01;
        if (game_state == states.battle) game.tutorial_manager_tutorial_script.tutorial_force_next(18);
    }

    IEnumerator<Wait> box_show_corou()
    {
        yield return wait_05;

        sounds.dash_sound_play();
        SceneObject reward = ui.box_obj.Object;
        box_obj.Position = reward.Active ? reward.Position : new(game.camera_obj.X, street_y, street_y);
        reward.Active = false;
        box_obj.Active = true;
        box_show_ParticleSystem.Play();
        control.picture.look_at(box_obj, reading_seconds);
        foreach (int step in hop)
        {
            box_obj.Y += step;
            yield return wait_0016;
        }
        yield return wait_01;
        foreach (int step in hop.Reverse())
        {
            box_obj.Y -= step;
            yield return wait_0016;
        }
        box_show_ParticleSystem.Play();

        for (; stands[1].Object.X >= arrived - near; spread(near, near)) yield return Wait.NextFrame;
        sounds.robot_rise_play();
        if (show_num > tutorial_boxes)
            for (; stands[1].Object.X >= arrived - far; spread(far, near)) yield return Wait.NextFrame;

        // Their panels rise where the words of the win stand.
        while (win_show.win_show_singleton.place.Active) yield return Wait.NextFrame;

        if (map_script.map_select_string != "monster_gate") exit_ani_routine = StartRoutine(exit_ani_corou());
        else ui.StartRoutine(ui.clear_btn_show_delay());      // the nest stands in the exit's place
        supplies.supply_item_get_count();
        for (int i = 1; i <= show_num; i++)
        {
            box_set(boxes[i]);
            stands[i].fill(boxes[i]);
        }
        box_text_bg_routine = StartRoutine(box_text_bg_corou());
    }

    /// <summary>From left to right they stand as 1 4 3 5 2, or as 1 3 2.</summary>
    void spread(float outer, float inner)
    {
        ReadOnlySpan<float> places = [0, -outer, outer, 0, -inner, inner];
        for (int i = 1; i <= box_count; i++) stands[i].Object.X = Ease.Toward(stands[i].Object.X, places[i], spread_rate * Time.Delta);
    }

    /// <summary>The panels grow a little too large, settle, and pulse as long as they are there. Only settled ones can be taken.</summary>
    IEnumerator<Wait> box_text_bg_corou()
    {
        const float swollen = 1.6f, full = choice_panel.full, near_enough = 0.01f, settle_rate = 5;
        foreach (choice_stand stand in shown_stands) stand.grow_rate = Rng.LooksRange(7, 10);
        while (shown_stands.Any(static stand => stand.panel.scale < swollen - near_enough))
        {
            foreach (choice_stand stand in shown_stands) stand.grow(swollen, stand.grow_rate);
            yield return Wait.NextFrame;
        }

        foreach (choice_stand stand in shown_stands) stand.panel.text.Active = true;
        while (stands[1].panel.scale > full + near_enough)
        {
            foreach (choice_stand stand in shown_stands) stand.grow(full, settle_rate);
            yield return Wait.NextFrame;
        }
        foreach (choice_stand stand in shown_stands) stand.open();
        box_re_btn_stage.Active = box_re_count > 0;

        for (float time = 0; ; time += Time.Delta)
        {
            Color light = Color.White.WithAlpha(soft_pulse.between(0.9f, 1, time));
            foreach (choice_stand stand in shown_stands) stand.panel.light.Color = light;
            yield return Wait.NextFrame;
        }
    }

    /// <summary>The way on slides in at the right end of the row.</summary>
    IEnumerator<Wait> exit_ani_corou()
    {
        const float above_boxes = 40, beside_three = 700, beside_five = 1000;
        float exit_target_pos_x = show_num > tutorial_boxes ? beside_five : beside_three;
        exit_obj_BoxCollider2D.Enabled = false;
        exit_obj.Position = new(stands[2].Object.X, above_boxes, above_boxes);
        exit_obj.Active = true;
        for (; exit_obj.X <= exit_target_pos_x - arrived; exit_obj.X = Ease.Toward(exit_obj.X, exit_target_pos_x, spread_rate * Time.Delta)) yield return Wait.NextFrame;
        exit_obj_BoxCollider2D.Enabled = true;
    }
}
