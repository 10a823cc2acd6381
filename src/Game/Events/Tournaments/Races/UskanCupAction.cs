using Orvat.DeveVudodad.LiveOps;
using Orvat.HollinOfUsko.FeatureToggle;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>The cup: the race in the middle of the week.</summary>
public sealed class UskanCupAction : RaceAction
{
    public const string ACTION_TYPE_STRING = "uskan_cup";

    public UskanCupAction(
        LiveOpsActionLaunchData launchData, LiveOpsActionServices services, TournamentServices tournamentServices, RaceServices raceServices, IFeatureToggle featureToggle)
        : base(launchData, services, tournamentServices, raceServices, featureToggle.GetUskanCupBalance())
    {
        CountForFaces();
    }

    public override string AnalyticsShortName => "dt_new";

    protected override int UsersLimit => 30;

    protected override int Category => 3;

    protected override string TournamentTypeLogString => "USKAN_CUP";

    protected override string QualificationFrom => "daily_tournament_qualification";

    protected override string PrizeFrom => "daily_tournament_complete";
}
