using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>A chain that goes on as long as its time: its last steps come again and again.</summary>
public sealed class LimitlessChainOfferAction(LiveOpsActionLaunchData launchData, LiveOpsActionServices services, OfferServices own, InAppPurchasesModule purchases)
    : ChainAction(launchData, services, own, purchases)
{
    public const string ACTION_TYPE_STRING = "limitless_chain_offer";

    private readonly string _savedState = launchData.ActionStateJson;
    private LimitlessChainState? _state;

    public override string AnalyticsShortName => "lco";

    public override IAssetReference<SceneObject>? GetLevelStartDialogTemplate() => GetHudView();

    public override bool CanBeShowForRemainder => IsGiftNext || IsAvailable;

    /// <summary>Which of its looks it has.</summary>
    public int SkinIndex => State.SkinIndex;

    protected override List<ChainOfferBundleState> Steps => State.OfferBundles;

    private LimitlessChainState State => _state ??= ReadState<LimitlessChainState>(_savedState);

    public override bool HasStep(int step)
    {
        if (Steps.Count == 0 || State.LoopGroupSlotCount < 1)
            return false;
        while (step >= Steps.Count)
            AppendLoopStep();
        return true;
    }

    protected override string GetSaveSateJson() => RecordJson.Write(State);

    protected override void InitializePurchases()
    {
        base.InitializePurchases();
        var parameters = ReadParameters<LimitlessChainConfig>();
        var bundles = parameters.Slots.Select(CopyBundle).OfType<OfferBundle>().ToList();
        if (bundles.Count < parameters.Slots.Count || !parameters.IsLoopGroupValid)
        {
            LogException($"Can't resolve bundles for action {ActionId}");
            return;
        }
        State.OfferBundles = CreateSteps(bundles);
        (State.LoopGroupStartIndex, State.LoopGroupSlotCount) = (parameters.LoopGroupStartIndex, parameters.LoopGroupSlotCount);
        // By the week of the player's own calendar, in which the offer comes.
        State.SkinIndex = PaymentWeekClock.UtcWeek.IsEven(Device.Now.DateTime) ? 0 : 1;
    }

    private void AppendLoopStep()
    {
        var source = Steps[State.LoopGroupStartIndex + State.NextLoopSlotIndex];
        Steps.Add(new ChainOfferBundleState { OfferBundle = new OfferBundle(source.OfferBundle), OfferBundleState = OfferBundleState.Unavailable, ChestType = source.ChestType });
        State.NextLoopSlotIndex = (State.NextLoopSlotIndex + 1) % State.LoopGroupSlotCount;
    }
}

/// <summary>What the calendar's entry says of it.</summary>
public sealed record LimitlessChainConfig
{
    /// <summary>Names of bundles, maybe others for each cohort.</summary>
    public List<string> Slots { get; init; } = [];

    /// <summary>The first step that comes again.</summary>
    public int LoopGroupStartIndex { get; init; }

    public int LoopGroupSlotCount { get; init; }

    public bool IsLoopGroupValid => LoopGroupSlotCount > 0 && LoopGroupStartIndex >= 0 && Slots.Count >= LoopGroupStartIndex + LoopGroupSlotCount;
}

/// <inheritdoc cref="ChainOfferBundleState"/>
public sealed class LimitlessChainState
{
    public List<ChainOfferBundleState> OfferBundles { get; set; } = [];

    public int LoopGroupStartIndex { get; set; }

    public int LoopGroupSlotCount { get; set; }

    /// <summary>Which of the group is next behind the chain's present end.</summary>
    public int NextLoopSlotIndex { get; set; }

    public int SkinIndex { get; set; }
}
