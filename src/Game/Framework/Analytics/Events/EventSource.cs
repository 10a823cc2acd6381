namespace Orvat.Framework.Analytics;

/// <summary>Makes an event of a signal that was heard, or nothing. It may ask services that come after the signal.</summary>
public delegate EventData? EventReading(Container services);

/// <summary>What somebody makes known to analytics. While nobody listens, nothing is made of it.</summary>
public interface IEventSource
{
    IDisposable Listen(SignalBus signals, Action<EventReading> tell);
}

public static class EventBindings
{
    /// <summary>
    /// Declares a signal and the event that it is to others: <c>BindEvent&lt;BerrySignal&gt;(signal => new BerryFound(signal.Colour))</c>. A signal may be
    /// several events, each with a line of its own, or none at times.
    /// </summary>
    public static void BindEvent<TSignal>(this Container container, Func<TSignal, EventData?> read) =>
        container.BindEvent<TSignal, Container>((signal, _) => read(signal));

    /// <summary>Tells what a service knows besides, such as <see cref="IPlayerStanding"/>. It is asked for when the first such signal is told.</summary>
    public static void BindEvent<TSignal, TService>(this Container container, Func<TSignal, TService, EventData?> read) where TService : class
    {
        container.InstallSignalBus();
        if (!container.Resolve<SignalBus>().IsDeclared<TSignal>())
            container.DeclareSignal<TSignal>(mayBeUnheard: true);
        container.Bind<IEventSource>().ToInstance(new EventSource<TSignal, TService>(read));
    }

    private sealed class EventSource<TSignal, TService>(Func<TSignal, TService, EventData?> read) : IEventSource
    {
        public IDisposable Listen(SignalBus signals, Action<EventReading> tell) =>
            signals.Subscribe<TSignal>(signal => tell(services => read(signal, services.Resolve<TService>())));
    }
}
