namespace Orvat.Framework.Analytics;

/// <summary>How smoothly a named stretch of play ran.</summary>
public sealed record OnCollectPerformanceData(string TrackId, FpsData FpsData);
