namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Tells which actions run, whenever that changes.</summary>
public sealed class LaunchedActionsChangeLogger : IDisposable
{
    private readonly LiveOpsActionsLauncher _liveOpsActionsLauncher;
    private readonly SignalBus _signalBus;

    public LaunchedActionsChangeLogger(LiveOpsActionsLauncher liveOpsActionsLauncher, SignalBus signalBus)
    {
        _liveOpsActionsLauncher = liveOpsActionsLauncher;
        _signalBus = signalBus;
        _liveOpsActionsLauncher.OnInitialized += Initialize;
    }

    public void Dispose()
    {
        _liveOpsActionsLauncher.OnInitialized -= Initialize;
        _liveOpsActionsLauncher.OnActionLaunched -= OnChange;
        _liveOpsActionsLauncher.OnActionFinished -= OnChange;
    }

    private void Initialize()
    {
        _liveOpsActionsLauncher.OnActionLaunched += OnChange;
        _liveOpsActionsLauncher.OnActionFinished += OnChange;
        Tell();
    }

    private void OnChange(BaseLiveOpsAction action) => Tell();

    private void Tell() => _signalBus.Fire(new LaunchedActionsChangeSignal(_liveOpsActionsLauncher.GetActionsAnalytics(",")));
}
