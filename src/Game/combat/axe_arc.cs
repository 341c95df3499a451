/*
 * Draws a fading trail behind each active arm of an axe_rotation, reading its radius, arm angles
 * and turn direction anew on each draw, so nothing is stored between frames.
 */
namespace Game;

/// <summary>The bright arc that axes leave in the air on their way around a hunter.</summary>
public sealed class axe_arc : Visual
{
    const int pieces = 9;
    const float step = 7, thickness = 26, brightness = 0.5f;     // degrees, units, at the blade

    static readonly Picture light = Pictures.Find("white");

    public axe_rotation axe = null!;                         // set by the scene

    public override bool IsEmpty => axe.circle_radius <= 0;

    public override void Draw(DrawList list)
    {
        // A piece is as long as its 7 degrees of circle plus 6% overlap to hide seams: at radius
        // 100, about 12.2 becomes 13.
        float radius = axe.circle_radius, length = radius * step * (MathF.PI / 180) * 1.06f;
        Matrix3x2 place = Object.World;
        for (int arm = 0; arm < axe.axe_obj_col.Length; arm++)
        {
            if (!axe.axe_obj_col[arm].Active) continue;

            for (int piece = 0; piece < pieces; piece++)
            {
                // Subtracting along turns_to puts pieces behind the blade, centred 3.5, 10.5 up to
                // 59.5 degrees back; left falls from 1 to 1/9.
                float left = 1 - piece / (float)pieces, angle = (axe.axe_obj_col[arm].Rotation - axe.turns_to * step * (piece + 0.5f)) * (MathF.PI / 180);
                (float sin, float cos) = MathF.SinCos(angle);
                Matrix3x2 part = Matrix3x2.CreateScale(thickness * left / light.Width, length / light.Height)
                    * Matrix3x2.CreateRotation(angle) * Matrix3x2.CreateTranslation(cos * radius, sin * radius);
                // The radius is in the axes' own units, so place must come last to apply the
                // object's scale.
                list.Add(light, part * place, Color.WithAlpha(brightness * left * left), additive: true);
            }
        }
    }

    protected override void Copied() => axe = Object.Get<axe_rotation>()!;
}
