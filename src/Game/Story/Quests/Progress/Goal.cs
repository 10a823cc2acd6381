/*
 * Joins a goal's authored data with the player's saved progress and the condition that completes
 * it. The constructor reads the saved stage and has the factory make the condition, but stages are
 * only heard after InitializeCompletingCondition. From then on OnStageIncrease takes over each new
 * stage and tells it through OnGoalStageCompleted. Completion by force goes the same way, with a
 * flag set first that says how it came about.
 */
using System.Globalization;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.Quests.Characters;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.Framework.ContainerExtension;
using Orvat.HollinOfUsko.ContentScaling;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>A goal, and for whom it is.</summary>
public readonly record struct GoalInitializeData(int QuestId, GoalData Data);

/// <inheritdoc/>
public sealed class Goal : IGoal
{
    public const int DEFAULT_NUMBER_OF_STAGES = 1;

    private readonly GoalData _data;
    private readonly IContentScaling _contentScaling;
    private readonly ISaveStateProvider _saveStateProvider;
    private readonly ICutScenes _cutScenes;
    private readonly QuestsModule _questsModule;
    /// <summary>
    /// Filled at the first read of NumberOfStages and then kept, so that the goal's length stays
    /// the same while this object lives.
    /// </summary>
    private int? _cachedNumberOfStages;
    private bool _isInitialized;

    public Goal(
        GoalInitializeData data, IContentScaling contentScaling, ISaveStateProvider saveStateProvider, ICutScenes cutScenes, QuestsModule questsModule,
        IAbstractFactory<IQuestGoalCompletingConditionData, IQuestGoalCompletingCondition> conditionFactory)
    {
        _data = data.Data;
        _contentScaling = contentScaling;
        _saveStateProvider = saveStateProvider;
        _cutScenes = cutScenes;
        _questsModule = questsModule;
        ParentQuestId = data.QuestId;
        // Needs _data and ParentQuestId, which are set above: both ids address the progress in the
        // save.
        CurrentStage = saveStateProvider.QuestState.GetProgressForQuestGoal(ParentQuestId, Id);
        QuestGoalCompletingCondition = conditionFactory.Create(_data.Condition);
    }

    /// <summary>
    /// Told with the goal's id, not the stage. CurrentStage is the new one by then.
    /// </summary>
    public event Action<int>? OnGoalStageCompleted;

    public int Id => _data.Id;

    public int ParentQuestId { get; }

    public IQuestGoalCompletingCondition QuestGoalCompletingCondition { get; }

    public int StoryPointId => QuestGoalCompletingCondition.StoryPointId;

    public IQuestGiverInfo? QuestGiverInfo => QuestGoalCompletingCondition.QuestGiverInfo;

    public bool IsStoryObjectGoal => QuestGoalCompletingCondition.IsStoryObjectGoal;

    public bool IsBranchedGoal => QuestGoalCompletingCondition.IsBranchedGoal;

    /// <summary>
    /// Setting it from outside neither saves anything nor raises OnGoalStageCompleted.
    /// </summary>
    public int CurrentStage { get; set; }

    public int NumberOfStages => _cachedNumberOfStages ??= FindNumberOfStages();

    /// <summary>Outlives the quest, whose progress is gone from the save when the player still celebrates.</summary>
    public bool IsCompleted => CurrentStage == NumberOfStages || _saveStateProvider.QuestState.IsGoalCompleted(ParentQuestId, Id);

    /// <summary>Nothing is shown for it.</summary>
    public bool NeedCompleteSilently { get; private set; }

    public bool IsAutoQuestGoalCompleted { get; private set; }

    public int GoalStandardIconId => _data.GoalStandardIconId;

    public IEmotionData? QuestGiverEmotionData => _data.StartLevelCharacterId;

    public IEmotionData? LevelCompletePanelCharacterEmotionData => _data.LevelCompletePanelCharacter;

    public string GoalTitle => _data.GoalTitle;

    public string GoalStartDescription => _data.GoalStartDescription;

    public string GoalWellDoneDescription => _data.GoalWellDoneDescription;

    public ICutsceneData GoalStartCutSceneData => _data.GoalStartCutSceneData;

    public ICutsceneData GoalCompleteCutSceneData => _data.GoalCompleteCutSceneData;

    public IReadOnlyList<int> RequiredGoals => _data.RequiredGoals;

    public GoalAggregatorViewData GoalAggregatorViewData => _data.GoalAggregatorViewData;

    /// <summary>
    /// At least two digits: 7 gives "07", 12 gives "12" and 123 stays "123".
    /// </summary>
    public string GetGoalIdStringWithLeadingZero => Id.ToString("00", CultureInfo.InvariantCulture);

    public bool IsRequireGoal(int goalId) => RequiredGoals.Contains(goalId);

    public string? GetGoalCharEmotion(int charId) => GetLevelCompleteCharactersWithEmotions().GetValueOrDefault(charId);

    /// <summary>
    /// Builds a new dictionary at each call, also for each GetGoalCharEmotion, so keep the result
    /// when asking for several characters.
    /// </summary>
    public IReadOnlyDictionary<int, string> GetLevelCompleteCharactersWithEmotions() =>
        _data.EmotionDatas.ToDictionary(character => (int)character.Key, character => character.Value.Emotion);

    /// <summary>From now on won levels count for it.</summary>
    public void InitializeCompletingCondition()
    {
        // A second subscription would tell each stage twice.
        if (_isInitialized)
            return;
        _isInitialized = true;
        // Comes before the subscription, so a stage raised within Init is not heard here.
        QuestGoalCompletingCondition.Init(CurrentStage, NumberOfStages, ParentQuestId);
        QuestGoalCompletingCondition.OnGoalCompletionStageIncrease += OnStageIncrease;
    }

    /// <summary>Also for a goal that had to wait for another of its giver.</summary>
    public void ForceComplete()
    {
        // Without this nobody would listen to the condition yet, and its completion would not
        // reach CurrentStage.
        InitializeCompletingCondition();
        QuestGoalCompletingCondition.ForceComplete();
    }

    public void ForceCompleteSilently()
    {
        // Set before completing, because listeners may be told within that call and must find the
        // flag already there.
        NeedCompleteSilently = true;
        ForceComplete();
    }

    public void ForceCompleteAutoQuestGoal()
    {
        IsAutoQuestGoalCompleted = true;
        ForceComplete();
    }

    public void StartCutScene(Action callback)
    {
        // An empty scene is passed over without being marked as shown.
        if (GoalStartCutSceneData.IsEmpty || _saveStateProvider.QuestState.WasCutSceneForGoalShown(ParentQuestId, Id))
        {
            callback();
            return;
        }
        _cutScenes.StartCutscene(GoalStartCutSceneData, () =>
        {
            // Marked when the scene calls back, not when it starts, and before the caller goes on,
            // who thus finds it recorded.
            MarkStartAsShown();
            callback();
        });
    }

    /// <summary>Who has heard what it is about needn't hear it again.</summary>
    public void MarkStartAsShown() => _saveStateProvider.QuestState.MarkGoalCutSceneAsShown(ParentQuestId, Id);

    public void StartRepeatableCutScene() => _questsModule.StartRepeatableCutsceneIfNeed(ParentQuestId);

    private int FindNumberOfStages()
    {
        if (_contentScaling.TryGetStages(ParentQuestId, Id, out var stages))
            return stages;
        // A goal without an entry is logged and still playable, with one stage. As the result is
        // cached, this is logged once for each goal object.
        Log.Exception(new KeyNotFoundException($"#{nameof(Goal)}# Cannot find number of stages for {(QuestId)ParentQuestId} goal {Id}!"));
        return DEFAULT_NUMBER_OF_STAGES;
    }

    private void OnStageIncrease(int stage)
    {
        // Taken over before anyone is told, so that listeners see the right IsCompleted. With 3
        // stages, 1 and 2 keep the subscription, and 3 ends it.
        CurrentStage = stage;
        if (stage == NumberOfStages)
            QuestGoalCompletingCondition.OnGoalCompletionStageIncrease -= OnStageIncrease;
        Guarded.Tell(OnGoalStageCompleted, Id);
    }
}
