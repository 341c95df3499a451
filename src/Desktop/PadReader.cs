using Engine;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Input;

namespace Desktop;

/// <summary>Hands sticks and buttons of the first pad to the game, whichever place the system gave it.</summary>
sealed class PadReader
{
    const float padInUse = 0.3f;             // a stick at rest is never quite in the middle

    static readonly (Buttons From, Key To)[] buttons =
    [
        (Buttons.A, Key.Space), (Buttons.X, Key.PadX), (Buttons.Y, Key.PadY), (Buttons.B, Key.Back),
        (Buttons.RightShoulder, Key.E), (Buttons.Start, Key.Escape),
        (Buttons.DPadLeft, Key.Left), (Buttons.DPadRight, Key.Right), (Buttons.DPadUp, Key.Up), (Buttons.DPadDown, Key.Down),
    ];

    GamePadState before;

    public void Read(bool focused)
    {
        GamePadState pad = focused ? First() : default;
        Input.PadMove = new(pad.ThumbSticks.Left.X, pad.ThumbSticks.Left.Y);
        Input.PadAim = new(pad.ThumbSticks.Right.X, pad.ThumbSticks.Right.Y);
        if (Input.PadMove.Length() > padInUse || Input.PadAim.Length() > padInUse) Input.UsesPad = true;
        foreach (var (from, to) in buttons)
        {
            if (pad.IsButtonDown(from) == before.IsButtonDown(from)) continue;
            Input.UsesPad = true;
            if (pad.IsButtonDown(from)) Input.Press(to);
            else Input.Release(to);
        }
        before = pad;
    }

    // The usual dead zone cuts each axis by itself, which bends every angle toward the nearest axis.
    static GamePadState First()
    {
        for (int place = 0; place < GamePad.MaximumGamePadCount; place++)
            if (GamePad.GetState(place, GamePadDeadZone.Circular) is { IsConnected: true } pad) return pad;
        return default;
    }
}
