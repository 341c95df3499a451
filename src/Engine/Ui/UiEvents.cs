using System.Numerics;

namespace Engine;

/// <summary>
/// Gives taps, drags and the wheel to the topmost element under the pointer that catches them. Works on real time,
/// so that buttons answer in pauses.
/// </summary>
static class UiEvents
{
    const float dragAfter = 12;              // units that a finger may stray before a tap becomes a drag

    internal static readonly List<Button> Squeezed = [];

    /// <summary>The button under a mouse: it lights up.</summary>
    internal static Button? Hovered { get; private set; }

    static Element? held;
    static int heldLife;
    static bool isDropped;                   // the press goes on for nobody
    static ScrollView? scrolling;
    static Vector2 start, last;

    /// <summary>An element holds the pointer: what it does is not meant for the battle behind.</summary>
    public static bool HoldsPointer => held != null || scrolling != null;

    public static void Dispatch()
    {
        IReadOnlyList<Canvas> canvases = Visuals.Canvases;
        for (int i = 0; i < canvases.Count; i++) canvases[i].FitView();
        for (int i = Squeezed.Count - 1; i >= 0; i--)
            if (!Squeezed[i].MoveSqueeze()) Squeezed.RemoveAt(i);

        Interruption.Look();
        Vector2 at = Input.Pointer;
        if (Input.PointerPressed) Guarded(Press, at);
        else if (HoldsPointer && !Input.PointerReleased) Guarded(Drag, at);
        if (Input.PointerReleased) Guarded(Release, at);
        if (Input.Wheel != 0) Guarded(Turn, at);
        if (Input.UsesPad && InputField.Focused is { } field) field.HasFocus = false;         // a pad cannot type, and would be caught in it
        if (InputField.Focused is { } left && InputField.IsLeft)
        {
            Focus.BeginAt(left.Object.Get<Button>());
            left.HasFocus = false;
        }
        if (InputField.Focused != null) Guarded(static _ => InputField.Focused?.Type(), at);
        else Guarded(FollowKeys, at);
        Interruption.LookAgain();
        Hovered = Input.UsesPad || Input.UsesTouch || Focus.Current != null || scrolling != null ? null : ButtonAt(at);
        if (Hovered != null) Follow(Hovered);
        last = at;
    }

    /// <summary>Moves the looks of a button until it is at rest.</summary>
    internal static void Follow(Button button)
    {
        if (!Squeezed.Contains(button)) Squeezed.Add(button);
    }

    static Button? ButtonAt(Vector2 at) => Find(at)?.Object.Get<Button>() is { Enabled: true, Interactable: true } button && held is null or Button ? button : null;

    public static void Clear()
    {
        Hovered = null;
        held = null;
        scrolling = null;
        Squeezed.Clear();
        SecondPress.Forget();
        Interruption.Forget();
        Focus.Clear();
    }

    static void Press(Vector2 at)
    {
        Element? found = Find(at);
        (held, heldLife, scrolling, start) = (found, found?.Life ?? 0, null, at);
        isDropped = SecondPress.IsDropped(found, at);
        if (isDropped) return;

        // An impatient click beside the field leaves the player writing; another button does not.
        if (InputField.Focused is { } field && field != found && found?.Object.Get<Button>() != null) field.HasFocus = false;
        for (SceneObject? place = found?.Object; place != null; place = place.Parent) place.Get<ScrollView>()?.Stop();
        found?.OnPress(at);
    }

    static void Drag(Vector2 at)
    {
        if (scrolling != null)
        {
            scrolling.DragBy(at - last);
            return;
        }
        if (held is not Stick && Vector2.Distance(start, at) > dragAfter && ScrollerOf(held!, at - start) is { } view)
        {
            Element left = held!;
            held = null;
            scrolling = view;
            view.Hold();
            left.OnRelease(tapped: false);
            return;
        }
        if (at != last) held!.OnDrag(at);
    }

    static void Release(Vector2 at)
    {
        (Element? left, ScrollView? view) = (held, scrolling);
        held = null;
        scrolling = null;
        view?.Release();
        if (view != null) SecondPress.Forget();
        else if (!isDropped) SecondPress.Tapped(left, at);
        if (left == null || left.Object.Root != Scenes.Root) return;

        left.OnRelease(tapped: left.Life == heldLife && Find(at) == left);
    }

    /// <summary>Text that is longer than its window has no buttons for the arrows to lead through: they turn it themselves.</summary>
    internal static void ScrollText(Vector2 way)
    {
        if (way == Vector2.Zero) return;

        IReadOnlyList<Canvas> canvases = Visuals.Canvases;
        for (int i = canvases.Count - 1; i >= 0; i--)
            if (FindScroller(canvases[i].Object, way) is { } view)
            {
                view.ScrollBy(way);
                return;
            }
    }

    static ScrollView? FindScroller(SceneObject place, Vector2 way)
    {
        for (int i = place.Children.Count - 1; i >= 0; i--)
            if (place.Children[i].Active && !Canvas.IsLayer(place.Children[i]) && FindScroller(place.Children[i], way) is { } found) return found;
        if (place.Get<ScrollView>() is not { Enabled: true, Zooms: false } view || !view.HasRoom(way)) return null;

        for (SceneObject? seen = Find(view.Middle)?.Object; seen != null; seen = seen.Parent)
            if (seen == place) return view;
        return null;
    }

    static void Turn(Vector2 at)
    {
        for (SceneObject? place = Find(at)?.Object; place != null; place = place.Parent)
        {
            if (place.Get<ScrollView>() is not { Enabled: true } view) continue;

            view.Turn(Input.Wheel, at);
            return;
        }
    }

    /// <summary>The nearest view around an element that can be moved that way.</summary>
    static ScrollView? ScrollerOf(Element element, Vector2 way)
    {
        for (SceneObject? place = element.Object; place != null; place = place.Parent)
            if (place.Get<ScrollView>() is { Enabled: true } view && view.Follows(way)) return view;
        return null;
    }

    // ---- keys

    static bool confirms;

    /// <summary>The key that opens things answers as well where nothing is left to open: it does what Enter does.</summary>
    static void FollowKeys(Vector2 _)
    {
        confirms = false;
        bool kept = Input.AnyPressed && Focus.KeepsKeys(), taken = Input.AnyPressed && !kept && Answer();
        confirms = !kept && !taken && !Focus.GaveWay && IsStruck(Key.E);
        if (confirms) taken = Answer();
        if (Input.AnyPressed && !taken) SecondPress.Struck(null);
        Focus.Advance(taken);
    }

    static bool Answer() => Focus.Tap() || PressKeys() || WasPressed(Key.Enter) && Focus.TapNext();

    /// <summary>True when a button listens to a key that was pressed.</summary>
    static bool PressKeys() => PressKeys(last: false) || PressKeys(last: true);

    static bool PressKeys(bool last)
    {
        IReadOnlyList<Canvas> canvases = Visuals.Canvases;
        for (int i = canvases.Count - 1; i >= 0; i--)
            if (FindByKey(canvases[i].Object, last) is { } button)
            {
                if (SecondPress.CameBetween(button)) return true;

                SecondPress.Struck(button);
                button.Click();
                return true;
            }
        return false;
    }

    /// <summary>A key can do only what a tap could do: the button must not be covered.</summary>
    static Button? FindByKey(SceneObject place, bool last)
    {
        for (int i = place.Children.Count - 1; i >= 0; i--)
            if (place.Children[i].Active && !Canvas.IsLayer(place.Children[i]) && FindByKey(place.Children[i], last) is { } found) return found;
        return place.Get<Button>() is { Enabled: true, Interactable: true, Keys.Length: > 0 } button && button.KeysLast == last
            && Array.Exists(button.Keys, WasPressed) && button.IsInFront ? button : null;
    }

    /// <summary>The pad's A does what Enter does, and B goes back wherever they are not needed for the fight.</summary>
    internal static bool WasPressed(Key key) => IsStruck(key) || key == Key.Enter && confirms
        || key == Key.Enter && IsPadsYes || key == Key.Escape && !Focus.GaveWay && IsStruck(Key.Back) && !Interruption.IsOn;

    internal static bool IsPadsYes => Input.UsesPad && !Focus.Fights && IsStruck(Key.Space) && !(Focus.MayDash && Interruption.IsOn);

    static bool IsStruck(Key key) => Input.WasPressed(key) && !SecondPress.IsDropped(key);

    // ---- search

    /// <summary>The topmost shown element at a place of the canvas that takes the pointer.</summary>
    public static Element? Find(Vector2 at)
    {
        // Covers end with the window: what lies beyond it would otherwise answer to keys from under a popup.
        Vector2 edge = View.Size / 2;
        if (MathF.Abs(at.X) > edge.X || MathF.Abs(at.Y) > edge.Y) return null;

        IReadOnlyList<Canvas> canvases = Visuals.Canvases;
        for (int i = canvases.Count - 1; i >= 0; i--)
            if (Find(canvases[i].Object, at) is { } found) return found;
        return null;
    }

    static Element? Find(SceneObject place, Vector2 at)
    {
        if (Canvas.WindowOf(place) is { } window && !window.Contains(at)) return null;

        for (int i = place.Children.Count - 1; i >= 0; i--)
        {
            SceneObject child = place.Children[i];
            if (child.Active && !Canvas.IsLayer(child) && Find(child, at) is { } found) return found;
        }
        for (int i = place.Components.Count - 1; i >= 0; i--)
            if (place.Components[i] is Element { CatchesPointer: true, Enabled: true } element && element.Contains(at)) return element;
        return null;
    }

    /// <summary>An error in what a button calls must not stop the frame.</summary>
    static void Guarded(Action<Vector2> work, Vector2 at)
    {
        try
        {
            work(at);
        }
        catch (Exception error)
        {
            Log.Error("Answering the player's input failed", error);
        }
    }
}
