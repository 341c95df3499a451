/*
 * Lets a scripted player go through the game in its real window and turns the collected frames
 * into figures. Run prepares settings and sound, gives the window a script that gets past the
 * title and then plays for the wanted game minutes, and blocks in window.Run until the window
 * ends. The frames gather in one list, which is then split into start and play. Slow frames and
 * troubles go to standard error, the figures to standard output.
 */
using Art.Sound;
using Desktop;
using Engine;
using Game;
using Showcase;

namespace Bench;

/// <summary>Plays in the real window, from the title on, and looks for frames that a player feels as a hitch.</summary>
static class Play
{
    const double longMs = 33;
    const int hitchesShown = 40;

    public static int Run(double minutes)
    {
        Settings.UseMemory();
        Settings.Set("TUTORIAL_CHK_INT", 2);
        Settings.Set("PLAYER_NAME", "Bench");
        using var sounds = new SoundDevice(new SoundLibrary(Content.Folder));
        Audio.Device = sounds;
        game_scenes.define();

        var player = new run_player();
        var frames = new List<PlayedFrame>();
        using var window = new PlayedWindow(Task.Run(GameArt.OpenAndPaint), () => Scenes.Start("title"), frames.Add, pass =>
        {
            run_player.pass = pass;
            // Enter is held for 0.1 s, six frames, and released for as long, so that the game sees
            // a new press in every round until the scene is main.
            while (Scenes.Current != "main")
            {
                Input.Press(Key.Enter);
                pass(0.1);
                Input.Release(Key.Enter);
                pass(0.1);
            }
            pass(2);
            double played = 0;
            while ((played = player.game_minutes) < minutes) player.play_on(minutes - played);
        });
        window.Run();

        PlayedFrame[] start = [.. frames.Where(frame => frame.IsStart)], play = [.. frames.Where(frame => !frame.IsStart)];
        foreach (PlayedFrame frame in frames.Where(frame => frame.Ms > longMs || frame.PauseMs > longMs).OrderByDescending(frame => frame.Ms).Take(hitchesShown)) Console.Error.WriteLine(frame);
        foreach (string trouble in player.troubles) Console.Error.WriteLine(trouble);
        double[] times = [.. play.Select(frame => frame.Ms).Order()];
        Print("frames", times.Length);
        Print("start_worst_frame_ms", start.Max(frame => frame.Ms));
        Print("frame_ms_median", times[times.Length / 2]);
        Print("worst_frame_ms", times[^1]);
        Print("frames_over_33_ms", times.Count(time => time > longMs));
        Print("frames_with_missing_pictures", play.Count(frame => frame.Missing > 0 && !frame.IsCovered));
        Print("frames_held_for_pictures", play.Count(frame => frame.Missing > 0 && frame.IsCovered));
        Print("collections_worst_ms", play.Max(frame => frame.PauseMs));
        // Slow frames do not change the exit code; logged errors do.
        return Log.ErrorCount == 0 ? 0 : 1;
    }

    static void Print(string name, double value) => Console.WriteLine($"{name} {value:0.0}");
}
