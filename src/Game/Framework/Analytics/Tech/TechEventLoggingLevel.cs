/*
 * Ranks tech events by number, Standard (1) below Detail (5).
 */
namespace Orvat.Analytics.Tech;

public enum TechEventLoggingLevel
{
    Standard = 1,
    Detail = 5,
}
