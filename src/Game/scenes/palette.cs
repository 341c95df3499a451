namespace Game;

/// <summary>The colours of the interface.</summary>
public static class palette
{
    public static readonly Color night = Color.Hex("#120d24"), shade = night.WithAlpha(0.72f), quiet = Color.Hex("#cfc8f2"), cream = Color.Hex("#ffe9b0");
    public static readonly Color healthy = Color.Hex("#58c94e"), danger = Color.Hex("#ff6a3d");

    /// <summary>The light in the rooms behind the screens: low, so that texts stand out.</summary>
    public static readonly Color room = Color.Hex("#b8b2c4");
}
