using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Purchases.Impl;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>A chain with an end. The offer is over when it is reached.</summary>
public sealed class ChainOfferAction(LiveOpsActionLaunchData launchData, LiveOpsActionServices services, OfferServices own, InAppPurchasesModule purchases)
    : ChainAction(launchData, services, own, purchases)
{
    public const string ACTION_TYPE_STRING = "chain_offer";

    /// <summary>How many gifts lie behind each thing on sale.</summary>
    private static readonly int[] FreePacks = [2, 3, 3, 4, 4, 4];

    private readonly string _savedState = launchData.ActionStateJson;
    private ChainOfferState? _state;

    public override string AnalyticsShortName => "ch";

    protected override List<ChainOfferBundleState> Steps => State.OfferBundles;

    private ChainOfferState State => _state ??= ReadState<ChainOfferState>(_savedState);

    private static IEnumerable<string> ParametersInOrder => Enumerable.Range(1, 2).Select(gift => $"slot_gift_{gift}").Concat(FreePacks.SelectMany(
        (free, pack) => Enumerable.Range(1, free).Select(gift => $"offer_free_pack_{pack + 1}_{gift}").Prepend($"offer_{pack + 1}")));

    protected override string GetSaveSateJson() => RecordJson.Write(State);

    protected override void InitializePurchases()
    {
        base.InitializePurchases();
        var parameters = ReadParameters<Dictionary<string, string>>();
        foreach (var unknown in parameters.Keys.Except(ParametersInOrder))
            LogException($"No step of {ActionId} is called \"{unknown}\"");
        State.OfferBundles = CreateSteps(ParametersInOrder.Select(name => CopyBundle(parameters.GetValueOrDefault(name, ""))).OfType<OfferBundle>());
    }
}

/// <inheritdoc cref="ChainOfferBundleState"/>
public sealed class ChainOfferState
{
    public List<ChainOfferBundleState> OfferBundles { get; set; } = [];
}
