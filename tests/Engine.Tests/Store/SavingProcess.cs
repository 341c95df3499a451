namespace Engine.Tests;

/// <summary>
/// The test program started by itself: a game that saves without pause until somebody kills it. It prints each
/// round that it knows to be stored.
/// </summary>
static class SavingProcess
{
    static void Main(string[] args)
    {
        Settings.Open(args[0]);
        for (int round = Settings.GetInt("first") + 1; ; round++)
        {
            Settings.Set("first", round);
            Settings.Set("text", new string('x', round % 50 * 400));
            Settings.Set("last", round);
            Settings.Flush();
            if (round % 5 != 0) continue;

            Settings.WaitForWriter();
            Console.WriteLine(round);
        }
    }
}
