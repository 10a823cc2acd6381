/*
 * Tracks which quests are open and which are completed, by joining the saved state with the quest
 * tree. The constructor loads the open quests, derives the completed ones from them, and then
 * opens what may begin. Later, CompleteQuest moves a quest from one list to the other and opens
 * those that follow it, if their conditions are met. The list of open quests and the save must
 * change together, which is why openings go through AddAvailableQuest.
 */
using System.Globalization;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <inheritdoc/>
/// <remarks>
/// Only what is open is saved with its progress. What is completed follows from that and the order of the quests, but for the ends of side ways:
/// the save lists them, before the quest completed last.
/// </remarks>
public sealed class QuestsDataController : IQuestsDataController
{
    /// <summary>
    /// Marks an empty result in HasQuestAfterLastCompleted, so no real quest may have this id.
    /// </summary>
    private const int NoQuest = -1;

    private readonly ISaveStateProvider _saveStateProvider;
    private readonly IQuestStartConditionsSystem _conditionsSystem;
    private readonly SignalBus _signalBus;
    private readonly QuestTreeModel _questTreeModel;
    private readonly List<int> _availableQuests;
    private readonly List<int> _completedQuests = [];

    public QuestsDataController(
        ISaveStateProvider saveStateProvider, IQuestStartConditionsSystem conditionsSystem, SignalBus signalBus, QuestTreeModel questTreeModel)
    {
        _saveStateProvider = saveStateProvider;
        _conditionsSystem = conditionsSystem;
        _signalBus = signalBus;
        _questTreeModel = questTreeModel;
        FirstQuests = [.. questTreeModel.GetFirstNodesId()];
        _availableQuests = [.. QuestState.GetAllAvailableQuestsIds().Where(IsKnown)];
        // Needs the open quests loaded above, and must precede the openings below, which leave out
        // completed quests.
        FindCompleted();
        // With none open and a counter of 5 this is true, and nothing opens here;
        // TryAddNewAvailableQuest can do that later. With a counter of 0 the player is new and
        // gets the first quests.
        WasNewQuestsAdded = _availableQuests.Count == 0 && QuestState.CompletedQuestCounter > 0;
        // Catches up on side branches whose conditions have been met by now. Nobody can listen to
        // OnQuestAvailable yet, but the activation signal is fired. First quests, in contrast,
        // open without conditions, event or signal.
        if (_availableQuests.Count > 0)
            TryAddAvailableQuests(questTreeModel.FindAvailableNodesInParallelBranchesByAvailable(_availableQuests).Except(_completedQuests));
        else if (!WasNewQuestsAdded)
            foreach (var questId in FirstQuests)
                AddAvailableQuest(questId);
    }

    public event Action<int>? OnQuestAvailable;

    public event Action<int>? OnQuestCompleted;

    public event Action<int, int>? OnIncreaseGoalProgress;

    public IQuestState QuestState => _saveStateProvider.QuestState;

    public IReadOnlyCollection<int> CompletedQuests => _completedQuests;

    public IReadOnlyCollection<int> AvailableQuests => _availableQuests;

    public IReadOnlyCollection<int> FirstQuests { get; }

    public bool IsAllPossibleAvailableQuestsCompleted => _availableQuests.Count == 0 && _completedQuests.Count > 0;

    /// <summary>
    /// Only asks; TryAddNewAvailableQuest does the opening.
    /// </summary>
    public bool CanStoryGoOn => _availableQuests.Count == 0 && GetQuestsAfterLastCompleted().Any(_conditionsSystem.IsAllConditionsCompleted);

    /// <summary>The player had done all that there was when the game was started.</summary>
    public bool WasNewQuestsAdded { get; }

    public List<int> GetAllUncompletedQuests() => [.. _availableQuests, .. GetAllNextQuestsIds(_availableQuests)];

    public IEnumerable<int> GetAllNextQuestsIds(IEnumerable<int> questsIds) => _questTreeModel.GetAllNodesAbove(questsIds);

    public bool TryAddNewAvailableQuest() => TryAddAvailableQuests(GetQuestsAfterLastCompleted()).Count > 0;

    public bool HasQuestAfterLastCompleted(out int questId)
    {
        // Conditions aren't checked, so a quest found here may still be refused by
        // TryAddNewAvailableQuest.
        questId = GetQuestsAfterLastCompleted().DefaultIfEmpty(NoQuest).First();
        return questId != NoQuest;
    }

    /// <returns>The quests that opened in its place.</returns>
    public IReadOnlyList<int> CompleteQuest(int questId)
    {
        // Must run while the quest is still in the open list, or its own predecessors would be
        // missed. Say 1 leads to 2 and 9, and 2 to 3; 3 is open, the others are done. The
        // predecessor of 3 gives 2, and 9 is added because it isn't below an open quest. 1 is left
        // out, as it can be derived.
        var preceding = _availableQuests.SelectMany(_questTreeModel.GetPrevious).ToHashSet();
        var passed = _questTreeModel.GetAllNodesBelow(_availableQuests).ToHashSet();
        preceding.UnionWith(_completedQuests.Where(completed => !passed.Contains(completed)));
        QuestState.TryCompleteQuest(questId, preceding);
        _availableQuests.Remove(questId);
        // Completing a quest twice must not list it twice, since the length of this list is
        // reported in signals.
        if (!_completedQuests.Contains(questId))
            _completedQuests.Add(questId);
        // Runs before the completion is told, so listeners to OnQuestCompleted already find the
        // new quests open, and OnQuestAvailable reaches its listeners first.
        var opened = TryAddAvailableQuests(_questTreeModel.GetNext(questId));
        Guarded.Tell(OnQuestCompleted, questId);
        return opened;
    }

    public bool IsQuestCompleted(int questId) => _completedQuests.Contains(questId);

    /// <summary>No more than the most, which a completed goal always has.</summary>
    public int GetProgressForQuestGoal(int questId, int goalId, int maxValue) =>
        IsQuestCompleted(questId) || QuestState.IsGoalCompleted(questId, goalId)
            ? maxValue
            : Math.Min(QuestState.GetProgressForQuestGoal(questId, goalId), maxValue);

    public void IncreaseProgressForQuestGoal(int questId, int goalId)
    {
        // Saved before it is told, so that listeners read the new progress.
        QuestState.IncreaseProgressForQuestGoal(questId, goalId);
        Guarded.Tell(OnIncreaseGoalProgress, questId, goalId);
    }

    public void MarkGoalAsCompleted(int questId, int goalId) => QuestState.MarkGoalAsCompleted(questId, goalId);

    /// <summary>False if it was seen before.</summary>
    public bool TryMarkGoalNotificationAsWatched(int questId, int goalId) => QuestState.TryMarkGoalNotificationAsWatched(questId, goalId);

    public int GetWatchedGoalNotificationsCount() => QuestState.GetWatchedGoalNotificationsCount();

    public void FireQuestActivateSignal(int questId) =>
        _signalBus.Fire(new QuestActivateSignal(questId.ToString(CultureInfo.InvariantCulture), _completedQuests.Count));

    /// <summary>One that is not stays in the save, for a version that has it.</summary>
    private bool IsKnown(int questId)
    {
        if (_questTreeModel.HasNode(questId))
            return true;
        Log.Exception(new KeyNotFoundException(
            $"#{nameof(QuestsDataController)}# AvailableQuests contains questId = {questId} which {nameof(QuestTreeModel)} not has"));
        return false;
    }

    private void FindCompleted()
    {
        List<int> all = [.. FirstQuests, .. _questTreeModel.GetAllNodesAbove(FirstQuests)];
        List<int> listed = [.. all.Where(QuestState.IsQuestCompleted)];
        // Whatever lies below an open or listed quest must have been done. With 1, 2 and 3 in a
        // row and 3 open, 1 and 2 count as completed though the save lists neither.
        HashSet<int> passed = [.. listed, .. _questTreeModel.GetAllNodesBelow([.. listed, .. _availableQuests])];
        // Filtering the full list keeps the order of the tree, which the set alone wouldn't
        // promise.
        _completedQuests.AddRange(all.Where(questId => passed.Contains(questId) && !_availableQuests.Contains(questId)));
    }

    /// <summary>
    /// Empty if the last completed id isn't in the tree, so callers need no check of their own.
    /// </summary>
    private IEnumerable<int> GetQuestsAfterLastCompleted() =>
        _questTreeModel.HasNode(QuestState.LastCompletedQuestId) ? _questTreeModel.GetNext(QuestState.LastCompletedQuestId) : [];

    /// <summary>
    /// The ids are copied before the first quest opens, because opening changes the list from which
    /// a lazy sequence may still be reading. Only quests that did open are returned.
    /// </summary>
    private List<int> TryAddAvailableQuests(IEnumerable<int> questsIds) => [.. questsIds.Distinct().ToList().Where(TryAddAvailableQuest)];

    private bool TryAddAvailableQuest(int questId)
    {
        // A refusal records nothing, so the quest can be tried again.
        if (!_conditionsSystem.IsAllConditionsCompleted(questId))
            return false;
        // Comes before the event, so listeners find the quest among the available ones.
        AddAvailableQuest(questId);
        Guarded.Tell(OnQuestAvailable, questId);
        FireQuestActivateSignal(questId);
        return true;
    }

    private void AddAvailableQuest(int questId)
    {
        if (!_availableQuests.Contains(questId))
            _availableQuests.Add(questId);
        QuestState.AddAvailableQuest(questId);
    }
}
