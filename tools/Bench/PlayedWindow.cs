/*
 * Runs the game's window while a second thread plays, with the two strictly taking turns.
 * ReadInput releases turn and waits for moved; the player's thread works until it calls Pass,
 * which notes the frame to go on at, releases moved and waits for turn again. This handover is why
 * the shared fields need no lock. Update, Draw and EndDraw measure meanwhile, and EndDraw reports
 * a PlayedFrame with what has changed since the one before.
 */
using System.Runtime;
using Art;
using Engine;
using Game;
using Microsoft.Xna.Framework;

namespace Bench;

/// <summary>The game's window with somebody who plays: a thread of his own that moves only while the window waits for input.</summary>
sealed class PlayedWindow : Desktop.GameWindow
{
    readonly SemaphoreSlim turn = new(0), moved = new(0);
    readonly Action<PlayedFrame> tell;
    readonly Thread hands;
    Exception? failure;
    long resumesAt;
    bool isOver, wasMain;

    double handsMs, stepMs, drawMs;
    TimeSpan pauses = GC.GetTotalPauseDuration();
    readonly int[] collections = new int[GC.MaxGeneration + 1];
    long compiled;

    /// <param name="play">Plays to the end; lets so many seconds pass by calling what it is given.</param>
    public PlayedWindow(Task<PictureBook> art, Action begin, Action<PlayedFrame> tell, Action<Action<double>> play) : base(art, begin)
    {
        this.tell = tell;
        hands = new(() =>
        {
            turn.Wait();
            try
            {
                play(Pass);
            }
            catch (Exception error)
            {
                failure = error;
            }
            isOver = true;
            moved.Release();
        }) { IsBackground = true };
        hands.Start();
    }

    void Pass(double seconds)
    {
        // Rounds up to whole frames of 1/60 s; the 1e-6 keeps a tiny rounding error from costing
        // one more. 0.1 s gives ceil(5.999999) = 6 frames.
        resumesAt = Time.Frame + (long)Math.Ceiling(seconds * 60 - 1e-6);
        moved.Release();
        turn.Wait();
    }

    protected override void ReadInput(Rectangle picture)
    {
        if (Time.Frame < resumesAt) return;

        double start = ThreadClock.Ms;
        turn.Release();
        moved.Wait();
        // isOver is set after a failure too, so failure has to be looked at first, or the window
        // would quit as if all had gone well.
        if (failure != null) throw new InvalidOperationException("The player gave up", failure);
        if (isOver) Quit();
        handsMs += ThreadClock.Ms - start;
    }

    protected override void Update(GameTime time)
    {
        double start = ThreadClock.Ms;
        handsMs = 0;
        base.Update(time);
        stepMs = Math.Max(stepMs, ThreadClock.Ms - start - handsMs);         // of several, when the machine is late
    }

    protected override void Draw(GameTime time)
    {
        double start = ThreadClock.Ms;
        base.Draw(time);
        drawMs = ThreadClock.Ms - start;
    }

    protected override void EndDraw()
    {
        double start = ThreadClock.Ms;
        base.EndDraw();
        drawMs += ThreadClock.Ms - start;

        TimeSpan pausesNow = GC.GetTotalPauseDuration();
        long compiledNow = JitInfo.GetCompiledMethodCount(currentThread: true);
        bool isMain = Scenes.Current == "main";
        // Looks for a changed count from the oldest generation down, because collecting an old one
        // raises the counts of the younger ones too. Without any change it ends at -1.
        int generation = GC.MaxGeneration;
        while (generation >= 0 && GC.CollectionCount(generation) == collections[generation]) generation--;
        for (int i = 0; i < collections.Length; i++) collections[i] = GC.CollectionCount(i);
        // wasMain still holds the state of the previous report, so the first frame in main counts
        // as part of the start.
        tell(new(Time.Frame, !wasMain, isMain ? game_manager.game_state : Scenes.Current, stepMs, drawMs, (pausesNow - pauses).TotalMilliseconds, generation, (int)(compiledNow - compiled), MissingPictures, Visuals.IsCurtainClosed));
        (pauses, compiled, stepMs, wasMain) = (pausesNow, compiledNow, 0, isMain);
    }
}
