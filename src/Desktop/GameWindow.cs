using System.Diagnostics;
using Art;
using Engine;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Audio;
using Microsoft.Xna.Framework.Graphics;

namespace Desktop;

/// <summary>The window: runs the simulation in real time, shows its picture and tells it of input and focus.</summary>
public class GameWindow : Microsoft.Xna.Framework.Game
{
    const int mostCatchUpFrames = 5;
    const double longestHold = 3;            // seconds

    readonly GraphicsDeviceManager graphics;
    readonly Task<PictureBook> art;
    readonly DrawList list = new();
    readonly Action begin;
    Renderer renderer = null!;
    InputReader input = null!;
    long drawnAt;
    SceneObject? scene;
    int collections;                         // that are due since the scene began
    double held;
    bool begun, toldLost;
    volatile bool quitAsked;

    /// <param name="art">May still be read while the window is made.</param>
    /// <param name="begin">Starts the first scene, once the window stands.</param>
    public GameWindow(Task<PictureBook> art, Action begin)
    {
        this.art = art;
        this.begin = begin;
        graphics = new(this)
        {
            GraphicsProfile = GraphicsProfile.HiDef,
            HardwareModeSwitch = false,
        };
        DisplayMode desktop = GraphicsAdapter.DefaultAdapter.CurrentDisplayMode;
        (graphics.PreferredBackBufferWidth, graphics.PreferredBackBufferHeight) = Letterbox.FirstWindow(desktop.Width, desktop.Height);
        IsMouseVisible = true;
        Window.AllowUserResizing = true;
        Window.Title = "Last Six";
        Window.ClientSizeChanged += (_, _) => KeepSize();
        MaxElapsedTime = TimeSpan.FromSeconds(mostCatchUpFrames / 60.0);
    }

    /// <summary>Closes the window as the player would; from any thread.</summary>
    public void Quit() => quitAsked = true;

    protected override void LoadContent()
    {
        renderer = new(GraphicsDevice, art.GetAwaiter().GetResult());
        renderer.Reserve(PictureBook.UsualPages);            // before the first picture, which fades in and must not halt
        Scenes.Prepare = _ =>
        {
            Func<float> painted = GameArt.PaintInterface(art.Result), compiled = WarmUp.Start(typeof(Simulation).Assembly, typeof(Game.game_scenes).Assembly, typeof(GameWindow).Assembly);
            Task figures = Task.Run(Skeletons.ReadAhead);
            return () => figures.IsCompleted ? Math.Min(painted(), compiled()) : 0;
        };
        input = new(Window);
        input.FullScreenAsked += graphics.ToggleFullScreen;
    }

    protected override void Update(GameTime time)
    {
        if (quitAsked)
        {
            Exit();
            return;
        }
        ApplyOptions();
        Rectangle picture = Letterbox.Fit(GraphicsDevice.PresentationParameters.BackBufferWidth, GraphicsDevice.PresentationParameters.BackBufferHeight);
        View.Aspect = (float)picture.Width / picture.Height;
        if (!begun) begin();
        ReadInput(picture);
        IsMouseVisible = Engine.Input.ShowsPointer;
        if (!HoldsForPictures(time.ElapsedGameTime.TotalSeconds)) Simulation.Advance(time.ElapsedGameTime.TotalSeconds);
        TidyUpAfterLoading();
        // The first frame loads the save: only from here on may the game be told to save.
        begun = true;
        TellFocus(IsActive);
        (Audio.Device as SoundDevice)?.Advance((float)time.ElapsedGameTime.TotalSeconds);
    }

    /// <summary>Under a closed curtain the game stands still until all is painted that will be seen when it opens.</summary>
    bool HoldsForPictures(double seconds)
    {
        held = Visuals.IsCurtainClosed ? held + seconds : 0;
        return list.Missing > 0 && held > 0 && held < longestHold;
    }

    /// <summary>
    /// All that a scene is made of is young at first, and the collector would carry it from one generation to the next in
    /// the middle of play. Under the curtain nobody notices, least of all when each generation has a frame of its own.
    /// </summary>
    void TidyUpAfterLoading()
    {
        if (scene != Scenes.Root) (scene, collections) = (Scenes.Root, GC.MaxGeneration);
        else if (collections > 0 && Visuals.IsCurtainClosed)
        {
            collections--;
            GC.Collect();
        }
    }

    /// <summary>Pictures that should be seen and are still being painted.</summary>
    protected int MissingPictures => list.Missing;

    protected virtual void ReadInput(Rectangle picture) => input.Read(picture, IsActive);

    /// <summary>Full screen and changed options go back to the size that the player gave the window, not to the first one.</summary>
    void KeepSize()
    {
        if (graphics.IsFullScreen || Window.ClientBounds.Width == 0) return;

        (graphics.PreferredBackBufferWidth, graphics.PreferredBackBufferHeight) = (Window.ClientBounds.Width, Window.ClientBounds.Height);
    }

    void ApplyOptions()
    {
        DeviceServices options = Device.Services;
        TargetElapsedTime = TimeSpan.FromTicks(TimeSpan.TicksPerSecond / (options.FramesPerSecond <= 30 ? 30 : 60));
        if (graphics.SynchronizeWithVerticalRetrace == options.VerticalSync) return;

        graphics.SynchronizeWithVerticalRetrace = options.VerticalSync;
        (int, int) window = (graphics.PreferredBackBufferWidth, graphics.PreferredBackBufferHeight);
        // Changes are applied to the size too: a full screen keeps its own, and the window's comes back with the window.
        PresentationParameters now = GraphicsDevice.PresentationParameters;
        if (graphics.IsFullScreen) (graphics.PreferredBackBufferWidth, graphics.PreferredBackBufferHeight) = (now.BackBufferWidth, now.BackBufferHeight);
        graphics.ApplyChanges();
        (graphics.PreferredBackBufferWidth, graphics.PreferredBackBufferHeight) = window;
    }

    void TellFocus(bool focused)
    {
        if (!begun || toldLost != focused) return;

        toldLost = !focused;
        // As on a phone, a game that is out of sight stands still and makes no noise.
        Simulation.Paused = !focused;
        SoundEffect.MasterVolume = focused ? 1 : 0;
        if (focused) Simulation.GainFocus();
        else Simulation.LoseFocus();
    }

    protected override void Draw(GameTime time)
    {
        Device.Services.DrawSeconds = (float)Stopwatch.GetElapsedTime(drawnAt).TotalSeconds;
        drawnAt = Stopwatch.GetTimestamp();
        Visuals.Draw(list);
        PresentationParameters size = GraphicsDevice.PresentationParameters;
        renderer.Draw(list, size.BackBufferWidth, size.BackBufferHeight);
    }

    protected override void OnExiting(object sender, ExitingEventArgs args)
    {
        // Losing focus is when the game saves.
        TellFocus(false);
        base.OnExiting(sender, args);
    }
}
