using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.FeatureToggle;

namespace Orvat.HollinOfUsko.UskanBingo;

public sealed class UskanBingoAction(
    LiveOpsActionLaunchData launchData, LiveOpsActionServices services, TokenEventServices eventServices, UskanBingoResourcesProvider resources, UskanBingo bingo)
    : TokenEventAction<UskanBingo, UskanBingoState, UskanBingoBalanceConfig>(launchData, services, eventServices, resources, bingo)
{
    public const string ACTION_TYPE_STRING = "uskan_bingo";

    /// <summary>While the event's time runs.</summary>
    public event Action? OnCorrectTileSelected;

    public override string AnalyticsShortName => "mb";

    public override bool NeedExtraShowWindow
    {
        get => State is { IsReadyToFinish: true } && !IsFinished;
        set { }
    }

    protected override string BalanceVariant => EventServices.FeatureToggle.GetUskanBingoBalance();

    protected override SaveTrigger SaveTrigger => SaveTrigger.UskanBingo;

    protected override bool WasTutorialShown
    {
        get => Save.WasUskanBingoTutorialShown;
        set => Save.WasUskanBingoTutorialShown = value;
    }

    protected override bool CanEarnTokens => base.CanEarnTokens && !Event.IsEventFinished;

    protected override UskanBingoState CreateState(UskanBingoBalanceConfig balance) =>
        new() { Balance = balance, TokensCount = balance.NumberStartTokens };

    protected override void RefreshBundleNames(UskanBingoState state, UskanBingoBalanceConfig balance)
    {
        foreach (var (saved, current) in state.Balance.Steps.Zip(balance.Steps))
            saved.SetBundleName(current.BundleName);
    }

    protected override void OnStart()
    {
        Event.OnCorrectTileSelected += TellCorrectTile;
        Event.OnRewardCollected += TrySetActivateActionResult;
        base.OnStart();
    }

    protected override void OnFinish()
    {
        base.OnFinish();
        Event.OnCorrectTileSelected -= TellCorrectTile;
        Event.OnRewardCollected -= TrySetActivateActionResult;
    }

    protected override void OnTimeIsUp() => Event.SetReadyToFinish();

    protected override void OnBeforeShowWindow() => Event.FixState();

    private void TellCorrectTile()
    {
        if (!IsTimerFinished)
            OnCorrectTileSelected?.Invoke();
    }
}
