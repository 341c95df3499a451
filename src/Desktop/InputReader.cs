using Engine;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Input;

namespace Desktop;

/// <summary>Hands keyboard, typed text, mouse and pad to the game.</summary>
sealed class InputReader
{
    const float wheelNotch = 120;

    // Letters, digits and arrows have the same names on both sides.
    static readonly (Keys From, Key To)[] keys =
    [
        .. Enum.GetValues<Keys>().Where(key => Enum.IsDefined(typeof(Key), key.ToString())).Select(key => (key, Enum.Parse<Key>(key.ToString()))),
        (Keys.Back, Key.Backspace), (Keys.LeftShift, Key.Shift), (Keys.LeftControl, Key.Control),
    ];

    static readonly (Buttons From, Key To)[] buttons =
    [
        (Buttons.A, Key.Space), (Buttons.X, Key.D1), (Buttons.Y, Key.D2), (Buttons.B, Key.D3), (Buttons.Start, Key.Escape), (Buttons.Back, Key.Escape),
    ];

    readonly HashSet<Key> down = [];
    int wheelBefore = Mouse.GetState().ScrollWheelValue;

    public InputReader(Microsoft.Xna.Framework.GameWindow window)
    {
        window.TextInput += (_, typed) =>
        {
            if (!char.IsControl(typed.Character)) Input.Typed += typed.Character;
        };
    }

    public event Action? FullScreenAsked;

    public void Read(Rectangle picture, bool focused)
    {
        KeyboardState keyboard = focused ? Keyboard.GetState() : default;
        GamePadState pad = focused ? GamePad.GetState(PlayerIndex.One) : default;
        MouseState mouse = Mouse.GetState();

        down.Clear();
        foreach (var (from, to) in keys)
            if (keyboard.IsKeyDown(from)) down.Add(to);
        foreach (var (from, to) in buttons)
            if (pad.IsButtonDown(from)) down.Add(to);
        if (down.Contains(Key.F11) && !Input.IsHeld(Key.F11)) FullScreenAsked?.Invoke();
        foreach (var (_, key) in keys)
        {
            if (down.Contains(key)) Input.Press(key);
            else Input.Release(key);
        }

        Input.Pointer = Letterbox.ToCanvas(mouse.Position, picture);
        Input.PointerDown = focused && mouse.LeftButton == ButtonState.Pressed;
        Input.Wheel += (mouse.ScrollWheelValue - wheelBefore) / wheelNotch;
        wheelBefore = mouse.ScrollWheelValue;
        Input.PadMove = new(pad.ThumbSticks.Left.X, pad.ThumbSticks.Left.Y);
        Input.PadAim = new(pad.ThumbSticks.Right.X, pad.ThumbSticks.Right.Y);
    }
}
