using System.Net;

namespace Orvat.Framework.AppTime.Impl;

public static class DnsHostEntryResolver
{
    private const int MIN_TIMEOUT_MS = 300;

    /// <summary>The addresses of a host. A lookup that takes longer is a <see cref="TimeoutException"/>.</summary>
    public static Task<IPAddress[]> Resolve(string host, int timeoutMs)
    {
        if (timeoutMs < MIN_TIMEOUT_MS)
            Log.Warning($"Timeout value '{timeoutMs}' seems too small. Please check!");
        var limit = timeoutMs > 0 ? TimeSpan.FromMilliseconds(timeoutMs) : Timeout.InfiniteTimeSpan;
        return Dns.GetHostAddressesAsync(host).WaitAsync(limit);
    }
}
