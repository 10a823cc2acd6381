using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.DeveVudodad.LiveOps.Impl.LavaQuest;

/// <summary>
/// A run of levels that all must be won, beside others who fall out on the way. Whoever is left shares the prize; whoever falls out waits for a while. What was won or
/// lost counts at once, and windows only show it.
/// </summary>
public interface ILavaQuest
{
    /// <summary>A level of the run is over; with whether it was won.</summary>
    event Action<bool>? OnProgressChanged;

    /// <summary>Levels of the run, with the one that was lost.</summary>
    int Progress { get; }

    /// <summary>A level is over that the window hasn't shown.</summary>
    bool NeedShowProgress { get; }

    /// <summary>A level was won that the icon hasn't shown.</summary>
    bool NeedShowHudProgress { get; }

    bool IsPlayerLose { get; }

    bool IsRewardReached { get; }

    bool IsRewardGiven { get; }

    int MaxLevel { get; }

    /// <summary>With the player.</summary>
    int MaxPlayers { get; }

    int MaxTargetBotsRest { get; }

    /// <summary>How many will be left, if the player is one of them.</summary>
    int TargetWinnersCount { get; }

    bool IsStarted { get; }

    bool IsInCooldown { get; }

    /// <summary>Also where none is needed.</summary>
    bool IsAvailableInternet { get; }

    bool IsLastStepReached { get; }

    /// <summary>Of this run; empty before the first.</summary>
    Guid SessionAnalyticsId { get; }

    int AttemptNumber { get; }

    LavaQuestAnalyticsSnapshot AnalyticsSnapshot { get; }

    /// <summary>Those who are still in, the player first.</summary>
    IReadOnlyList<PlayerData> GetPlayedPlayers();

    IReadOnlyList<PlayerData> GetPlayersBeforeLastLevel();

    /// <param name="eventEndTicks">In UTC; 0 if nobody knows.</param>
    void Activate(long eventEndTicks);

    void Deactivate();

    void SetProgressShowed();

    void Start();

    /// <summary>Pays a run that was won, once.</summary>
    bool TryGiveReward(out ITransaction[] transactions, out IReadOnlyList<PlayerData> players);

    void ResetAttempt();

    /// <summary>What goes with a level that is left.</summary>
    ProgressLostData? GetProgressLostData();

    TimeSpan? GetTimeUntilCooldownEnd();

    IReadOnlyList<TokenAmountById> GetMainReward();

    int GetMainRewardCrystals();

    int GetGrantedVictoryRewardCrystals();

    void ResetHudReplenishData();

    void SetEventEndTicksForCheat(long eventEndTicks);

    bool IsLastStep(int stepIndex);

    int GetRandomVisiblePlayersLimit(int step);
}

/// <param name="AvatarUrl">An id among the player's faces.</param>
public sealed record PlayerData(bool IsCurrentPlayer, string AvatarUrl);

/// <summary>Where a run stood when it last changed.</summary>
public readonly record struct LavaQuestAnalyticsSnapshot(int Stage, int Members, int WinnersCount);
