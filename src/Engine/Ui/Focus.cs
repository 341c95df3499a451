using System.Numerics;

namespace Engine;

/// <summary>
/// Lets keys and pads reach every button: arrows, cross or left stick move a frame from button to button, and Enter,
/// Space or the pad's A tap the framed one. It appears with the first arrow, or by itself for those who leave the mouse
/// alone, and goes with the next use of the mouse. Tab reaches what the arrows do not, where they have something else to do.
/// </summary>
public static class Focus
{
    const float firstRepeat = 0.35f, nextRepeats = 0.1f;     // seconds that a direction is held
    const float stickMoves = 0.6f, stickStays = 1.5f, sidewaysCost = 2.5f, besideCost = 0.3f, mostOverlap = 0.25f, mostAside = 2.5f, looksPerSecond = 12, border = 5;
    const int order = 1000;                                  // over every other layer
    const float comesAfterWalk = 0.6f;                       // whoever still fights has not seen yet what has opened
    const float mouseIsNear = 3;                             // seconds since it was used
    const float dashIsOver = 2.5f;
    const float wayBackCost = 400;
    const int mostCovers = 16, framesToLookOn = 10;

    static readonly (Key Key, Vector2 Way)[] arrows = [(Key.Left, new(-1, 0)), (Key.Right, new(1, 0)), (Key.Up, new(0, 1)), (Key.Down, new(0, -1))];

    // Whoever walks with these goes on with them. On a map they always drive.
    static readonly (Key Key, Vector2 Way)[] letters = [(Key.A, new(-1, 0)), (Key.D, new(1, 0)), (Key.W, new(0, 1)), (Key.S, new(0, -1))];

    static readonly List<Button> reachable = [];
    static readonly List<(Element? Cover, Button Button)> left = [];         // where the frame was below each window that lies open
    static Button? first;                                    // where the frame will appear; none: near the pointer
    static Button? next;                                     // what the player most likely wants
    static Button? away;                                     // vanished under the frame; it may come back before the player goes elsewhere
    static Image? frame;
    static Vector2 held, place, stickWay;
    static float untilRepeat, sinceWalk;
    static bool waitsForRelease, cameByItself;
    static bool wasPushed;                                   // by the letters of somebody who still walked with them
    static long givenWay = -1, fought = -1;

    /// <summary>Names of the frame's pictures, which are shown in turn.</summary>
    public static IReadOnlyList<string> Looks { get; set; } = [];

    /// <summary>The framed button; null while the player uses the mouse.</summary>
    public static Button? Current { get; private set; }

    /// <summary>Takes the frame to what comes next. While the player uses the mouse, the next arrow begins there, and Enter taps it.</summary>
    public static void LeadTo(Button button)
    {
        next = button;
        if (Current == null) first = button;
        else
        {
            Current = button;
            Reveal(button);
        }
    }

    internal static void BeginAt(Button? button) => Current = button;

    /// <summary>What lies over the whole screen, up to its corner: the window in front, or nothing.</summary>
    public static Element? Cover => UiEvents.Find(new Vector2(0.499f, -0.499f) * View.Size);

    /// <summary>Called every frame by whoever is steered with the arrows: they move nothing else then.</summary>
    /// <param name="fights">The pad's other buttons are taken as well.</param>
    public static void GiveWay(bool fights = false)
    {
        givenWay = Time.Frame;
        if (fights) fought = Time.Frame;
    }

    internal static bool GaveWay => givenWay >= Time.Frame - 1;
    internal static bool Fights => fought >= Time.Frame - 1;

    /// <summary>Whoever has just fought may still press the button of his dash.</summary>
    internal static bool MayDash => sinceWalk < dashIsOver;

    internal static void Clear()
    {
        Current = first = next = away = null;
        frame = null;
        left.Clear();
        cameByItself = wasPushed = false;
        sinceWalk = dashIsOver;
        held = place = stickWay = default;
        givenWay = fought = -1;
        waitsForRelease = false;
    }

    /// <summary>Goes on with the frame; a button that listens to an arrow itself has had it before.</summary>
    internal static void Advance(bool arrowTaken)
    {
        if (GaveWay || Input.PointerPressed) first = null;
        if (GaveWay || Input.PointerPressed || Input.Wheel != 0 || cameByItself && Input.PointerRest == 0) Current = null;
        else if (Current != null) Keep(Current);

        // The arrow that a button has taken, or that somebody walked with, must be let go before it moves the frame:
        // what has opened may have buttons, too.
        Vector2 direction = Direction();
        waitsForRelease = arrowTaken || (waitsForRelease || GaveWay) && direction != Vector2.Zero;
        Vector2 way = GaveWay || waitsForRelease ? Vector2.Zero : direction;
        if (way != Vector2.Zero && IsDue(way)) Move(way);
        else if (Current == null && !arrowTaken && !GaveWay && UiEvents.IsPadsYes) Move(Vector2.Zero);
        held = way;
        if (!arrowTaken && !GaveWay && Input.WasPressed(Key.Tab)) Step(Input.IsHeld(Key.Shift) ? -1 : 1);
        sinceWalk = GaveWay ? 0 : sinceWalk + Time.RealDelta;
        cameByItself &= Current != null;
        // The main button may come later than the rest. To look for it in every frame would cost more than all else on a map.
        bool looksOn = (Current == null ? sinceWalk > comesAfterWalk : cameByItself) && Time.Frame % framesToLookOn == 0;
        if (looksOn && direction == Vector2.Zero && (Input.LeavesMouse || Input.UsesPad)) cameByItself = (Current = Main) != null;
        Show();
    }

    /// <summary>
    /// Where the arrows drive, Tab brings the frame to what lies around. From there on they walk it, until Escape lets it go.
    /// </summary>
    internal static bool KeepsKeys()
    {
        if (Current == null || cameByItself || Input.UsesPad || !OnMap) return false;
        if (Input.WasPressed(Key.Escape))
        {
            Current = null;
            return true;
        }
        foreach ((Key key, Vector2 way) in arrows)
            if (Input.WasPressed(key)) return true;
        return false;
    }

    /// <summary>True when a key tapped the framed button.</summary>
    internal static bool Tap()
    {
        // Who has just dashed away from a blow with Space answers nothing that has opened meanwhile.
        bool bySpace = UiEvents.WasPressed(Key.Space) && (!cameByItself && !wasPushed || sinceWalk > dashIsOver);
        if (Current is not { } button || !(UiEvents.WasPressed(Key.Enter) || bySpace) || !IsReachable(button)) return false;

        Tap(button);
        return true;
    }

    /// <summary>True when the screen leads to a button, or has but one, and that was tapped.</summary>
    internal static bool TapNext()
    {
        Button? button = next != null && IsReachable(next) ? next : Only;
        if (button != null) Tap(button);
        return button != null;
    }

    /// <summary>The one thing that can be done; buttons that are always at hand do not count.</summary>
    static Button? Only
    {
        get
        {
            FindReachable();
            reachable.RemoveAll(static button => button.KeysLast);
            return reachable is [{ } only] ? only : null;
        }
    }

    static void Tap(Button button)
    {
        away = null;
        SecondPress.Struck(button);
        button.OnPress(button.Middle);
        button.OnRelease(tapped: true);
    }

    // ---- where it belongs when a window opens or closes

    /// <summary>
    /// A window that opens takes the frame to its main button, one that closes gives it back to where it was before. What
    /// vanishes without either leaves it to a neighbour.
    /// </summary>
    static void Keep(Button button)
    {
        Element? cover = Cover;
        int known = left.Count - 1;
        while (known >= 0 && left[known].Cover != cover) known--;
        if (away != null && IsReachable(away))
        {
            Current = button = away;
            away = null;
        }
        // From a window it may have gone to what is always at hand. On the map below, the arrows are to drive at once.
        if (known < 0 && !Input.UsesPad && left is [.., { Cover.Object.ActiveInHierarchy: false } last] && last.Button == button && OnMap)
        {
            left.Clear();
            Current = null;
            return;
        }
        if (!IsInSight(button))                              // one that waits for something keeps the frame
        {
            if (button.Object is { Active: false, Parent.ActiveInHierarchy: true }) away = button;
            Button? before = known >= 0 && left[known].Button is { Object.Parent.ActiveInHierarchy: true } its ? its : null;
            Current = OnMap ? null
                : before == null ? Main ?? (cover == null ? null : Nearest(place))
                : IsReachable(before) ? before : MainOf(Opened(before.Middle)) ?? Nearest(before.Middle);
            if (Current == null) return;

            cameByItself = before == null;
            button = Current;
        }
        if (known >= 0) left.RemoveRange(known, left.Count - known);
        else if (left.Count == mostCovers) left.RemoveAt(0);
        left.Add((cover, button));
    }

    /// <summary>
    /// What the screen leads to, or its button for Enter, or else the first that does not lead back. None where the arrows
    /// drive or turn something: a frame would promise to follow them.
    /// </summary>
    static Button? Main
    {
        get
        {
            if (next != null && IsReachable(next)) return next;

            FindReachable();
            if (reachable.FindLast(static button => button.Keys.Contains(Key.Enter)) is { } main) return main;

            return OnMap ? null : reachable.Find(static button => !button.KeysLast && !button.Keys.Contains(Key.Escape)) ?? Only;
        }
    }

    /// <summary>The window or page that has just been shown at a place, of those that leave the rest of the screen in reach.</summary>
    static SceneObject? Opened(Vector2 at)
    {
        SceneObject? opened = null;
        for (SceneObject? above = UiEvents.Find(at)?.Object; above != null; above = above.Parent)
            if (above.Get<Element>() is { WasJustShown: true }) opened = above;
        return opened;
    }

    static Button? MainOf(SceneObject? window)
    {
        if (window == null) return null;

        FindReachable();
        return reachable.FindLast(button => button.Keys.Contains(Key.Enter) && IsWithin(button.Object, window));
    }

    /// <summary>A map lies open, and the arrows drive there.</summary>
    static bool OnMap
    {
        get
        {
            IReadOnlyList<Canvas> canvases = Visuals.Canvases;
            for (int i = 0; i < canvases.Count; i++)
                if (Drives(canvases[i].Object)) return true;
            return false;
        }
    }

    static bool Drives(SceneObject place)
    {
        if (place.Get<Button>() is { Keys.Length: > 0 } button && Array.Exists(button.Keys, IsArrow) && IsOnMap(button) && IsReachable(button)) return true;

        for (int i = 0; i < place.Children.Count; i++)
            if (place.Children[i].Active && !Canvas.IsLayer(place.Children[i]) && Drives(place.Children[i])) return true;
        return false;
    }

    static bool IsArrow(Key key) => key is Key.Left or Key.Right or Key.Up or Key.Down;

    static bool IsOnMap(Button button) => ListOf(button) is { Horizontal: true, Vertical: true };

    // ---- where to

    static Vector2 Direction()
    {
        foreach ((Key key, Vector2 way) in arrows)
            if (Input.IsHeld(key) || Input.WasPressed(key)) return way;
        foreach ((Key key, Vector2 way) in letters)
            if (Input.IsHeld(key) || Input.WasPressed(key)) return way;

        // A hand that holds the stick at an angle trembles: the way it began stays until the other one clearly wins.
        Vector2 stick = Input.PadMove;
        float x = MathF.Abs(stick.X) * (stickWay.X != 0 ? stickStays : 1), y = MathF.Abs(stick.Y) * (stickWay.Y != 0 ? stickStays : 1);
        return stickWay = MathF.Max(x, y) < stickMoves ? Vector2.Zero : x > y ? new(MathF.Sign(stick.X), 0) : new(0, MathF.Sign(stick.Y));
    }

    static bool IsDue(Vector2 way)
    {
        untilRepeat -= Time.RealDelta;
        if (way == held && untilRepeat > 0) return false;

        untilRepeat = way == held ? nextRepeats : firstRepeat;
        return true;
    }

    /// <summary>Where the screen leads to, as long as no frame is shown.</summary>
    static Button? Begin => Current == null && first != null && IsReachable(first) ? first : null;

    static void Move(Vector2 way)
    {
        if ((Current == null || cameByItself) && !Input.UsesPad && OnMap) return;            // an arrow that finds a wall
        if ((Current == null ? Begin ?? (Input.PointerRest > mouseIsNear ? Main : null) ?? Nearest(Input.Pointer) : Next(Current, way)) is not { } found)
        {
            UiEvents.ScrollText(way);
            return;
        }

        first = away = null;
        cameByItself = false;
        wasPushed = sinceWalk < dashIsOver && letters.Any(static letter => Input.IsHeld(letter.Key));
        Current = found;
        SecondPress.Forget();                                // whoever leads the frame somewhere means what he presses there
        Reveal(found);
    }

    static void Reveal(Button button)
    {
        for (SceneObject? above = button.Object.Parent; above != null; above = above.Parent) above.Get<ScrollView>()?.Reveal(button);
    }

    /// <summary>On or back in reading order, past maps and all entries of a list but the first.</summary>
    static void Step(int way)
    {
        bool isTakenUp = cameByItself && OnMap;              // a speech there has the frame, but the arrows still drive
        cameByItself = false;
        away = null;
        if (isTakenUp) return;
        if (Begin is { } begin)
        {
            Current = begin;
            return;
        }

        FindReachable();
        List<Button> stops = [];
        ScrollView? list = null;
        foreach (Button button in reachable)
        {
            ScrollView? around = ListOf(button);
            bool isMap = around is { Horizontal: true, Vertical: true };
            if (!isMap && (around == null || around != list)) stops.Add(button);
            list = around;
        }
        if (stops.Count == 0) return;

        int at = Current == null ? -1 : stops.FindLastIndex(stop => stop == Current || ListOf(stop) is { } shared && shared == ListOf(Current));
        Current = stops[at < 0 ? way > 0 ? 0 : stops.Count - 1 : (at + way + stops.Count) % stops.Count];
    }

    static ScrollView? ListOf(Button button)
    {
        for (SceneObject? above = button.Object.Parent; above != null; above = above.Parent)
            if (above.Get<ScrollView>() is { } view) return view;
        return null;
    }

    /// <summary>The closest button to a place, and rather one that goes on than one that leads back.</summary>
    static Button? Nearest(Vector2 from) => Best(button => Vector2.Distance(button.Middle, from) + (button.Keys.Contains(Key.Escape) ? wayBackCost : 0));

    /// <summary>
    /// The next button that way: the one at the end of a row, or the row below it; else one that lies wholly beyond, and if there
    /// is none, one that at least begins there. An arrow leaves a window only when nothing in it lies straight ahead.
    /// </summary>
    static Button? Next(Button from, Vector2 way)
    {
        FindReachable();
        if ((OnlyOneOn(from, way) ?? reachable.Find(row => row.Contains(from.Middle) && OnlyOneOn(row, -way) == from)) is { } touching) return touching;

        Vector2 side = new(way.Y, way.X), size = Half(from);
        SceneObject? window = WindowOf(from);
        Button? found = Best(beyond);
        if (found != null && window != null && !IsWithin(found.Object, window)) found = Best(straight) ?? found;
        return found ?? Best(ahead);

        float straight(Button button)
        {
            float aside = MathF.Abs(Vector2.Dot(button.Middle - from.Middle, side)), both = MathF.Abs(Vector2.Dot(size + Half(button), side));
            return aside < both && IsWithin(button.Object, window!) ? beyond(button) : float.PositiveInfinity;
        }

        float beyond(Button button)
        {
            Vector2 gap = button.Middle - from.Middle, both = size + Half(button);
            float along = Vector2.Dot(gap, way), room = MathF.Abs(Vector2.Dot(both, way)), aside = MathF.Abs(Vector2.Dot(gap, side));
            float off = MathF.Max(0, aside - MathF.Abs(Vector2.Dot(both, side)));
            if (along < room * (1 - mostOverlap) || off > (button.KeysLast ? 1 : mostAside) * along) return float.PositiveInfinity;

            // Rows need not be as high as their neighbours: what lies beside counts little, what lies off counts much.
            return along - room + sidewaysCost * off + besideCost * aside;
        }

        float ahead(Button button)
        {
            Vector2 gap = button.Middle - from.Middle;
            float along = Vector2.Dot(gap, way), aside = MathF.Abs(Vector2.Dot(gap, side));
            return along < 1 || aside > along ? float.PositiveInfinity : along + sidewaysCost * aside;
        }
    }

    /// <summary>The small button at that end of a row, to which nothing else would lead. A row full of them is left at once: there are many rows.</summary>
    static Button? OnlyOneOn(Button row, Vector2 way)
    {
        Button? only = null;
        foreach (Button button in reachable)
        {
            if (button == row || !row.Contains(button.Middle)) continue;

            Vector2 gap = button.Middle - row.Middle;
            float along = Vector2.Dot(gap, way), aside = MathF.Abs(Vector2.Dot(gap, new(way.Y, way.X)));
            if (along < MathF.Max(aside, MathF.Abs(Vector2.Dot(Half(button), way)))) continue;
            if (UiEvents.Find(button.Middle) is not { } seen || !IsWithin(seen.Object, button.Object)) continue;
            if (only != null) return null;

            only = button;
        }
        return only;
    }

    /// <summary>The panel on which a button stands.</summary>
    static SceneObject? WindowOf(Button button)
    {
        SceneObject? above = button.Object.Parent;
        while (above != null && above.Get<Image>() is not { CatchesPointer: true }) above = above.Parent;
        return above;
    }

    /// <summary>Half the width and height on the canvas.</summary>
    static Vector2 Half(Button button)
    {
        Matrix3x2 world = button.Object.World;
        Vector2 size = button.Size / 2;
        return new(MathF.Abs(world.M11) * size.X + MathF.Abs(world.M21) * size.Y, MathF.Abs(world.M12) * size.X + MathF.Abs(world.M22) * size.Y);
    }

    static Button? Best(Func<Button, float> cost)
    {
        bool leavesMap = !Input.UsesPad && OnMap;
        FindReachable();
        Button? best = null;
        float least = float.PositiveInfinity;
        foreach (Button button in reachable)
        {
            if (button == Current || leavesMap && IsOnMap(button)) continue;

            float now = cost(button);
            if (now < least) (best, least) = (button, now);
        }
        return best;
    }

    // ---- what can be reached

    /// <summary>All buttons that a tap would reach now; those of a list if need be after scrolling.</summary>
    public static IReadOnlyList<Button> Reachable
    {
        get
        {
            FindReachable();
            return reachable;
        }
    }

    static void FindReachable()
    {
        reachable.Clear();
        IReadOnlyList<Canvas> canvases = Visuals.Canvases;
        for (int i = 0; i < canvases.Count; i++) Collect(canvases[i].Object);
    }

    static void Collect(SceneObject place)
    {
        if (place.Get<Button>() is { } button && IsReachable(button)) reachable.Add(button);
        for (int i = 0; i < place.Children.Count; i++)
            if (place.Children[i].Active && !Canvas.IsLayer(place.Children[i])) Collect(place.Children[i]);
    }

    /// <summary>A tap would reach it, if need be after scrolling. Covers that close a popup are no place to go.</summary>
    static bool IsReachable(Button button) => button.Interactable && IsInSight(button);

    static bool IsInSight(Button button)
    {
        if (!button.Enabled || !button.TakesFocus || !button.CatchesPointer || !button.Object.ActiveInHierarchy || button.Object.Root != Scenes.Root) return false;
        if (button.Size.X >= View.Size.X || button.Size.X == 0) return false;

        Element seen = button;
        for (SceneObject? above = button.Object.Parent; above != null; above = above.Parent)
        {
            if (above.Get<ScrollView>() is not { } view) continue;
            if (!view.Content.Contains(seen.Middle)) return false;           // rows beyond the end are not for the player yet
            if (!view.Contains(seen.Middle)) seen = view;
        }
        return UiEvents.Find(seen.Middle) is { } found && IsWithin(found.Object, seen.Object);
    }

    static bool IsWithin(SceneObject? place, SceneObject whole)
    {
        for (; place != null; place = place.Parent)
            if (place == whole) return true;
        return false;
    }

    // ---- the frame

    static void Show()
    {
        if (Current == null || Looks.Count == 0)
        {
            if (frame != null) frame.Object.Active = false;
            return;
        }

        place = Current.Middle;
        if (frame?.Object.Root != Scenes.Root) frame = Scenes.Root.Canvas("focus", order).Put<Image>("frame", 0, 0, 0, 0);
        Vector4 edges = Current.Bounds;
        // The lengths of its sides: a turned dial stays as large as it is.
        Vector2 corner = Corner(edges.X, edges.Y);
        frame.Size = new Vector2(Vector2.Distance(corner, Corner(edges.Z, edges.Y)), Vector2.Distance(corner, Corner(edges.X, edges.W))) + new Vector2(2 * border);
        frame.Place = place;
        frame.Picture = Pictures.Find(Looks[(int)(Time.RealTicks * looksPerSecond / Time.TicksPerSecond) % Looks.Count]);
        frame.Object.Active = true;

        static Vector2 Corner(float x, float y) => Vector2.Transform(new(x, y), Current!.Object.World);
    }
}
