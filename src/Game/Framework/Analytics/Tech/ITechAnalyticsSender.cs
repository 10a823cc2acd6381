using R3;

namespace Orvat.Analytics.Tech;

/// <summary>Has something to tell before those are there who take it.</summary>
public interface ITechAnalyticsSender
{
    /// <summary>Begins with all that was told so far.</summary>
    Observable<TechEvent> TechEvents { get; }
}

/// <summary>Brings it to them.</summary>
public sealed class TechAnalyticsPostman(ITechAnalytics techAnalytics, List<ITechAnalyticsSender> senders) : IInitializable, IDisposable
{
    private readonly List<IDisposable> _subscriptions = [];

    public void Initialize() => _subscriptions.AddRange(senders.Select(sender => sender.TechEvents.Subscribe(techAnalytics.LogEvent)));

    public void Dispose() => _subscriptions.ForEach(subscription => subscription.Dispose());
}
