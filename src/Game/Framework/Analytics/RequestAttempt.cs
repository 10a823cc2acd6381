namespace Orvat.Framework.Analytics;

public enum AttemptErrorType
{
    None = 0,
    ServerException = 1,
    NetworkException = 2,
    UnknownException = 3,
}

/// <summary>How one request to a server fared.</summary>
/// <param name="Ping">Milliseconds until it was over.</param>
/// <param name="RequestHistory">Who was asked, and the number of the answer.</param>
public readonly record struct RequestAttempt(
    int Ping, AttemptErrorType ErrorType, NetworkReachability NetworkReachability, IReadOnlyList<KeyValuePair<string, int>> RequestHistory);

/// <summary>All requests for what a server keeps for the game, the first one first.</summary>
public sealed class RemoteSyncAnalyticsData
{
    private readonly List<RequestAttempt> _attempts = new(5);

    public IReadOnlyList<RequestAttempt> Attempts => _attempts;

    public void AddAttempt(RequestAttempt attempt) => _attempts.Add(attempt);
}
