using Engine;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Input;
using Microsoft.Xna.Framework.Input.Touch;

namespace Desktop;

/// <summary>Hands keyboard, typed text, mouse and pad to the game.</summary>
sealed class InputReader
{
    const float wheelNotch = 120;
    const float padInUse = 0.3f;             // a stick at rest is never quite in the middle

    // Letters, digits and arrows have the same names on both sides.
    static readonly Dictionary<Keys, Key> keys = new(Enum.GetValues<Key>()
        .Where(key => key != Key.None && Enum.IsDefined(typeof(Keys), key.ToString())).Select(key => KeyValuePair.Create(Enum.Parse<Keys>(key.ToString()), key)))
    {
        [Keys.Back] = Key.Backspace,
        [Keys.LeftShift] = Key.Shift, [Keys.RightShift] = Key.Shift,
        [Keys.LeftControl] = Key.Control, [Keys.RightControl] = Key.Control,
    };

    static readonly (Buttons From, Key To)[] buttons =
    [
        (Buttons.A, Key.Space), (Buttons.X, Key.D1), (Buttons.Y, Key.D2), (Buttons.B, Key.D3), (Buttons.Start, Key.Escape),
        (Buttons.B, Key.Back), (Buttons.DPadLeft, Key.Left), (Buttons.DPadRight, Key.Right), (Buttons.DPadUp, Key.Up), (Buttons.DPadDown, Key.Down),
    ];

    readonly TextEntry textEntry = new();
    readonly MouseTaps taps = new();
    GamePadState padBefore;
    int wheelBefore = Mouse.GetState().ScrollWheelValue;

    public InputReader(Microsoft.Xna.Framework.GameWindow window)
    {
        // Events, not states: a key may go down and up again within one frame.
        window.KeyDown += (_, pressed) =>
        {
            if (!keys.TryGetValue(pressed.Key, out Key key)) return;
            Input.UsesPad = Input.UsesTouch = false;
            if (key == Key.F11 && !Input.IsHeld(key)) FullScreenAsked?.Invoke();
            Input.Press(key);
        };
        window.KeyUp += (_, released) =>
        {
            if (keys.TryGetValue(released.Key, out Key key)) Input.Release(key);
        };
        window.TextInput += (_, typed) =>
        {
            if (!char.IsControl(typed.Character)) Input.Typed += typed.Character;
        };
    }

    public event Action? FullScreenAsked;

    public void Read(Rectangle picture, bool focused)
    {
        textEntry.Follow(InputField.Focused, picture);
        if (TouchPanel.GetState().Count > 0) Input.UsesTouch = true;         // a finger moves the mouse as well
        MouseState mouse = Mouse.GetState();
        Input.Pointer = Letterbox.ToCanvas(mouse.Position, picture);
        bool held = focused && mouse.LeftButton == ButtonState.Pressed, tapped = taps.Take() && focused;
        if (held || tapped) Input.UsesPad = false;
        if (tapped) Input.PointerDown = true;
        Input.PointerDown = held;
        if (focused) Input.Wheel += (mouse.ScrollWheelValue - wheelBefore) / wheelNotch;
        wheelBefore = mouse.ScrollWheelValue;

        GamePadState pad = focused ? GamePad.GetState(PlayerIndex.One) : default;
        Input.PadMove = new(pad.ThumbSticks.Left.X, pad.ThumbSticks.Left.Y);
        Input.PadAim = new(pad.ThumbSticks.Right.X, pad.ThumbSticks.Right.Y);
        if (Input.PadMove.Length() > padInUse || Input.PadAim.Length() > padInUse) Input.UsesPad = true;
        foreach (var (from, to) in buttons)
        {
            if (pad.IsButtonDown(from) == padBefore.IsButtonDown(from)) continue;
            Input.UsesPad = true;
            if (pad.IsButtonDown(from)) Input.Press(to);
            else Input.Release(to);
        }
        padBefore = pad;

        // Whoever lets go of a key in another window tells only that one.
        if (!focused)
            foreach (Key key in keys.Values) Input.Release(key);
    }
}
