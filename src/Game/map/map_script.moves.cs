namespace Game;

/// <summary>Where the car can go: the twelve moves around it, and the free ride over what has been cleared.</summary>
public sealed partial class map_script
{
    const float travel_seconds = 0.5f;

    public readonly List<map_move_button> move_buttons = [];         // in the order of map_move.all
    public SceneObject move_set_obj = null!;                         // follows the car; set by the scene

    /// <summary>The chosen move, as "1,0".</summary>
    public string map_string = "";

    /// <summary>The car is on its way.</summary>
    bool force_clear_move_bool;

    /// <summary>What waits where the car is going belongs to the squad that drives: nobody else may take its place meanwhile.</summary>
    public bool is_driving => canvas_map.Active && force_clear_move_bool;

    // ---- what is offered

    /// <summary>Offers the moves from the car's cell, once the car has had time to arrive.</summary>
    IEnumerator<Wait> map_location_set_corou(float seconds)
    {
        foreach (map_move_button button in move_buttons) button.offer(false);
        yield return Wait.Seconds(seconds);

        move_set_obj.Position = place_of(car);
        foreach (map_move_button button in move_buttons) button.offer(board != null && button.move.is_offered(board, car));
        map_rotation_particle_chk();
    }

    /// <summary>Shows the circles again, after whatever covered the map has gone.</summary>
    public void map_rotation_particle_chk()
    {
        foreach (map_move_button button in move_buttons) button.circle.Active = button.is_offered;
        StartRoutine(map_select_circle_show());
        StartRoutine(map_select_circle_corou());
    }

    /// <param name="way">From the car.</param>
    public bool is_cleared(map_cell way) => board == null || map_token.is_cleared(board[car + way]);

    // ---- one move

    /// <param name="offset">As "0,-2": two up.</param>
    public void map_click(string offset)
    {
        if (force_clear_move_bool) return;                   // what waits where the car is going comes first

        map_cell way = map_cell.parse(offset);
        map_move move = map_move.all.First(move => move.way == way);
        if (move.is_blocked(board!, car))
        {
            sounds.warning_sound_play();
            StartRoutine(wall_no_way_corou(icon_at(move.through(car)).sign));
            return;
        }

        map_string = offset;
        (car_move_x, car_move_y) = (way.x, way.y);
        map_select_string = "";
        ui.canvas_open("map_select");
        // Nothing opens while rewards are on their way to the counters.
        if (map_select_string == "") map_select_close();
    }

    IEnumerator<Wait> wall_no_way_corou(Image sign)
    {
        for (int blink = 0; blink < 3; blink++)
        {
            sign.Color = color_alpha_05;
            yield return wait_005;
            sign.Color = color_alpha_1;
            yield return wait_005;
        }
    }

    // ---- the free ride

    /// <summary>A tapped cell, or a neighbour of it, that has been cleared.</summary>
    public void travel_to(map_cell tapped)
    {
        map_cell[] near = [new(0, 0), new(1, 0), new(-1, 0), new(0, 1), new(0, -1), new(1, 1), new(1, -1), new(-1, 1), new(-1, -1)];
        foreach (map_cell goal in near.Select(way => tapped + way))
            if (goal.is_inside && map_token.kind(board?[goal] ?? "") == map_token.cleared)
            {
                car_move_anywhere(goal);
                return;
            }
    }

    public void car_move_anywhere(map_cell goal)
    {
        if (force_clear_move_bool) return;

        map_cell way = goal - car;
        (car_move_x, car_move_y) = (way.x, way.y);
        StartRoutine(car_move_anywhere_corou());
    }

    IEnumerator<Wait> car_move_anywhere_corou()
    {
        force_clear_move_bool = true;
        map_scroll.Zooms = false;
        sounds.roket_shot_play();
        car_pos_update();
        Vector3 goal = car_arrives();

        float alpha = 1;
        for (float time = Time.Delta; time <= travel_seconds; time += Time.Delta)
        {
            alpha = time < travel_seconds / 2 ? Ease.Toward(alpha, 0, 4 * time) : Ease.Toward(alpha, 1, time);
            car_look.alpha_set(alpha);
            car_map_obj.Position = Ease.Toward(car_map_obj.Position, goal, 2 * time);
            yield return Wait.NextFrame;
        }
        car_look.alpha_set(1);
        drive_end(goal);
    }

    /// <summary>The light and the next moves wait where the car is going.</summary>
    Vector3 car_arrives()
    {
        mask_black.Position = place_of(car);
        StartRoutine(map_location_set_corou(0.2f));
        StartRoutine(mask_black_ani_start());
        StartRoutine(view_follow_corou());
        return place_of(car);
    }

    void drive_end(Vector3 goal)
    {
        map_scroll.Zooms = true;
        car_map_obj.Position = goal;
        force_clear_move_bool = false;
    }
}
