using Orvat.DeveVudodad.Tournaments.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>The league's board, opened at the player's place.</summary>
public sealed class LeaderboardController : LeaderboardView
{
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
        Show(
            users.Select(user => Describe(user.PlayerName, user.AvatarUrl, user.Place, user.Score, _leaderboard.CheckCurrentUser(user))),
            Describe("", "", _leaderboard.Rank, save.Scores, isCurrentUser: true),
            save.IsBanned ? BannedKey : users.Count > 1 ? null : _leaderboard.WasLastRequestFailed ? SomethingWentWrongKey : NoInternetKey);
    }

    private static LeaderboardPlayerData Describe(string name, string avatar, int place, int score, bool isCurrentUser) =>
        new(name, avatar, place, score, isCurrentUser, [], DeveVudodad.LiveOps.TokensChestType.NonChest);
}
