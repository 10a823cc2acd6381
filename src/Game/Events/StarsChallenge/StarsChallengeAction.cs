using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.Framework.Assets;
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

    private readonly TokenEventServices _eventServices = eventServices;

    public override string AnalyticsShortName => "sc";

    protected override string BalanceVariant => _eventServices.FeatureToggle.GetStarsChallengeBalance();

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

public sealed class StarsChallengeResourcesProvider : TokenEventResources
{
    [Authored] private Dictionary<string, TextAssetReference> _configs = [];

    public override bool TryGetConfig(string variant, [NotNullWhen(true)] out TextAssetReference? config) => _configs.TryGetValue(variant, out config);
}
