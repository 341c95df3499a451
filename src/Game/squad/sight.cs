namespace Game;

/// <summary>
/// What the player sees of a stage, as the rules know it. They never ask the window, so a battle is the same in every one:
/// monsters come and go beyond the widest picture, and what bounces off its edges takes those of an ordinary one.
/// </summary>
public static class sight
{
    const float ordinary_aspect = 2;
    const float full_size = 490, half_a_monster = 60;
    public const float widest_half = full_size * View.WidestAspect, ordinary_half = full_size * ordinary_aspect;
    const float reach = widest_half + half_a_monster;
    const float edge = 0.9f;                                 // of the way from the middle of the picture

    static float middle => game.camera_obj.X + control.picture.aside;

    /// <summary>Beyond these two nobody is seen.</summary>
    public static float left => middle - reach;
    public static float right => middle + reach;
    public static bool holds(float x) => x > left && x < right;

    /// <summary>1 for places at the right edge of the picture or beyond, -1 for the left, 0 for those well in view.</summary>
    public static int side_of(float x) => is_beyond(x - middle, ordinary_aspect) ? Math.Sign(x - middle) : 0;

    public static bool is_at_edge(Vector3 place) => side_of(place.X) != 0 || is_beyond(place.Y - game.camera_obj.Y, 1);

    /// <summary>The leader has left the middle of the picture, and the camera follows.</summary>
    public static (bool x, bool y) band_left(Vector3 leader, float band) =>
        (MathF.Abs(leader.X - game.camera_obj.X) >= band * size * ordinary_aspect, MathF.Abs(leader.Y - game.camera_obj.Y) >= band * size);

    static float size => control.battle_camera.Size;
    static bool is_beyond(float way, float aspect) => MathF.Abs(way) >= edge * size * aspect;
}
