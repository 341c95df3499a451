namespace Game;

/// <summary>The zone map: the board of a run, its screen with the squad's car, and what the cells do when the car drives into them.</summary>
public sealed partial class map_script : screen_script
{
    /// <summary>Token of the cell that is being entered and fought, or a mode's name for its battle.</summary>
    public static string map_select_string = "";

    /// <summary>From the car's cell to the one being entered.</summary>
    public static int car_move_x, car_move_y;

    public int car_now_pos_x = map_cell.start.x, car_now_pos_y = map_cell.start.y;

    map_cell car => new(car_now_pos_x, car_now_pos_y);
    map_cell target => car + new map_cell(car_move_x, car_move_y);

    public override void Created()
    {
        map_select_string = "";
        (car_move_x, car_move_y) = (0, 0);
    }

    public override void FirstFrame()
    {
        foreach (SceneObject shown in (ReadOnlySpan<SceneObject>)[map_clear_pop, canvas_map, map_select_pop, clear_move_btn_set_obj]) shown.Active = false;
        auto_on_off_click("off");
        StartRoutine(map_car_drop_obj_install_delay_corou());
    }

    void car_pos_read() => (car_now_pos_x, car_now_pos_y) = map_cell.parse(car_now_pos_string);

    /// <summary>The car arrives on the cell that it was sent to. Nothing is stored yet.</summary>
    public void car_pos_update()
    {
        (car_now_pos_x, car_now_pos_y) = target;
        car_now_pos_string = car.ToString();
    }
}
