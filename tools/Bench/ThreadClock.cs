using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Bench;

/// <summary>Processor time of the calling thread: other programs on the machine do not count. Only Linux tells it; elsewhere real time has to do.</summary>
static class ThreadClock
{
    const int threadTime = 3;                // number of time.h

    struct Moment
    {
        public long Seconds, Nanoseconds;
    }

    public static double Ms
    {
        get
        {
            if (!OperatingSystem.IsLinux()) return Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;

            _ = Read(threadTime, out Moment now);
            return now.Seconds * 1000.0 + now.Nanoseconds / 1e6;
        }
    }

    [DllImport("libc", EntryPoint = "clock_gettime")]
    static extern int Read(int clock, out Moment now);
}
