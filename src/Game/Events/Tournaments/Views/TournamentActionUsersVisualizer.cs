using Orvat.DeveVudodad.Nakama;
using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui.Impl;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>The board of a contest. While the player's row lies below what is in sight, a copy of it stands at the edge and leads there.</summary>
public sealed class TournamentActionUsersVisualizer : FrameworkBehaviour<UserProfileModule>
{
    [Authored] private RecyclingList _list = null!;

    /// <summary>The copy.</summary>
    [Authored] private LeaderboardPlayer _stationaryPlayerView = null!;
    [Authored] private float _durationToScrollOnePlace = 0.05f;
    [Authored] private SceneObject _bannedContainer = null!;

    /// <summary>For a board that can't be had.</summary>
    [Authored] private SceneObject _somethingWentWrongContainer = null!;

    private TournamentAction? _tournamentAction;
    private List<TournamentActionUserData>? _shownUsers;
    private List<LeaderboardPlayerData> _players = [];

    /// <summary>Counted from 0.</summary>
    private int _currentPlayerIndex;

    protected override void OnStart()
    {
        _tournamentAction = SceneObject.GetComponentInParents<TournamentActionWindow>()?.Action;
        _stationaryPlayerView.Clicked += MoveToCurrentPlayer;
        ShowUsers();
    }

    protected override void OnDestroy() => _stationaryPlayerView.Clicked -= MoveToCurrentPlayer;

    /// <summary>The board may come while the window is open.</summary>
    protected override void OnUpdate()
    {
        if (_tournamentAction is null)
            return;
        if (_shownUsers != _tournamentAction.LastTrainedUsersData)
            ShowUsers();
        _stationaryPlayerView.SetVisibility(_players.Count == 0 || _list.IsBelowSight(_currentPlayerIndex));
    }

    private void ShowUsers()
    {
        if (_tournamentAction is not { } action)
            return;
        _shownUsers = action.LastTrainedUsersData;
        _bannedContainer.SetActive(action.IsBanned);
        var isMissing = !action.IsBanned && _shownUsers.Count == 0
            && action.TournamentStateByLastRequest is NakamaTournamentState.NOT_JOINED_WITH_ERROR or NakamaTournamentState.NOT_JOINED_WITH_NO_INTERNET;
        _somethingWentWrongContainer.SetActive(isMissing);
        _players = action.IsBanned || isMissing ? [] : [.. _shownUsers.Select(user => Describe(action, user, user.UserId == action.CurrentUserId))];
        _currentPlayerIndex = _players.FindIndex(player => player.IsCurrentUser);
        var own = Describe(action, action.GetCurrentTournamentUserData(), isCurrentUser: true);
        if (_currentPlayerIndex < 0 && !action.IsBanned && !isMissing)
        {
            // Who is not among the first takes the last row.
            _currentPlayerIndex = Math.Max(_players.Count - 1, 0);
            _players = [.. _players.Take(_currentPlayerIndex), own];
        }
        _stationaryPlayerView.UpdateVisuals(own);
        _list.Show(_players.Count, (row, index) => row.RequireComponent<LeaderboardPlayer>().UpdateVisuals(_players[index]));
    }

    private void MoveToCurrentPlayer()
    {
        if (_players.Count > 0)
            _list.MoveTo(_currentPlayerIndex, _durationToScrollOnePlace);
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
