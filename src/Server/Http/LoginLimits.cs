using System.Net;
using System.Threading.RateLimiting;

namespace Gloamfield.Server.Http;

/// <summary>
/// How often one address may log in, and how many accounts it may open. A school whose pupils all come at once stays far below; whoever
/// tries out keys or fills the disk with players does not.
/// </summary>
public sealed class LoginLimits : IDisposable
{
    private readonly PartitionedRateLimiter<IPAddress> _logins = Limit(atOnce: 1000, aMinute: 500);
    private readonly PartitionedRateLimiter<IPAddress> _newAccounts = Limit(atOnce: 1000, aMinute: 20);

    /// <summary>Refuses the request when its address has logged in too often.</summary>
    public void CountLogin(IPAddress? address) => Count(_logins, address);

    /// <inheritdoc cref="CountLogin"/>
    public void CountNewAccount(IPAddress? address) => Count(_newAccounts, address);

    public void Dispose()
    {
        _logins.Dispose();
        _newAccounts.Dispose();
    }

    private static void Count(PartitionedRateLimiter<IPAddress> limiter, IPAddress? address)
    {
        using var lease = limiter.AttemptAcquire(Addresses.NetworkOf(address));
        Refuse.Unless(lease.IsAcquired, err.RequestTooOften);
    }

    private static PartitionedRateLimiter<IPAddress> Limit(int atOnce, int aMinute) =>
        PartitionedRateLimiter.Create<IPAddress, IPAddress>(address => IPAddress.IsLoopback(address)
            ? RateLimitPartition.GetNoLimiter(address)
            : RateLimitPartition.GetTokenBucketLimiter(address, _ => new TokenBucketRateLimiterOptions
            {
                TokenLimit = atOnce, TokensPerPeriod = aMinute, ReplenishmentPeriod = TimeSpan.FromMinutes(1),
            }));
}
