using System.Numerics;

namespace Engine;

/// <summary>
/// A second press by the same key, or at the same place, soon after the first is meant for what the first one was on. Where
/// that has gone or is covered, the press is dropped: it must not answer what has come in its place.
/// </summary>
static class SecondPress
{
    const float soon = 0.4f, soonToLeave = 0.75f;          // seconds
    const float samePlace = 40;              // units

    static readonly Dictionary<Key, (Button? On, long When)> struck = [];
    static (Element? On, Vector2 At, long When) tapped;

    /// <summary>The hand has let go of something, or of the battle behind everything.</summary>
    public static void Tapped(Element? on, Vector2 at) => tapped = (on, at, Time.RealTicks);

    /// <summary>The keys that went down in this frame have been answered, or nothing was there for them.</summary>
    public static void Struck(Button? on)
    {
        foreach (Key key in Input.Pressed)
            if (on != null || !IsDropped(key)) struck[key] = (on, Time.RealTicks);
    }

    /// <summary>Whoever has missed a button by a little and presses again means it: nothing has come in between.</summary>
    public static bool IsDropped(Element? found, Vector2 at) =>
        found is Button button && button != tapped.On && (tapped.On as Button)?.Other != button && IsSoon(tapped.When) && Vector2.Distance(tapped.At, at) < samePlace
        && (button.ShownAt > tapped.When || UiEvents.Find(tapped.At) != tapped.On);

    public static bool IsDropped(Key key) =>
        struck.TryGetValue(key, out var before) && before.On != null && IsSoon(before.When) && !IsThere(before.On) && !IsThere(before.On.Other);

    static bool IsThere(Button? button) => button is { Interactable: true, IsInFront: true };

    /// <summary>
    /// A button that leads back or away has come by itself between two presses, or one that leads away was covered by what the first
    /// press has closed. Whoever goes on with a talk in this way loses nothing, but this one may give up a battle.
    /// </summary>
    public static bool CameBetween(Button button)
    {
        foreach (Key key in Input.Pressed)
        {
            if (!button.LeadsAway && key is not (Key.Escape or Key.Back)) continue;
            if (!struck.TryGetValue(key, out var before) || !IsSoon(before.When, soonToLeave)) continue;
            if (button.ShownAt > before.When || button.LeadsAway && before.On != null && !IsThere(before.On)) return true;
        }
        return false;
    }

    public static void Forget()
    {
        tapped = default;
        struck.Clear();
    }

    static bool IsSoon(long when, float seconds = soon) => when > 0 && Time.RealTicks - when < seconds * Time.TicksPerSecond;
}
