using Engine;
using Game;

/// <summary>Starts the main scene without a window, as a player with a finished tutorial meets it. Every test begins alike.</summary>
public abstract class game_test
{
    protected game_manager game = null!;

    protected game_test() : this(tutorial_done: true) { }

    protected game_test(bool tutorial_done)
    {
        Settings.UseMemory();
        if (tutorial_done) Settings.Set("TUTORIAL_CHK_INT", 2);
        start();
    }

    /// <summary>Starts the main scene with what is stored now, as the next start of the program would.</summary>
    protected void start()
    {
        Simulation.Reset();
        Rng.Rules = new(1);
        Rng.Looks = new(1);
        game_scenes.define();
        Scenes.Start("main");
        game = game_manager.game_manager_singleton;
        run(0.5);
    }

    /// <summary>Plays some seconds of game time; in a pause, of real time.</summary>
    protected static void run(double seconds) => Simulation.Run(seconds);
}
