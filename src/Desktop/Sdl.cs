using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Functions of the library under MonoGame that it does not hand on.</summary>
static class Sdl
{
    static readonly string[] names = ["libSDL2-2.0.so.0", "SDL2.dll", "libSDL2.dylib", "libSDL2-2.0.0.dylib"];
    static readonly nint library = Load();

    /// <summary>Null when the library has none of that name, or is not there itself.</summary>
    public static T? Find<T>(string name) where T : Delegate =>
        library != 0 && NativeLibrary.TryGetExport(library, name, out nint place) ? Marshal.GetDelegateForFunctionPointer<T>(place) : null;

    static nint Load()
    {
        nint found = 0;
        return names.Any(name => NativeLibrary.TryLoad(name, typeof(Microsoft.Xna.Framework.Game).Assembly, null, out found)) ? found : 0;
    }
}
