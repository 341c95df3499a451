using System.Numerics;

namespace Engine;

public enum Key
{
    None, A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    D0, D1, D2, D3, D4, D5, D6, D7, D8, D9,
    Left, Right, Up, Down, Space, Enter, Escape, Tab, Backspace, Delete, Home, End, F11, Shift, Control,
}

/// <summary>What the host has seen of keyboard, mouse or touch and pad; tests set the same things.</summary>
public static class Input
{
    static readonly HashSet<Key> held = [], pressed = [], released = [];
    static readonly HashSet<Key> newPressed = [], newReleased = [];
    static bool pointerWas;

    /// <summary>Place of the mouse or finger in canvas units: origin in the middle, y up.</summary>
    public static Vector2 Pointer { get; set; }
    public static bool PointerDown { get; set; }
    public static bool PointerPressed { get; private set; }
    public static bool PointerReleased { get; private set; }

    /// <summary>Turns of the mouse wheel since the last frame.</summary>
    public static float Wheel { get; set; }

    /// <summary>Letters typed since the last frame.</summary>
    public static string Typed { get; set; } = "";

    /// <summary>Sticks and triggers of a pad, each -1 to 1.</summary>
    public static Vector2 PadMove { get; set; }
    public static Vector2 PadAim { get; set; }

    public static bool IsHeld(Key key) => held.Contains(key);
    public static bool WasPressed(Key key) => pressed.Contains(key);
    public static bool WasReleased(Key key) => released.Contains(key);

    public static void Press(Key key)
    {
        if (held.Add(key)) newPressed.Add(key);
    }

    public static void Release(Key key)
    {
        if (held.Remove(key)) newReleased.Add(key);
    }

    internal static void BeginFrame()
    {
        pressed.Clear();
        pressed.UnionWith(newPressed);
        released.Clear();
        released.UnionWith(newReleased);
        newPressed.Clear();
        newReleased.Clear();
        PointerPressed = PointerDown && !pointerWas;
        PointerReleased = !PointerDown && pointerWas;
        pointerWas = PointerDown;

        UiEvents.Dispatch();
        Wheel = 0;
        Typed = "";
    }

    internal static void Reset()
    {
        foreach (HashSet<Key> keys in new[] { held, pressed, released, newPressed, newReleased }) keys.Clear();
        PointerDown = pointerWas = PointerPressed = PointerReleased = false;
        Pointer = PadMove = PadAim = default;
        Wheel = 0;
        Typed = "";
    }
}
