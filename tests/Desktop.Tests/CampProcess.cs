using System.Runtime.InteropServices;
using Engine;
using Game;

namespace Desktop.Tests;

/// <summary>
/// The test program started by itself: the whole game, with somebody who presses Enter until the camp stands. It says so, and
/// waits to be ended. Then the save must hold what only the closing save can have stored.
/// </summary>
static class CampProcess
{
    const int found = 77;

    delegate int PushEvent(in KeyEvent pressed);

    /// <summary>SDL_KeyboardEvent, with room for every other kind.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 64)]
    struct KeyEvent
    {
        [FieldOffset(0)] public uint Kind;
        [FieldOffset(20)] public int Key;
    }

    static int Main()
    {
        string save = Path.Combine(Environment.GetEnvironmentVariable("HUNTERS_DATA")!, "save.db");
        Settings.Open(save);
        Settings.Set("TUTORIAL_CHK_INT", 2);
        Settings.Set("PLAYER_NAME", "Wolves");
        Settings.Close();

        new Thread(GoToCamp) { IsBackground = true }.Start();
        int code = (int)typeof(GameWindow).Assembly.EntryPoint!.Invoke(null, [Array.Empty<string>()])!;
        Settings.Open(save);
        if (Settings.GetInt("GOLD_TOTAL") == found) return code;

        Log.Error("What was found at the camp is not in the save");
        return 1;
    }

    static void GoToCamp()
    {
        const uint keyDown = 0x300, keyUp = 0x301;
        const int enter = '\r';
        // The drones are the last that the camp reads from the save.
        while (!drone_script.drone_max_set_bool)
        {
            Thread.Sleep(200);
            if (Scenes.Current != "title") continue;

            foreach (uint kind in (uint[])[keyDown, keyUp]) Sdl.Find<PushEvent>("SDL_PushEvent")!(new() { Kind = kind, Key = enter });
        }
        game_manager.game_manager_singleton.gold_total = found;
        Console.WriteLine("The camp stands");
    }
}
