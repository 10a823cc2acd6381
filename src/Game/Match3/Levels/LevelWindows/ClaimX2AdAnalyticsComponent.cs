using Orvat.DeveVudodad.Ads;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.GameClock;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Tells once what became of the offer to double a level's reward.</summary>
public sealed class ClaimX2AdAnalyticsComponent : FrameworkBehaviour<SignalBus>
{
    [Inject] private SignalBus _signalBus = null!;
    /// <summary>A level played alone has none, and offers nothing.</summary>
    [Inject(Optional = true)] private IClock? _clock = null;
    [Inject(Optional = true)] private IInternetStatus? _internetStatus = null;

    private LevelCompletePanel _panel = null!;
    private AdDlgType _dlgType = AdDlgType.none;
    private string _exit = "close";

    private AdDlgType Unavailable => _internetStatus?.States.HasFlag(InternetStates.NotAvailableInternet) == true
        ? AdDlgType.level_reward_x2_no_internet : AdDlgType.level_reward_x2_no_available_ads;

    protected override void OnWake()
    {
        base.OnWake();
        _panel = SceneObject.RequireComponent<LevelCompletePanel>();
        _panel.OnClaimX2Offered += isAvailable => _dlgType = isAvailable ? AdDlgType.level_reward_x2_reward : Unavailable;
        _panel.OnClaimX2ButtonClicked += () => _exit = "watch";
        _panel.OnClaimX2AdFailed += () => _dlgType = Unavailable;
        _panel.OnClaimX2RewardDoubled += () => (_dlgType, _exit) = (AdDlgType.level_reward_x2_reward, "collect");
    }

    protected override void OnDestroy()
    {
        if (_dlgType != AdDlgType.none && _clock is not null)
            _signalBus.Fire(new OnDlgAdSignal(
                $"{_dlgType}", WindowVisit.Take(SceneObject).StepTime, _exit, Tutorial: false, _panel.AdSessionId, AdAnalyticsComponent.GetServerTime(_clock)));
    }
}
