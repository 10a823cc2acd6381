using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Hears what happens during the start, and keeps it until <see cref="AnalyticsAssistant"/> can tell it.</summary>
public sealed class PreloaderAnalyticsAssistant
{
    private readonly List<HeardEvent> _kept = [];
    private readonly List<IDisposable> _subscriptions;

    public PreloaderAnalyticsAssistant(List<IEventSource> sources, SignalBus signalBus, StartDiary diary) =>
        _subscriptions = sources.ConvertAll(source => source.Listen(signalBus, reading =>
        {
            _kept.Add(new HeardEvent(reading));
            diary.Note(reading);
        }));

    /// <summary>From now on others listen.</summary>
    public List<HeardEvent> Release()
    {
        _subscriptions.ForEach(subscription => subscription.Dispose());
        _subscriptions.Clear();
        return _kept;
    }
}

/// <summary>An event, and when it happened: it may be told later.</summary>
public sealed record HeardEvent(EventReading Reading)
{
    public DateTime Time { get; } = DateTime.SpecifyKind(Device.Now.DateTime, DateTimeKind.Local);
}
