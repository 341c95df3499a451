using System.Runtime.InteropServices;
using Engine;
using Microsoft.Xna.Framework;

namespace Desktop;

/// <summary>
/// Switches the system's input method editor on only while a field is typed into. It would otherwise swallow the
/// keys that steer the squad when it is set to Korean, Japanese or Chinese.
/// </summary>
sealed class TextEntry
{
    delegate void Switch();
    delegate void SetPlace(in Rectangle place);

    static readonly string[] libraries = ["libSDL2-2.0.so.0", "SDL2.dll", "libSDL2.dylib", "libSDL2-2.0.0.dylib"];

    readonly Switch? start, stop;
    readonly SetPlace? setPlace;
    bool on = true;                          // as the library begins

    public TextEntry()
    {
        nint library = 0;
        if (!libraries.Any(name => NativeLibrary.TryLoad(name, typeof(Microsoft.Xna.Framework.Game).Assembly, null, out library))) return;

        start = Find<Switch>("SDL_StartTextInput");
        stop = Find<Switch>("SDL_StopTextInput");
        setPlace = Find<SetPlace>("SDL_SetTextInputRect");

        T? Find<T>(string name) where T : Delegate =>
            NativeLibrary.TryGetExport(library, name, out nint place) ? Marshal.GetDelegateForFunctionPointer<T>(place) : null;
    }

    public void Follow(InputField? field, Rectangle picture)
    {
        if (on == (field != null)) return;

        on = !on;
        if (field == null)
        {
            stop?.Invoke();
            return;
        }
        // The editor shows its choices next to the field.
        float scale = picture.Height / View.Height;
        setPlace?.Invoke(new(picture.Center.X + (int)((field.Object.WorldPosition.X - field.Size.X / 2) * scale),
            picture.Center.Y - (int)((field.Object.WorldPosition.Y - field.Size.Y / 2) * scale), (int)(field.Size.X * scale), (int)(field.Size.Y * scale)));
        start?.Invoke();
    }
}
