using Engine;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Input;
using Microsoft.Xna.Framework.Input.Touch;

namespace Desktop;

/// <summary>Hands keyboard, typed text, mouse and pad to the game.</summary>
sealed class InputReader
{
    const float wheelNotch = 120;

    // Letters, digits and arrows have the same names on both sides.
    static readonly Dictionary<Keys, Key> keys = new(Enum.GetValues<Key>()
        .Where(key => key != Key.None && Enum.IsDefined(typeof(Keys), key.ToString())).Select(key => KeyValuePair.Create(Enum.Parse<Keys>(key.ToString()), key)))
    {
        [Keys.Back] = Key.Backspace,
        [Keys.LeftShift] = Key.Shift, [Keys.RightShift] = Key.Shift,
        [Keys.LeftControl] = Key.Control, [Keys.RightControl] = Key.Control,
    };

    readonly TextEntry textEntry = new();
    readonly MouseTaps taps = new();
    readonly PadReader pad = new();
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
        (bool tapped, Point? place) = taps.Take();
        Input.Pointer = Letterbox.ToCanvas(place ?? mouse.Position, picture);
        bool held = focused && mouse.LeftButton == ButtonState.Pressed;
        tapped &= focused;
        if (held || tapped) Input.UsesPad = false;
        if (tapped)
        {
            Input.PointerDown = false;                       // it may have been let go and pressed again since the last frame
            Input.PointerDown = true;
        }
        Input.PointerDown = held;
        if (focused) Input.Wheel += (mouse.ScrollWheelValue - wheelBefore) / wheelNotch;
        wheelBefore = mouse.ScrollWheelValue;

        pad.Read(focused);

        // Whoever lets go of a key in another window tells only that one.
        if (!focused)
            foreach (Key key in keys.Values) Input.Release(key);
    }
}
