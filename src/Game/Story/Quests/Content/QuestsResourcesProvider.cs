using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Where to find everything that belongs to single quests, but does not change the world.</summary>
public sealed class QuestsResourcesProvider : DataAsset
{
    [Authored] private QuestsViewData _viewData = new();
    [Authored] private ChaptersConfig _chaptersConfig = new();
    [Authored] private QuestsReferenceData _questsReferenceData = new();
    [Authored] private QuestsConfigData _questsConfigData = new();
    [Authored] private QuestGiversData _questGiversData = new();

    /// <summary>After so many goals completed without a level the scene is loaded anew.</summary>
    [Authored] private int _sceneReloadOnAggregatorGoalCompletePeriod = 0;

    public ChaptersConfig ChaptersConfig => _chaptersConfig;

    public QuestsReferenceData QuestsReferenceData => _questsReferenceData;

    public int SceneReloadOnAggregatorGoalCompletePeriod => _sceneReloadOnAggregatorGoalCompletePeriod;

    /// <summary>The template of the quest book.</summary>
    public IAssetReference<SceneObject>? QuestsAggregatorView => _viewData.QuestsAggregatorView;

    /// <summary>Both for testers.</summary>
    public IAssetReference<SceneObject>? QuestInfoCounter => _viewData.QuestInfoCounter;

    public IAssetReference<SceneObject>? QuestGiverMarker => _viewData.QuestGiverMarker;

    public IAssetReference<QuestViewData>? GetQuestDataById(int questId) => _questsReferenceData.GetQuestDataById(questId);

    public bool IsQuestWithoutChapterComplete(int questId) => _questsConfigData.QuestsWithoutChapterComplete.Contains((QuestId)questId);

    public bool IsQuestWithoutCompleteDialog(int questId) => _questsConfigData.QuestsWithoutCompleteDialog.Contains((QuestId)questId);

    public bool IsQuestWithoutQuestCompleteNotification(int questId) =>
        _questsConfigData.QuestsWithoutQuestCompleteNotification.Contains((QuestId)questId);

    public bool IsQuestWithoutNewQuestNotification(int questId) => _questsConfigData.QuestsWithoutNewQuestNotification.Contains((QuestId)questId);

    public bool IsQuestWithRepeatableStartCutScene(int questId) => _questsConfigData.QuestsWithRepeatableStartCutScene.Contains((QuestId)questId);

    /// <summary>For a quest that is listed as not waiting the answer is true: what comes next begins while the cut scene plays.</summary>
    public bool NeedWaitCompletingRepeatableStartCutScene(int questId) =>
        _questsConfigData.QuestsWithNonWaitingRepeatableStartCutscene.Contains((QuestId)questId);

    public bool IsQuestWithRepeatableGoalCompleteCutScenes(int questId) =>
        _questsConfigData.QuestsWithRepeatableGoalCompleteCutScenes.Contains((QuestId)questId);

    public bool IsQuestWithoutProgressBar(int questId) => _questsConfigData.QuestsWithoutProgressBar.Contains((QuestId)questId);

    public IAssetReference<SceneObject>? GetQuestGiverObjectDataForCharacter(int characterId) =>
        _questGiversData.CharactersBackgroundById.GetValueOrDefault((CharacterId)characterId);

    public IAssetReference<SceneObject>? GetQuestGiverObjectDataForCityObject(int cityObjectId) =>
        _questGiversData.CityBackgroundById.GetValueOrDefault((CityObjectId)cityObjectId);

    /// <summary>That of id 0 for an unknown one.</summary>
    public Sprite? GetGoalIconById(int goalIconId) =>
        _viewData.GoalIconsById.GetValueOrDefault((QuestGoalIconId)goalIconId) ?? _viewData.GoalIconsById.GetValueOrDefault(default);

    public SceneObject? GetTemporaryObjectTemplateById(int temporaryObjectId) => GetTemporaryObject(temporaryObjectId)?.Template;

    public IAssetReference<SceneObject>? GetQuestGiverObjectDataById(int temporaryObjectId) => GetTemporaryObject(temporaryObjectId)?.QuestGiverObjectData;

    private TemporaryObjectsData? GetTemporaryObject(int id) => _viewData.TemporaryObjectTemplatesById.GetValueOrDefault((TemporaryObjectId)id);
}

public sealed class QuestsViewData : DataAsset
{
    [Authored] private AssetReference<SceneObject>? _questsAggregatorView = null;
    [Authored] private AssetReference<SceneObject>? _questInfoCounter = null;
    [Authored] private AssetReference<SceneObject>? _questGiverMarker = null;
    [Authored] private Dictionary<QuestGoalIconId, Sprite> _goalIconsById = [];
    [Authored] private Dictionary<TemporaryObjectId, TemporaryObjectsData> _temporaryObjectTemplatesById = [];

    public IAssetReference<SceneObject>? QuestsAggregatorView => _questsAggregatorView;

    public IAssetReference<SceneObject>? QuestInfoCounter => _questInfoCounter;

    public IAssetReference<SceneObject>? QuestGiverMarker => _questGiverMarker;

    public IReadOnlyDictionary<QuestGoalIconId, Sprite> GoalIconsById => _goalIconsById;

    public IReadOnlyDictionary<TemporaryObjectId, TemporaryObjectsData> TemporaryObjectTemplatesById => _temporaryObjectTemplatesById;
}

/// <summary>A giver that is placed for one goal, and what the windows of its levels show.</summary>
public sealed class TemporaryObjectsData
{
    [Authored] private SceneObject? _template = null;
    [Authored] private AssetReference<SceneObject>? _questGiverObjectData = null;

    public SceneObject? Template => _template;

    public IAssetReference<SceneObject>? QuestGiverObjectData => _questGiverObjectData;
}

/// <summary>Quests that behave differently.</summary>
public sealed class QuestsConfigData : DataAsset
{
    [Authored] private HashSet<QuestId> _questsWithoutChapterComplete = [];
    [Authored] private HashSet<QuestId> _questsWithoutCompleteDialog = [];
    [Authored] private HashSet<QuestId> _questsWithoutQuestCompleteNotification = [];
    [Authored] private HashSet<QuestId> _questsWithoutNewQuestNotification = [];
    [Authored] private HashSet<QuestId> _questsWithRepeatableStartCutScene = [];
    [Authored] private HashSet<QuestId> _questsWithRepeatableGoalCompleteCutScenes = [];
    [Authored] private HashSet<QuestId> _questsWithoutProgressBar = [];
    [Authored] private HashSet<QuestId> _questsWithNonWaitingRepeatableStartCutscene = [];
    [Authored] private Dictionary<QuestId, int> _fakeUncompletedGoals = [];

    /// <summary>A chapter that ends with one of them never does.</summary>
    public IReadOnlySet<QuestId> QuestsWithoutChapterComplete => _questsWithoutChapterComplete;

    public IReadOnlySet<QuestId> QuestsWithoutCompleteDialog => _questsWithoutCompleteDialog;

    public IReadOnlySet<QuestId> QuestsWithoutQuestCompleteNotification => _questsWithoutQuestCompleteNotification;

    public IReadOnlySet<QuestId> QuestsWithoutNewQuestNotification => _questsWithoutNewQuestNotification;

    public IReadOnlySet<QuestId> QuestsWithRepeatableStartCutScene => _questsWithRepeatableStartCutScene;

    public IReadOnlySet<QuestId> QuestsWithRepeatableGoalCompleteCutScenes => _questsWithRepeatableGoalCompleteCutScenes;

    public IReadOnlySet<QuestId> QuestsWithoutProgressBar => _questsWithoutProgressBar;

    public IReadOnlySet<QuestId> QuestsWithNonWaitingRepeatableStartCutscene => _questsWithNonWaitingRepeatableStartCutscene;

    /// <summary>How many goals a quest pretends to have left.</summary>
    public int GetFakeUncompletedGoalsByQuestId(int questId) => _fakeUncompletedGoals.GetValueOrDefault((QuestId)questId);
}

/// <summary>What lies behind the windows of the levels that somebody gives.</summary>
public sealed class QuestGiversData : DataAsset
{
    [Authored] private Dictionary<CharacterId, AssetReference<SceneObject>> _charactersBackgroundById = [];
    [Authored] private Dictionary<CityObjectId, AssetReference<SceneObject>> _cityBackgroundById = [];

    public IReadOnlyDictionary<CharacterId, AssetReference<SceneObject>> CharactersBackgroundById => _charactersBackgroundById;

    public IReadOnlyDictionary<CityObjectId, AssetReference<SceneObject>> CityBackgroundById => _cityBackgroundById;
}

public sealed class QuestsReferenceData : DataAsset
{
    [Authored] private Dictionary<QuestId, AssetReference<QuestViewData>> _questsReference = [];

    public IReadOnlyDictionary<QuestId, AssetReference<QuestViewData>> QuestsData => _questsReference;

    public bool IsQuestExist(int questId) => _questsReference.ContainsKey((QuestId)questId);

    public IAssetReference<QuestViewData>? GetQuestDataById(int questId) => _questsReference.GetValueOrDefault((QuestId)questId);
}
