using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.LineEvents;

namespace Orvat.HollinOfUsko.PuppetShow;

public sealed class PuppetShowAction(
    LiveOpsActionLaunchData launchData, LiveOpsActionServices services, TokenEventServices eventServices, PuppetShowResourcesProvider resources, PuppetShow puppetShow)
    : LineEventAction<PuppetShow, PuppetShowState, PuppetShowConfig>(launchData, services, eventServices, resources, puppetShow)
{
    public const string ACTION_TYPE_STRING = "puppet_show";

    public override string AnalyticsShortName => "ps";

    public override string ExtraShowTargetType => "all_tickets";

    protected override string BalanceVariant => EventServices.FeatureToggle.GetPuppetShowBalance();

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

public sealed class PuppetShowResourcesProvider : LineEventResources<PuppetShowConfig>;
