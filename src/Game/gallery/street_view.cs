/*
 * Draws forty glowing sprites along a sine wave on a blue background, a still scene with no
 * scripts of its own.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>A street in the evening sun.</summary>
static class street_view
{
    public static void show(gallery_options options) => gallery.scene("street", root =>
    {
        new SceneObject("camera", root).Add<Camera>().Background = Color.Hex("#4f86a8");
        for (int i = 0; i < 40; i++)
        {
            // x runs from -800 to 760; the sine takes i as radians, so heights stay within 200.
            var glow = new SceneObject("glow", root) { Position = new(i * 40 - 800, 200 * MathF.Sin(i), 0) };
            glow.Add(new Sprite(i % 2 == 0 ? "disc" : "glow") { Color = Color.Hex("#ffb84a") });
        }
    });
}
