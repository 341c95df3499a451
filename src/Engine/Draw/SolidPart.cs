namespace Engine;

/// <summary>The largest upright rectangle of a picture without a hole, in 255ths of its width and height from the top left; empty for none.</summary>
public readonly record struct SolidPart(byte Left, byte Top, byte Right, byte Bottom)
{
    const float whole = 255;

    /// <summary>Rounded to the inside.</summary>
    public static SolidPart Of(float left, float top, float right, float bottom) =>
        new((byte)MathF.Ceiling(left * whole), (byte)MathF.Ceiling(top * whole), (byte)(right * whole), (byte)(bottom * whole));

    public bool IsEmpty => Left >= Right || Top >= Bottom;

    internal (float Left, float Top, float Right, float Bottom) Shares => (Left / whole, Top / whole, Right / whole, Bottom / whole);
}
