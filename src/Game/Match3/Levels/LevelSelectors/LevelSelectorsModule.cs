using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.Saves;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Orvat.HollinOfUsko.Nakama;
using R3;

namespace Orvat.DeveVudodad.LevelSelectors.Impl;

/// <summary>Leads from the place where a level is chosen into the level, and back. Windows of a kind never open twice.</summary>
public sealed partial class LevelSelectorsModule(
    IMatch3Module match3Module,
    IViewStack viewStack,
    IScenes scenes,
    ITokens tokens,
    LevelSelectorsResourcesProvider resourcesProvider,
    ILevelsChart levelsChart,
    ICitySceneController citySceneController,
    ICommonMatch3Config commonMatch3Config,
    IAssets assets,
    ChampionsTournamentResourcesProvider tournamentResourcesProvider,
    IChampionsTournament championsTournament,
    IGameProgressData gameProgressData,
    ISaveEventDispatcher saveEventDispatcher,
    ISideCharacterQuestsLauncher sideCharacterQuestsLauncher,
    IStoryPointEvents storyPointEvents,
    [Inject(Optional = true)] ISideCharacterQuestLevelStartAutocompleteCheat? sideQuestLevelStartAutocompleteCheat)
    : ILevelSelectors, IInitializable, IDisposable
{
    private TextAsset? _levelAsset;
    private int _startedStoryPointId;
    private bool _isLevelCompleteVisible;
    private bool _isLevelExitConfirmVisible;

    /// <summary>The player wants to leave the game with the level.</summary>
    private bool _isGameClosing;

    /// <summary>The scene to return to; none for the city.</summary>
    private ISceneLoadData? _selectorSceneLoadData;
    private bool _isLifeOffered;

    public event Action? OnLoadSelectorScene;

    public event Action<int, IQuestGiverInfo?>? OnGoalLevelComplete;

    public event Action? OnLevelScoresAddedToCoinsAmount;

    public ReactiveProperty<IGoal?> CurrentSelectedLevelGoal { get; } = new(null);

    public IGoal? CurrentStartedLevelGoal { get; set; }

    public IAssetReference<SceneObject>? CurrentQuestGiverObjectData { get; set; }

    public bool IsLevelStartViewInProcess { get; set; }

    /// <summary>Whether the player has asked for a level and is on the way to the place where it begins.</summary>
    public bool IsLevelAwaited { get; set; }

    public bool IsLevelExitViewInProcess { get; set; }

    /// <summary>Whether the level that was played last cost a life.</summary>
    public bool IsLifeLost { get; private set; }

    public bool IsLevelSelectorViewInProcess => IsLevelStartViewInProcess || IsLevelExitViewInProcess;

    /// <summary>The player has a life to play with.</summary>
    public bool IsLevelStartConditionCompleted =>
        tokens.IsTokenExistAndPositiveAmount(resourcesProvider.LifeTokenId)
        || tokens.IsTokenExistAndPositiveAmount(resourcesProvider.LivesUnlimitedTokenId);

    public void Initialize()
    {
        match3Module.OnSessionStart += OnSessionStart;
        match3Module.OnSessionFail += OnSessionFail;
        match3Module.OnAllTargetsIsReached += OnAllTargetsIsReached;
        citySceneController.OnStartLoadCityScene += ForgetSelectedGoal;
        ApplicationEvents.Closing += AskBeforeClosing;
    }

    public void Dispose()
    {
        match3Module.OnSessionStart -= OnSessionStart;
        match3Module.OnSessionFail -= OnSessionFail;
        match3Module.OnAllTargetsIsReached -= OnAllTargetsIsReached;
        citySceneController.OnStartLoadCityScene -= ForgetSelectedGoal;
        ApplicationEvents.Closing -= AskBeforeClosing;
    }

    public async Task ShowBuyLifeWindow(WindowMetaData? meta)
    {
        _isLifeOffered = true;
        await tokens.ShowShopWindowByTokenId((int)TokenId.Life, meta is null ? null : new DataProvider(meta), "");
    }

    /// <summary>Whether the player paid for lives, and so wants to play at once.</summary>
    public async Task<bool> SellLives(string levelId)
    {
        await ShowBuyLifeWindow(new WindowMetaData(levelId));
        // One may have come back by itself meanwhile.
        return tokens.IsTokenExistAndPositiveAmount(resourcesProvider.LivesUnlimitedTokenId) || tokens.GetTokenById(resourcesProvider.LifeTokenId)!.Amount.CurrentValue > 1;
    }

    public void LoadSelectorScene()
    {
        Guarded.Tell(OnLoadSelectorScene);
        CurrentSelectedLevelGoal.Value = null;
        scenes.LoadScene((_selectorSceneLoadData ?? citySceneController.CitySceneLoadData)!).Forget();
        _selectorSceneLoadData = null;
    }

    public void LoadSelectorSceneAfterFail()
    {
        CurrentStartedLevelGoal?.StartRepeatableCutScene();
        match3Module.InvokeLoadSelectorSceneAfterFail();
        if (IsLifeLost && !_isLifeOffered && !IsLevelStartConditionCompleted)
            storyPointEvents.AddStoryPointEvent(new ShowBuyLifeWindowEvent(), false);
        LoadSelectorScene();
    }

    public bool IsThereExitPrice() => !tokens.IsTokenExistAndPositiveAmount(resourcesProvider.LivesUnlimitedTokenId);

    /// <summary>Nobody asked for the level, so that nothing holds the player there.</summary>
    public bool NeedLoadSelectorScene() =>
        !sideCharacterQuestsLauncher.TryGetPlayingQuest(out _) && CurrentStartedLevelGoal is null && !IsLastLevelStartedFromTournament();

    public bool IsLastLevelStartedFromTournament() => IsTournamentStoryPoint(_startedStoryPointId);

    public bool IsTournamentStoryPoint(int storyPointId) => storyPointId == resourcesProvider.TournamentStoryPointId;

    /// <summary>The player has only looked round at the place where it is asked for.</summary>
    private void ForgetSelectedGoal() => CurrentSelectedLevelGoal.Value = null;

    private void OnSessionStart(ILevelSession session) => IsLifeLost = _isLifeOffered = false;

    private void OnAllTargetsIsReached(ILevelSession session)
    {
        if (CurrentStartedLevelGoal is { } goal)
            Guarded.Tell(OnGoalLevelComplete, goal.StoryPointId, goal.QuestGiverInfo);
    }
}
