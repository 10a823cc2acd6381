namespace Orvat.Framework.Gui.Impl;

public enum InvokeTime
{
    Start = 0,
    Enable = 1,
}

/// <summary>Waits until its screen is there before it changes the HUD.</summary>
public sealed class HudVisibleController : DefaultHudController
{
    [Authored] private InvokeTime _invokeTime = InvokeTime.Start;

    private bool _canUpdateRegisteredHudObjects;
    private List<HudVisibleViewData>? _waitingViews;
    private CancellationTokenSource? _opening;

    public override void UpdateRegisteredMarkersList(List<HudVisibleViewData> visibleViews)
    {
        if (_canUpdateRegisteredHudObjects)
            base.UpdateRegisteredMarkersList(visibleViews);
        else
            _waitingViews = visibleViews;
    }

    protected override void OnStart()
    {
        if (_invokeTime == InvokeTime.Start)
            AllowUpdates();
    }

    protected override void OnEnable()
    {
        if (_invokeTime != InvokeTime.Enable)
            return;
        _canUpdateRegisteredHudObjects = false;
        _opening?.Cancel();
        _opening = new CancellationTokenSource();
        AllowUpdatesNextFrame(_opening.Token).Forget();
    }

    protected override void OnDestroy() => _opening?.Cancel();

    private async ValueTask AllowUpdatesNextFrame(CancellationToken cancellation)
    {
        await Wait.NextUpdate(cancellation);
        AllowUpdates();
    }

    private void AllowUpdates()
    {
        _canUpdateRegisteredHudObjects = true;
        FollowFocus(Focused);
        if (_waitingViews is { } views)
            UpdateRegisteredMarkersList(views);
        _waitingViews = null;
    }
}
