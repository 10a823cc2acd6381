using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.QuestsStreak.Impl;

/// <summary>
/// Rewards promised for quest goals and for the characters' side quests, with the levels lost on the way, and the weights by which new ones
/// are drawn.
/// </summary>
public interface IQuestStreakSave
{
    bool WasAnyGoalTouched { get; set; }

    /// <summary>-1 if the last level was not played for a goal.</summary>
    int LastStartedGoalId { get; set; }

    /// <summary>Empty if the last level was not played for a side quest.</summary>
    string LastStartedSideCharacterQuestId { get; set; }

    /// <summary>Whether no goal has a reward.</summary>
    bool IsRewardsEmpty { get; }

    bool WasTutorialShown { get; set; }

    TokenAmountById? GetRewardForGoalId(int goalId, out int failsCount);

    TokenAmountById? GetRewardForSideCharacterQuest(string questId, out int failsCount);

    /// <summary>Replaces the former reward, and the losses count from 0 again.</summary>
    void SetRewardForGoalId(int goalId, TokenAmountById reward);

    /// <summary>Replaces the former reward, and the losses count from 0 again.</summary>
    void SetRewardForSideCharacterQuest(string questId, TokenAmountById reward);

    void RemoveRewardForSideCharacterQuest(string questId);

    void AddFailForGoal(int goalId);

    void AddFailForSideCharacterQuest(string questId);

    void ClearRewardForGoals();

    void ClearRewardForSideCharacterQuest();

    /// <summary>A copy.</summary>
    Dictionary<int, float> GetRewardsDropRate();

    /// <exception cref="KeyNotFoundException">The reward has no drop rate.</exception>
    float GetRewardDropRateById(int rewardId);

    /// <summary>Raises the rate that there is.</summary>
    void AddDropRate(int rewardId, float dropRateModifier);

    void SetDropRateForReward(int rewardId, float dropRate);

    void RemoveDropRate(int rewardId);
}
