/*
 * Attaches virtual pads through SDL and follows their sticks and buttons through the framework's
 * event loop and PadReader into Input, the menus and the title. WithPad sets up the pad and
 * removes it; inside it, Lean and Strike set a state, let the events be heard, then read the pad,
 * in that order.
 */
using System.Reflection;
using Engine;
using Game;

namespace Desktop.Tests;

/// <summary>A pad that only the input library believes in: sticks and buttons go the whole way from there to the game.</summary>
public sealed class PadTests
{
    const int gameController = 1, axes = 6, buttons = 15, a = 0, rightShoulder = 10, left = 13;
    /// <summary>
    /// The number of a stick's x axis; its y axis is the next one.
    /// </summary>
    const int leftStick = 0, rightStick = 2;

    delegate int Attach(int kind, int axes, int buttons, int hats);
    delegate int Detach(int place);
    delegate nint Open(int place);
    delegate int SetAxis(nint pad, int axis, short value);
    delegate int SetButton(nint pad, int button, byte value);

    readonly PadReader reader = new();
    /// <summary>
    /// Holds an opened pad only while WithPad runs its test.
    /// </summary>
    nint pad;

    void WithPad(Action<Offscreen> test) => Painter.Run(screen =>
    {
        Simulation.Reset();
        // The first of two has been pulled out: the other one keeps its second place.
        for (int i = 0; i < 2; i++)
        {
            Assert.Equal(i, Sdl.Find<Attach>("SDL_JoystickAttachVirtual")!(gameController, axes, buttons, 0));
            HearEvents(screen);
        }
        Sdl.Find<Detach>("SDL_JoystickDetachVirtual")!(0);
        HearEvents(screen);
        // Places close up after a removal: the second pad, attached at 1, is now at 0, here and
        // when it is detached below.
        pad = Sdl.Find<Open>("SDL_JoystickOpen")!(0);
        try
        {
            test(screen);
        }
        finally
        {
            Sdl.Find<Detach>("SDL_JoystickDetachVirtual")!(0);
            HearEvents(screen);
            Simulation.Reset();
        }
    });

    // What a window does before every frame; one that is never shown does not.
    static void HearEvents(Offscreen screen)
    {
        // These members are not public and are found by name, so a framework version that renames
        // them breaks every test here.
        const BindingFlags hidden = BindingFlags.NonPublic | BindingFlags.Instance;
        object platform = typeof(Microsoft.Xna.Framework.Game).GetField("Platform", hidden)!.GetValue(screen.host)!;
        platform.GetType().GetMethod("SdlRunLoop", hidden)!.Invoke(platform, null);
    }

    /// <summary>
    /// Degrees run anticlockwise from the right and far is the share of the full way. The axis
    /// points down, so y is negated: 90 degrees at full reach gives about x 0 and y -32767.
    /// </summary>
    void Lean(Offscreen screen, int stick, float degrees, float far)
    {
        (float y, float x) = MathF.SinCos(degrees * MathF.PI / 180);
        Sdl.Find<SetAxis>("SDL_JoystickSetVirtualAxis")!(pad, stick, (short)(x * far * short.MaxValue));
        Sdl.Find<SetAxis>("SDL_JoystickSetVirtualAxis")!(pad, stick + 1, (short)(-y * far * short.MaxValue));
        HearEvents(screen);
        reader.Read(focused: true);
    }

    [Fact]
    public void Every_angle_of_the_stick_is_the_angle_of_the_shot() => WithPad(screen =>
    {
        foreach (int degrees in new[] { 3, 20, 45, 75, 170, 265 })
        {
            Lean(screen, rightStick, degrees, far: 0.9f);
            float aim = MathF.Atan2(Input.PadAim.Y, Input.PadAim.X) * 180 / MathF.PI;
            // Atan2 gives -180 to 180, so 265 degrees comes back as -95 and is turned into 265
            // again.
            Assert.Equal(degrees, (aim + 360) % 360, tolerance: 0.5f);
        }
        // A tenth of the way is too little to count as aiming.
        Lean(screen, rightStick, degrees: 20, far: 0.1f);
        Assert.Equal(default, Input.PadAim);
    });

    [Fact]
    public void A_stick_held_at_an_angle_moves_the_menus_frame_once() => WithPad(screen =>
    {
        Scenes.Define("menu", static _ => { });
        Scenes.Start("menu");
        Canvas canvas = Scenes.Root.Canvas("canvas", 1);
        foreach ((int i, float x, float y) in Layout.Grid(25, 5, 100, 100)) canvas.Button($"{i}", "ui/button_blue/normal", () => { }, x, y, 80, 80);
        Lean(screen, leftStick, 0, far: 1);
        Simulation.Frame();                                  // the frame appears
        Button? before = Focus.Current;

        int moves = 0;
        for (int i = 0; i < 15; i++)
        {
            // Wavers across the diagonal at 45 degrees. If each crossing counted as a new push,
            // the frame would move again and again.
            Lean(screen, leftStick, i % 2 == 0 ? 42 : 48, far: 1);
            Simulation.Frame();
            if (Focus.Current != before) moves++;
            before = Focus.Current;
        }
        Assert.InRange(moves, 0, 1);
    });

    [Fact]
    public void A_new_player_with_a_pad_gets_past_the_team_name() => WithPad(screen =>
    {
        // Settings in memory hold no team name and leave the player's save alone, so the title
        // asks for a name.
        Settings.UseMemory();
        game_scenes.define();
        Scenes.Start("title");
        Simulation.Frame();
        title_script title = Scenes.Root.Find(nameof(title_script))!.Get<title_script>()!;
        Strike(screen, a);
        title.title_tab();
        Assert.True(title.canvas_name_input_pop.Active);

        // Steps left until the button that puts the name off has the frame, at most four times.
        for (int i = 0; i < 4 && Focus.Current?.Object != title.btn_next_time; i++) Strike(screen, left);
        Strike(screen, a);
        Assert.False(title.canvas_name_input_pop.Active);
    });

    [Fact]
    public void The_shoulder_button_goes_on_and_the_dash_does_not() => WithPad(screen =>
    {
        int gone = 0;
        Scenes.Define("street", static _ => { });
        Scenes.Start("street");
        Scenes.Root.Canvas("canvas", 1).Button("go", "ui/button_blue/normal", () => gone++, 0, 0, 80, 80, keys: [Key.E, Key.Enter]);
        // With the fight given way to, button a must leave the on-screen button alone, while the
        // shoulder button still presses it.
        Focus.GiveWay(fights: true);
        Strike(screen, a);
        Assert.Equal(0, gone);
        Strike(screen, rightShoulder);
        Assert.Equal(1, gone);
    });

    /// <summary>
    /// Presses and lets go, with time for the game to notice each; without the release the next
    /// strike would not be a new press.
    /// </summary>
    void Strike(Offscreen screen, int button)
    {
        foreach (byte pressed in new byte[] { 1, 0 })
        {
            Sdl.Find<SetButton>("SDL_JoystickSetVirtualButton")!(pad, button, pressed);
            HearEvents(screen);
            reader.Read(focused: true);
            Simulation.Run(0.1);
        }
    }
}
