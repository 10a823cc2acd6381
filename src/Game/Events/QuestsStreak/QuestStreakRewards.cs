using System.Text;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.QuestsStreak.Impl;

/// <summary>Draws a reward for each goal. What was not drawn for a while grows ever more likely.</summary>
public sealed class QuestStreakRewards(QuestStreakConfig config, Func<IQuestStreakSave> getSave)
{
    private const string Name = "QuestStreakModule";

    /// <summary>Rewards that are new get their weight, and those that are gone lose it.</summary>
    public void AlignDropRates()
    {
        var save = getSave();
        var saved = save.GetRewardsDropRate();
        foreach (var reward in config.Rewards)
            if (!saved.Remove(reward.RewardId))
                save.SetDropRateForReward(reward.RewardId, reward.DropRate);
        foreach (var gone in saved.Keys)
            save.RemoveDropRate(gone);
    }

    public void RollForGoal(IQuest quest, IGoal goal)
    {
        if (goal.IsStoryObjectGoal || goal.IsBranchedGoal || goal.IsCompleted)
            return;
        if (FindPool(goal.NumberOfStages) is not { } pool)
            Log.Exception(new InvalidOperationException(
                $"#{Name}# Cannot get reward variants for {goal.NumberOfStages} levels in quest {(QuestId)quest.Id} goal {goal.Id}!"));
        else if (Roll(pool) is { } reward)
            getSave().SetRewardForGoalId(goal.Id, reward);
    }

    public void RollForSideQuest(ISideCharacterQuest quest)
    {
        if (quest.IsReadyForComplete())
            return;
        var levels = quest.GetCurrentStageStepsCount();
        if (FindPool(levels) is not { } pool)
            Log.Exception(new InvalidOperationException($"#{Name}# Cannot get reward variants for {levels} levels in side character quest {quest.Id}!"));
        else if (Roll(pool) is { } reward)
            getSave().SetRewardForSideCharacterQuest(quest.Id, reward);
    }

    private List<int>? FindPool(int levels) => config.RewardsVariantsByLevelsCount.Find(variants => variants.LevelsCount.Contains(levels))?.RewardsVariants;

    private TokenAmountById? Roll(List<int> pool)
    {
        var save = getSave();
        var weights = save.GetRewardsDropRate();
        var id = Draw([.. pool.Distinct().Select(id => (id, weights.GetValueOrDefault(id)))]);
        if (config.Rewards.Find(reward => reward.RewardId == id)?.Token is not { } token)
        {
            Log.Exception(new InvalidOperationException($"#{Name}# Cannot find reward id {id} in quest streak config"));
            return null;
        }
        Log.Info($"#{Name}# Select reward {id} with drop rate {weights.GetValueOrDefault(id)};");
        foreach (var reward in config.Rewards.Where(reward => pool.Contains(reward.RewardId)))
            if (reward.RewardId == id)
                save.SetDropRateForReward(id, reward.DropRate);
            else
                save.AddDropRate(reward.RewardId, reward.DropRate);
        LogDropRates(pool, save.GetRewardsDropRate());
        return token;
    }

    /// <summary>The last one with a chance gets what rounding leaves over.</summary>
    private static int Draw(List<(int Id, float Weight)> entries)
    {
        if (entries.Count == 0)
        {
            Log.Exception(new InvalidOperationException($"#{Name}# Cannot get reward by drop rate!"));
            return -1;
        }
        var rest = Randomness.Game.Range(0, entries.Sum(entry => entry.Weight));
        foreach (var (id, weight) in entries)
        {
            if (rest < weight)
                return id;
            rest -= weight;
        }
        return entries.FindLast(entry => entry.Weight > 0) is { Weight: > 0 } last ? last.Id : entries[0].Id;
    }

    private static void LogDropRates(List<int> pool, Dictionary<int, float> weights)
    {
        var lines = new StringBuilder($"#{Name}# New drop rate for rewards:\n");
        foreach (var id in pool)
            lines.Append(null, $"Reward Id {id} - drop rate {weights.GetValueOrDefault(id)};\n");
        Log.Info(lines.ToString());
    }
}
