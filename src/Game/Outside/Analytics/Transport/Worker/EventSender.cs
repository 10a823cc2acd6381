namespace Orvat.Analytics;

/// <summary>Events on their way, as the collector gets them.</summary>
internal sealed record EventBatch(Guid Guid, string Body);

/// <summary>Posts batches from a thread that can wait, and leaves a collector in trouble alone for a while.</summary>
internal sealed class EventSender(OrvatAnalyticsApi api, DebugLogger debugLogger, float cooldown)
{
    /// <summary>After a night without the collector, the morning's events need not wait for hours.</summary>
    private const int LongestCooldown = 600_000;

    private readonly int _defaultCooldown = (int)cooldown * 1000;
    private int _cooldown = (int)cooldown * 1000;

    /// <summary>Whether it has arrived, or nobody could ever read it.</summary>
    public bool Send(EventBatch batch, CancellationToken cancellation)
    {
        try
        {
            using var request = api.CreateRequest(batch.Body);
            request.Request.SendAndWait();
            var responseCode = request.Request.ResponseCode;
            if (responseCode == OrvatAnalyticsApi.BadRequest)
                Log.Warning(OrvatAnalyticsApi.DescribeBadRequest(batch.Guid));
            else if (OrvatAnalyticsApi.IsDataDelivered(responseCode))
                _cooldown = _defaultCooldown;
            else if (responseCode >= 500)
                CoolDown(cancellation);
            return OrvatAnalyticsApi.IsDataDelivered(responseCode);
        }
        catch (Exception exception)
        {
            debugLogger.LogException(exception);
            return false;
        }
    }

    private void CoolDown(CancellationToken cancellation)
    {
        cancellation.WaitHandle.WaitOne(_cooldown);
        _cooldown = Math.Min(_cooldown * 2, LongestCooldown);
    }
}
