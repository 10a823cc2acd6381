using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>The race of a weekend.</summary>
public sealed class WeeklyTournamentAction : RaceAction
{
    public const string ACTION_TYPE_STRING = "weekly_tournament";

    public WeeklyTournamentAction(LiveOpsActionLaunchData launchData, LiveOpsActionServices services, TournamentServices tournamentServices, RaceServices raceServices)
        : base(launchData, services, tournamentServices, raceServices, DocumentVariants.Default) => CountForFaces();

    public override string AnalyticsShortName => "wt";

    protected override int UsersLimit => 30;

    protected override int Category => 0;

    protected override string TournamentTypeLogString => "#WEEKLY_TOURNAMENT#";

    protected override string QualificationFrom => "weekly_tournament_qualification";

    protected override string PrizeFrom => "weeky_tournament_complete";
}
