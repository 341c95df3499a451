namespace Game;

/// <summary>A reward that jumps out of the map's car and flies to its counter.</summary>
public sealed class map_car_drop : SceneScript
{
    [to_come] public void item_drop(float x, float y, float z, string what, string state) { }
    public void hide_obj() => Object.Active = false;
}
