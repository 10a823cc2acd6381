using System.Globalization;
using Nakama;
using Orvat.HollinOfUsko.Nakama;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class ChampionsTournamentSave : IChampionsTournamentSavesPart
{
    /// <summary>Others choose theirs, and rows have only so much room.</summary>
    private const int LongestName = 16;

    public List<GlobalLeaderBoardUserData> GetLastTrainedUsersData()
    {
        SortLastTrainedUsersData();
        return [.. LastTrainedUsersData];
    }

    public void SetLastTrainedUsersData(IEnumerable<IApiLeaderboardRecord> records, IApiUsers? recordListTopUsers)
    {
        var entries = new List<GlobalLeaderBoardUserData>();
        foreach (var record in records)
        {
            if (recordListTopUsers?.Users.FirstOrDefault(user => user.Id == record.OwnerId) is not { } user)
                return;
            var name = user.DisplayName ?? record.Username ?? "";
            entries.Add(new GlobalLeaderBoardUserData
            {
                PlayerName = name[..Math.Min(name.Length, LongestName)],
                AvatarUrl = user.AvatarUrl ?? "",
                Place = ReadNumber(record.Rank, -1),
                Score = ReadNumber(record.Score, 0),
                OwnerId = record.OwnerId,
            });
        }
        LastTrainedUsersData.ReplaceWith(entries);
    }

    public void SortLastTrainedUsersData()
    {
        UpdateCurrentUserScore();
        var last = LastTrainedUsersData.Count - 1;
        LastTrainedUsersData.ReplaceWith(LastTrainedUsersData
            .OrderByDescending(user => user.Score)
            .Select((user, index) => new GlobalLeaderBoardUserData
            {
                PlayerName = user.PlayerName,
                AvatarUrl = user.AvatarUrl,
                // Below all fetched players only the server knows the place.
                Place = index == last && user.OwnerId == CurrentUserId ? LastTrainedUserPlace : index + 1,
                Score = user.Score,
                OwnerId = user.OwnerId,
            }));
    }

    public void UpdateCurrentUserScore()
    {
        if (LastTrainedUsersData.FirstOrDefault(user => user.OwnerId == CurrentUserId) is { } fetched)
        {
            fetched.Score = Scores;
            return;
        }
        LastTrainedUsersData.Add(new GlobalLeaderBoardUserData
        {
            PlayerName = DisplayName,
            AvatarUrl = AvatarUrl,
            Place = LastTrainedUserPlace,
            Score = Scores,
            OwnerId = CurrentUserId,
        });
    }
    private static int ReadNumber(string? text, int otherwise) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : otherwise;
}
