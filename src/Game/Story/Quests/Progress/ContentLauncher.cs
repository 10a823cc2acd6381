using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.City.Impl;
using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.WhatsNew.Impl;
using Orvat.Framework.Gui;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Nakama;
using Orvat.HollinOfUsko.Nakama.Impl;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Brings quests into play as soon as no tournament takes their place, and looks for new ones for players who have done them all.</summary>
public sealed class ContentLauncher : IInitializable, IDisposable
{
    private const float SecondsBetweenLooks = 5;

    private readonly QuestsModule _questsModule;
    private readonly UntoldGoal _untoldGoal;
    private readonly ILiveOpsActionLauncher _liveOpsActionLauncher;
    private readonly IChampionsTournament _championsTournament;
    private readonly IStoryPointEvents _storyPointEvents;
    private readonly ChaptersController _chapters;
    private readonly IQuestsDataController _questsDataController;
    private readonly WhatsNewStoryPointEventSender _whatsNewStoryPointEventSender;
    private readonly ICitySceneController _city;
    private readonly ISceneReloader _sceneReloader;
    private readonly IViewStack _viewStack;
    private readonly IScenes _scenes;
    private readonly IMatch3Module _match3;
    private readonly LevelSelectorsModule _levelSelectors;
    private readonly CancellationTokenSource _life = new();

    /// <summary>A tournament is over, and what comes of it is not settled yet.</summary>
    private bool _isStoryHeldBack;
    private GameTimer? _looks;

    public ContentLauncher(
        QuestsModule questsModule, UntoldGoal untoldGoal, ILiveOpsActionLauncher liveOpsActionLauncher, IChampionsTournament championsTournament,
        IStoryPointEvents storyPointEvents, ChaptersController chapters, IQuestsDataController questsDataController,
        WhatsNewStoryPointEventSender whatsNewStoryPointEventSender, ICitySceneController city, ISceneReloader sceneReloader, IViewStack viewStack,
        IScenes scenes, IMatch3Module match3, LevelSelectorsModule levelSelectors)
    {
        _questsModule = questsModule;
        _untoldGoal = untoldGoal;
        _liveOpsActionLauncher = liveOpsActionLauncher;
        _championsTournament = championsTournament;
        _storyPointEvents = storyPointEvents;
        _chapters = chapters;
        _questsDataController = questsDataController;
        _whatsNewStoryPointEventSender = whatsNewStoryPointEventSender;
        _city = city;
        _sceneReloader = sceneReloader;
        _viewStack = viewStack;
        _scenes = scenes;
        _match3 = match3;
        _levelSelectors = levelSelectors;
        // It may be told before this is initialized.
        liveOpsActionLauncher.OnInitialized += OnLiveOpsInitialized;
    }

    /// <summary>Or on the way into one: it began for the tournament, and ends for it.</summary>
    private bool IsPlayerInLevel => _scenes.IsLoading || _match3.IsMatch3SceneOpened || _levelSelectors.IsLevelStartViewInProcess;

    /// <summary>Its day has come while the player was in the league, and no race holds it back.</summary>
    private bool IsNextChapterDue => _championsTournament.IsActive && !_liveOpsActionLauncher.IsDailyTournamentActive && _questsModule.CanStoryGoOn;

    public void Initialize()
    {
        _liveOpsActionLauncher.OnDailyTournamentFinished += OnDailyTournamentFinished;
        _scenes.OnSceneUnload += OnSceneUnload;
        _looks = GameTimer.Every(SecondsBetweenLooks, LookForNextChapter, GameTime.Unscaled);
    }

    public void Dispose()
    {
        _life.Cancel();
        _looks?.Dispose();
        _liveOpsActionLauncher.OnInitialized -= OnLiveOpsInitialized;
        _liveOpsActionLauncher.OnDailyTournamentFinished -= OnDailyTournamentFinished;
        _scenes.OnSceneUnload -= OnSceneUnload;
    }

    private void OnLiveOpsInitialized()
    {
        _liveOpsActionLauncher.OnInitialized -= OnLiveOpsInitialized;
        // Whatever is wrong with what is past, the quests begin behind it.
        Guarded.Run(_chapters.PayOwedRewards);
        Guarded.Run(_untoldGoal.Tell);
        // A race that nobody has seen yet holds nothing back.
        if (_questsModule.CanStoryGoOn && _liveOpsActionLauncher.GetLaunchedLiveOpsAction(DailyTournamentAction.ACTION_TYPE_STRING) is { WasHudShowedFirstTime: false } unseen)
            unseen.Finish();
        // The race holds back what is new. Without a quest that is open already, whatever is won would be won for nobody.
        if (_liveOpsActionLauncher.IsDailyTournamentActive && _questsDataController.AvailableQuests.Count == 0)
            return;
        if (_questsDataController.IsAllPossibleAvailableQuestsCompleted && _questsDataController.TryAddNewAvailableQuest())
            GoOnWithTheStory();
        else
            TryStartQuests(false);
    }

    /// <summary>Whoever counts the seconds until a chapter's day need not start the game anew for it.</summary>
    private void LookForNextChapter()
    {
        if (IsNextChapterDue && !_isStoryHeldBack && _city.IsCitySceneOpened() && !IsPlayerInLevel
            && _viewStack.CurrentGuiItem.CurrentValue is null && !_storyPointEvents.IsStoryPointEventsRunning)
            GoOnAfterLevel().Forget();
    }

    private void OnDailyTournamentFinished() => GoOnAfterLevel().Forget();

    private async ValueTask GoOnAfterLevel()
    {
        _isStoryHeldBack = true;
        if (IsPlayerInLevel)
            await Wait.Until(() => !_isStoryHeldBack || !IsPlayerInLevel, _life.Token);
        LetStoryGoOn();
    }

    /// <summary>Whoever comes home from a level finds it as the story wants it, and need not see it open twice.</summary>
    private void OnSceneUnload()
    {
        if (_scenes.LoadingSceneData is not { } next || next != _city.CitySceneLoadData?.SceneData)
            return;
        _isStoryHeldBack |= IsNextChapterDue;
        LetStoryGoOn();
    }

    private void LetStoryGoOn()
    {
        if (!_isStoryHeldBack)
            return;
        _isStoryHeldBack = false;
        if (_questsDataController.IsAllPossibleAvailableQuestsCompleted && _questsDataController.TryAddNewAvailableQuest())
            GoOnWithTheStory();
    }

    private void GoOnWithTheStory()
    {
        if (_championsTournament.IsActive)
            _championsTournament.FinishChampionsTournament();
        if (TryStartQuests(true))
        {
            _chapters.AddNewChapterDialogEvent(true);
            _storyPointEvents.AddStoryPointEvent(new UpdateQuestGiverBubblesVisibilityStoryPointEvent(true), true);
        }
        _whatsNewStoryPointEventSender.TrySendAfterTournamentComplete();
        if (_city.IsCitySceneOpened())
            ComeHomeAnew().Forget();
        else
            _storyPointEvents.RunStoryPointEventsForcefully(true);
    }

    /// <summary>Who asks for what, and which houses stand, is settled when home opens. What the story has to tell comes then.</summary>
    private async Task ComeHomeAnew()
    {
        _city.IsReloadDue = true;
        try
        {
            // The tournament's prize is still to be seen.
            await _viewStack.WaitForStackRelease();
            if (_city.IsCitySceneOpened())
                await _sceneReloader.ReloadScene(null);
        }
        finally
        {
            _city.IsReloadDue = false;
        }
    }

    private bool TryStartQuests(bool isNewContentAdded)
    {
        if (_questsModule.AvailableQuests.Count > 0)
            return false;
        _questsModule.StartQuests(isNewContentAdded);
        _championsTournament.SubscribeToMainGameStageUpdate();
        return true;
    }
}
