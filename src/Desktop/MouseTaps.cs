using System.Runtime.InteropServices;
using Microsoft.Xna.Framework;

namespace Desktop;

/// <summary>
/// Notices what the left button has done since the last frame. The mouse's state shows neither taps that are over by then, as
/// those of touchpads, nor where a button was let go of by a hand that is already on its way to the next.
/// </summary>
sealed class MouseTaps
{
    const int buttonDown = 0x401, buttonUp = 0x402;
    const byte leftButton = 1;

    delegate int Watch(nint data, nint happened);
    delegate void AddWatch(Watch watch, nint data);

    readonly Watch watch;                    // the library calls it as long as the game runs
    bool tapped;
    Point? place;

    public MouseTaps()
    {
        watch = (_, happened) =>
        {
            int kind = Marshal.ReadInt32(happened);
            if (kind is not (buttonDown or buttonUp) || Marshal.ReadByte(happened, 16) != leftButton) return 0;

            tapped |= kind == buttonDown;
            place ??= new(Marshal.ReadInt32(happened, 20), Marshal.ReadInt32(happened, 24));
            return 0;
        };
        Sdl.Find<AddWatch>("SDL_AddEventWatch")?.Invoke(watch, 0);
    }

    /// <returns>Whether it went down since the last time, and where it first went down or up.</returns>
    public (bool tapped, Point? place) Take()
    {
        var was = (tapped, place);
        (tapped, place) = (false, null);
        return was;
    }
}
