using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Pictures are painted on many threads in buffers outside the managed heap. Linux gives each thread a heap of its
/// own, and these keep what was freed in them: 300 MB after ten battles. One heap for all, and large buffers that go
/// straight back to the system, hold the memory level.
/// </summary>
static class NativeHeap
{
    const int mmapThreshold = -3, arenaMax = -8;             // numbers of malloc.h
    const int largeBuffer = 128 * 1024;

    public static void Share()
    {
        if (!OperatingSystem.IsLinux()) return;

        try
        {
            SetOption(arenaMax, 1);
            SetOption(mmapThreshold, largeBuffer);
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            // Another C library; it has no such heaps.
        }
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    static extern int SetOption(int option, int value);
}
