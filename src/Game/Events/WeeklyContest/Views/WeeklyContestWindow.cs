using System.Globalization;
using Engine.UI;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Nakama;
using Orvat.DeveVudodad.Sound;
using Orvat.DeveVudodad.Tournaments;
using Orvat.DeveVudodad.Tournaments.Impl;
using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.Framework;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>The window of the contest. It begins with what the player saw the last time, and shows what happened since.</summary>
public sealed class WeeklyContestWindow : FrameworkBehaviour<IWeeklyContestModel>, IDataConsumer, ITournamentWindow
{
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;

    [Authored] private WeeklyContestLeaderboardView _leaderboardView = null!;
    [Authored] private WeeklyContestProgressBar _weeklyContestProgressBar = null!;
    [Authored] private TimerCounter _timerCounter = null!;

    private WeeklyContestLastVisibleData _lastVisible = new(0, 0);

    /// <summary>Prizes have a window of their own.</summary>
    public event Action? OnShowRewards
    {
        add { }
        remove { }
    }

    public bool IsComplete => false;

    public void SetData(IDataProvider? dataProvider)
    {
        _lastVisible = dataProvider?.GetData<WeeklyContestLastVisibleData>() ?? _lastVisible;
        if (dataProvider?.GetData<WeeklyContestAction>() is not { } action)
            return;
        _timerCounter.Init(action.Timer);
        _timerCounter.StartTimer();
    }

    protected override void OnStart()
    {
        _leaderboardView.Init(GetPlayersDataWithLastVisiblePlayerPlace(_lastVisible.LastVisibleCurrentUserPlace), _lastVisible.LastVisibleCurrentUserPlace);
        _weeklyContestProgressBar.Init(_lastVisible.LastVisibleTokens);
        _weeklyContestProgressBar.ShowProgress(DestroyToken).Quietly().Forget();
    }

    /// <summary>The player still stands where they saw themselves.</summary>
    private List<TournamentActionUserData> GetPlayersDataWithLastVisiblePlayerPlace(int lastVisiblePlace)
    {
        var players = _weeklyContestModel.GetPlayersDataWithoutCurrentPlayerData();
        if (!_weeklyContestModel.IsPlayersEnough || players.Count == 0 || _weeklyContestModel.CurrentUserData?.GetCopy() is not { } own)
            return [];
        own.Place = Math.Clamp(lastVisiblePlace > 0 ? lastVisiblePlace : _weeklyContestModel.GetCurrentUserPlaceByLocalScore(), 1, players.Count + 1);
        players.Insert(own.Place - 1, own);
        for (var i = own.Place; i < players.Count; i++)
            players[i].Place++;
        return players;
    }
}

/// <summary>The neighbours in a row, the first on the left. What happened to the player's place since the last time is seen once.</summary>
public sealed class WeeklyContestLeaderboardView : FrameworkBehaviour<IWeeklyContestModel>
{
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;
    [Inject] private LiveOpsActionsLauncher _liveOpsActionsLauncher = null!;

    [Authored] private SceneObject _playersContainer = null!;
    [Authored] private SceneObject _playerView = null!;
    [Authored] private SceneObject _currentPlayerView = null!;
    [Authored] private MoveElementInHorizontalLayout _elementsMover = null!;

    /// <summary>The neighbours are still on their way.</summary>
    [Authored] private SceneObject _stateNoPeople = null!;
    [Authored] private SceneObject _stateBanned = null!;
    [Authored] private SceneObject _stateNoInternet = null!;
    [Authored] private SceneObject _stateSomethingWrong = null!;

    private bool _isBoardVisible;
    private int _lastVisibleCurrentUserPlace;

    public void Init(IReadOnlyList<TournamentActionUserData> playersData, int lastVisibleCurrentUserPlace)
    {
        _lastVisibleCurrentUserPlace = lastVisibleCurrentUserPlace;
        var message = FindMessage();
        foreach (var state in new[] { _stateNoPeople, _stateBanned, _stateNoInternet, _stateSomethingWrong })
            state.SetActive(state == message);
        if (message is not null)
            return;
        foreach (var player in playersData)
        {
            var template = player.UserId == _weeklyContestModel.CurrentUserId ? _currentPlayerView : _playerView;
            _instantiator.Create(template, _playersContainer).RequireComponent<WeeklyContestPlayerView>().Init(player);
        }
        _isBoardVisible = true;
        if (IsRunning)
            ShowPlace();
    }

    protected override void OnEnable() => ShowPlace();

    private void ShowPlace()
    {
        if (!_isBoardVisible)
            return;
        _weeklyContestModel.UpdateLastVisiblePlaceData();
        var (from, to) = (_lastVisibleCurrentUserPlace, _weeklyContestModel.GetCurrentUserPlaceByLocalScore());
        _lastVisibleCurrentUserPlace = to;
        _elementsMover.ShowMoveElementsAnimation(from == 0 ? to : from, to).Quietly().Forget();
    }

    /// <summary>None where there is a board.</summary>
    private SceneObject? FindMessage()
    {
        if (_liveOpsActionsLauncher.GetLaunchedLiveOpsAction<WeeklyContestAction>() is not { } action)
        {
            Log.Error("#WeeklyContestLeaderboardView# Failed to get WeeklyContestAction");
            return _stateSomethingWrong;
        }
        return action.IsBanned ? _stateBanned
            : _weeklyContestModel.IsPlayersEnough ? null
            : action.TournamentStateByLastRequest switch
            {
                NakamaTournamentState.NO_INTERNET or NakamaTournamentState.NOT_JOINED_WITH_NO_INTERNET => _stateNoInternet,
                NakamaTournamentState.NOT_JOINED_WITH_ERROR or NakamaTournamentState.ERROR => _stateSomethingWrong,
                _ => _stateNoPeople,
            };
    }
}

/// <summary>The player's name, and their place as soon as there is one.</summary>
public sealed class WeeklyContestPlayerHeader : FrameworkBehaviour<IWeeklyContestModel>
{
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;
    [Inject] private UserProfileModule _userProfileModule = null!;

    [Authored] private SceneObject _shadow = null!;

    /// <summary>One for each place, the last for all others.</summary>
    [Authored] private List<SceneObject> _placeObjects = [];
    [Authored] private Text _placeText = null!;
    [Authored] private Text _playerName = null!;

    protected override void OnStart()
    {
        _playerName.Value = _userProfileModule.DisplayName;
        _weeklyContestModel.OnAddTokens += ShowPlace;
        ShowPlace(0);
    }

    protected override void OnDestroy() => _weeklyContestModel.OnAddTokens -= ShowPlace;

    private void ShowPlace(int added)
    {
        var place = _weeklyContestModel.GetCurrentUserPlaceByLocalScore();
        _shadow.SetActive(place > 0);
        _placeText.SceneObject.SetActive(place > 0);
        _placeText.Value = place.ToString(CultureInfo.CurrentCulture);
        for (var i = 0; i < _placeObjects.Count; i++)
            _placeObjects[i].SetActive(place > 0 && i == Math.Min(place, _placeObjects.Count) - 1);
    }
}

/// <summary>Shows either the tasks or the board. A tab that comes has all the time it needs.</summary>
public sealed class TabsAnimationController : Component
{
    [Inject] private ISound _sound = null!;

    [Authored] private Button _buttonActivity = null!;
    [Authored] private Button _buttonLeaderboard = null!;
    [Authored] private SceneObject _tabActivityTransform = null!;
    [Authored] private SceneObject _tabLeaderboardTransform = null!;
    [Authored] private ITweenSequenceData _showActivityPart = null!;
    [Authored] private ITweenSequenceData _showLeaderboardPart = null!;
    [Authored] private ISoundData? _tabShowSoundData = null;

    /// <summary>Marks the tab that is seen.</summary>
    [Authored] private SceneObject _activityMark = null!;
    [Authored] private SceneObject _leaderboardMark = null!;

    protected override void OnWake()
    {
        _buttonActivity.Clicked += () => Show(isActivity: true).Quietly().Forget();
        _buttonLeaderboard.Clicked += () => Show(isActivity: false).Quietly().Forget();
        Select(isActivity: true);
        _buttonLeaderboard.Interactable = true;
    }

    private async ValueTask Show(bool isActivity)
    {
        Select(isActivity);
        if (_tabShowSoundData is not null)
            _sound.PlaySound(_tabShowSoundData);
        var (tween, tab) = isActivity ? (_showActivityPart, _tabActivityTransform) : (_showLeaderboardPart, _tabLeaderboardTransform);
        await tween.PlayAsync(tab.Transform, DestroyToken);
        DestroyToken.ThrowIfCancellationRequested();
        (isActivity ? _buttonLeaderboard : _buttonActivity).Interactable = true;
    }

    private void Select(bool isActivity)
    {
        _buttonActivity.Interactable = _buttonLeaderboard.Interactable = false;
        _tabActivityTransform.SetActive(isActivity);
        _tabLeaderboardTransform.SetActive(!isActivity);
        _activityMark.SetActive(isActivity);
        _leaderboardMark.SetActive(!isActivity);
    }
}
