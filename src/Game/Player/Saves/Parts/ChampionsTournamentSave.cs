using Nakama;
using Orvat.DeveVudodad.UserAvatars;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.Nakama;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class ChampionsTournamentSave : IChampionsTournamentSavesPart, ISavesPart
{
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
            entries.Add(new GlobalLeaderBoardUserData
            {
                PlayerName = StrangersData.ReadName(user.DisplayName ?? record.Username),
                AvatarUrl = user.AvatarUrl ?? "",
                Place = StrangersData.ReadNumber(record.Rank, -1),
                Score = StrangersData.ReadNumber(record.Score, 0),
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
}
