/*
 * Times a full bag in two series: openings from shut, then frames scrolled while it stays open.
 * Both run a simulation frame and build the quad list, without drawing it. The game is reached
 * through static state, so the steps depend on their order: the gallery scene fills the bag first,
 * and the last opening leaves it open for the scrolling. The result is 1 if errors were logged.
 */
using System.Diagnostics;
using System.Numerics;
using Desktop;
using Engine;
using Game;
using Showcase;

namespace Bench;

/// <summary>How long a full bag takes to open, and each frame while it is scrolled; up to the finished list of quads: drawing it is the graphics card's work.</summary>
static class Bag
{
    const int width = 1440, height = 720, opens = 20, scrolledFrames = 300;
    static readonly Vector2 overTheBag = new(340, 0);

    public static int Run()
    {
        using var screen = new Offscreen(GameArt.Open(), width, height);
        View.Aspect = (float)width / height;
        gallery.find("bag")!.show(new(new Dictionary<string, string> { ["full"] = "1" }));
        screen.DrawScene();
        inven_script bag = game_manager.game_manager_singleton.inven_manager_inven_script;
        ui_script ui = game_manager.game_manager_singleton.ui_manager_ui_script;

        var list = new DrawList();
        var opening = new double[opens];
        for (int i = 0; i < opens; i++)
        {
            // Shutting the bag and drawing a frame are left out of the time, so each opening
            // starts from a shut bag.
            bag.inven_shut();
            Draw(screen);
            opening[i] = Measure(() =>
            {
                ui.canvas_open("inven");
                Simulation.Frame();
                Visuals.Draw(list);
            });
        }

        Input.Pointer = overTheBag;
        var frames = new double[scrolledFrames];
        for (int i = 0; i < frames.Length; i++)
        {
            // Fifty frames one way and fifty back, so the wheel's sum returns to zero every
            // hundred frames.
            Input.Wheel = i % 100 < 50 ? -0.2f : 0.2f;
            frames[i] = Measure(() =>
            {
                Simulation.Frame();
                Visuals.Draw(list);
            });
        }

        // The list of the last scrolled frame is drawn once, untimed, before DrawCalls is read
        // below.
        screen.Draw(list);
        // The figures below are picked by index and need ascending order: of 300 frames, index 297
        // is the p99, with two slower ones after it.
        Array.Sort(opening);
        Array.Sort(frames);
        Console.WriteLine($"slots {inven_script.inven_max_int}");
        Console.WriteLine($"open_ms_median {opening[opens / 2]:0.0}\nopen_ms_worst {opening[^1]:0.0}");
        Console.WriteLine($"scroll_ms_median {frames[frames.Length / 2]:0.0}\nscroll_ms_p99 {frames[frames.Length * 99 / 100]:0.0}");
        Console.WriteLine($"quads {list.Count}\ndraw_calls {screen.Renderer.DrawCalls}");
        return Log.ErrorCount == 0 ? 0 : 1;
    }

    static void Draw(Offscreen screen)
    {
        Simulation.Frame();
        screen.DrawScene();
    }

    static double Measure(Action work)
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
