using Nakama;
using NSubstitute;
using Orvat.HollinOfUsko.Saver.Data;

namespace Game.Tests.Saves;

public sealed class TournamentSaveTests
{
    [Theory]
    [InlineData(350, "A1 B2 me3 C4")]
    [InlineData(400, "A1 B2 me3 C4")]
    [InlineData(100, "A1 B2 C3 me57")]
    [InlineData(700, "me1 A2 B3 C4")]
    public void ThePlayerStandsWhereTheScoreSays(int score, string board)
    {
        var save = new ChampionsTournamentSave { CurrentUserId = "u", DisplayName = "me", Scores = score, LastTrainedUserPlace = 57 };
        foreach (var (name, fetchedScore) in new[] { ("A", 500), ("B", 400), ("C", 300) })
            save.LastTrainedUsersData.Add(new GlobalLeaderBoardUserData { PlayerName = name, OwnerId = name, Score = fetchedScore });

        save.SortLastTrainedUsersData();

        Assert.Equal(board, string.Join(' ', save.GetLastTrainedUsersData().Select(user => user.PlayerName + user.Place)));
    }

    [Fact]
    public void ABoardWithoutTheUserOfARecordLeavesTheKnownOne()
    {
        var save = new ChampionsTournamentSave { CurrentUserId = "u" };
        var (record, user, users) = (Substitute.For<IApiLeaderboardRecord>(), Substitute.For<IApiUser>(), Substitute.For<IApiUsers>());
        record.OwnerId.Returns("A");
        record.Score.Returns("500");
        user.Id.Returns("A");
        user.DisplayName.Returns("A name\nthat never seems to end");
        users.Users.Returns([user]);
        save.SetLastTrainedUsersData([record], users);
        save.SetLastTrainedUsersData([record], null);
        var known = save.GetLastTrainedUsersData()[0];
        Assert.Equal(("A name that neve", 500, 1), (known.PlayerName, known.Score, known.Place));
    }

    [Fact]
    public void LevelsWonCountOnBothEndsOfTheirWeek()
    {
        var save = new WeeklyContestSave { CompletedLevelsTicks = { 30, 10, 20, 5, 20 } };
        Assert.Equal(
            [3, 0, 0],
            [
                save.GetCompleteLevelsCountInTimeRange(20, 30),
                save.GetCompleteLevelsCountInTimeRange(21, 29),
                save.GetCompleteLevelsCountInTimeRange(30, 10),
            ]);

        save.RemoveCompleteLevelsBeforeTicks(20);
        Assert.Equal([30, 20, 20], save.CompletedLevelsTicks);
    }
}
