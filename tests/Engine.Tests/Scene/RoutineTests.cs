/*
 * Tests routines, which are iterators that yield waits and are moved on by played frames, 60 to a
 * second. A test starts them on objects from Make, plays frames with Simulation.Run or FramesUntil
 * and then looks at what the iterators have counted. Note makes a routine whose three stretches
 * leave 1, 2 and 3; Count makes one that repeats the same wait for ever.
 */
namespace Engine.Tests;

public class RoutineTests : EngineTest
{
    /// <summary>
    /// A wait takes whole frames and at least one: 0.033 seconds are 1.98 frames and take 2, and
    /// 0.01 seconds still take 1.
    /// </summary>
    [Theory]
    [InlineData(0.01, 1)]
    [InlineData(0.016, 1)]
    [InlineData(0.033, 2)]
    [InlineData(0.05, 3)]
    [InlineData(0.1, 6)]
    [InlineData(0.2, 12)]
    [InlineData(0.3, 18)]
    [InlineData(1, 60)]
    public void A_wait_takes_its_frames_every_time(double seconds, int frames)
    {
        int passed = 0;
        Wait wait = Wait.Seconds(seconds);
        Make("clock").StartRoutine(Steps());

        // Ten rounds must take exactly ten times as long, so no remainder may pile up: 0.1 seconds
        // give 60 frames, not 61.
        Assert.Equal(frames * 10, FramesUntil(() => passed == 10));

        IEnumerator<Wait> Steps()
        {
            while (true)
            {
                yield return wait;
                passed++;
            }
        }
    }

    [Fact]
    public void The_first_stretch_runs_inside_the_start()
    {
        var steps = new List<int>();
        Make("one").StartRoutine(Note(steps, hide: null));
        Assert.Equal([1], steps);
    }

    [Fact]
    public void Hiding_a_parent_ends_the_routine_for_good_and_nothing_starts_on_a_hidden_object()
    {
        SceneObject parent = Make("parent"), child = Make("child", parent);
        var steps = new List<int>();
        Routine routine = child.StartRoutine(Note(steps, hide: null));
        parent.Active = false;
        // Showing the parent again must not wake the routine: it has ended, not paused.
        parent.Active = true;
        Simulation.Run(1);

        Assert.Equal([1], steps);
        Assert.False(routine.Running);

        parent.Active = false;
        // Not even the first stretch runs here, so the list keeps its single 1.
        Assert.False(child.StartRoutine(Note(steps, hide: null)).Running);
        Assert.Equal([1], steps);
    }

    [Fact]
    public void A_routine_that_hides_its_own_object_goes_on_to_its_next_wait()
    {
        SceneObject rocket = Make("rocket");
        var steps = new List<int>();
        // Hiding ends the routine only at its next wait, so 2 is still noted and 3 never is.
        rocket.StartRoutine(Note(steps, hide: rocket));
        Simulation.Run(1);
        Assert.Equal([1, 2], steps);
    }

    /// <summary>
    /// With an object to hide there is no wait between 1 and 2, so both fall into one stretch.
    /// </summary>
    static IEnumerator<Wait> Note(List<int> steps, SceneObject? hide)
    {
        steps.Add(1);
        if (hide == null) yield return Wait.NextFrame;
        else hide.Active = false;
        steps.Add(2);
        yield return Wait.NextFrame;
        steps.Add(3);
    }

    [Fact]
    public void At_scale_zero_game_waits_stand_still_and_frames_and_real_waits_go_on()
    {
        int game = 0, frames = 0, real = 0;
        SceneObject place = Make("place");
        place.StartRoutine(Count(Wait.Seconds(0.1), () => game++));
        place.StartRoutine(Count(Wait.NextFrame, () => frames++));
        place.StartRoutine(Count(Wait.RealSeconds(0.1), () => real++));
        Time.Scale = 0;
        // One second has 60 frames and ten real waits of 6 frames each; the game wait never ends.
        Simulation.Run(1);

        Assert.Equal((0, 60, 10), (game, frames, real));
        Assert.Equal(0, Time.Delta);
    }

    static IEnumerator<Wait> Count(Wait wait, Action count)
    {
        while (true)
        {
            yield return wait;
            count();
        }
    }

    [Fact]
    public void Game_time_that_ends_in_the_frame_of_a_pause_waits_for_its_end()
    {
        int passed = 0;
        SceneObject place = Make("place");
        // Both waits end in the same frame, but this routine started first and stops the clock
        // before the other's turn. The other must then hold back, though its time is up.
        place.StartRoutine(Count(Wait.Seconds(0.1), () => Time.Scale = 0));
        place.StartRoutine(Count(Wait.Seconds(0.1), () => passed++));
        Simulation.Run(1);
        Assert.Equal(0, passed);

        Time.Scale = 1;
        // One frame is enough, as the second wait had nothing left to run.
        Simulation.Frame();
        Assert.Equal(1, passed);
    }

    [Fact]
    public void An_error_ends_only_its_own_routine()
    {
        var lines = new List<string>();
        Action<string> sink = Log.Sink;
        Log.Sink = lines.Add;
        int others = 0;
        Make("broken").StartRoutine(Fail());
        Make("sound").StartRoutine(Count(Wait.NextFrame, () => others++));
        Simulation.Run(0.1);
        // Put back before the assertions, since a failed one would leave the shared sink pointing
        // at this list.
        Log.Sink = sink;

        // 0.1 seconds are 6 frames; the other routine misses none of them, though its neighbour
        // throws in the first.
        Assert.Equal(6, others);
        // Exactly one line, and it names the routine that failed.
        Assert.Contains("Fail", Assert.Single(lines));

        static IEnumerator<Wait> Fail()
        {
            yield return Wait.NextFrame;
            throw new InvalidOperationException("torn cable");
        }
    }

    [Fact]
    public void A_routine_can_wait_for_another_one()
    {
        SceneObject place = Make("place");
        bool done = false;
        place.StartRoutine(Outer());
        // Half a second is 30 frames; the outer routine may go on in the same frame as the inner
        // one ends or in the next.
        Assert.InRange(FramesUntil(() => done), 30, 31);

        IEnumerator<Wait> Outer()
        {
            // The inner routine starts at once, inside this line, and its end is what the outer
            // one waits for.
            yield return place.StartRoutine(Inner());
            done = true;
        }

        static IEnumerator<Wait> Inner()
        {
            yield return Wait.Seconds(0.5);
        }
    }
}
