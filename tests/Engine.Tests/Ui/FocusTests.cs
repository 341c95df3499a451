/*
 * Checks how the focus frame moves by arrows and Tab, which button a key taps, and when the frame
 * appears or stays away. Tests lay out buttons that record their name in "tapped", send keys
 * through the input and compare that name or the object in Focus.Current. Time matters in many of
 * them: the simulation runs on between strikes so that waiting times and held keys take effect.
 * Coordinates count from the middle of the parent, with y upward.
 */
using System.Numerics;
using Engine;

namespace Ui;

public sealed class FocusTests : UiTest
{
    string tapped = "";

    /// <summary>
    /// The keys given here tap the button directly, whether or not it has the frame.
    /// </summary>
    void Button(Element parent, string name, float x, float y, params Key[] keys) =>
        parent.Button(name, "b", () => tapped = name, x, y, 80, 80, keys: keys);

    /// <summary>
    /// The grid has three rows of three, with 4 in the middle and 2 at the upper right. The first
    /// arrow only shows the frame; the next go from 4 to 5 and from there to 2, where the second Up
    /// finds nothing and the frame stays.
    /// </summary>
    [Fact]
    public void Arrows_reach_the_neighbours_and_enter_taps_the_framed_button()
    {
        foreach ((int i, float x, float y) in Layout.Grid(9, 3, 100, 100)) Button(canvas, $"{i}", x, y);
        Press(0, 0);
        Release();
        Strike(Key.Right);                                   // begins near the pointer
        Assert.Equal("4", Focus.Current?.Object.Name);

        Strike(Key.Right);
        Strike(Key.Up);
        Strike(Key.Up);                                      // nothing is up there
        Strike(Key.Enter);
        Assert.Equal("2", tapped);

        Press(-100, -100);
        Assert.Null(Focus.Current);
    }

    /// <summary>
    /// The map scrolls both ways and its buttons take the arrows for themselves, so Tab leaves both
    /// out. Of the list it visits only the first button and then goes on to the bag, which makes a
    /// round of three. Shift turns the direction, from the bag back to the list.
    /// </summary>
    [Fact]
    public void Tab_goes_past_maps_and_lists_and_reaches_what_lies_beyond_buttons_that_take_the_arrows()
    {
        ScrollView map = canvas.Scroll("map", 0, 0, 300, 300, 300, 300), list = canvas.Scroll("list", 0, -250, 300, 100, 300, 100);
        map.Horizontal = map.Vertical = true;
        Button(map.Content, "east", 60, 0, Key.Right);
        Button(map.Content, "west", -60, 0, Key.Left);
        Button(list.Content, "first", -60, 0);
        Button(list.Content, "second", 60, 0);
        Button(canvas, "bag", 300, 0);
        Button(canvas, "team", 300, 100);

        string way = "";
        for (int i = 0; i < 5; i++) Tab();
        Assert.Equal("first bag team first bag ", way);
        Input.Press(Key.Shift);
        Tab();
        Assert.EndsWith("bag first ", way);

        void Tab()
        {
            Strike(Key.Tab);
            way += Focus.Current?.Object.Name + " ";
        }
    }

    /// <summary>
    /// The first Up frames a button of the cover and the second goes on to the options above it.
    /// With the cover gone, Right must reach the map's own button again instead of moving a frame
    /// that is left over.
    /// </summary>
    [Fact]
    public void Arrows_drive_again_as_soon_as_a_window_over_the_map_is_closed()
    {
        ScrollView map = canvas.Scroll("map", 0, 0, 300, 300, 300, 300);
        map.Horizontal = map.Vertical = true;
        Button(map.Content, "east", 0, 0, Key.Right);
        Image cover = canvas.Cover("cover", Color.Black);
        Button(cover, "go", 0, 0);
        Button(Scenes.Root.Canvas("above", 5), "options", 0, 200);
        Strike(Key.Up);
        Strike(Key.Up);
        Assert.Equal("options", Focus.Current?.Object.Name);

        cover.Object.Active = false;
        Simulation.Frame();
        Strike(Key.Right);
        Assert.Equal("east", tapped);

        Strike(Key.Tab);                                     // whoever wants the frame there gets it
        Simulation.Run(0.5);
        Assert.Equal("options", Focus.Current?.Object.Name);
    }

    /// <summary>
    /// One frame after the cover appears, the focus has left the button below for the one on the
    /// cover. Left is that button's own key, so it taps and does not move the frame.
    /// </summary>
    [Fact]
    public void A_popup_takes_the_frame_and_a_button_hears_its_own_key_first()
    {
        Button(canvas, "below", 0, 0);
        Strike(Key.Right);
        Image cover = canvas.Cover("cover", Color.Black);
        Button(cover, "answer", 0, 200, Key.Left);
        Simulation.Frame();
        Assert.Equal("answer", Focus.Current?.Object.Name);

        Strike(Key.Left);
        Assert.Equal("answer", tapped);
        Assert.Equal("answer", Focus.Current?.Object.Name);
    }

    [Fact]
    public void The_arrow_that_opened_a_popup_does_not_wander_into_it()
    {
        // The popup is made inside the tap itself, so the key that opened it is still held while
        // its button appears.
        canvas.Button("drive", "b", () => Button(canvas.Cover("popup", Color.Black), "close", 200, 0), 0, 0, 80, 80, keys: Key.Right);
        Input.Press(Key.Right);
        // Long enough for a held arrow to repeat. Only a key that was released and struck again
        // may enter the popup.
        Simulation.Run(0.5);
        Assert.Null(Focus.Current);

        Input.Release(Key.Right);
        Simulation.Frame();
        Strike(Key.Right);
        Assert.Equal("close", Focus.Current?.Object.Name);
    }

    /// <summary>
    /// The options lie on the higher canvas and would come first, but KeysLast puts them behind the
    /// others with the same key. They get Escape only when the back button is inactive.
    /// </summary>
    [Fact]
    public void A_button_that_is_always_there_leaves_its_key_to_an_open_screen()
    {
        Button(canvas, "back", 0, 0, Key.Escape);
        Scenes.Root.Canvas("above", 5).Button("options", "b", () => tapped = "options", 200, 0, 80, 80, keys: Key.Escape).KeysLast = true;
        Strike(Key.Escape);
        Assert.Equal("back", tapped);

        canvas.Object.Find("back")!.Active = false;
        Rest();
        Strike(Key.Escape);
        Assert.Equal("options", tapped);
    }

    /// <summary>
    /// LeadTo names the button that the frame goes to first, so Tab finds "next" although "other"
    /// was made before it. Once a cover lies above, the keys go to the cover's buttons, as tapping
    /// "next" would act on a screen that is hidden.
    /// </summary>
    [Fact]
    public void Enter_and_the_pads_a_take_what_the_screen_leads_to_unless_it_is_covered()
    {
        Button(canvas, "other", 0, 0);
        Button(canvas, "next", 200, 0);
        Focus.LeadTo(canvas.Object.Find("next")!.Get<Button>()!);
        Strike(Key.Tab);
        Assert.Equal("next", Focus.Current?.Object.Name);

        Press(0, 200);                                       // a click beside it changes nothing
        Release();
        Strike(Key.Enter);
        Assert.Equal("next", tapped);

        Button(canvas.Cover("cover", Color.Black), "answer", 0, 200, Key.Enter);
        // With the pad in use, Space counts as a confirming key and reaches the button that has
        // Enter.
        Input.UsesPad = true;
        Strike(Key.Space);
        Assert.Equal("answer", tapped);

        Button(canvas.Cover("another", Color.Black), "only", 0, 200);
        Rest();
        Strike(Key.Enter);
        Assert.Equal("only", tapped);
    }

    /// <summary>
    /// GiveWay tells the focus that the keys steer somebody. Keys struck a second later still count
    /// as play and tap nothing. After two seconds without a strike Space confirms again.
    /// </summary>
    [Fact]
    public void Who_still_walks_and_dashes_as_a_window_opens_answers_nothing()
    {
        Button(canvas, "exit", 0, 0);
        Button(canvas, "revive", 200, 0, Key.Enter);
        Focus.GiveWay();
        Simulation.Frame();
        Simulation.Run(1);
        Strike(Key.A);
        Strike(Key.A);
        Strike(Key.Space);
        Assert.Equal("", tapped);

        Simulation.Run(2);
        Strike(Key.Space);
        Assert.Equal("exit", tapped);
    }

    /// <summary>
    /// Twenty buttons stand 100 apart, from 950 down to -950, in a view of 300. More strikes than
    /// there are buttons show that the frame stops at the last one, and a normalized position near
    /// 0 that the list has scrolled to its end.
    /// </summary>
    [Fact]
    public void The_frame_scrolls_through_a_list_to_its_end()
    {
        ScrollView list = canvas.Scroll("list", 0, 0, 400, 300, 400, 2000);
        for (int i = 0; i < 20; i++) Button(list.Content, $"{i}", 0, 950 - 100 * i);
        Input.Pointer = new(0, 150);
        for (int i = 0; i < 25; i++) Strike(Key.Down);
        Assert.Equal("19", Focus.Current?.Object.Name);
        Assert.InRange(list.NormalizedPosition.Y, 0, 0.02f);

        // A content of 1000 reaches down to -500. Button 14 at 950 - 1400 = -450 is the last one
        // inside it; 15 at -550 can no longer be scrolled into view, so the frame must not go
        // there.
        list.Content.Size = new(400, 1000);                  // now half of it lies beyond the end
        list.Content.Place = default;
        Strike(Key.Down);
        for (int i = 0; i < 25; i++) Strike(Key.Down);
        Assert.Equal("14", Focus.Current?.Object.Name);

        list.Content.Size = new(400, 2000);
        Input.Press(Key.Up);
        // Holding the key has to repeat the step at least 14 times in these four seconds to get
        // from 14 up to 0.
        Simulation.Run(4);                                   // held
        Assert.Equal("0", Focus.Current?.Object.Name);
    }

    /// <summary>
    /// While the arrows steer, they bring up no frame, and Back is part of the play as well.
    /// Already 0.1 seconds after the last GiveWay, Back reaches the button that has Escape.
    /// </summary>
    [Fact]
    public void Arrows_that_steer_somebody_and_the_pads_back_button_keep_apart()
    {
        Button(canvas, "pause", 0, 0, Key.Escape);
        Focus.GiveWay();
        Strike(Key.Right);
        Assert.Null(Focus.Current);

        Focus.GiveWay();
        Strike(Key.Back);
        Assert.Equal("", tapped);

        Simulation.Run(0.1);
        Strike(Key.Back);
        Assert.Equal("pause", tapped);

        Focus.GiveWay();
        Input.Press(Key.Right);                              // still walking when the picture changes
        Simulation.Run(1);
        Assert.Null(Focus.Current);
    }

    /// <summary>
    /// Striking Escape shows that keys are in use, and half a second later the frame comes by
    /// itself. It goes to "0" and not to the button that has Escape.
    /// </summary>
    [Fact]
    public void Whoever_leaves_the_mouse_alone_sees_the_frame_at_once_and_finds_it_again_where_it_was()
    {
        Button(canvas, "close", 300, 300, Key.Escape);
        foreach ((int i, float x, float y) in Layout.Grid(3, 3, 100, 100)) Button(canvas, $"{i}", x, y);
        Strike(Key.Escape);
        Simulation.Run(0.5);
        Assert.Equal("0", Focus.Current?.Object.Name);

        Strike(Key.Right);
        Element cover = canvas.Cover("cover", Color.Black);
        Button(cover, "no", 100, 0);
        Button(cover, "yes", 200, 200, Key.Enter);
        Simulation.Frame();
        // "yes" is preferred to "no" because it has Enter among its keys.
        Assert.Equal("yes", Focus.Current?.Object.Name);

        Strike(Key.E);                                       // it opened this, and confirms it as well
        Assert.Equal("yes", tapped);

        cover.Object.Active = false;
        Simulation.Frame();
        // The frame was moved to "1" before the cover opened, and that place must be remembered
        // while the cover has the focus.
        Assert.Equal("1", Focus.Current?.Object.Name);
    }

    /// <summary>
    /// The pointer's movement takes the frame away and also marks the mouse as in use. The same
    /// strike that brought the frame before then brings none, even after twice the time.
    /// </summary>
    [Fact]
    public void A_frame_that_came_by_itself_goes_when_the_mouse_moves_and_stays_away_while_it_is_used()
    {
        Button(canvas, "a", 0, 0);
        Strike(Key.Escape);
        Simulation.Run(0.5);
        Assert.NotNull(Focus.Current);

        Input.Pointer = new(300, 50);
        Simulation.Frame();
        Strike(Key.Escape);
        Simulation.Run(1);
        Assert.Null(Focus.Current);
    }

    /// <summary>
    /// While "spin" is away the frame falls to its nearest neighbour, 100 beside it. As nobody
    /// moved it from there, it returns as soon as "spin" is active again.
    /// </summary>
    [Fact]
    public void A_button_that_goes_for_a_moment_gets_the_frame_back()
    {
        Button(canvas, "close", 300, 300, Key.Escape);
        Button(canvas, "spin", 0, 0, Key.Enter);
        Button(canvas, "near", 100, 0);
        SceneObject spin = canvas.Object.Find("spin")!;
        Strike(Key.Tab);
        Strike(Key.Tab);
        Assert.Equal("spin", Focus.Current?.Object.Name);

        spin.Active = false;
        Simulation.Frame();
        Assert.Equal("near", Focus.Current?.Object.Name);

        spin.Active = true;
        Simulation.Frame();
        Assert.Equal("spin", Focus.Current?.Object.Name);
    }

    /// <summary>
    /// A normalized position of 1 is the top. The second Down finds no other button to go to and
    /// scrolls instead, by at least a fiftieth of the way and at most half of it.
    /// </summary>
    [Fact]
    public void Arrows_scroll_a_text_that_has_no_buttons()
    {
        Button(canvas, "close", 300, 300, Key.Escape);
        ScrollView text = canvas.Scroll("text", 0, 0, 400, 300, 400, 2000);
        Strike(Key.Down);                                    // frames the button first
        Strike(Key.Down);
        Simulation.Run(1);
        Assert.InRange(text.NormalizedPosition.Y, 0.5f, 0.98f);
        Assert.Equal("close", Focus.Current?.Object.Name);
    }

    /// <summary>
    /// The middle of "gear" lies 10 to the right of the menu but 300 above it, so Right leads
    /// nowhere. To the left "start" is only 20 away but 100 below, while "tent" is 800 away and
    /// just 30 aside, so the straighter way wins.
    /// </summary>
    [Fact]
    public void An_arrow_goes_straight_before_it_goes_far_aside()
    {
        Button(canvas, "menu", 400, 0);
        canvas.Button("start", "b", () => { }, 380, -100, 240, 60);
        Button(canvas, "gear", 410, 300);
        Button(canvas, "tent", -400, 30);
        Focus.LeadTo(canvas.Object.Find("menu")!.Get<Button>()!);
        Strike(Key.Tab);
        Strike(Key.Right);                                   // a button far above is not to the right
        Assert.Equal("menu", Focus.Current?.Object.Name);

        Strike(Key.Left);
        Assert.Equal("tent", Focus.Current?.Object.Name);
    }

    /// <summary>
    /// The frame is an object of the scene in which it was made. After the start of another scene
    /// it has to be made again under the new root, or nothing would be seen of it.
    /// </summary>
    [Fact]
    public void Every_scene_has_a_frame_of_its_own()
    {
        Focus.Looks = ["frame"];
        Button(canvas, "a", 0, 0);
        Strike(Key.Tab);
        Scenes.Start("ui");
        Button(Scenes.Root.Canvas("canvas", 1), "b", 0, 0);
        Strike(Key.Tab);
        // Static, and so reset before the assertion, which could end the test.
        Focus.Looks = [];
        Assert.True(Scenes.Root.Find("focus")?.Find("frame")?.Active);
    }

    /// <summary>
    /// The gem stands alone at the right end of its row, so Right stops there first and leaves the
    /// row with the next strike. The other row holds two buttons, and there a single Right passes
    /// them all and leads outside.
    /// </summary>
    [Fact]
    public void A_row_is_left_over_the_one_button_at_its_end_but_not_over_many()
    {
        canvas.Button("row", "b", () => { }, 0, 100, 400, 100).Button("gem", "b", () => { }, 150, 0, 60, 60);
        Button full = canvas.Button("full", "b", () => { }, 0, -100, 400, 100);
        foreach ((int i, float x, _) in Layout.Grid(2, 2, 80)) full.Button($"item_{i}", "b", () => { }, 100 + x, 0, 60, 60);
        Button(canvas, "beside", 300, 100);
        Button(canvas, "below", 300, -100);
        Assert.Equal("gem row gem beside", Way("row", Key.Right, Key.Left, Key.Right, Key.Right));
        Assert.Equal("below", Way("full", Key.Right));
    }

    /// <summary>
    /// From "close" at (-150, 200) on the canvas, "list" at (0, 100) is nearer than "lock" at
    /// (-150, -200), yet Down stays in the panel. Right finds nothing more in there and may leave
    /// it.
    /// </summary>
    [Fact]
    public void An_arrow_stays_in_the_window_as_long_as_it_leads_to_something_there()
    {
        Image view = canvas.Panel("view", -200, 0, 200, 500);
        Button(view, "close", 50, 200);
        Button(view, "lock", 50, -200);
        Button(canvas, "list", 0, 100);
        Assert.Equal("lock close list", Way("close", Key.Down, Key.Up, Key.Right));
    }

    /// <summary>
    /// Tab brings the frame up, then LeadTo moves it to the starting button, which must be
    /// reachable or First throws. The strikes happen one by one while Join reads the sequence, so
    /// the names stand in the order of the arrows, without the start.
    /// </summary>
    string Way(string from, params Key[] arrows)
    {
        Strike(Key.Tab);
        Focus.LeadTo(Focus.Reachable.First(button => button.Object.Name == from));
        return string.Join(' ', arrows.Select(arrow =>
        {
            Strike(arrow);
            return Focus.Current?.Object.Name;
        }));
    }
}
