using Orvat.DeveVudodad.Tournaments.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>The league's board, opened at the player's place.</summary>
public sealed class LeaderboardController : LeaderboardView
{
    /// <summary>With no more players than this the board looks as if more were welcome.</summary>
    private const int PlayersOnShortBoard = 50;
    private const int FreePlaces = 5;

    [Inject] private ChampionsTournamentLeaderboard _leaderboard = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;

    protected override void OnStart()
    {
        base.OnStart();
        MoveToCurrentPlayer();
        _leaderboard.OnUpdated += ShowUsers;
        // The others have played meanwhile.
        _leaderboard.UpdateRecordList().Forget();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _leaderboard.OnUpdated -= ShowUsers;
    }

    protected override void ShowUsers()
    {
        var save = _saveStateProvider.ChampionsTournamentSave;
        var users = save.GetLastTrainedUsersData();
        // Who has no place yet stands behind everybody else.
        var own = Describe("", "", _leaderboard.Rank > 0 ? _leaderboard.Rank : _leaderboard.PlayersCount, save.Scores, isCurrentUser: true);
        Show(
            users.Select(user => _leaderboard.CheckCurrentUser(user) ? own : Describe(user.PlayerName, user.AvatarUrl, user.Place, user.Score, isCurrentUser: false)),
            own,
            // Somebody must be the first to come.
            save.IsBanned ? BannedKey
                : users.Count > 1 || _leaderboard.RecordListTop is not null ? null
                : _leaderboard.WasLastRequestFailed ? SomethingWentWrongKey : NoInternetKey,
            users.Count <= PlayersOnShortBoard ? FreePlaces : 0);
    }

    private static LeaderboardPlayerData Describe(string name, string avatar, int place, int score, bool isCurrentUser) =>
        new(name, avatar, place, score, isCurrentUser, [], DeveVudodad.LiveOps.TokensChestType.NonChest);
}
