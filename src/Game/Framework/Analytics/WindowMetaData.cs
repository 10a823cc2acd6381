namespace Orvat.Framework.Analytics;

/// <summary>Tells a window where it was opened from, such as a level.</summary>
public sealed record WindowMetaData(string OpenedFrom);
