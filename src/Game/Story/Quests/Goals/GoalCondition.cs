using Orvat.Framework.ContainerExtension;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Counts the stages, and watches only while some are left.</summary>
public abstract class GoalCondition(int storyPointId, IQuestGiverInfo? questGiverInfo) : IQuestGoalCompletingCondition
{
    private int _currentStage;
    private int _numberOfStages = -1;

    public event Action<int>? OnGoalCompletionStageIncrease;

    public virtual bool IsStoryObjectGoal => false;

    public virtual bool IsBranchedGoal => false;

    public int StoryPointId => storyPointId;

    public IQuestGiverInfo? QuestGiverInfo => questGiverInfo;

    protected int QuestId { get; private set; }

    public void Init(int currentStage, int numberOfStages, int questId)
    {
        if (_numberOfStages >= 1)
            return;
        _currentStage = currentStage;
        _numberOfStages = numberOfStages;
        QuestId = questId;
        if (numberOfStages >= 1)
            Watch();
    }

    public abstract bool CanBeCompleted();

    public void ForceIncreaseStage() => UpdateStage();

    public virtual void ForceComplete()
    {
        while (_currentStage < _numberOfStages)
            UpdateStage();
    }

    protected static IQuestGiverInfo? CreateQuestGiver(
        IQuestGoalCompletingConditionData data, IAbstractFactory<IQuestGiverIdProvider, IQuestGiverInfo> factory) =>
        data.QuestGiverIdProvider is { } provider ? factory.Create(provider) : null;

    protected abstract void Watch();

    protected abstract void Unwatch();

    protected void UpdateStage()
    {
        _currentStage++;
        // What the last stage sets off must not be counted for it again.
        if (_currentStage == _numberOfStages)
            Unwatch();
        OnGoalCompletionStageIncrease?.Invoke(_currentStage);
    }
}
