namespace Game;

/// <summary>
/// Light that swells and fades slowly. Areas that flicker more than three times a second are dangerous for some players:
/// whatever is larger than a word or a spark pulses by this.
/// </summary>
public static class soft_pulse
{
    public const float a_second = 2.5f;

    /// <summary>From the first value to the second and back.</summary>
    public static float between(float from, float to, float seconds) =>
        float.Lerp(from, to, (1 - MathF.Cos(seconds * a_second * MathF.Tau)) / 2);
}
