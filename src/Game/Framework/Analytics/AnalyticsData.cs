namespace Orvat.Framework.Analytics;

/// <summary>So many equal touches after each other, in percent of the screen from its upper left corner.</summary>
public sealed record TapData(int X, int Y, int Count, GestureType Type);

public enum GestureType
{
    Tap = 0,
    Swipe = 1,
}

/// <summary>Tells a window where it was opened from, such as a level.</summary>
public sealed record WindowMetaData(string OpenedFrom);

/// <summary>Frames a second: at the slowest thousandth, hundredth and tenth of all frames, at their middle, and at the fastest.</summary>
public sealed record FpsData(int Fps01, int Fps1, int Fps10, int Fps50, int Fps100);

/// <summary>How smoothly a recorded game ran when it was played again.</summary>
public sealed record OnCollectPerformanceData(string TrackId, FpsData FpsData);

/// <summary>Marks a value in a window's data as the one that analytics hear of, such as why the window was opened.</summary>
public sealed record AnalyticDataProvider<T>(T Data);

/// <summary>One named value of an event.</summary>
/// <param name="Pii">Whether, and how, it tells who the player is.</param>
public sealed record AnalyticsParameter(int Id, bool Required, int Pii, string Name)
{
    public string Value { get; set; } = "";
}
