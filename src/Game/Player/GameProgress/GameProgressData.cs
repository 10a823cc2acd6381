/*
 * Works out from the quests how far the player has come: which triggers are active and how many
 * levels are passed. The constructor replays finished quests and goals, counts their stages, and
 * only then listens to the quests controller. From there on a finished goal or quest first drops
 * the triggers of the one before and then adds its own to ActivatedTriggers, which others watch.
 * Some story triggers wait in a list until ActivateWaitingTriggers is called. Dispose ends the
 * listening.
 */
using Engine.Reactive;
using Orvat.DeveVudodad.GameProgress;
using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.ContentScaling;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <inheritdoc/>
/// <remarks>Saves nothing of its own: all of it follows from the quests.</remarks>
public sealed class GameProgressData : IGameProgressData, IDisposable
{
    private readonly ISaveStateProvider _saveStateProvider;
    private readonly QuestsDataProvider _questsDataProvider;
    private readonly QuestsDataController _questsDataController;
    private readonly IContentScaling _contentScaling;
    /// <summary>
    /// Story point triggers of branched goals finished in this session; not saved.
    /// </summary>
    private readonly List<IProgressTrigger> _waitingTriggers = [];
    /// <summary>
    /// Grows only: a kind stays activated even after its trigger has left ActivatedTriggers.
    /// </summary>
    private readonly HashSet<PersistentProgressTriggerType> _activatedPersistentProgressTriggerTypes = [];
    private readonly ReactiveProperty<int> _passedLevels;

    public GameProgressData(
        ISaveStateProvider saveStateProvider, ITokens tokens, QuestsDataProvider questsDataProvider, QuestsDataController questsDataController,
        IContentScaling contentScaling)
    {
        _saveStateProvider = saveStateProvider;
        _questsDataProvider = questsDataProvider;
        _questsDataController = questsDataController;
        _contentScaling = contentScaling;
        // Needs the fields above, as it reads the quests and their progress through them.
        ActivateTriggersOfThePast();
        // Who played before there were quests has a star for each level.
        _passedLevels = new ReactiveProperty<int>(CountStages() + (tokens.GetTokenById((int)TokenId.Stars)?.Amount.CurrentValue ?? 0));
        // Taken once, so quests completed later in the session don't get in.
        CompletedQuestsPlayLevelGoals = [.. CompletedQuests.SelectMany(quest => quest.GetAllPlayLevelQuestGoals())];
        // Older saves don't have this number.
        if (saveStateProvider.UserProfileSave.CompletedGoals == 0)
            saveStateProvider.UserProfileSave.CompletedGoals = CompletedQuests.Sum(quest => quest.Goals.Values.Count(goal => !goal.IsInvisibleForPlayerGoal));
        // Subscribed last, so that no event comes before the past is replayed and counted.
        questsDataController.OnQuestCompleted += OnQuestCompleted;
        questsDataController.OnIncreaseGoalProgress += OnIncreaseGoalProgress;
    }

    public event Action? OnStageCompleted;

    public ReactiveCollection<IProgressTrigger> ActivatedTriggers { get; } = [];

    public ReadOnlyReactiveProperty<int> PassedLevels => _passedLevels;

    public IReadOnlyList<IQuestGoalData> CompletedQuestsPlayLevelGoals { get; }

    /// <summary>
    /// Worked out at each enumeration, with goals not yet begun left out.
    /// </summary>
    public IEnumerable<(IQuestGoalData Goal, int Progress)> CurrentAvailableQuestsPlayLevelGoals =>
        AvailableQuests
            .SelectMany(quest => quest.GetAllPlayLevelIdToQuestGoalDatas(), (quest, goal) => ((IQuestGoalData)goal.Value, GetProgress(quest.QuestId, goal.Key)))
            .Where(goal => goal.Item2 > 0);

    private IEnumerable<QuestData> CompletedQuests => FindData(_questsDataController.CompletedQuests);

    private IEnumerable<QuestData> AvailableQuests => FindData(_questsDataController.AvailableQuests);

    public void Dispose()
    {
        _questsDataController.OnQuestCompleted -= OnQuestCompleted;
        _questsDataController.OnIncreaseGoalProgress -= OnIncreaseGoalProgress;
    }

    public bool IsPersistentTriggerTypeActivated(PersistentProgressTriggerType triggerType) =>
        _activatedPersistentProgressTriggerTypes.Contains(triggerType);

    public void CompleteStage()
    {
        // Tournament levels and those of side characters' quests don't count as stages of the main
        // game.
        if (_saveStateProvider.ChampionsTournamentSave.IsActive || _saveStateProvider.SideCharacterQuestsSave.IsSideCharacterQuestPlaying)
            return;
        // Told before the number grows, so listeners still see the old PassedLevels.
        Guarded.Tell(OnStageCompleted);
        _passedLevels.Value++;
    }

    /// <summary>Lets happen what waits until the player is there to see it.</summary>
    public void ActivateWaitingTriggers()
    {
        _waitingTriggers.ForEach(Activate);
        // Emptied after the walk, so a second call doesn't activate the same triggers again.
        _waitingTriggers.Clear();
    }

    /// <summary>
    /// Goes through the past in order: first start, completed quests, then finished goals of the
    /// quests still open. Each step drops the passing triggers of the one before, so of those only
    /// the latest remain. Story triggers that were waiting when the game closed are activated here
    /// with the rest, without waiting.
    /// </summary>
    private void ActivateTriggersOfThePast()
    {
        foreach (var trigger in _questsDataProvider.FirstStartGameQuestTriggers)
            Activate(trigger);
        foreach (var quest in CompletedQuests)
            ActivateForQuest(quest.GetAllQuestTriggers());
        foreach (var quest in AvailableQuests)
            foreach (var (goalId, goal) in quest.Goals)
                if (IsGoalCompleted(quest.QuestId, goalId))
                {
                    Deactivate<ISingleQuestGoalProgressTrigger>();
                    foreach (var trigger in goal.Triggers)
                        Activate(trigger);
                }
    }

    /// <summary>
    /// Completed quests count with all their stages, open ones with the progress made. A completed
    /// quest with goals of 3 and 1 stages and an open goal at 2 give 3 + 1 + 2 = 6.
    /// </summary>
    private int CountStages() =>
        CompletedQuests.Sum(quest => quest.GetAllPlayLevelIdToQuestGoalDatas().Sum(goal => GetStages(quest.QuestId, goal.Key)))
        + AvailableQuests.Sum(quest => quest.GetAllPlayLevelIdToQuestGoalDatas().Sum(goal => GetProgress(quest.QuestId, goal.Key)));

    /// <summary>
    /// Ids without data, such as those of quests no longer in the content, are left out silently.
    /// </summary>
    private IEnumerable<QuestData> FindData(IEnumerable<int> questsIds) => questsIds.Select(_questsDataProvider.GetQuestDataById).OfType<QuestData>();

    /// <summary>
    /// Content scaling may set the number of stages for a goal; without that the default holds.
    /// Progress and completion both go by this number, so they agree.
    /// </summary>
    private int GetStages(int questId, int goalId) => _contentScaling.TryGetStages(questId, goalId, out var stages) ? stages : Goal.DEFAULT_NUMBER_OF_STAGES;

    private int GetProgress(int questId, int goalId) => _questsDataController.GetProgressForQuestGoal(questId, goalId, GetStages(questId, goalId));

    private bool IsGoalCompleted(int questId, int goalId) => GetProgress(questId, goalId) == GetStages(questId, goalId);

    /// <summary>
    /// Comes at each step of progress, but acts only once the goal has all its stages: with 3
    /// stages, progress 1 and 2 return here and 3 goes on.
    /// </summary>
    private void OnIncreaseGoalProgress(int questId, int goalId)
    {
        if (!_questsDataProvider.TryGetQuestDataById(questId, out var quest) || !quest.TryGetQuestGoalData(goalId, out var goal)
            || !IsGoalCompleted(questId, goalId))
            return;
        // Marked before the triggers are activated, so their listeners find the goal completed.
        _questsDataController.MarkGoalAsCompleted(questId, goalId);
        Deactivate<ISingleQuestGoalProgressTrigger>();
        // Triggers other than story points are activated at once. A story point waits if the goal
        // is branched, is left out if the goal is a story object's, and is activated at once
        // otherwise. Branched is asked first, so a goal that is both waits.
        foreach (var trigger in goal.Triggers)
            if (trigger is not IEventProgressTrigger { TriggerType: EventProgressTriggerType.StoryPointProgress })
                Activate(trigger);
            else if (goal.IsBranchedGoal)
                _waitingTriggers.Add(trigger);
            else if (!goal.IsStoryObjectGoal)
                Activate(trigger);
    }

    private void OnQuestCompleted(int questId)
    {
        // Only the triggers meant for completion, as those of the goals were activated when each
        // goal was done; the replay of the past takes all the quest's triggers instead.
        if (_questsDataProvider.TryGetQuestDataById(questId, out var quest))
            ActivateForQuest(quest.GetOnlyQuestCompleteTriggers());
    }

    private void ActivateForQuest(IEnumerable<IProgressTrigger> triggers)
    {
        // Before the new ones are added, or they would be dropped along with the old.
        Deactivate<ISingleQuestProgressTrigger>();
        foreach (var trigger in triggers)
            Activate(trigger);
    }

    private void Activate(IProgressTrigger trigger)
    {
        // Who hears of the trigger may ask for its kind.
        if (trigger is IPersistentProgressTrigger persistent)
            _activatedPersistentProgressTriggerTypes.Add(persistent.TriggerType);
        ActivatedTriggers.Add(trigger);
    }

    /// <summary>
    /// Removes by marker interface, so triggers without that marker stay for good.
    /// </summary>
    private void Deactivate<T>() where T : IProgressTrigger
    {
        // Backwards, since RemoveAt shifts only what comes after: taking out 3 of 0 to 4 moves 4
        // down, and 2 is still next.
        for (var i = ActivatedTriggers.Count - 1; i >= 0; i--)
            // Who heard of the last removal may have removed some, too.
            if (i < ActivatedTriggers.Count && ActivatedTriggers[i] is T)
                ActivatedTriggers.RemoveAt(i);
    }
}
