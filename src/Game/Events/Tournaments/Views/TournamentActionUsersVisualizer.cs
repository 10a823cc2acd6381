using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Nakama;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>The board of a contest, with the prize of each place.</summary>
public sealed class TournamentActionUsersVisualizer : LeaderboardView
{
    [Inject] private ISaveStateProvider _saveStateProvider = null!;

    /// <summary>For who has won no level yet.</summary>
    [Authored] private string _noCrownsKey = "";

    private TournamentAction? _tournamentAction;

    protected override void OnStart()
    {
        _tournamentAction = SceneObject.GetComponentInParents<TournamentActionWindow>()?.Action;
        // The board may come while the window is open.
        _tournamentAction?.OnBoardChanged += ShowUsers;
        base.OnStart();
    }

    protected override void OnDestroy()
    {
        _tournamentAction?.OnBoardChanged -= ShowUsers;
        base.OnDestroy();
    }

    protected override void ShowUsers()
    {
        if (_tournamentAction is { } action)
            Show(
                action.LastTrainedUsersData.Select(user => Describe(action, user, user.UserId == action.CurrentUserId)),
                Describe(action, action.GetCurrentTournamentUserData(), isCurrentUser: true), FindMessage(action));
    }

    private static LeaderboardPlayerData Describe(TournamentAction action, ITournamentUserData user, bool isCurrentUser)
    {
        var race = action as RaceAction;
        var prize = race?.FindPrize(user.GetPlace());
        return new LeaderboardPlayerData(
            user.GetPlayerName() ?? "", user.GetAvatarUrl() ?? "", user.GetPlace(), user.GetScore(), isCurrentUser,
            prize is null ? [] : race!.GetRewards(prize), prize?.ChestType ?? TokensChestType.NonChest);
    }

    private string? FindMessage(TournamentAction action)
    {
        if (action.IsBanned || !action.CanJoinTournament && _saveStateProvider.ChampionsTournamentSave.IsBanned)
            return BannedKey;
        if (!action.CanJoinTournament)
            return _noCrownsKey;
        return action.LastTrainedUsersData.Count > 0 ? null : action.TournamentStateByLastRequest switch
        {
            NakamaTournamentState.NOT_JOINED_WITH_NO_INTERNET => NoInternetKey,
            NakamaTournamentState.NOT_JOINED_WITH_ERROR => SomethingWentWrongKey,
            _ => null,
        };
    }
}
