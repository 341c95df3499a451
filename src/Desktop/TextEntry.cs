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

    readonly Switch? start = Sdl.Find<Switch>("SDL_StartTextInput"), stop = Sdl.Find<Switch>("SDL_StopTextInput");
    readonly SetPlace? setPlace = Sdl.Find<SetPlace>("SDL_SetTextInputRect");
    bool on = true;                          // as the library begins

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
