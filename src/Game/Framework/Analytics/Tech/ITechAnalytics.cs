namespace Orvat.Analytics.Tech;

/// <summary>Takes events that tell developers how the program itself fares.</summary>
public interface ITechAnalytics
{
    /// <summary>Before that, what comes is kept.</summary>
    bool IsInitialized { get; }

    bool IsAnalyticsLogEnabled { get; set; }

    /// <summary>The key of an event's main number.</summary>
    string ParameterValue { get; }

    /// <summary>The file that the save was read from.</summary>
    string? SaveStateSourceFile { get; set; }

    void LogEvent(TechEvent e);

    void SetUserProperty(string name, string property);

    /// <summary>Adds a parameter to every later event, read when the event is sent.</summary>
    void SetCommonParameter(string name, Func<string> getter);

    /// <inheritdoc cref="SetCommonParameter(string, Func{string})"/>
    void SetCommonParameter(string name, Func<long> getter);

    void SetUserId(string userId);
}
