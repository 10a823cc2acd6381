namespace Engine.Injection;

public static class SignalBindings
{
    /// <summary>Gives the container a bus of its own, unless it has one.</summary>
    public static void InstallSignalBus(this Container container)
    {
        if (container.HasBinding<SignalBus>(includeParents: false))
            return;
        var outer = container.HasBinding<SignalBus>() ? container.Resolve<SignalBus>() : null;
        container.Bind<SignalBus>().ToInstance(new SignalBus(outer, container.Settings));
    }

    /// <summary>Declares a signal on the container's own bus: only this container and those below it hear it.</summary>
    public static void DeclareSignal<TSignal>(this Container container, bool mayBeUnheard = false)
    {
        container.InstallSignalBus();
        container.Resolve<SignalBus>().Declare<TSignal>(mayBeUnheard);
    }

    /// <summary>Handles a signal from the container's start to its end; the signal may be declared after this call.</summary>
    public static void BindSignal<TSignal>(this Container container, Action<TSignal> handler) =>
        container.Bind<IDisposable>().ToMethod(_ => container.Resolve<SignalBus>().Subscribe(handler)).NonLazy();

    /// <summary>
    /// Lets a service handle a signal: <c>BindSignal&lt;Saved, Badge&gt;((badge, saved) => badge.Show())</c>. The first signal resolves it, but one that
    /// waits for the <see cref="SecondWave"/> hears nothing before that.
    /// </summary>
    public static void BindSignal<TSignal, THandler>(this Container container, Action<THandler, TSignal> handle) where THandler : class
    {
        THandler? handler = null;
        container.BindSignal<TSignal>(signal =>
        {
            if (!container.OwnBindings(typeof(THandler)).Any(binding => binding.Awaited is not null))
                handle(handler ??= container.Resolve<THandler>(), signal);
        });
    }
}
