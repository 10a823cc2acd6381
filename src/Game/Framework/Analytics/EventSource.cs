namespace Orvat.Framework.Analytics;

/// <summary>What somebody makes known to analytics. While nobody listens, nothing is made of it.</summary>
public interface IEventSource
{
    IDisposable Listen(SignalBus signals, Action<EventData> tell);
}

public static class EventBindings
{
    /// <summary>Declares a signal and the event that it is to others: <c>BindEvent&lt;BerrySignal&gt;(signal => new BerryFound(signal.Colour))</c>.</summary>
    public static void BindEvent<TSignal>(this Container container, Func<TSignal, EventData> read)
    {
        container.InstallSignalBus();
        if (!container.Resolve<SignalBus>().IsDeclared<TSignal>())
            container.DeclareSignal<TSignal>(mayBeUnheard: true);
        container.Bind<IEventSource>().ToInstance(new EventSource<TSignal>(read));
    }

    private sealed class EventSource<TSignal>(Func<TSignal, EventData> read) : IEventSource
    {
        public IDisposable Listen(SignalBus signals, Action<EventData> tell) => signals.Subscribe<TSignal>(signal => tell(read(signal)));
    }
}
