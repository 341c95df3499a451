using System.Runtime.InteropServices;
using Engine;
using Game;

namespace Desktop;

/// <summary>Says why the game cannot start: in a window of the system, if it has one, and in the log.</summary>
static class StartError
{
    const uint error = 0x10;

    delegate int ShowMessageBox(uint kind, [MarshalAs(UnmanagedType.LPUTF8Str)] string title, [MarshalAs(UnmanagedType.LPUTF8Str)] string text, nint parent);

    /// <param name="key">A text of the game, with room for a detail.</param>
    /// <returns>The program's exit code.</returns>
    public static int Tell(string key, string detail)
    {
        text_script.language_set_first();
        string text = words.of(key, detail);
        Log.Error(text);
        Sdl.Find<ShowMessageBox>("SDL_ShowSimpleMessageBox")?.Invoke(error, "Last Six", text, 0);
        return 1;
    }
}
