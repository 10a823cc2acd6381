using System.Globalization;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.GameClock;

namespace Orvat.DeveVudodad.Ads;

/// <summary>A window that belongs to an ad was left, or its button to watch one was pressed.</summary>
/// <param name="DlgType">The name of an <see cref="AdDlgType"/>.</param>
/// <param name="Tutorial">Whether the chest's lesson came right before it.</param>
/// <param name="UniqueId">The same for all that one ad brings about.</param>
/// <param name="ServerTime">Empty unless the clock is a server's.</param>
public sealed record OnDlgAdSignal(string DlgType, int StepTime, string Exit, bool Tutorial, Guid UniqueId, string ServerTime);

/// <summary>Tells how a window that belongs to an ad was left.</summary>
public sealed class AdAnalyticsComponent : FrameworkBehaviour<SignalBus>, IDataConsumer
{
    private const string SERVER_TIME_FORMAT = "yyyy:MM:dd - HH:mm:ss";

    [Inject] private SignalBus _signalBus = null!;
    [Inject] private IClock _clock = null!;
    [Inject(Optional = true)] private DailyAdChestTutorial? _tutorial = null;

    [Authored] private Button? _closeButton = null;
    [Authored] private Button? _watchButton = null;
    [Authored] private Button? _continueButton = null;

    private AdDlgType _dlgType = AdDlgType.none;
    private Guid _uniqueId;
    private string _exit = "unknown";

    private bool IsReward => _dlgType is AdDlgType.chest_reward or AdDlgType.extra_lives_reward or AdDlgType.ad_bank_reward;

    public static string GetServerTime(IClock clock) =>
        clock.IsSynchronized ? clock.UtcNow.ToString(SERVER_TIME_FORMAT, CultureInfo.InvariantCulture) : "";

    public void SetData(IDataProvider? dataProvider) =>
        (_dlgType, _uniqueId) = (dataProvider?.GetData<AdDlgType?>() ?? AdDlgType.none, dataProvider?.GetData<Guid>() ?? default);

    protected override void OnStart()
    {
        _closeButton?.Clicked += () => _exit = IsReward ? "collect" : "close";
        _continueButton?.Clicked += () => _exit = "continue";
        _watchButton?.Clicked += OnWatch;
        GetComponent<OuterTapFocus>()?.OnOuterTapClosed += () => _exit = IsReward ? "collect" : "outside";
    }

    protected override void OnDestroy()
    {
        if (_dlgType != AdDlgType.none && _signalBus is not null)
            Report();
    }

    private void OnWatch()
    {
        _exit = "watch";
        Report();
    }

    private void Report() => _signalBus.Fire(new OnDlgAdSignal(
        $"{_dlgType}", GetComponent<AnalyticsStepTimeGetter>()?.GetStepTime() ?? 0, _exit, _tutorial?.GetTutorialShowedStatus() == true, _uniqueId, GetServerTime(_clock)));
}
