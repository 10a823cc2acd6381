using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.UserAvatars;
using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.HollinOfUsko.FeatureToggle;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>The cup: the race in the middle of the week.</summary>
public sealed class UskanCupAction : RaceAction
{
    public const string ACTION_TYPE_STRING = "uskan_cup";

    private readonly IUserProfileSavePart _profile;

    public UskanCupAction(
        LiveOpsActionLaunchData launchData, LiveOpsActionServices services, TournamentServices tournamentServices, RaceServices raceServices, IFeatureToggle featureToggle)
        : base(launchData, services, tournamentServices, raceServices, featureToggle.GetUskanCupBalance())
    {
        _profile = raceServices.Saves.UserProfileSave;
        OnCollectScore += CountForFaces;
        OnTournamentCompleted += CountForFaces;
    }

    public override string AnalyticsShortName => "dt_new";

    protected override int UsersLimit => 30;

    protected override int Category => 3;

    protected override string TournamentTypeLogString => "USKAN_CUP";

    protected override string QualificationFrom => "daily_tournament_qualification";

    protected override string PrizeFrom => "daily_tournament_complete";

    private void CountForFaces(int score) => _profile.CollectedUskanCupScore += score;

    private void CountForFaces(bool isWin)
    {
        _profile.WasUskanCupFinished = true;
        _profile.UskanCupsWins += isWin ? 1 : 0;
        SignalBus.Fire(new AvatarProgressSignal());
    }
}
