/*
 * Shows the running contest: the board, the player's header, the timer and the progress bar.
 * SetData stores what was last seen, the payments not yet counted and the action, and starts the
 * timer; OnStart then draws from these fields, so the data has to be there first. When the action
 * reports a changed board, the header is redrawn, and the board too if it wasn't visible before.
 */
using Engine.UI;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tournaments;
using Orvat.DeveVudodad.Tournaments.Impl;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>The window of the contest. It begins with what the player saw the last time, and shows what happened since.</summary>
public sealed class WeeklyContestWindow : FrameworkBehaviour<IWeeklyContestModel>, IDataConsumer, ITournamentWindow
{
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;

    [Authored] private WeeklyContestLeaderboardView _leaderboardView = null!;
    [Authored] private WeeklyContestProgressBar _weeklyContestProgressBar = null!;
    [Authored] private WeeklyContestPlayerHeader _header = null!;
    [Authored] private TimerCounter _timerCounter = null!;

    /// <summary>Leads to the neighbours, who see the player too.</summary>
    [Authored] private Button _boardTab = null!;

    /// <summary>
    /// Zero for both means nothing has been seen yet; a place of 0 makes the board fall back on the
    /// local score.
    /// </summary>
    private WeeklyContestLastVisibleData _lastVisible = new(0, 0);
    private IReadOnlyList<ITransaction> _uncounted = [];
    private WeeklyContestAction? _action;

    /// <summary>Prizes have a window of their own.</summary>
    public event Action? OnShowRewards
    {
        add { }
        remove { }
    }

    public bool IsComplete => false;

    public void SetData(IDataProvider? dataProvider)
    {
        // Data that the provider lacks leaves the earlier value standing, here and in the next
        // line. The action below has no such fallback and becomes null.
        _lastVisible = dataProvider?.GetData<WeeklyContestLastVisibleData>() ?? _lastVisible;
        _uncounted = dataProvider?.GetData<IReadOnlyList<ITransaction>>() ?? _uncounted;
        _action = dataProvider?.GetData<WeeklyContestAction>();
        if (_action is null)
            return;
        _timerCounter.Init(_action.Timer);
        _timerCounter.StartTimer();
    }

    protected override void OnStart()
    {
        ShowBoard();
        _action?.OnBoardChanged += OnBoardChanged;
        _boardTab.Clicked += () => _action?.AskForNameAsync().Forget();
        _weeklyContestProgressBar.Init(_lastVisible.LastVisibleTokens, _uncounted);
        // Runs on beside the window and is cancelled when the window is destroyed.
        _weeklyContestProgressBar.ShowProgress(DestroyToken).Quietly().Forget();
    }

    protected override void OnDestroy() => _action?.OnBoardChanged -= OnBoardChanged;

    /// <summary>The neighbours may come while the window is open.</summary>
    private void OnBoardChanged()
    {
        _header.ShowPlace();
        ShowBoard();
    }

    private void ShowBoard()
    {
        // Once the board is visible it isn't filled again, so later changes reach only the header.
        if (!_leaderboardView.IsBoardVisible)
            _leaderboardView.Init(GetPlayersDataWithLastVisiblePlayerPlace(_lastVisible.LastVisibleCurrentUserPlace), _lastVisible.LastVisibleCurrentUserPlace);
    }

    /// <summary>The player still stands where they saw themselves.</summary>
    private List<TournamentActionUserData> GetPlayersDataWithLastVisiblePlayerPlace(int lastVisiblePlace)
    {
        var players = _weeklyContestModel.GetPlayersDataWithoutCurrentPlayerData();
        // An empty list stands for no board yet: too few players, no neighbours, or no data of the
        // player's own.
        if (!_weeklyContestModel.IsPlayersEnough || players.Count == 0 || _weeklyContestModel.CurrentUserData?.GetCopy() is not { } own)
            return [];
        // The place is kept within the list with the player added: with 3 neighbours a remembered
        // 9 becomes 4.
        own.Place = Math.Clamp(lastVisiblePlace > 0 ? lastVisiblePlace : _weeklyContestModel.GetCurrentUserPlaceByLocalScore(), 1, players.Count + 1);
        players.Insert(own.Place - 1, own);
        // Everybody behind the player moves down by one. With neighbours on 1, 2 and 3 and the
        // player on 2, the former 2 and 3 become 3 and 4. This needs neighbours sorted by place
        // and numbered without gaps.
        for (var i = own.Place; i < players.Count; i++)
            players[i].Place++;
        return players;
    }
}
