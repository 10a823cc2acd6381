/*
 * Follows one islander's side story by a single saved count of won levels, which the step counts
 * in Story split into stages. Between Play and Stop the quest listens to the match, and a level
 * whose targets are reached goes through CountLevel: the saved count rises, a finished stage is
 * announced, and the levels chart gets the new number. Find turns the count into a stage and a
 * step, on which the titles and step numbers rest. Complete only raises OnComplete; removing the
 * quest and saving its end is left to the listener.
 */
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.ContainerExtension;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <inheritdoc/>
/// <remarks>Only the number of won levels is saved. All else follows from it.</remarks>
public sealed class SideCharacterQuest : ISideCharacterQuest
{
    private readonly SideCharacterQuestData _data;
    private readonly SideCharacterQuestsResourcesProvider _resources;
    private readonly IMatch3Module _match3Module;
    private readonly ISideCharacterQuestsSave _save;
    private readonly ILevelsChart _levelsChart;
    private readonly ILevelSelectors _levelSelectors;
    private readonly IAssets _assets;
    private readonly IStoryPointEvents _storyPointEvents;

    public SideCharacterQuest(
        int characterId, SideCharacterQuestData data, SideCharacterQuestsResourcesProvider resources, IMatch3Module match3Module,
        ISaveStateProvider saveStateProvider, ILevelsChart levelsChart, ILevelSelectors levelSelectors, IAssets assets,
        IStoryPointEvents storyPointEvents, IAbstractFactory<IQuestGiverIdProvider, IQuestGiverInfo> questGiverFactory)
    {
        _data = data;
        _resources = resources;
        _match3Module = match3Module;
        _save = saveStateProvider.SideCharacterQuestsSave;
        _levelsChart = levelsChart;
        _levelSelectors = levelSelectors;
        _assets = assets;
        _storyPointEvents = storyPointEvents;
        CharacterId = characterId;
        QuestGiverInfo = questGiverFactory.Create(data.QuestGiverIdProvider);
        // The chart gets the saved progress here, so a story found again after a restart goes on
        // from its last won level. This reads Id and the save, so _data and _save must be set
        // before it.
        levelsChart.SetLastCompletedLevelNumForPool(Id, WonLevels);
    }

    public event Action<ISideCharacterQuest>? OnComplete;

    public event Action<ISideCharacterQuest>? OnStageComplete;

    public string Id => _data.Id;

    public int CharacterId { get; }

    public string PoolId => Id;

    public string BalanceId => Id;

    public int StandardIconId => _data.StandardIconId;

    public string TitleLocalKey => _data.GetTitleLocalKeyForStage(GetCurrentStageIndex());

    public bool IsPlaying { get; private set; }

    /// <summary>
    /// Held in memory only, so it is false again in a newly created quest. CountLevel sets it, and
    /// it stays set until MarkCompleteStageStageAnimationAsShown.
    /// </summary>
    public bool NeedShowCompleteStageAnimation { get; private set; }

    public IReadOnlyList<ISideCharacterStory> Story => _data.Story;

    public IQuestGiverInfo? QuestGiverInfo { get; }

    private int WonLevels => _save.GetCompletedLevelsForQuest(Id);

    private SideCharacterQuestsLocalesConfig? Locales => _assets.GetAsset(_resources.LocalesConfig);

    public int GetCurrentLevelNum() => WonLevels + 1;

    public void Play()
    {
        if (IsPlaying)
            return;
        // The flag in the save tells that some side story is being played, the property that it is
        // this one. The check above keeps a second call from subscribing twice, which would count
        // a won level twice.
        IsPlaying = _save.IsSideCharacterQuestPlaying = true;
        _match3Module.OnAllTargetsIsReached += OnAllTargetsIsReached;
        // Going back to the level selector ends the playing by itself, so Stop also has to remove
        // its own subscription.
        _levelSelectors.OnLoadSelectorScene += Stop;
    }

    public void Stop()
    {
        if (!IsPlaying)
            return;
        IsPlaying = _save.IsSideCharacterQuestPlaying = false;
        _match3Module.OnAllTargetsIsReached -= OnAllTargetsIsReached;
        _levelSelectors.OnLoadSelectorScene -= Stop;
    }

    /// <summary>
    /// True only when the last won level closed a stage. With stages of 3 and 2 steps that is at 3
    /// and 5 won levels; at 4 the first stage leaves 1, which is less than 2, so it is false.
    /// </summary>
    public bool IsStageCompleted()
    {
        var levels = WonLevels;
        foreach (var stage in Story)
        {
            if (levels <= stage.StepsCount)
                return levels == stage.StepsCount;
            levels -= stage.StepsCount;
        }
        return false;
    }

    public bool IsReadyForComplete() => WonLevels >= Story.Sum(stage => stage.StepsCount);

    public void Complete() => Guarded.Tell(OnComplete, this);

    public int GetCurrentStageIndex() => Find(WonLevels).Stage;

    public int GetCurrentStageStepsCount() => GetSteps(WonLevels);

    /// <summary>
    /// Right after a stage ends, Find already points to the next one. With stages of 3 and 2 steps
    /// and 3 won levels, GetCurrentStageStepsCount gives 2 and this gives 3, the length of the
    /// stage just finished.
    /// </summary>
    public int GetStageStepsCountWithoutLastCompletedLevel() => GetSteps(WonLevels - 1);

    public int GetStepInCurrentStage() => Find(WonLevels).Step;

    /// <summary>What was done, not what comes next.</summary>
    public string GetWellDoneTitle() =>
        _data.GetTitleLocalKeyForStage(IsReadyForComplete() ? GetCurrentStageIndex() : Math.Max(0, GetCurrentStageIndex() - 1));

    public string GetLevelStartTitle() => Locales?.GetCharacterLocale(CharacterId) ?? "";

    public string GetLevelStartDescription() => Locales?.DefaultLevelStartDescriptionLocalKey ?? "";

    public string GetWellDoneDescription() => Locales?.DefaultWellDoneDescriptionLocalKey ?? "";

    public void MarkCompleteStageStageAnimationAsShown() => NeedShowCompleteStageAnimation = false;

    public IReadOnlyDictionary<int, string> GetCharacterWithEmotion() =>
        new Dictionary<int, string> { [CharacterId] = _assets.GetAsset(_resources.EmotionsConfig)?.GetCharacterEmotion(CharacterId) ?? "" };

    public void CompleteCurrentStage()
    {
        // The number left is worked out once, before the first level is counted. Counting the last
        // one moves on to the next stage, so working it out again in the loop would run through
        // that stage too.
        for (var left = GetCurrentStageStepsCount() - GetStepInCurrentStage(); left > 0; left--)
            CountLevel();
    }

    /// <summary>Nothing may be waited for here: the game is saved right after.</summary>
    private void OnAllTargetsIsReached(ILevelSession session) => CountLevel();

    private void CountLevel()
    {
        // This must come first, because IsStageCompleted and WonLevels below read the count back
        // from the save.
        _save.AddCompletedLevelForQuest(Id);
        if (IsStageCompleted())
        {
            // Set before the event and the listeners, so that those who are told already see that
            // the animation is due.
            NeedShowCompleteStageAnimation = true;
            _storyPointEvents.AddStoryPointEvent(new UpdateSideQuestStoryPointEvent(this), true);
            Guarded.Tell(OnStageComplete, this);
        }
        _levelsChart.SetLastCompletedLevelNumForPool(Id, WonLevels);
    }

    private int GetSteps(int levels) => Find(levels).Stage is >= 0 and var stage ? Story[stage].StepsCount : 0;

    /// <summary>Where so many won levels lead. After the last stage that is its end.</summary>
    private (int Stage, int Step) Find(int levels)
    {
        // With stages of 3 and 2 steps, 2 won levels give stage 0, step 2; 3 give stage 1, step 0;
        // and 5 run past the loop to stage 1, step 2. Without stages the result is stage -1, for
        // which GetSteps returns 0.
        for (var stage = 0; stage < Story.Count; stage++)
        {
            if (levels < Story[stage].StepsCount)
                return (stage, levels);
            levels -= Story[stage].StepsCount;
        }
        return (Story.Count - 1, Story.Count == 0 ? 0 : Story[^1].StepsCount);
    }

    public sealed class Factory : BoundFactory<int, SideCharacterQuestData, SideCharacterQuest>;
}

/// <summary>At home the next picture of a story opens.</summary>
public sealed class UpdateSideQuestStoryPointEvent(ISideCharacterQuest quest) : IStoryPointEvent
{
    private readonly DataProvider _data = new(quest);

    public StoryPointEventType StoryPointEventType => StoryPointEventType.UPDATE_SIDE_QUEST;

    public IDataProvider GetDataProvider() => _data;
}
