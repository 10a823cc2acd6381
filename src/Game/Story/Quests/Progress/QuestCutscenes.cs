using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.DeveVudodad.StoryPoints;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Lets the story show how quests and goals begin and end. An end that the player has not seen to its own end comes again at the next start.</summary>
public sealed class QuestCutscenes : IDisposable
{
    private readonly IStoryPointEvents _storyPointEvents;
    private readonly QuestsResourcesProvider _resourcesProvider;
    private readonly ICutScenes _cutScenes;
    private readonly ICutScenesSavesPart _saves;

    /// <summary>The scene with which the end of a goal is over.</summary>
    private string? _lastScene;

    /// <summary>Its beginning waits to be told.</summary>
    private Goal? _nextGoal;

    public QuestCutscenes(IStoryPointEvents storyPointEvents, QuestsResourcesProvider resourcesProvider, ICutScenes cutScenes, ICutScenesSavesPart saves)
    {
        _storyPointEvents = storyPointEvents;
        _resourcesProvider = resourcesProvider;
        _cutScenes = cutScenes;
        _saves = saves;
        cutScenes.OnCutSceneComplete += OnCutSceneComplete;
    }

    public void Dispose() => _cutScenes.OnCutSceneComplete -= OnCutSceneComplete;

    public void AddStart(Quest quest, bool isRepeatable)
    {
        if (!quest.StartCutSceneData.IsEmpty)
            Add(new QuestStartCutsceneShowStoryPointEvent(quest.StartCutSceneData, isRepeatable));
    }

    public bool WasStartShown(Quest quest) => _saves.WasCutSceneShown(quest.StartCutSceneData.Name);

    /// <summary>For quests that show their start at each visit, until something is done.</summary>
    public void AddRepeatableStart(Quest quest)
    {
        if (!_resourcesProvider.IsQuestWithRepeatableStartCutScene(quest.Id))
            return;
        // Whoever hasn't seen how it began sees that first.
        var isBeginningTold = quest.StartCutSceneData.IsEmpty || WasStartShown(quest);
        var cutscene = quest.HasAlternativeStartCutScene && isBeginningTold ? quest.AlternativeStartCutSceneData : quest.StartCutSceneData;
        if (cutscene.IsEmpty)
        {
            Log.Error($"Quest {quest.Id} has empty CutScene!");
            return;
        }
        _storyPointEvents.ExcludeEventsOfType<QuestStartCutsceneShowStoryPointEvent>();
        Add(new QuestStartCutsceneShowStoryPointEvent(cutscene, _resourcesProvider.NeedWaitCompletingRepeatableStartCutScene(quest.Id)));
    }

    public void AddRepeatableGoalComplete(Quest quest, Goal goal)
    {
        if (_resourcesProvider.IsQuestWithRepeatableGoalCompleteCutScenes(quest.Id))
            AddGoalComplete(goal);
    }

    /// <summary>The goal's end, and that of its quest or the beginning of the next goal.</summary>
    public void AddCompletion(Quest quest, Goal goal)
    {
        if (!quest.IsCompleted())
        {
            if (!goal.NeedCompleteSilently)
                AddGoalComplete(goal);
            AddNextGoalStart(quest, goal);
        }
        else if (!goal.IsAutoQuestGoalCompleted)
            AddQuestComplete(quest, goal);
        Remember(quest, goal);
    }

    /// <summary>What ends elsewhere is told there, or not at all.</summary>
    private void Remember(Quest quest, Goal goal)
    {
        var last = quest.IsCompleted() && !quest.CompleteCutSceneData.IsEmpty ? quest.CompleteCutSceneData : goal.GoalCompleteCutSceneData;
        if (last.IsEmpty || goal.NeedCompleteSilently || goal.StoryPointId != (int)StoryPointId.City)
            return;
        _lastScene = last.Name;
        _saves.GoalToTell = (quest.Id, goal.Id);
    }

    private void OnCutSceneComplete(ICutsceneData cutscene)
    {
        // The end of its chapter belongs to it.
        if (cutscene.Name == _lastScene && !_storyPointEvents.IsEventTypeInQueue(StoryPointEventType.SHOW_CHAPTER_COMPLETE_DIALOG))
            _saves.GoalToTell = null;
        if (cutscene.Name != _nextGoal?.GoalStartCutSceneData.Name)
            return;
        _nextGoal.MarkStartAsShown();
        _nextGoal = null;
    }

    private void AddGoalComplete(Goal goal)
    {
        if (!goal.GoalCompleteCutSceneData.IsEmpty)
            Add(new QuestGoalCompleteCutsceneShowStoryPointEvent(goal.GoalCompleteCutSceneData));
    }

    private void AddNextGoalStart(Quest quest, Goal goal)
    {
        if (quest.Goals.Skip(goal.Id + 1).FirstOrDefault(next => !next.IsCompleted) is not { GoalStartCutSceneData.IsEmpty: false } next || !quest.IsGoalUnlocked(next))
            return;
        _nextGoal = next;
        Add(new QuestGoalStartCutsceneShowStoryPointEvent(next.GoalStartCutSceneData));
    }

    private void AddQuestComplete(Quest quest, Goal goal)
    {
        var cutscene = quest.CompleteCutSceneData;
        if (cutscene.IsEmpty)
            cutscene = goal.GoalCompleteCutSceneData;
        else
            Add(new LastGoalCompleteCutsceneShowStoryPointEvent(goal.GoalCompleteCutSceneData));
        if (!cutscene.IsEmpty)
            Add(new QuestCompleteCutsceneShowStoryPointEvent(cutscene, quest, _resourcesProvider.IsQuestWithoutCompleteDialog(quest.Id)));
    }

    private void Add(QuestsStoryPointEvent storyPointEvent) => _storyPointEvents.AddStoryPointEvent(storyPointEvent, true);
}
