/*
 * Checks which button gets a tap or a key when elements overlap, appear, vanish or move between
 * press and release. Tests build buttons on the canvas of UiTest, play the finger with its helpers
 * and compare counters, mostly the shared taps. Because a quick second press is treated as part of
 * the first, tests call Rest where the next press has to count as new. The last tests cover the
 * stick, the anchoring to window edges and the keyboard focus.
 */
using System.Numerics;
using Engine;

namespace Ui;

public sealed class PointerTests : UiTest
{
    int taps;

    void Count() => taps++;

    [Fact]
    public void A_tap_reaches_the_topmost_button_also_in_a_pause()
    {
        int below = 0;
        canvas.Button("below", "b", () => below++);
        canvas.Button("above", "b", Count, x: 40);
        // Time stands still from here on, and the taps must count all the same.
        Time.Scale = 0;

        Tap(20, 0);
        // Both buttons lie under x 20; the one added later is on top and takes the tap alone.
        Assert.Equal((1, 0), (taps, below));

        Tap(-30, 0);
        Assert.Equal((1, 1), (taps, below));
    }

    [Fact]
    public void A_popup_swallows_taps_until_it_is_hidden_and_layers_can_change_their_order()
    {
        canvas.Button("button", "b", Count);
        Canvas above = Scenes.Root.Canvas("popup", 2);
        Image cover = above.Cover("cover", Color.Black);

        Tap(0, 0);
        Assert.Equal(0, taps);

        Rest();
        // The test canvas has order 1, so the popup with 0 now lies beneath it and its cover no
        // longer catches the tap.
        above.Object.Order = 0;
        Tap(0, 0);
        Assert.Equal(1, taps);

        Rest();
        above.Object.Order = 2;
        cover.Object.Active = false;
        Tap(0, 0);
        Assert.Equal(2, taps);
    }

    [Theory]
    [InlineData("left")]
    [InlineData("hidden")]
    [InlineData("hidden and shown")]
    [InlineData("off")]
    [InlineData("covered")]
    public void A_press_that_is_overtaken_by_events_is_no_tap(string what)
    {
        Button button = canvas.Button("button", "b", Count);
        int releases = 0;
        button.Released = () => releases++;
        Press(0, 0);
        if (what == "left") MoveTo(300, 0);
        if (what.StartsWith("hidden")) button.Object.Active = false;
        // Hidden and shown again with no frame between, the button looks untouched at release, yet
        // the press must be lost.
        if (what == "hidden and shown") button.Object.Active = true;
        if (what == "off") button.Interactable = false;
        if (what == "covered") canvas.Panel("panel", 0, 0, 200, 200);
        Release();

        // Released is still called once, so whatever began with the press can end although no tap
        // is counted.
        Assert.Equal((0, 1), (taps, releases));
    }

    [Fact]
    public void A_tap_shorter_than_a_frame_counts()
    {
        canvas.Button("button", "b", Count);
        Input.PointerDown = true;
        // No frame runs between the two changes, so the input has to remember the press and not
        // just its latest state.
        Input.PointerDown = false;
        Simulation.Run(0.1);
        Assert.Equal(1, taps);
    }

    [Fact]
    public void Two_taps_count_when_a_slow_frame_hides_the_moment_between_them()
    {
        canvas.Button("button", "b", Count);
        Press(0, 0);
        Input.PointerDown = false;
        // The finger is up and down again before the next frame, which sees it pressed as before.
        // The first tap must count nevertheless, and Release completes the second.
        Input.PointerDown = true;
        Simulation.Run(0.1);
        Release();
        Assert.Equal(2, taps);
    }

    [Fact]
    public void A_key_does_what_a_tap_could_do()
    {
        Button pause = canvas.Button("pause", "b", Count, x: -300);
        pause.Keys = [Key.Escape];
        int closed = 0;
        Image popup = canvas.Cover("cover", Color.Black);
        // Both buttons listen to Escape. The one on the cover is on top and wins; once it has
        // hidden the popup, the next stroke reaches pause.
        popup.Button("close", "b", () => { closed++; popup.Object.Active = false; }).Keys = [Key.Escape];

        Strike(Key.Escape);
        Assert.Equal((0, 1), (taps, closed));

        Rest();
        Strike(Key.Escape);
        Assert.Equal((1, 1), (taps, closed));
    }

    [Theory]
    [InlineData("gone", true)]
    [InlineData("gone", false)]
    [InlineData("covered", true)]
    [InlineData("covered", false)]
    [InlineData("still there", true)]
    [InlineData("still there", false)]
    public void A_second_press_is_only_for_what_the_first_was_on(string chest, bool byKey)
    {
        int opened = 0;
        Button open = canvas.Button("open", "b", null), sell = canvas.Button("sell", "b", Count);
        // Open uses both buttons, so it can be bound only after both variables are assigned.
        open.Bind(Open);
        open.Keys = sell.Keys = [Key.E];
        sell.Object.Active = false;

        Hit();
        Hit();
        // With "gone" the first hit opens the chest and uncovers sell at the same spot, and the
        // second hit does nothing: opened 1, taps 0. With "still there" both hits go to open.
        Assert.Equal((chest == "still there" ? 2 : 1, 0), (opened, taps));

        Rest();
        Hit();
        // After a rest the hit is a new one and reaches sell, if sell is there.
        Assert.Equal(chest == "still there" ? 0 : 1, taps);

        void Open()
        {
            opened++;
            open.Object.Active = chest != "gone";
            sell.Object.Active = chest != "still there";
        }

        void Hit()
        {
            if (byKey) Strike(Key.E);
            else Tap(0, 0);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Escape_gives_up_nothing_that_is_asked_by_itself_between_two_presses(bool hasPause)
    {
        if (hasPause) canvas.Button("pause", "b", () => { }, x: 300).Keys = [Key.Escape];
        Strike(Key.Escape);
        // This cover comes up by itself after the first stroke, not as an answer to it.
        canvas.Cover("fallen", Color.Black).Button("give up", "b", Count).Keys = [Key.Escape];
        Rest();
        Strike(Key.Escape);
        // One rest, half a second, is still too soon for a button that turned up between two
        // strokes. After two more rests the stroke counts.
        Assert.Equal(0, taps);

        Rest();
        Rest();
        Strike(Key.Escape);
        Assert.Equal(1, taps);
    }

    [Fact]
    public void A_click_into_the_battle_answers_nothing_that_opens_under_it()
    {
        // This tap meets no button, but its place is remembered: a card that opens there must not
        // take the quick second tap.
        Tap(0, 0);
        canvas.Button("card", "b", Count);
        Tap(0, 0);
        Assert.Equal(0, taps);

        Rest();
        Tap(0, 0);
        Assert.Equal(1, taps);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_misses_a_button_by_a_little_may_press_again_at_once(bool onPanel)
    {
        if (onPanel) canvas.Panel("panel", 0, 0, 400, 400);
        canvas.Button("close", "b", Count, 0, 0, 100, 100);
        // The button reaches from -50 to 50, so 60 misses it and 40 hits. It was already there at
        // the first tap, so no rest is needed, even if the panel caught the miss.
        Tap(60, 0);
        Tap(40, 0);
        Assert.Equal(1, taps);
    }

    sealed class Row : SceneScript
    {
        public int Chosen;
        public void Choose(int number) => Chosen = number;
    }

    [Fact]
    public void A_copied_button_calls_its_own_script_with_its_argument()
    {
        Image template = canvas.Image("row", "b");
        Row row = template.Object.Add<Row>();
        template.Button("button", "b", null).Bind(row.Choose, 7);

        // The clone's button must call the Row on the clone, not the one it was bound to, and keep
        // the argument 7.
        Row copy = template.Object.Clone().Get<Row>()!;
        // Moved away from the template, so that the tap can reach the copy alone.
        copy.Object.Get<Image>()!.Place = new(400, 0);
        Tap(400, 0);
        Assert.Equal((0, 7), (row.Chosen, copy.Chosen));
    }

    [Fact]
    public void A_held_stick_keeps_the_pointer_while_keys_work()
    {
        Stick stick = canvas.Stick<Stick>("stick", 120, 120, 240, 240, Anchor.BottomLeft);
        stick.Floats = true;
        stick.Ring!.Object.Active = false;
        canvas.Button("skill", "b", Count, x: 300).Keys = [Key.D1];

        // At aspect 2 the view reaches from -720 to 720 and -360 to 360, so the stick is centred
        // on (-600, -240) and this point lies inside it. A floating stick starts from where it is
        // pressed, hence a value of zero.
        Press(-650, -300);
        Assert.Equal((true, Vector2.Zero), (stick.Ring.Object.Active, stick.Value));

        MoveTo(-610, -300);
        // A pull of 40 gives 0.5, so 80 is the full way; the pull to x 300 stays at 1.
        Assert.Equal(0.5f, stick.Value.X, 3);

        MoveTo(300, -300);
        Strike(Key.D1);
        Assert.Equal((1f, 1), (stick.Value.X, taps));

        Release();
        Assert.Equal((false, Vector2.Zero), (stick.Ring.Object.Active, stick.Value));
    }

    [Fact]
    public void Elements_keep_to_their_edges_when_the_window_changes_its_shape()
    {
        Button corner = canvas.Button("corner", "b", Count, x: -60, y: -60, anchor: Anchor.TopRight);
        Image cover = canvas.Image("cover", "white", width: View.Size.X, height: 720);
        cover.Stretch = Vector2.One;
        foreach (float aspect in new[] { View.NarrowestAspect, View.WidestAspect })
        {
            View.Aspect = aspect;
            Simulation.Frame();
            // The right edge is at 360 times the aspect; at 2 that makes 720 - 60 = 660. PlaceX is
            // measured from the anchor and stays -60.
            Assert.Equal(360 * aspect - 60, corner.Object.X, 2);
            Assert.Equal(720 * aspect, cover.Size.X, 2);
            Assert.Equal(-60, corner.PlaceX, 2);
        }
    }

    /// <summary>Whoever walks with the keys does not see that they still go into a line that has gone.</summary>
    [Fact]
    public void A_line_in_a_popup_that_closes_gives_the_keys_back()
    {
        Image popup = canvas.Panel("popup", 0, 0, 400, 200);
        popup.Input("name", 0, 0, 300);
        Tap(0, 0);
        // D stays down to the end of the test. While the line has the focus it moves nobody; once
        // the popup is hidden it counts again without a new press.
        Input.Press(Key.D);
        Assert.Equal(Vector2.Zero, Input.Move);

        popup.Object.Active = false;
        Simulation.Frame();
        Assert.Equal(Vector2.UnitX, Input.Move);
    }
}
