namespace Engine;

/// <summary>The game's log. The host decides where the lines go; tests read them.</summary>
public static class Log
{
    public static Action<string> Sink { get; set; } = Console.Error.WriteLine;
    public static int ErrorCount { get; private set; }

    public static void Info(string message) => Sink(message);

    public static void Error(string message, Exception? cause = null)
    {
        ErrorCount++;
        Sink(cause == null ? $"ERROR {message}" : $"ERROR {message}: {cause}");
    }
}
