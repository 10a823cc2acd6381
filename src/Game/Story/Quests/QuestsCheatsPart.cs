using System.Globalization;
using Orvat.DeveVudodad.Characters;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.City.Impl;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.StoryPoints.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Localization;
using Orvat.Framework.Saves;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Characters.Data;
using Orvat.HollinOfUsko.Nakama.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Leads testers to any quest, as if they had played all before it.</summary>
public sealed class QuestsCheatsPart : BaseCheatsPartGeneric<QuestsModule>
{
    private const string Category = "Quests";
    private const int START_QUEST_CHAPTERS_PER_GROUP = 10;

    [Inject] private IIdProvider<QuestIdAttribute, int> _questNames = null!;
    [Inject] private QuestsDataController _questsDataController = null!;
    [Inject] private QuestTreeModel _questTreeModel = null!;
    [Inject] private QuestsResourcesProvider _resourcesProvider = null!;
    [Inject] private ChaptersController _chaptersController = null!;
    [Inject] private GameProgressData _gameProgressData = null!;
    [Inject] private ICharactersControlMechanism _characters = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private ISaveEventDispatcher _saveEventDispatcher = null!;
    [Inject] private IStoryPointEvents _storyPointEvents = null!;
    [Inject] private StoryPointsModule _storyPoints = null!;
    [Inject] private ISceneReloader _sceneReloader = null!;
    [Inject] private ILocalization _localization = null!;
    [Inject] private CutScenesModule _cutScenes = null!;
    [Inject] private CityModule _city = null!;
    [Inject] private ChampionsTournament _championsTournament = null!;
    [Inject] private ITokens _tokens = null!;
    [Inject] private IAssets _assets = null!;
    [Inject] private ILiveOpsActionLauncher _liveOpsActionLauncher = null!;

    private SceneObject? _questInfoCounter;
    private List<SceneObject> _questGiverMarkers = [];

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Toggle(Category, "Enable Autocomplete", () => Module.IsTaskAutocompleteEnabled, isOn => Module.IsTaskAutocompleteEnabled = isOn),
        Toggle(Category, "Show Quest Id", () => _questInfoCounter.Exists(), ShowQuestInfo),
        Toggle(Category, "Show Quest Givers", () => _questGiverMarkers.Any(marker => marker.Exists()), ShowQuestGivers),
        Toggle(Category, "Block tutorials", () => _cutScenes.IsTutorialBlocked, isOn => _cutScenes.IsTutorialBlocked = isOn),
        Button(Category, "Skip all quests", () => Skip(_questsDataController.GetAllUncompletedQuests(), null)),
    ];

    /// <summary>Stars become progress with the next start.</summary>
    [CheatsGroup($"{Category}/Stars")]
    public IEnumerable<CheatItem> Stars() =>
        new[] { 1, -1, 10, -10, 100, -100, 1000, -1000 }.Select(amount => Button("", string.Create(CultureInfo.InvariantCulture, $"Stars{amount:+0;-0}"), () => AddStars(amount)));

    [CheatsGroup($"{Category}/Start Quest", ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> StartQuestCheats() =>
        from questId in _questsDataController.GetAllUncompletedQuests()
        from goal in GetGoals(questId)
        where !_questsDataController.QuestState.IsGoalCompleted(questId, goal.Id)
        select new CheatItem(
            GetChapterPath(questId), string.Create(CultureInfo.InvariantCulture, $"{_questNames[questId]}_{goal.Id} (ID {questId}) {ReadTitle(goal)}"),
            CheatViewType.Default, () => Skip([.. _questTreeModel.GetAllNodesBelow(questId)], new QuestGoalPair(questId, goal.Id)))
        {
            TextAlignment = TextAlignment.Left,
        };

    public override void Dispose()
    {
        base.Dispose();
        ShowQuestInfo(false);
        ShowQuestGivers(false);
    }

    private string GetChapterPath(int questId)
    {
        var chapter = _chaptersController.GetChapterNumberByQuestId(questId);
        var first = (chapter - 1) / START_QUEST_CHAPTERS_PER_GROUP * START_QUEST_CHAPTERS_PER_GROUP + 1;
        return string.Create(CultureInfo.InvariantCulture, $"Chapters {first:D2}-{first + START_QUEST_CHAPTERS_PER_GROUP - 1:D2}/Chapter_{chapter:D2}");
    }

    private IReadOnlyList<GoalData> GetGoals(int questId) =>
        _resourcesProvider.GetQuestDataById(questId) is { } reference ? _assets.GetAsset(reference)?.GoalDatas ?? [] : [];

    /// <summary>Goals that complete themselves have none.</summary>
    private string ReadTitle(GoalData goal) => goal.GoalTitle.Length > 0 ? _localization.GetText(goal.GoalTitle) : "";

    private void AddStars(int amount)
    {
        _tokens.CarryOut(_tokens.CreateTransaction((int)TokenId.Stars, amount, "cheats"));
        _saveStateProvider.UserProfileSave.CompletedLevelsIncludeAllTournaments += amount;
        _saveStateProvider.UserProfileSave.FirstTryWins += amount;
    }

    /// <summary>Completes quests, and the goals before the one to begin with, while no scene is there to tell of it.</summary>
    private void Skip(IReadOnlyCollection<int> questsIds, QuestGoalPair? target)
    {
        ModuleCheats.HideCheatsPanel();
        _sceneReloader.ReloadScene(() =>
        {
            // No event begins halfway.
            _liveOpsActionLauncher.IsLaunchDisabledDueToQuestCheat = true;
            try
            {
                // One quest opens the next.
                while (Module.AvailableQuests.Where(questsIds.Contains).Select(Module.GetQuest).FirstOrDefault() is { } quest && CompleteQuest(quest))
                    _chaptersController.CheckChapterCompleteSilently();
                if (target is { } pair && Module.GetQuest(pair.QuestId) is { } first)
                    CompleteGoals(first, pair.GoalId);
            }
            finally
            {
                _liveOpsActionLauncher.IsLaunchDisabledDueToQuestCheat = false;
            }
            _storyPointEvents.ClearEvents();
            // Nor does the next start tell of the last one.
            _saveStateProvider.GetSave().CutScenes.GoalToTell = null;
            if (Module.AvailableQuests.Count == 0)
                _championsTournament.StartByContentLevelsComplete();
            _city.UpgradeCityObjects();
            // Nobody comes to show where people live by now, and what they wear.
            _gameProgressData.ActivateWaitingTriggers();
            _characters.ActivateWaitingTriggers();
            _storyPoints.ForgetFormerStates();
            _saveEventDispatcher.FireSaveSignal(SaveTrigger.M3SessionEnd);
            return Task.CompletedTask;
        }).Forget();
    }

    /// <returns>Whether there was anything to do.</returns>
    private bool CompleteQuest(Quest quest) => CompleteGoals(quest, quest.Goals.Count) || Module.TryCompleteAutoQuest(out _);

    private bool CompleteGoals(Quest quest, int count)
    {
        var goals = quest.Goals.Take(count).Where(goal => goal is { IsCompleted: false, IsStoryObjectGoal: false, IsBranchedGoal: false }).ToList();
        var profile = _saveStateProvider.UserProfileSave;
        foreach (var goal in goals)
        {
            for (var stage = goal.CurrentStage; stage < goal.NumberOfStages; stage++)
            {
                _gameProgressData.CompleteStage();
                profile.CompletedLevelsIncludeAllTournaments++;
                profile.FirstTryWins++;
            }
            // Counts the goal for the player's faces, and looks which of them are earned.
            goal.ForceCompleteSilently();
        }
        return goals.Count > 0;
    }

    private void ShowQuestInfo(bool isShown)
    {
        _questInfoCounter.OrNone()?.Destroy();
        _questInfoCounter = null;
        if (!isShown || _resourcesProvider.QuestInfoCounter is not { } template)
            return;
        _questInfoCounter = _assets.GetAsset(template)!.Create();
        _questInfoCounter.KeepAcrossScenes();
    }

    private void ShowQuestGivers(bool isShown)
    {
        _questGiverMarkers.ForEach(marker => marker.OrNone()?.Destroy());
        _questGiverMarkers = [];
        if (!isShown || !_city.IsCitySceneOpened() || _resourcesProvider.QuestGiverMarker is not { } template)
            return;
        var marker = _assets.GetAsset(template)!;
        _questGiverMarkers =
        [
            .. from quest in _resourcesProvider.QuestsReferenceData.QuestsData.Keys
               from goal in GetGoals((int)quest)
               let position = GetPosition(goal)
               where position is not null
               group string.Create(CultureInfo.InvariantCulture, $"{quest}_{goal.Id}") by position.Value into place
               select CreateMarker(marker, place.Key, string.Join('\n', place)),
        ];
    }

    private static SceneObject CreateMarker(SceneObject template, Vector3 position, string goals)
    {
        var marker = template.Create();
        marker.Transform.Position = position;
        marker.GetComponentInChildren<WorldText>()!.Value = goals;
        return marker;
    }

    private static Vector3? GetPosition(GoalData goal) => goal.Condition.QuestGiverIdProvider switch
    {
        TemporaryObjectQuestGiverProvider temporary => temporary.Position,
        { QuestGiverTypeIdPair: { Type: QuestGiverType.Character, Id: var id } } =>
            Scenes.Active.Find<CharactersDataLoader>()?.GetCharacterById((CharacterId)id)?.SceneObject.Transform.Position,
        { QuestGiverTypeIdPair: { Type: QuestGiverType.CityObject, Id: var id } } =>
            Scenes.Active.Find<CityLayer>()?.QuestGiversObjects.FirstOrDefault(found => found.GetComponent<CityObject>()?.Id == id)?.Transform.Position,
        _ => null,
    };
}
