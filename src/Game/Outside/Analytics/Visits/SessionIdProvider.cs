namespace Orvat.HollinOfUsko.Analytics;

/// <summary>This run of the program.</summary>
public sealed class SessionIdProvider
{
    public Guid SessionId { get; } = Guid.NewGuid();
}
