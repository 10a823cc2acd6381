namespace Orvat.Analytics.Tech;

public readonly record struct TechEvent
{
    public string Name { get; init; }

    /// <summary>Events above the configured level are not sent; one without a level always is.</summary>
    public TechEventLoggingLevel LogLevel { get; init; }

    public KeyValuePair<string, string>[]? StringParameters { get; init; }

    public KeyValuePair<string, long>[]? LongParameters { get; init; }

    public KeyValuePair<string, double>[]? DoubleParameters { get; init; }
}

public enum TechEventLoggingLevel
{
    Standard = 1,
    Detail = 5,
}
