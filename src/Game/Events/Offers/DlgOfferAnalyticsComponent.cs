using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Tells how the player left the window of an offer.</summary>
public sealed class DlgOfferAnalyticsComponent : FrameworkBehaviour<ITokens>, IDataConsumer
{
    [Inject] private ITokens _tokens = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private SignalBus _signalBus = null!;

    [Authored] private Button _closeButton = null!;
    [Authored] private OuterTapFocus _outerTapFocus = null!;

    /// <summary>The kind of offer.</summary>
    [Authored] private string _specialOfferType = "";

    private BaseLiveOpsAction _action = null!;
    private OfferWindowAnalyticsData? _origin;
    private string _payerCohortBefore = "";
    private int _hardBefore;
    private string _exit = "unknown";

    public void SetData(IDataProvider? dataProvider)
    {
        _action = dataProvider!.GetData<BaseLiveOpsAction>()!;
        _origin = dataProvider.GetData<OfferWindowAnalyticsData>();
    }

    protected override void OnStart()
    {
        _payerCohortBefore = _saveStateProvider.LiveOpsActionsSave.UserCohort;
        _hardBefore = _tokens.GetTokenById((int)TokenId.Crystal)!.Amount.CurrentValue;
        _closeButton.Clicked += () => _exit = "close";
        _outerTapFocus.OnOuterTapClosed += () => _exit = "outside";
    }

    protected override void OnDestroy() => _signalBus.Fire(new OnDlgOfferSignal(
        _origin?.From ?? "", _origin?.FromDetails ?? "", _action.ActionId + (_action.IsOnboardingStart ? BaseLiveOpsAction.ONBOARDING_ACTION_SUFFIX : ""),
        _specialOfferType, _action.IsFinished && !_action.IsTimerFinished ? "complete" : _exit, WindowVisit.Take(SceneObject), _origin?.TargetType ?? "",
        (float)_action.Timer.CurrentValue.TotalSeconds, _payerCohortBefore, _hardBefore, _action.GetAnalyticsContext()));
}

/// <summary>The window of an offer was left.</summary>
/// <param name="LeftTime">Seconds until the offer ends.</param>
/// <param name="HardBefore">Crystals.</param>
/// <param name="DlgContext">Where the player stood in it.</param>
public sealed record OnDlgOfferSignal(
    string From, string FromDetails, string ActionName, string Type, string Exit, WindowVisit Visit, string TargetType, float LeftTime,
    string PayerCohortBefore, int HardBefore, string DlgContext);
