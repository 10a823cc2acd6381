using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.GameProgress;
using Orvat.DeveVudodad.Quests.Data;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>What a quest changes in the world.</summary>
public sealed class QuestData : DataAsset
{
    [Authored] private QuestId _questId = default;
    [Authored] private List<IProgressTrigger> _progressTriggers = [];
    [Authored] private Dictionary<int, QuestGoalData> _goals = [];

    public int QuestId => (int)_questId;

    /// <summary>Those of the whole quest.</summary>
    public IReadOnlyList<IProgressTrigger> ProgressTriggers => _progressTriggers;

    public IReadOnlyDictionary<int, QuestGoalData> Goals => _goals;

    public IEnumerable<IProgressTrigger> GetOnlyQuestCompleteTriggers() => _progressTriggers;

    /// <summary>Those of the goals, then its own.</summary>
    public IEnumerable<IProgressTrigger> GetAllQuestTriggers() => _goals.Values.SelectMany(goal => goal.Triggers).Concat(_progressTriggers);

    public IEnumerable<QuestGoalData> GetAllPlayLevelQuestGoals() => _goals.Values.Where(goal => goal.IsPlayLevelGoal);

    public IEnumerable<KeyValuePair<int, QuestGoalData>> GetAllPlayLevelIdToQuestGoalDatas() => _goals.Where(goal => goal.Value.IsPlayLevelGoal);

    /// <summary>Where its first levels are played; -1 if it has none.</summary>
    public int GetValidStoryPointId() => GetAllPlayLevelQuestGoals().FirstOrDefault()?.StoryPointId ?? -1;

    public bool TryGetQuestGoalData(int goalId, [NotNullWhen(true)] out QuestGoalData? goalData)
    {
        if (_goals.TryGetValue(goalId, out goalData))
            return true;
        Log.Exception(new KeyNotFoundException($"Unable to get goal {goalId} at quest {QuestId}"));
        return false;
    }
}

public sealed class QuestGoalData : IQuestGoalData
{
    [Authored] private StoryPointId _storyPointId = default;

    /// <summary>The class of the goal's <see cref="IQuestGoalCompletingConditionData"/>.</summary>
    [Authored] private Type _conditionType = typeof(PlayLevelQuestGoalData);

    [Authored] private List<IProgressTrigger> _triggers = [];

    public int StoryPointId => (int)_storyPointId;

    public Type ConditionType => _conditionType;

    public IReadOnlyList<IProgressTrigger> Triggers => _triggers;

    public bool IsPlayLevelGoal => _conditionType.IsAssignableTo(typeof(IPlayLevelQuestGoalCompletingConditionData));

    public bool IsStoryObjectGoal => _conditionType == typeof(CompleteStoryObjectGoalsData);

    public bool IsBranchedGoal => _conditionType == typeof(PlayStoryObjectGoalsQuestGoalData);

    public bool IsInvisibleForPlayerGoal => IsStoryObjectGoal || IsBranchedGoal;
}
