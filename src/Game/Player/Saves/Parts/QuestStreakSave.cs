using Google.Protobuf.Collections;
using Orvat.DeveVudodad.QuestsStreak.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class QuestStreakSave : IQuestStreakSave, ISavesPart
{
    public bool IsRewardsEmpty => RewardForGoalId.Count == 0;

    public TokenAmountById? GetRewardForGoalId(int goalId, out int failsCount) => GetReward(RewardForGoalId, goalId, out failsCount);

    public TokenAmountById? GetRewardForSideCharacterQuest(string questId, out int failsCount) =>
        GetReward(RewardForCharacterSideQuest, questId, out failsCount);

    public void SetRewardForGoalId(int goalId, TokenAmountById reward) => RewardForGoalId[goalId] = new RewardData(reward);

    public void SetRewardForSideCharacterQuest(string questId, TokenAmountById reward) =>
        RewardForCharacterSideQuest[questId] = new RewardData(reward);

    public void RemoveRewardForSideCharacterQuest(string questId) => RewardForCharacterSideQuest.Remove(questId);

    public void AddFailForGoal(int goalId) => AddFail(RewardForGoalId, goalId);

    public void AddFailForSideCharacterQuest(string questId) => AddFail(RewardForCharacterSideQuest, questId);

    public void ClearRewardForGoals() => RewardForGoalId.Clear();

    public void ClearRewardForSideCharacterQuest() => RewardForCharacterSideQuest.Clear();

    public Dictionary<int, float> GetRewardsDropRate() => DropRateByRewardId.ToDictionary();

    public float GetRewardDropRateById(int rewardId) => DropRateByRewardId[rewardId];

    public void AddDropRate(int rewardId, float dropRateModifier) =>
        DropRateByRewardId[rewardId] = DropRateByRewardId.GetValueOrDefault(rewardId) + dropRateModifier;

    public void SetDropRateForReward(int rewardId, float dropRate) => DropRateByRewardId[rewardId] = dropRate;

    public void RemoveDropRate(int rewardId) => DropRateByRewardId.Remove(rewardId);

    private static TokenAmountById? GetReward<TKey>(MapField<TKey, RewardData> rewards, TKey key, out int failsCount)
    {
        var reward = rewards.GetValueOrDefault(key);
        failsCount = reward?.FailsCount ?? 0;
        return reward is null ? null : new TokenAmountById(reward.TokenId, reward.Amount);
    }

    private static void AddFail<TKey>(MapField<TKey, RewardData> rewards, TKey key)
    {
        if (rewards.TryGetValue(key, out var reward))
            reward.FailsCount++;
    }
}
