/*
 * Keeps the number of lost levels per goal in the saved quest state, and uses it to tell whether a
 * finished goal was done without a loss. Counts are stored by goal id alone, so they belong to one
 * quest at a time: completing a quest clears them and starts zeros for the first available one.
 * The goal of a started level is saved too, so the constructor can count a level that the last
 * session left unfinished.
 */
using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Match3;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Counts the levels that are lost for each goal, and tells of goals that took none.</summary>
public sealed class QuestGoalsFailsChecker : IDisposable
{
    private readonly IQuestsDataController _questsDataController;
    private readonly IMatch3Module _match3Module;
    private readonly IQuests _quests;
    private readonly ISaveStateProvider _saveStateProvider;
    private readonly ILevelSelectors _levelSelectors;

    public QuestGoalsFailsChecker(
        IQuestsDataController questsDataController, IMatch3Module match3Module, IQuests quests, ISaveStateProvider saveStateProvider,
        ILevelSelectors levelSelectors, ILastGameSessionDataProvider lastGameSession)
    {
        _questsDataController = questsDataController;
        _match3Module = match3Module;
        _quests = quests;
        _saveStateProvider = saveStateProvider;
        _levelSelectors = levelSelectors;
        quests.OnQuestStateUpdated += OnQuestStateUpdated;
        quests.OnQuestInitialized += OnQuestInitialized;
        match3Module.OnBeforeStartExternalLevel += OnBeforeStartLevel;
        match3Module.OnSessionFail += OnSessionFail;
        questsDataController.OnIncreaseGoalProgress += OnIncreaseGoalProgress;
        // A level that was cut off counts as lost.
        if (lastGameSession.IsApplicationOpenAfterExitFromLevel && QuestState.StartedGoalId is { } lost)
            QuestState.AddFailForGoal(lost);
    }

    /// <summary>Comes before <see cref="OnGoalComplete"/>. Both are only about goals that are played.</summary>
    public event Action? OnGoalCompleteOnFirstTry;

    public event Action? OnGoalComplete;

    private IQuestState QuestState => _saveStateProvider.QuestState;

    public void Dispose()
    {
        _quests.OnQuestStateUpdated -= OnQuestStateUpdated;
        _quests.OnQuestInitialized -= OnQuestInitialized;
        _match3Module.OnBeforeStartExternalLevel -= OnBeforeStartLevel;
        _match3Module.OnSessionFail -= OnSessionFail;
        _questsDataController.OnIncreaseGoalProgress -= OnIncreaseGoalProgress;
    }

    /// <summary>
    /// Replaced at each start, also with null if no goal is selected, so an old goal isn't blamed
    /// for a later exit.
    /// </summary>
    private void OnBeforeStartLevel() => QuestState.StartedGoalId = _levelSelectors.CurrentSelectedLevelGoal.Value?.Id;

    private void OnSessionFail(ILevelSession session)
    {
        if (_levelSelectors.CurrentSelectedLevelGoal.Value is { } goal)
            QuestState.AddFailForGoal(goal.Id);
    }

    private void OnQuestInitialized(IQuest quest)
    {
        // Counts that are there already are kept, so initializing a quest again after loading
        // doesn't wipe them.
        if (QuestState.IsGoalsFailsListEmpty)
            BeginCount(quest);
    }

    private void OnIncreaseGoalProgress(int questId, int goalId)
    {
        // Progress is told for single stages, so increases that leave the goal incomplete stop
        // here, as do an unknown quest or goal.
        if (_quests.GetQuestById(questId)?.GetGoalById(goalId) is not { IsCompleted: true, IsStoryObjectGoal: false, IsBranchedGoal: false })
            return;
        // With no loss both events are told, with one or more only the second.
        if (QuestState.GetFailsForGoal(goalId) == 0)
            Guarded.Tell(OnGoalCompleteOnFirstTry);
        Guarded.Tell(OnGoalComplete);
    }

    private void OnQuestStateUpdated(int questId)
    {
        if (!_quests.IsQuestCompleted(questId))
            return;
        // Goal ids start from 0 in each quest. If the old one had five goals and the next has
        // three, counts 3 and 4 would otherwise linger. With no next quest the list stays empty,
        // and OnQuestInitialized begins the count later.
        QuestState.ClearFailsForGoals();
        if (_quests.GetFirstOrDefaultAvailableQuest() is { } next)
            BeginCount(next);
    }

    private void BeginCount(IQuest quest)
    {
        foreach (var goal in quest.GetGoals())
            QuestState.SetGoalFails(goal.Id, 0);
    }
}
