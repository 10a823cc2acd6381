/*
 * Says how IPlatformAnalytics.SendEvent ended; NoPlatformAnalytics always answers
 * AnalyticsDisabled.
 */
namespace Orvat.Framework.Analytics;

public enum PlatformAnalyticsResult
{
    Ok,
    NotInitialized,
    AnalyticsDisabled,
    TooManyRequests,
    InvalidData,
}
