namespace Game;

/// <summary>One of the twelve cells around the car that can be tapped to go there.</summary>
public sealed class map_move_button(map_move move, Button button, Image image, SceneObject circle)
{
    public readonly map_move move = move;
    public readonly Button button = button;

    /// <summary>The ring that turns on it.</summary>
    public readonly SceneObject circle = circle;

    public bool is_offered { get; private set; }

    public void offer(bool offered)
    {
        is_offered = button.Interactable = button.Object.Active = offered;
        image.Color = offered ? color_alpha_015 : color_alpha_0;
        if (!offered) circle.Active = false;
    }
}
