namespace Server.Tests;

/// <summary>The server's clock, a Sunday at noon until a test turns it.</summary>
sealed class Clock : TimeProvider
{
    public DateTimeOffset Now = new(2026, 3, 1, 12, 30, 5, TimeSpan.Zero);
    public override DateTimeOffset GetUtcNow() => Now;
    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
}
