using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.LineEvents;

namespace Orvat.HollinOfUsko.StarsChallege;

public sealed class StarsChallengeAction(
    LiveOpsActionLaunchData launchData, LiveOpsActionServices services, TokenEventServices eventServices, StarsChallengeResourcesProvider resources,
    StarsChallenge starsChallenge)
    : LineEventAction<StarsChallenge, StarsChallengeState, StarsChallengeBalanceConfig>(launchData, services, eventServices, resources, starsChallenge)
{
    public const string ACTION_TYPE_STRING = "stars_challenge";

    public override string AnalyticsShortName => "sc";

    protected override string BalanceVariant => EventServices.FeatureToggle.GetStarsChallengeBalance();

    protected override SaveTrigger SaveTrigger => SaveTrigger.StarsChallenge;

    protected override bool WasTutorialShown
    {
        get => Save.WasStarsChallengeTutorialShown;
        set => Save.WasStarsChallengeTutorialShown = value;
    }

    protected override StarsChallengeState CreateState(StarsChallengeBalanceConfig balance) => new()
    {
        TokensCountByComplexity = balance.TokensCountByComplexities,
        StarsChallengeStagesData = balance.StarsChallengeStagesData,
    };
}

public sealed class StarsChallengeResourcesProvider : LineEventResources<StarsChallengeBalanceConfig>;
