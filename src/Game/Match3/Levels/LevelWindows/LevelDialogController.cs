using Engine.UI;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.DeveVudodad.Sound;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.Bundles;
using Orvat.HollinOfUsko.Nakama;
using R3;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>The window before a level. It answers whether the player wants to play, and sends one without lives to the shop.</summary>
public sealed class LevelDialogController : FrameworkBehaviour<IMatch3Module>, IDataConsumer, IPlayGoalLevelWindow, IPlaySideCharacterQuestLevelWindow
{
    private const string FromLifeShop = "return_from_life_shop";

    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private LevelSelectorsModule _levelSelectors = null!;
    [Inject] private ILevelsChart _levelsChart = null!;
    [Inject] private ICitySceneController _citySceneController = null!;
    [Inject] private IStoryPointsModule _storyPoints = null!;
    [Inject] private ISound _sound = null!;
    [Inject] private IChampionsTournament _championsTournament = null!;
    [Inject(Optional = true)] private IQuests? _quests = null;
    [Inject(Optional = true)] private IBundlesModule? _bundlesModule = null;
    [Inject(Optional = true)] private HudController? _hudController = null;

    [Authored] private Button _playButton = null!;
    [Authored] private LevelSummary _summary = null!;
    [Authored] private HudState? _emptyHudState = null;
    [Authored] private AmuletLesson? _amuletLesson = null;
    [Authored] private IMusicData? _musicTrack = null;
    [Authored] private float _musicFade = 0;
    [Authored] private bool _isMusicDestroyed = false;

    private IInitializableView? _view;
    private IViewResolvePromise<bool>? _promise;
    private IDisposable? _viewSubscription;
    private bool _isLevelStarted;

    public event Action<bool>? OnLevelStartProcessStarted;

    public string From { get; private set; } = "";

    public string LevelId { get; private set; } = "";

    public IGoal? Goal { get; private set; }

    public ISideCharacterQuest? SideCharacterQuest { get; private set; }

    private IInitializableView View => _view ??= SceneObject.RequireComponent<IInitializableView>();

    public void SetData(IDataProvider? dataProvider)
    {
        Goal = dataProvider?.GetData<IGoal>();
        SideCharacterQuest = dataProvider?.GetData<ISideCharacterQuest>();
        From = dataProvider?.GetData<string>() ?? "";
        _promise = dataProvider?.GetData<IViewResolvePromise<bool>>();
        var levelAsset = SideCharacterQuest is { } quest ? _levelsChart.GetCurrentLevelAsset(quest.PoolId)
            // The league has an order of its own.
            : _championsTournament.IsActive ? dataProvider?.GetData<TextAsset>()
            : _levelsChart.GetCurrentLevelAssetFromMain();
        LevelId = levelAsset?.Name ?? "";
        if (SideCharacterQuest is null)
            _summary.Show(levelAsset, Goal);
        else
            _summary.ShowSideQuest(levelAsset, SideCharacterQuest);
        _hudController?.DisableManualControl();
    }

    public void CloseAndLoadSelectorScene() => CloseView(false);

    protected override void OnStart()
    {
        _playButton.Clicked += OnStartButtonHandler;
        _match3Module.UnlockAmuletBoostersByRequirements(BeginWhileThere(new(_amuletLesson)));
        _viewSubscription = View.State.Where(state => state == ViewState.Visible).Subscribe(_ => _match3Module.ShowBoostersUnlockPanels());
    }

    protected override void OnDestroy()
    {
        _viewSubscription?.Dispose();
        if (_isLevelStarted || _levelSelectors is null)
            return;
        _levelSelectors.CurrentSelectedLevelGoal.Value = null;
        _match3Module.ClearSelectedAmulets();
    }

    /// <summary>The call is remembered for longer than the window is there, and would keep all of its scene.</summary>
    private static Action BeginWhileThere(WeakReference<AmuletLesson?> lesson) => () =>
    {
        if (lesson.TryGetTarget(out var due))
            due.OrNone()?.BeginIfDue();
    };

    private void OnStartButtonHandler()
    {
        // Whoever is about to read of a new amulet wants to take it along.
        if (View.State.CurrentValue != ViewState.Visible || _match3Module.IsPresentingBoosters)
            return;
        var hasLife = _levelSelectors.IsLevelStartConditionCompleted;
        OnLevelStartProcessStarted?.Invoke(hasLife);
        (hasLife ? StartLevel() : BuyLife()).Forget();
    }

    /// <summary>What follows the last level of a quest may have to be downloaded first.</summary>
    private async ValueTask StartLevel()
    {
        var quest = SideCharacterQuest is not null ? null
            : Goal is null ? _quests?.GetFirstOrDefaultAvailableQuest() : _quests?.GetQuestById(Goal.ParentQuestId);
        if (quest is not null && _bundlesModule is not null && quest.GetGoals().All(goal => goal == Goal || goal.IsCompleted)
            && !await _bundlesModule.ShowDownloadWindowIfNextBundleNotCached(quest.Id))
            return;
        _hudController?.SetupManualControlHudState(_emptyHudState);
        _isLevelStarted = true;
        CloseView(true);
    }

    private async ValueTask BuyLife()
    {
        var isPaid = await _levelSelectors.SellLives(LevelId);
        From = FromLifeShop;
        if (!isPaid)
            return;
        await Wait.Until(() => IsDestroyed || View.State.CurrentValue == ViewState.Visible);
        if (!IsDestroyed)
            OnStartButtonHandler();
    }

    private void CloseView(bool isPlay)
    {
        StopMusic();
        if (_promise is not null)
        {
            _promise.TrySetResult(isPlay);
            return;
        }
        _hudController?.DisableManualControl();
        View.Hide();
    }

    private void StopMusic()
    {
        var music = _citySceneController.IsCitySceneOpened() ? _storyPoints.CurrentMusicDataBySO?.GetValueOrDefault(0) : _musicTrack;
        if (music is not null)
            _sound.StopMusic(music, _musicFade, _isMusicDestroyed);
    }
}
