using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Notices taps that are over before the next frame, as those of touchpads: the mouse's state never shows them.</summary>
sealed class MouseTaps
{
    const int buttonDown = 0x401;
    const byte leftButton = 1;

    delegate int Watch(nint data, nint happened);
    delegate void AddWatch(Watch watch, nint data);

    readonly Watch watch;                    // the library calls it as long as the game runs
    bool tapped;

    public MouseTaps()
    {
        watch = (_, happened) =>
        {
            if (Marshal.ReadInt32(happened) == buttonDown && Marshal.ReadByte(happened, 16) == leftButton) tapped = true;
            return 0;
        };
        Sdl.Find<AddWatch>("SDL_AddEventWatch")?.Invoke(watch, 0);
    }

    /// <summary>The left button went down since the last time.</summary>
    public bool Take()
    {
        bool was = tapped;
        tapped = false;
        return was;
    }
}
