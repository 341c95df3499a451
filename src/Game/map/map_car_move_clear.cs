namespace Game;

/// <summary>The icon of one map cell; a tap sends the car there over cleared cells.</summary>
public sealed class map_car_move_clear : SceneScript
{
    [to_come] public void map_car_move_click() { }
}
