using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Nakama;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.UserAvatars;
using Orvat.Framework;
using Orvat.Framework.Scenes;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>
/// Joins the player into a contest of the server, tells it their points and fetches the board. What fails is tried again at the next occasion:
/// after a level, on a change of scene, when the window gets the focus.
/// </summary>
public abstract partial class TournamentAction : BaseLiveOpsAction, ITournamentAction, IDoublableLevelReward, IDisposable
{
    private readonly TournamentServices _tournament;

    protected TournamentAction(LiveOpsActionLaunchData launchData, LiveOpsActionServices services, TournamentServices tournamentServices) : base(launchData, services)
    {
        _tournament = tournamentServices;
        _tournament.Scenes.OnSceneUnload += UpdateCurrentTournamentData;
        _tournament.Match3Module.OnSessionStart += ForgetLevelReward;
        _tournament.Match3Module.OnSessionEnd += UpdateCurrentTournamentData;
        // A contest goes on before the login of this start is through.
        _tournament.NakamaModule.Account.OnGetAccount += UpdateCurrentTournamentData;
    }

    /// <summary>With the points of a won level.</summary>
    public event Action<int>? OnCollectScore;

    /// <summary>With whether the player won it.</summary>
    public event Action<bool>? OnTournamentCompleted;

    /// <summary>The server has told who is where, or that it can't.</summary>
    public event Action? OnBoardChanged;

    public override bool NeedFinishByTimer => false;

    public int LastLevelRewardAmount { get; private set; }

    public string TournamentId
    {
        get => State.TournamentId;
        private set => State.TournamentId = value;
    }

    public int LastTrainedUserScore
    {
        get => State.LastTrainedUserScore;
        private set => State.LastTrainedUserScore = value;
    }

    public abstract int CurrentUserScore { get; }

    public List<TournamentActionUserData> LastTrainedUsersData
    {
        get => State.LastTrainedUsersData;
        private set => State.LastTrainedUsersData = value;
    }

    public string CurrentUserId
    {
        get => State.CurrentUserId;
        private set => State.CurrentUserId = value;
    }

    public bool IsBanned
    {
        get => State.IsBanned;
        private set => State.IsBanned = value;
    }

    public abstract bool CanJoinTournament { get; }

    public abstract bool IsQualificationInProgress { get; }

    public virtual bool IsTutorial => false;

    public long StartDateTicks
    {
        get
        {
            var ticks = TimerStartDateTicks > 0 ? TimerStartDateTicks : Device.UtcNow.Ticks;
            return ticks - ticks % TimeSpan.TicksPerSecond;
        }
    }

    /// <summary>For who is banned, the last word; else what the last request found.</summary>
    public NakamaTournamentState TournamentStateByLastRequest
    {
        get
        {
            if (IsBanned)
                return NakamaTournamentState.BANNED;
            if (TournamentId.Length > 0)
                return _tournament.NakamaModule.Tournaments.GetTournamentData(TournamentId)?.NakamaTournamentState ?? NakamaTournamentState.ERROR;
            return _tournament.ServerReach.States.HasFlag(InternetStates.AvailableInternet)
                ? NakamaTournamentState.NOT_JOINED_WITH_ERROR
                : NakamaTournamentState.NOT_JOINED_WITH_NO_INTERNET;
        }
    }

    protected abstract TournamentState State { get; }

    protected bool IsApplyingDoublingBonus { get; private set; }

    /// <summary>The game is gone, or another player's is here. What the server answers now pays nobody.</summary>
    protected bool IsDisposed { get; private set; }

    protected abstract int UsersLimit { get; }

    /// <summary>Tells the server which kind of contest it is.</summary>
    protected abstract int Category { get; }

    /// <summary>From this the server knows how fast the player is.</summary>
    protected abstract int JoinRequestLevels { get; }

    protected abstract string TournamentTypeLogString { get; }

    public abstract string GetAnalyticsInfo();

    public bool ShouldUserGetCurrentTournamentPrize() => LastTrainedUsersData.Count > 0 && HasPrize(GetOwnRow().Place);

    /// <summary>Pays the place and shows what it brought.</summary>
    public abstract Task CarryOutRewardForCurrentTournamentPlaceAndShowRewardWindowAsync(bool needFinishAfterReward);

    public virtual void ApplyLevelRewardDoublingBonus()
    {
        if (LastLevelRewardAmount <= 0)
            return;
        IsApplyingDoublingBonus = true;
        try
        {
            AddScore(LastLevelRewardAmount);
        }
        finally
        {
            IsApplyingDoublingBonus = false;
            LastLevelRewardAmount = 0;
        }
    }

    public override void OnTimerFinished()
    {
        base.OnTimerFinished();
        UpdateCurrentTournamentData();
    }

    public void Dispose()
    {
        IsDisposed = true;
        Leave();
        _updateTournamentDataCts.Cancel();
        _updateScoreCts.Cancel();
        GC.SuppressFinalize(this);
    }

    /// <summary>For those who turn to the board by hand.</summary>
    public Task AskForNameAsync() => _tournament.UserProfile.AskForName();

    protected override void OnStart()
    {
        base.OnStart();
        ApplicationEvents.FocusChanged += OnApplicationFocus;
        // Others will see the player.
        _tournament.UserProfile.OverrideEmptyAvatar();
    }

    protected override void OnFinish()
    {
        base.OnFinish();
        WriteLine($"The contest has ended: {DescribeEnd()}");
        UpdateCurrentTournamentData();
        Leave();
    }

    protected abstract bool HasPrize(int place);

    /// <summary>At once: nobody has to see a window for it.</summary>
    protected ITransaction[] Pay(IEnumerable<TokenAmountById> reward, string from)
    {
        ITransaction[] paid = [.. _tournament.Tokens.GetTransactionsForTokens(reward, from)];
        foreach (var transaction in paid)
            _tournament.Tokens.CarryOut(transaction);
        return paid;
    }

    /// <summary>The heir has counted the points already.</summary>
    protected virtual void AddScore(int score)
    {
        if (!IsApplyingDoublingBonus)
            OnCollectScore?.Invoke(score);
        UpdateServerScoreForTournament();
        UpdateCurrentTournamentData();
    }

    /// <summary>After each refresh.</summary>
    protected virtual void OnBoardUpdated()
    {
    }

    protected virtual void OnApplicationFocus(bool isFocused)
    {
        if (!isFocused)
            return;
        UpdateCurrentTournamentData();
        if (CurrentUserScore != LastTrainedUserScore)
            UpdateServerScoreForTournament();
    }

    protected void RememberLevelRewardAmount(int amount) => LastLevelRewardAmount = amount;

    protected void InvokeOnTournamentCompleted(bool isWin) => OnTournamentCompleted?.Invoke(isWin);

    protected void LogException(string message) => Log.Exception(new InvalidOperationException($"#{TournamentTypeLogString}# {message}"));

    private void Leave()
    {
        _tournament.Scenes.OnSceneUnload -= UpdateCurrentTournamentData;
        _tournament.Match3Module.OnSessionStart -= ForgetLevelReward;
        _tournament.Match3Module.OnSessionEnd -= UpdateCurrentTournamentData;
        _tournament.NakamaModule.Account.OnGetAccount -= UpdateCurrentTournamentData;
        ApplicationEvents.FocusChanged -= OnApplicationFocus;
    }

    /// <summary>Not with the level's end: it can be doubled only behind that.</summary>
    private void ForgetLevelReward(ILevelSession session) => LastLevelRewardAmount = 0;

    private string DescribeEnd() =>
        IsQualificationInProgress ? "the player never got into it"
        : TournamentId.Length == 0 ? "the player never joined a group"
        : IsBanned ? "the player is banned"
        : TournamentStateByLastRequest == NakamaTournamentState.NOT_FOUND ? "the server has forgotten the group"
        : GetOwnRow().Place is var place && place < 1 ? "no board came"
        : $"place {place}, {(HasPrize(place) ? "with" : "without")} a prize";

    private void WriteLine(string message) => Log.Info($"#{TournamentTypeLogString}# {message}");
}

/// <summary>What every contest needs beside what all events do.</summary>
public sealed record TournamentServices(
    INakamaModule NakamaModule, IServerReach ServerReach, IScenes Scenes, IMatch3Module Match3Module, IUserProfile UserProfile,
    ILiveOpsActionLauncher LiveOpsActionLauncher, ITokens Tokens);
