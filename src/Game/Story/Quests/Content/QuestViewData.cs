using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.Quests.Characters;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>What the player sees of a quest.</summary>
public sealed class QuestViewData : DataAsset
{
    [Authored] private GoalData[] _goalDatas = [];
    [Authored] private CutsceneDataStruct _startCutSceneData = new();
    [Authored] private bool _hasAlternativeStartCutScene = false;
    [Authored] private CutsceneDataStruct _alternativeStartCutSceneData = new();
    [Authored] private CutsceneDataStruct _completeCutSceneData = new();

    public IReadOnlyList<GoalData> GoalDatas => _goalDatas;

    public ICutsceneData StartCutSceneData => _startCutSceneData;

    /// <summary>Played instead of the other when the quest's start is shown again.</summary>
    public bool HasAlternativeStartCutScene => _hasAlternativeStartCutScene;

    public ICutsceneData AlternativeStartCutSceneData => _alternativeStartCutSceneData;

    public ICutsceneData CompleteCutSceneData => _completeCutSceneData;
}

/// <summary>What the player sees of a goal. Its texts are localization keys.</summary>
public sealed class GoalData
{
    /// <summary>Its place among the quest's goals, from 0.</summary>
    [Authored] private int _id = 0;

    [Authored] private string _goalTitle = "";
    [Authored] private string _goalStartDescription = "";
    [Authored] private string _goalWellDoneDescription = "";
    [Authored, GoalIconId] private QuestGoalIconId _goalStandardIconId = default;
    [Authored] private IEmotionData? _startLevelCharacterId = null;
    [Authored] private IEmotionData? _levelCompletePanelCharacter = null;
    [Authored] private IQuestGoalCompletingConditionData _condition = new PlayLevelQuestGoalData();

    /// <summary>Shown once, before the first level.</summary>
    [Authored] private CutsceneDataStruct _goalStartCutSceneData = new();

    [Authored] private CutsceneDataStruct _goalCompleteCutSceneData = new();
    [Authored] private Dictionary<CharacterId, IEmotionData> _emotionDatas = [];

    /// <summary>Goals of the same quest that come before it.</summary>
    [Authored] private int[] _requiredGoals = [];

    [Authored] private GoalAggregatorViewData _goalAggregatorViewData = new();

    public int Id => _id;

    public string GoalTitle => _goalTitle;

    public string GoalStartDescription => _goalStartDescription;

    public string GoalWellDoneDescription => _goalWellDoneDescription;

    public int GoalStandardIconId => (int)_goalStandardIconId;

    public IEmotionData? StartLevelCharacterId => _startLevelCharacterId;

    public IEmotionData? LevelCompletePanelCharacter => _levelCompletePanelCharacter;

    public IQuestGoalCompletingConditionData Condition => _condition;

    public ICutsceneData GoalStartCutSceneData => _goalStartCutSceneData;

    public ICutsceneData GoalCompleteCutSceneData => _goalCompleteCutSceneData;

    public IReadOnlyDictionary<CharacterId, IEmotionData> EmotionDatas => _emotionDatas;

    public IReadOnlyList<int> RequiredGoals => _requiredGoals;

    public GoalAggregatorViewData GoalAggregatorViewData => _goalAggregatorViewData;
}

/// <summary>Where the quest book and the chapter leave a goal out.</summary>
public sealed class GoalAggregatorViewData
{
    [Authored] private bool _dontShowInAggregator = false;
    [Authored] private bool _dontCountInChapterProgress = false;
    [Authored] private bool _dontCountInNotification = false;
    [Authored] private bool _dontShowProgressBar = false;

    public bool DontShowInAggregator => _dontShowInAggregator;

    public bool DontCountInChapterProgress => _dontCountInChapterProgress;

    public bool DontCountInNotification => _dontCountInNotification;

    public bool DontShowProgressBar => _dontShowProgressBar;
}
