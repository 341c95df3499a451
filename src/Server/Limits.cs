using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.RateLimiting;

namespace Server;

/// <summary>How much one address may ask, and how much is at work at once: the rest waits in line or is sent away.</summary>
static class Limits
{
    // A game sends some requests at its start and after each battle; several may share an address.
    const int burst = 300, eachSecond = 30;
    const int newSavesEachDay = 100;

    // Each holds its form in memory until it is stored. Those in line have not been read yet. However slowly one address sends,
    // there is room for others.
    const int atWork = 100, atWorkOfOne = 20, inLine = 3000;

    public static void Set(RateLimiterOptions options)
    {
        options.GlobalLimiter = PartitionedRateLimiter.CreateChained(
            PartitionedRateLimiter.Create<HttpContext, string>(static context => RateLimitPartition.GetTokenBucketLimiter(Address(context), static _ =>
                new() { TokenLimit = burst, TokensPerPeriod = eachSecond, ReplenishmentPeriod = TimeSpan.FromSeconds(1) })),
            AtOnce(Address, atWorkOfOne),
            AtOnce(static _ => "", atWork));
        options.OnRejected = static (rejected, _) =>
        {
            bool asksTooMuch = rejected.Lease.TryGetMetadata(MetadataName.RetryAfter, out TimeSpan _);
            rejected.HttpContext.Response.StatusCode = asksTooMuch ? StatusCodes.Status429TooManyRequests : StatusCodes.Status503ServiceUnavailable;
            return ValueTask.CompletedTask;
        };
    }

    static PartitionedRateLimiter<HttpContext> AtOnce(Func<HttpContext, string> whose, int most) => PartitionedRateLimiter.Create<HttpContext, string>(context =>
        RateLimitPartition.GetConcurrencyLimiter(whose(context), _ => new() { PermitLimit = most, QueueLimit = inLine }));

    /// <summary>How many saves of players who had none may come from one address: nobody fills the disk with made-up ids.</summary>
    public static PartitionedRateLimiter<string> NewSaves() => PartitionedRateLimiter.Create<string, string>(static address =>
        RateLimitPartition.GetFixedWindowLimiter(address, static _ => new() { PermitLimit = newSavesEachDay, Window = TimeSpan.FromDays(1) }));

    public static string Address(HttpContext context) => context.Connection.RemoteIpAddress?.ToString() ?? "";
}
