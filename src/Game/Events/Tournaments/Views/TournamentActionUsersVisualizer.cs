using Orvat.DeveVudodad.Nakama;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>The board of a contest, with the prize of each place.</summary>
public sealed class TournamentActionUsersVisualizer : LeaderboardView
{
    private TournamentAction? _tournamentAction;
    private List<TournamentActionUserData>? _shownUsers;

    protected override void OnStart()
    {
        _tournamentAction = SceneObject.GetComponentInParents<TournamentActionWindow>()?.Action;
        base.OnStart();
    }

    /// <summary>The board may come while the window is open.</summary>
    protected override void OnUpdate()
    {
        if (_tournamentAction is null)
            return;
        if (_shownUsers != _tournamentAction.LastTrainedUsersData)
            ShowUsers();
        base.OnUpdate();
    }

    protected override void ShowUsers()
    {
        if (_tournamentAction is not { } action)
            return;
        _shownUsers = action.LastTrainedUsersData;
        var isMissing = _shownUsers.Count == 0
            && action.TournamentStateByLastRequest is NakamaTournamentState.NOT_JOINED_WITH_ERROR or NakamaTournamentState.NOT_JOINED_WITH_NO_INTERNET;
        Show(
            _shownUsers.Select(user => Describe(action, user, user.UserId == action.CurrentUserId)),
            Describe(action, action.GetCurrentTournamentUserData(), isCurrentUser: true), action.IsBanned, isMissing);
    }

    private static LeaderboardPlayerData Describe(TournamentAction action, LiveOps.ITournamentUserData user, bool isCurrentUser)
    {
        var race = action as RaceAction;
        var prize = race?.FindPrize(user.GetPlace());
        return new LeaderboardPlayerData(
            user.GetPlayerName() ?? "", user.GetAvatarUrl() ?? "", user.GetPlace(), user.GetScore(), isCurrentUser,
            prize is null ? [] : race!.GetRewards(prize), prize?.ChestType ?? LiveOps.TokensChestType.NonChest);
    }
}
