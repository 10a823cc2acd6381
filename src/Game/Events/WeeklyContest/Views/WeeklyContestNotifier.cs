using Orvat.DeveVudodad.Tournaments.Impl;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>Calls the player to what the stages have paid since they looked, and to the prize of the contest before.</summary>
public sealed class WeeklyContestNotifier : TournamentNotifier
{
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;

    protected override bool IsErrorNotification() =>
        base.IsErrorNotification() || Action is WeeklyContestAction { CanJoinTournament: true, TournamentId.Length: > 0 } && !_weeklyContestModel.IsPlayersEnough;

    protected override bool IsDefaultNotification(out int amount)
    {
        amount = _weeklyContestModel.GetReachedProgressRewardsCountSinceLastVisible() + (Action is WeeklyContestAction { NeedReceiveRewardForPrevContest: true } ? 1 : 0);
        return amount > 0;
    }
}
