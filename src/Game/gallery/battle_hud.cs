/*
 * Draws a battle's interface on a canvas under the given root: leader panel, wave, currency
 * counters, pause button and two sticks. The figures are fixed and the button's handler is empty,
 * so the result serves for looking at and for drawing load, as in crowd_view.
 */
using Engine;

namespace Game;

/// <summary>The interface of a battle, filled with made-up figures.</summary>
static class battle_hud
{
    public static void build(SceneObject root)
    {
        Canvas canvas = root.Canvas("hud", order: 100);

        Image leader = canvas.Image("leader", "ui/panel/glass", 206, -52, 316, 64, Anchor.TopLeft);
        leader.Label("name", "MIRA", -28, 12, 130, size: 20, align: Align.Left);
        leader.Label("hp", "1,284 / 1,600", 68, 12, 140, size: 15, align: Align.Right);
        leader.Image("bar", "ui/bar/frame", 20, -13, 232, 22);
        Image life = leader.Image("life", "ui/bar/green", 20, -13, 224, 15);
        // Matches the text above: 1,284 of 1,600 is about 0.8.
        life.Fill = 0.8f;

        Image wave = canvas.Image("wave", "ui/panel/glass", 0, -42, 320, 46, Anchor.Top);
        wave.Label("text", "WAVE 7", size: 22, color: Color.Hex("#ffe08a"));

        counter("gold", "12,480", -310);
        counter("gem", "365", -150);
        canvas.Button("pause", "ui/button_orange/square", static () => { }, -46, -46, 56, 56, "II", 24, Anchor.TopRight);

        canvas.Image("move_ring", "ui/stick/ring", 150, 142, 176, 176, Anchor.BottomLeft);
        // The knob sits 26 right and 12 up from its ring's centre, as if the stick were being
        // pushed.
        canvas.Image("move_knob", "ui/stick/knob", 176, 154, 78, 78, Anchor.BottomLeft);
        canvas.Image("fire_ring", "ui/stick/fire_ring", -150, 142, 176, 176, Anchor.BottomRight);
        canvas.Image("fire_knob", "ui/stick/fire_knob", -124, 148, 78, 78, Anchor.BottomRight);

        // The x counts from the right edge, hence the negative values; 160 between two panels of
        // width 140 leaves a gap of 20. The icon's name also selects its picture.
        void counter(string icon, string amount, float x)
        {
            Image panel = canvas.Image(icon, "ui/panel/glass", x, -46, 140, 42, Anchor.TopRight);
            panel.Image("icon", $"icons/currency/{icon}", -62, 0, 46, 46);
            panel.Label("amount", amount, 14, 0, 84, size: 20, align: Align.Right);
        }
    }
}
