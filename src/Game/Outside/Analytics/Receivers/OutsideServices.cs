namespace Orvat.HollinOfUsko.Analytics;

/// <summary>As much of Firebase as the game uses.</summary>
public interface IFirebase
{
    /// <param name="parameters">Each value is a long, a double or a text.</param>
    void LogEvent(string name, IReadOnlyList<KeyValuePair<string, object>> parameters);

    void SetUserProperty(string name, string value);

    void SetUserId(string userId);
}

/// <summary>The service that knows which advertisement brought the player.</summary>
public interface IAttribution
{
    void LogEvent(string name, IReadOnlyDictionary<string, string?> values);

    void SetCustomerUserId(string userId);
}

/// <summary>Collects what went wrong without ending the game.</summary>
public interface ICrashReports
{
    /// <summary>Goes with each later report.</summary>
    void SetUserMetadata(string name, string value);

    /// <summary>Called on any thread.</summary>
    void LogException(Exception exception);
}
