using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tournaments;
using Orvat.DeveVudodad.UserAvatars;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>
/// The rules of the contest of the week. Tasks bring tokens; so many of them pay a reward, and a stage of them a rank that others see. The same tokens are the
/// points on a board of neighbours.
/// </summary>
public interface IWeeklyContestModel : IDisposable
{
    /// <summary>With how many came.</summary>
    event Action<int>? OnAddTokens;

    /// <summary>The tasks of every contest.</summary>
    IReadOnlyList<IChallenge> Challenges { get; }

    /// <summary>Those that follow the events of these days.</summary>
    IReadOnlyList<IEvent> Events { get; }

    /// <summary>An event counts whenever it runs. Otherwise only the run counts that the contest began with.</summary>
    bool IsActivitiesForOutOfRangeActionsEnabled { get; }

    int Tokens { get; }

    /// <summary>When the player looked last.</summary>
    int LastVisibleTokens { get; }

    /// <summary>The end of the last stage.</summary>
    int MaxPossibleTokens { get; }

    /// <summary>Without enough people there are no places.</summary>
    bool IsPlayersEnough { get; }

    IReadOnlyList<WeeklyContestStageData> StagesData { get; }

    /// <summary>The whole board, the player among them.</summary>
    IReadOnlyList<TournamentActionUserData> LastTrainedUsersData { get; }

    TournamentActionUserData? CurrentUserData { get; }

    string CurrentUserId { get; }

    int LastVisibleCurrentUserPlaceInHud { get; }

    /// <param name="actionActivitiesOnWeeklyContestDuration">The other events of these days. A contest that goes on is there before anybody knows them.</param>
    void Init(WeeklyContestState state, Lazy<IReadOnlyList<ActionActivity>> actionActivitiesOnWeeklyContestDuration);

    WeeklyContestStageData? GetStageData(int tokensCount);

    WeeklyContestStageData? GetPreviousStageData(int tokensCount);

    IReadOnlyList<TokenAmountById> GetRewardForStage(WeeklyContestStageRewardsData stageData);

    IReadOnlyList<TokenAmountById> GetRewardForPlace(WeeklyContestRewardForPlaceData rewardForPlaceData);

    /// <summary>The next run of an event in these days, or the last one when none is ahead.</summary>
    ActionActivity? GetEventActivity(string eventType);

    void AddTokens(int tokensToAdd);

    /// <summary>Pays what was reached since the player looked last, and answers with it. They must be seen to look at once, or it is paid again.</summary>
    IReadOnlyList<TokenAmountById> CarryOutProgressRewards();

    int GetReachedProgressRewardsCountSinceLastVisible();

    int CalculateStageReachedRewardsCount(WeeklyContestStageData stageData, int startTokens, int finishTokens);

    /// <summary>All from the one that so many tokens lie in to the one that the player is in now.</summary>
    IReadOnlyList<WeeklyContestStageData> GetStagesToShowProgress(int lastVisibleTokens);

    /// <summary>Whether the icon has yet to tell which task paid.</summary>
    bool NeedShowLastCompletedTask(out string taskName);

    void MarkLastCompletedTaskAsShowed();

    IReadOnlyList<TokenAmountById> GetPlaceRewardTokens(int place);

    /// <summary>Others no longer see a rank.</summary>
    void Finish(long startDateTicks);

    /// <summary>The player looks, and others see their rank from now on.</summary>
    void OnShowWindow(long startDateTicks);

    bool TryGetContestStatusForUser(string? userId, out UserWeeklyContestMetadata weeklyContestMetadata);

    /// <summary>Copies, with places from 1 on.</summary>
    List<TournamentActionUserData> GetPlayersDataWithoutCurrentPlayerData();

    /// <summary>With the tokens that the player has now, whatever the server knows. Of two with the same the player is ahead. 0 without a place.</summary>
    int GetCurrentUserPlaceByLocalScore();

    /// <summary>Whether the icon has yet to tell of another place, and who has the old one now.</summary>
    bool NeedShowChangePlaceHint(out string playerName);

    void UpdateLastVisibleHudPlace();

    void UpdateLastVisiblePlaceData();
}

/// <summary>For testers.</summary>
public interface IWeeklyContestModelCheats
{
    bool IsActivitiesForOutOfRangeActionsEnabled { get; set; }

    void AddTokens(int tokensToAdd);
}
