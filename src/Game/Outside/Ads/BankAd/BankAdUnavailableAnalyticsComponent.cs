using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.GameClock;

namespace Orvat.DeveVudodad.Ads;

/// <summary>Tells that the player went from the bank without an ad that they wanted.</summary>
public sealed class BankAdUnavailableAnalyticsComponent : FrameworkBehaviour<SignalBus>
{
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private IClock _clock = null!;
    [Inject(Optional = true)] private BankAdPresenter? _presenter = null;

    private AdDlgType _dlgType = AdDlgType.none;
    private Guid _uniqueId;

    protected override void OnWake()
    {
        base.OnWake();
        _presenter?.OnWatchClicked += OnWatchClicked;
        _presenter?.OnAdUnavailable += OnAdUnavailable;
    }

    protected override void OnDestroy()
    {
        _presenter?.OnWatchClicked -= OnWatchClicked;
        _presenter?.OnAdUnavailable -= OnAdUnavailable;
        if (_dlgType != AdDlgType.none)
            _signalBus.Fire(new OnDlgAdSignal(
                $"{_dlgType}", GetComponent<AnalyticsStepTimeGetter>()?.GetStepTime() ?? 0, "watch", Tutorial: false, _uniqueId, AdAnalyticsComponent.GetServerTime(_clock)));
    }

    private void OnWatchClicked() => _dlgType = AdDlgType.none;

    private void OnAdUnavailable(AdDlgType dlgType, Guid uniqueId) => (_dlgType, _uniqueId) = (dlgType, uniqueId);
}
