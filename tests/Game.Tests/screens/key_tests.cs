/*
 * Plays the screens with arrow keys or a pad and checks where the focus frame can go and where it
 * lands. One half searches each screen from button to button, using every direction, and lists the
 * buttons never met. The other half presses named buttons and checks which one holds the frame
 * afterwards. Both begin with show, which restores the static state and resets the simulation, so
 * no screen inherits anything from the one before.
 */
using System.Numerics;
using Engine;
using Game;
using Showcase;

/// <summary>The screens in the hands of somebody without a mouse.</summary>
public sealed class key_tests : game_test
{
    /// <summary>
    /// Each entry pairs a key with the stick push for the same direction, so one loop serves both
    /// devices. Up is positive y.
    /// </summary>
    static readonly (Key key, Vector2 stick)[] ways = [(Key.Left, new(-1, 0)), (Key.Up, new(0, 1)), (Key.Right, new(1, 0)), (Key.Down, new(0, -1))];

    /// <summary>
    /// The first word finds the gallery entry and the others are name=value settings for it, split
    /// apart in show.
    /// </summary>
    static readonly string[] screens =
    [
        "home", "home which=zones", "option", "squad", "squad look=1", "hunters", "hunters look=girl_uzi", "map", "map state=cell", "map state=order", "map state=call",
        "bag", "bag state=worn", "bag state=sale", "bag state=all", "bag state=combine", "storage state=bag", "drones state=view", "drones state=star",
        "squads", "squads from=map", "team", "team which=buy", "challenge", "ranking", "ranking which=ticket", "lock", "lock kind=string", "lock kind=updown",
        "choice form=cards", "daily", "achieve", "artifact view=8", "roulette", "shop", "shop pop=item", "shop pop=exchange", "shop pop=recruit", "server which=welcome",
    ];

    [Fact]
    public void arrows_reach_every_button_that_a_mouse_does() => all_reached(screens, pad: false);

    [Fact]
    public void a_pad_reaches_what_lies_around_the_map() => all_reached(["map", "map state=cell"], pad: true);

    static void all_reached(string[] screens, bool pad)
    {
        // Misses from all screens are gathered before the assertion, so one failure lists every
        // button with its screen.
        string[] missed = [.. screens.SelectMany(screen => missed_on(screen, pad).Select(button => $"{screen}: {path(button.Object)}"))];
        Assert.True(missed.Length == 0, string.Join('\n', missed));
    }

    /// <summary>Walks the frame to and fro until it finds nothing new.</summary>
    static Button[] missed_on(string screen, bool pad)
    {
        show(screen);
        Input.UsesPad = pad;
        // Something must be pressed first, because the search starts from Focus.Current and needs
        // it not to be null.
        if (pad) point(ways[0]);
        else strike(Key.Tab);                                // on a map the arrows drive until then

        // A breadth-first search: met holds every button found so far, and the queue holds those
        // whose neighbours are still to be tried. A button is queued only when met.Add accepts it,
        // so it is expanded once per turn and the search ends.
        HashSet<Button> met = [Focus.Current!];
        // The second turn queues everything already met, in reverse.
        for (int turn = 0; turn < 2; turn++)                 // a list looks different on the way back
            for (Queue<Button> open = new(met.Reverse()); open.TryDequeue(out Button? from);)
            {
                Focus.LeadTo(from);
                run(0.05);
                foreach (var way in ways)
                {
                    // The frame is put back before each direction, since the previous push may
                    // have moved it away.
                    Focus.LeadTo(from);
                    point(way);
                    if (Focus.Current is { } now && met.Add(now)) open.Enqueue(now);
                }
                // Only the second turn may stop early, once nothing is missing; the first one runs
                // until its queue is empty.
                if (turn > 0 && left().Length == 0) break;
            }
        return left();

        // The cells of a map are driven to.
        Button[] left() => [.. buttons(Scenes.Root).Union(Focus.Reachable).Where(button => !met.Contains(button) && !path(button.Object).Contains("/map_scroll/"))];

        void point((Key key, Vector2 stick) way)
        {
            if (pad) Input.PadMove = way.stick;
            else Input.Press(way.key);
            // The input is held for one frame and then both devices are let go, so a push does not
            // carry over into the next step.
            Simulation.Frame();
            Input.Release(way.key);
            Input.PadMove = default;
        }
    }

    /// <summary>Each line: a screen, the buttons pressed there one after the other by keys, and where the frame is then.</summary>
    [Theory]
    [InlineData("bag state=star", "star", "result/confirm_string")]
    [InlineData("bag state=star", "star result/confirm_string", "lvup_pop/upgrade")]
    [InlineData("bag", "man_1/weap", "equip_item_view_pop_left/upgrade")]
    [InlineData("bag", "man_0 man/weap", "equip_item_view_pop_left/upgrade")]
    [InlineData("bag", "man_0/weap equip_item_view_pop_left/upgrade", "classup_pop/combine")]
    [InlineData("bag state=class", "combine", "inven_12")]
    [InlineData("bag state=class", "combine inven_12 inven_22", "class_up_left_pop/money")]
    [InlineData("bag state=class", "combine window/close", "classup_pop/combine")]
    [InlineData("drones", "", "equipped/view/upgrade")]
    [InlineData("drones", "equipped/view/upgrade", "lvup_pop/upgrade")]
    [InlineData("map state=cell members=5", "team/order", "team_pos_set_pop/man_2")]
    [InlineData("challenge", "squad_select", "squad_1/select")]
    [InlineData("challenge", "squad_select squad_1/select", "squad/battle")]
    public void a_window_opens_with_the_frame_on_what_it_is_there_for(string screen, string presses, string framed)
    {
        opens(screen, presses, framed, pad: false);
        opens(screen, presses, framed, pad: true);
    }

    static void opens(string screen, string presses, string framed, bool pad)
    {
        show(screen);
        Input.UsesPad = pad;
        if (!pad) strike(Key.Home);                          // any key, to tell the keyboard from a mouse at rest
        run(1);
        // An empty list presses nothing, so the row checks where the frame is when the screen
        // opens.
        foreach (string press in presses.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // The slash makes the name match from its start: "star" finds ".../star" but not
            // ".../big_star". Of several matches the last is taken, and Last throws if there is
            // none.
            Focus.LeadTo(Focus.Reachable.Last(button => path(button.Object).EndsWith("/" + press)));
            strike(pad ? Key.Space : Key.Enter);
            run(2);
        }
        Assert.EndsWith("/" + framed, path(Focus.Current!.Object));
        Assert.True(Focus.Current.IsInFront, "nobody can see it");
    }

    static void show(string screen)
    {
        static_state.restore();
        Simulation.Reset();
        string[] words = screen.Split(' ');
        // "squad look=1" finds "squad" and passes look with the value 1. A setting without "=" or
        // a name given twice would throw here.
        gallery.find(words[0])!.show(new(words[1..].Select(static word => word.Split('=')).ToDictionary(static pair => pair[0], static pair => pair[1])));
        run(1.5);
    }

    /// <summary>All that can be pressed now, but for covers that only close what lies on them.</summary>
    static IEnumerable<Button> buttons(SceneObject place)
    {
        // An inactive object hides its whole subtree, so its children are not searched.
        if (!place.Active) return [];
        IEnumerable<Button> below = place.Children.SelectMany(buttons);
        // A button as wide as the view or wider is taken for a cover and left out, but the buttons
        // below it in the tree still count.
        bool counts = place.Get<Button>() is { Interactable: true, TakesFocus: true, IsInFront: true } button && button.Size.X < View.Size.X;
        return counts ? below.Prepend(place.Get<Button>()!) : below;
    }

    /// <summary>
    /// The root adds nothing, so a path starts with a slash and the name of the root's child.
    /// </summary>
    static string path(SceneObject place) => place.Parent == null ? "" : $"{path(place.Parent)}/{place.Name}";
}
