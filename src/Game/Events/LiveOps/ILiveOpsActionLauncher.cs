using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Knows which events and offers run.</summary>
public interface ILiveOpsActionLauncher
{
    event Action? OnDailyTournamentFinished;

    event Action? OnWeeklyContestFinished;

    /// <summary>What the player left running runs again, and the answers below count.</summary>
    event Action? OnInitialized;

    bool IsDailyTournamentActive { get; }

    /// <summary>For tests: no window opens by itself.</summary>
    bool IsActionsForceShowBlocked { get; set; }

    int ActiveActionsCount { get; }

    /// <summary>Without offers.</summary>
    int ActiveEventsCount { get; }

    /// <summary>The one that the player is reminded of after the start; empty for none.</summary>
    string ActionToReminderId { get; set; }

    /// <summary>For tests that run through many quests.</summary>
    bool IsLaunchDisabledDueToQuestCheat { get; set; }

    /// <summary>In the order of their launch.</summary>
    List<T> GetActionsOfType<T>();

    bool TryGetLaunchedLiveOpsAction<T>([NotNullWhen(true)] out T? action) where T : class;

    T? GetLaunchedLiveOpsAction<T>() where T : class;

    BaseLiveOpsAction? GetLaunchedLiveOpsAction(string actionType);

    bool IsActionLaunchPossibleNow(string actionId);

    /// <summary>0 when none runs.</summary>
    int GetPlaceForTournament<T>();

    /// <summary>The short names of all that run, the most important first.</summary>
    string GetActionsAnalytics(string separator);

    string GetAnalyticsTournamentsPlaceJson();

    string GetAnalyticsTournamentsPointsJson();

    /// <summary>0 when none runs.</summary>
    long GetWeeklyContestStartDateTicks();

    IReadOnlyList<ActionActivity> GetRestartableActionsActivityInTimeRange(
        long startDateTicks, long endDateTicks, bool needCheckMatchLevelRequirement);

    /// <summary>All that run, the most important first.</summary>
    IEnumerable<BaseLiveOpsAction> GetSortedByShowPriorityActions();
}

/// <summary>A time in which an event ran, or would have run, in UTC ticks.</summary>
public sealed record ActionActivity(string ActionName, string ActionType, long StartTime, long FinishTime);

/// <summary>For a game in which no events run.</summary>
public sealed class MockLiveOpsActionsLauncher : ILiveOpsActionLauncher, IInitializable
{
    public event Action? OnDailyTournamentFinished { add { } remove { } }

    public event Action? OnWeeklyContestFinished { add { } remove { } }

    public event Action? OnInitialized;

    public bool IsDailyTournamentActive => false;

    public bool IsActionsForceShowBlocked { get; set; }

    public int ActiveActionsCount => 0;

    public int ActiveEventsCount => 0;

    public string ActionToReminderId { get; set; } = "";

    public bool IsLaunchDisabledDueToQuestCheat { get; set; }

    public void Initialize() => OnInitialized?.Invoke();

    public List<T> GetActionsOfType<T>() => [];

    public bool TryGetLaunchedLiveOpsAction<T>([NotNullWhen(true)] out T? action) where T : class
    {
        action = null;
        return false;
    }

    public T? GetLaunchedLiveOpsAction<T>() where T : class => null;

    public BaseLiveOpsAction? GetLaunchedLiveOpsAction(string actionType) => null;

    public bool IsActionLaunchPossibleNow(string actionId) => false;

    public int GetPlaceForTournament<T>() => 0;

    public string GetActionsAnalytics(string separator) => "";

    public string GetAnalyticsTournamentsPlaceJson() => "{'cl': 0}";

    public string GetAnalyticsTournamentsPointsJson() => "{'cl': 0}";

    public long GetWeeklyContestStartDateTicks() => 0;

    public IReadOnlyList<ActionActivity> GetRestartableActionsActivityInTimeRange(
        long startDateTicks, long endDateTicks, bool needCheckMatchLevelRequirement) => [];

    public IEnumerable<BaseLiveOpsAction> GetSortedByShowPriorityActions() => [];
}

public interface ILiveOpsActionsSaver
{
    /// <summary>Puts what the running actions remember into the document.</summary>
    void SyncLiveOpsActionsSave(SaveState saveState);
}

/// <summary>An event that pays something for each won level.</summary>
public interface IActionWithLevelReward
{
    SceneObject LevelRewardIcon { get; }

    /// <summary>What the next level brings if it is won: nothing before the player knows the event, behind its end, or when it has no room for more.</summary>
    int GetNextLevelReward(LevelComplexity complexity);
}

/// <summary>Tokens that an offer sells together.</summary>
public interface IOfferBundle
{
    string BundleName { get; }

    /// <summary>In dollars.</summary>
    float GetDefaultPrice();

    float GetDiscount();

    /// <summary>The main token of the bundle, if it has one.</summary>
    ITokensShopItemData? GetCrystalData();

    /// <summary>All other tokens.</summary>
    IEnumerable<ITokensShopItemData> GetAddons();

    IStoreData GetStoreData();
}

/// <summary>Where the player came from to an offer's window.</summary>
public sealed record OfferWindowAnalyticsData(string From, string? TargetType = null, string? FromDetails = null);
