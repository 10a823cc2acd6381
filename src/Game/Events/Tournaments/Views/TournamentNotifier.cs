using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Nakama;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>Says when the contest can't be reached, and when the player is not let in.</summary>
public class TournamentNotifier : LiveOpsActionsNotifier
{
    [Inject] private ISaveStateProvider _saveStateProvider = null!;

    protected override bool IsErrorNotification() => Action is TournamentAction action
        && (action.IsBanned || _saveStateProvider.ChampionsTournamentSave.IsBanned
            || action.CanJoinTournament
                && action.TournamentStateByLastRequest is NakamaTournamentState.NOT_JOINED_WITH_NO_INTERNET or NakamaTournamentState.NOT_JOINED_WITH_ERROR
            || action.IsTimerFinished && action.TournamentStateByLastRequest is NakamaTournamentState.NO_INTERNET or NakamaTournamentState.ERROR);
}
