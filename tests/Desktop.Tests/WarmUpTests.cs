/*
 * Waits until WarmUp reports 1 for this assembly, then checks that the first step of an iterator
 * compiles no further method.
 */
using System.Runtime;

namespace Desktop.Tests;

public sealed class WarmUpTests
{
    static IEnumerator<int> Steps()
    {
        yield return 1;
    }

    [Fact]
    public void Nothing_is_left_to_compile_when_a_routine_takes_its_first_step()
    {
        Func<float> done = WarmUp.Start(typeof(WarmUpTests).Assembly);
        Assert.True(SpinWait.SpinUntil(() => done() >= 1, TimeSpan.FromSeconds(30)));

        using IEnumerator<int> steps = Steps();
        // Counts this thread only, so compiling on others cannot disturb the result; the iterator
        // is made before, outside the count.
        long before = JitInfo.GetCompiledMethodCount(currentThread: true);
        steps.MoveNext();
        Assert.Equal(before, JitInfo.GetCompiledMethodCount(currentThread: true));
    }
}
