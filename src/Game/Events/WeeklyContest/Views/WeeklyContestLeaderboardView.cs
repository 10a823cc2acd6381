using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Nakama;
using Orvat.DeveVudodad.Tournaments;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.WeaklyContest;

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

    private int _lastVisibleCurrentUserPlace;

    /// <summary>Not as long as there is only something to say.</summary>
    public bool IsBoardVisible { get; private set; }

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
        IsBoardVisible = true;
        if (IsRunning)
            ShowPlace();
    }

    protected override void OnEnable() => ShowPlace();

    private void ShowPlace()
    {
        if (!IsBoardVisible)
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
