using System.Numerics;

namespace Engine;

public enum Key
{
    None, A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    D0, D1, D2, D3, D4, D5, D6, D7, D8, D9,
    Left, Right, Up, Down, Space, Enter, Escape, Tab, Backspace, Delete, Home, End, F11, Shift, Control,
    Back, PadX, PadY,                        // of a pad: B, X and Y
}

/// <summary>What the host has seen of keyboard, mouse or touch and pad; tests set the same things.</summary>
public static class Input
{
    const float mouseIsLeftAfter = 3;                        // seconds

    static readonly HashSet<Key> held = [], pressed = [], newPressed = [];
    static bool pointerDown, pointerWas, pointerTapped;
    static Vector2? pointerBefore;

    /// <summary>Place of the mouse or finger in canvas units: origin in the middle, y up.</summary>
    public static Vector2 Pointer { get; set; }
    public static bool PointerDown
    {
        get => pointerDown;
        set
        {
            // A tap may begin and end between two frames.
            pointerTapped |= value && !pointerDown;
            pointerDown = value;
        }
    }
    public static bool PointerPressed { get; private set; }
    public static bool PointerReleased { get; private set; }

    /// <summary>The interface holds the pointer, so a press is not meant for the battle behind it.</summary>
    public static bool PointerTaken => UiEvents.HoldsPointer;

    /// <summary>The button that a press of the mouse would reach.</summary>
    public static Button? PointerOver => UiEvents.Hovered;

    /// <summary>Seconds since the mouse was last moved or pressed.</summary>
    public static float PointerRest { get; private set; } = float.PositiveInfinity;

    /// <summary>The player goes on without the mouse: a key, or the pad, was pressed long after it was last used.</summary>
    public static bool LeavesMouse { get; private set; }

    /// <summary>Off while the game draws a mark of its own in place of the arrow.</summary>
    public static bool ShowsPointer { get; set; } = true;

    /// <summary>Turns of the mouse wheel since the last frame.</summary>
    public static float Wheel { get; set; }

    /// <summary>Letters typed since the last frame.</summary>
    public static string Typed { get; set; } = "";

    /// <summary>Sticks and triggers of a pad, each -1 to 1.</summary>
    public static Vector2 PadMove { get; set; }
    public static Vector2 PadAim { get; set; }

    /// <summary>The player's hands are on a pad, or on drawn sticks, and not on the keys: hints go by it.</summary>
    public static bool UsesPad { get; set; }
    public static bool UsesTouch { get; set; }

    /// <summary>Where WASD, the arrows or the pad want to go; at most 1 long, and nowhere while the player types.</summary>
    public static Vector2 Move
    {
        get
        {
            if (InputField.Focused != null) return Vector2.Zero;

            Vector2 way = PadMove + new Vector2(Axis(Key.A, Key.Left, Key.D, Key.Right), Axis(Key.S, Key.Down, Key.W, Key.Up));
            return way.LengthSquared() > 1 ? Vector2.Normalize(way) : way;

            static float Axis(Key less, Key lessToo, Key more, Key moreToo) =>
                (IsHeld(more) || IsHeld(moreToo) ? 1 : 0) - (IsHeld(less) || IsHeld(lessToo) ? 1 : 0);
        }
    }

    internal static bool AnyPressed => pressed.Count > 0;
    internal static IReadOnlySet<Key> Pressed => pressed;

    public static bool IsHeld(Key key) => held.Contains(key);
    public static bool WasPressed(Key key) => pressed.Contains(key);

    public static void Press(Key key)
    {
        if (held.Add(key)) newPressed.Add(key);
    }

    public static void Release(Key key) => held.Remove(key);

    internal static void BeginFrame()
    {
        pressed.Clear();
        pressed.UnionWith(newPressed);
        newPressed.Clear();
        // After a slow frame the next press may be there before the last one was seen to end.
        bool again = pointerTapped && pointerWas, down = !again && (pointerDown || pointerTapped);
        PointerPressed = down && !pointerWas;
        PointerReleased = !down && pointerWas;
        pointerWas = down;
        pointerTapped = again;
        PointerRest = down || Wheel != 0 || Pointer != (pointerBefore ?? Pointer) ? 0 : PointerRest + Time.RealDelta;
        pointerBefore = Pointer;
        LeavesMouse = PointerRest > 0 && (LeavesMouse || AnyPressed && PointerRest > mouseIsLeftAfter);

        UiEvents.Dispatch();
        Wheel = 0;
        Typed = "";
    }

    internal static void Reset()
    {
        foreach (HashSet<Key> keys in new[] { held, pressed, newPressed }) keys.Clear();
        UiEvents.Clear();
        UsesPad = UsesTouch = false;
        ShowsPointer = true;
        LeavesMouse = false;
        PointerRest = float.PositiveInfinity;
        pointerBefore = null;
        pointerDown = pointerTapped = pointerWas = PointerPressed = PointerReleased = false;
        Pointer = PadMove = PadAim = default;
        Wheel = 0;
        Typed = "";
    }
}
