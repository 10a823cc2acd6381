using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.Framework.Assets;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.LineEvents;

namespace Orvat.HollinOfUsko.PuppetShow;

public sealed class PuppetShowAction(
    LiveOpsActionLaunchData launchData, LiveOpsActionServices services, TokenEventServices eventServices, PuppetShowResourcesProvider resources, PuppetShow puppetShow)
    : LineEventAction<PuppetShow, PuppetShowState, PuppetShowConfig>(launchData, services, eventServices, resources, puppetShow)
{
    public const string ACTION_TYPE_STRING = "puppet_show";

    private readonly TokenEventServices _eventServices = eventServices;

    public override string AnalyticsShortName => "ps";

    public override string ExtraShowTargetType => "all_tickets";

    protected override string BalanceVariant => _eventServices.FeatureToggle.GetPuppetShowBalance();

    protected override SaveTrigger SaveTrigger => SaveTrigger.FinishedEvent;

    protected override bool WasTutorialShown
    {
        get => Save.WasPuppetShowTutorialShown;
        set => Save.WasPuppetShowTutorialShown = value;
    }

    protected override PuppetShowState CreateState(PuppetShowConfig balance) => new()
    {
        TicketsByComplexity = balance.TicketsCountByComplexities,
        PuppetShowStagesData = balance.StagesData,
        TokensCount = balance.NumberStartTokens,
    };
}

public sealed class PuppetShowResourcesProvider : TokenEventResources
{
    [Authored] private Dictionary<string, TextAssetReference> _configs = [];

    public override bool TryGetConfig(string variant, [NotNullWhen(true)] out TextAssetReference? config) => _configs.TryGetValue(variant, out config);
}
