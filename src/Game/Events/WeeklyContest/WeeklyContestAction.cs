using Newtonsoft.Json;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Nakama;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tournaments;
using Orvat.DeveVudodad.Tournaments.Impl;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>
/// A week of small tasks among neighbours. What a place has brought is known only behind the end, so mostly the next contest pays it. Until then the player doesn't
/// join that one.
/// </summary>
public sealed partial class WeeklyContestAction : TournamentAction, ILiveOpsTutorial
{
    public const string ACTION_TYPE_STRING = "weekly_contest";

    private readonly INakamaModule _nakamaModule;
    private readonly WeeklyContestServices _contest;
    private readonly WeeklyContestResourcesProvider _resources;
    private readonly ITokens _tokens;

    /// <summary>Nothing is known yet of how fast the player is.</summary>
    private readonly bool _isFirstContestStart;
    private bool _isCheckingPrevContest;

    public WeeklyContestAction(
        LiveOpsActionLaunchData launchData, LiveOpsActionServices services, TournamentServices tournamentServices, WeeklyContestServices contestServices)
        : base(launchData, services, tournamentServices)
    {
        (_nakamaModule, _contest, _resources, _tokens) = (tournamentServices.NakamaModule, contestServices, contestServices.Resources, tournamentServices.Tokens);
        _isFirstContestStart = contestServices.Saves.LiveOpsActionsSave.GetLastActionLifeTimes(ActionId).Count == 0;
        // What else comes in these days depends on when they began.
        if (TimerStartDateTicks == 0)
            StartTimer();
        State = LoadState(launchData.ActionStateJson) ?? CreateState();
        Model.Init(State, new Lazy<IReadOnlyList<ActionActivity>>(GetActivities));
    }

    public override string AnalyticsShortName => "wt_new";

    public override bool IsExtraShowAllowedOnLevelStart => NeedReceiveRewardForPrevContest || IsTimerFinished;

    /// <summary>Who has won something stays until they have seen it.</summary>
    public override bool NeedFinishByTimer => TournamentStateByLastRequest != NakamaTournamentState.OK || !ShouldUserGetCurrentTournamentPrize();

    public override bool CanGoOn => true;

    public override int CurrentUserScore => State.Tokens;

    public override bool CanJoinTournament => !_isFirstContestStart && (!HasPrevWeeklyTournamentId || Save.IsPrevWeeklyRewardReceived);

    public override bool IsQualificationInProgress => false;

    public bool NeedReceiveRewardForPrevContest => HasPrevWeeklyTournamentId && Save.IsPrevWeeklyUsersDataReceived && !Save.IsPrevWeeklyRewardReceived;

    public bool IsTutorialDue => !IsFinished && !IsTimerFinished && !Save.WasTutorialShown;

    protected override WeeklyContestState State { get; }

    protected override int UsersLimit => 10;

    protected override int Category => 2;

    protected override int JoinRequestLevels => State.PrevWeekCompletedLevels;

    protected override string TournamentTypeLogString => "WeeklyContestAction";

    /// <summary>So their window says, and what it shows is paid.</summary>
    protected override bool IsAheadOfEquals => true;

    private IWeeklyContestModel Model => _contest.Model;

    private IWeeklyContestSave Save => _contest.Saves.LiveOpsActionsSave.GetWeeklyContestSave()!;

    private bool HasPrevWeeklyTournamentId => Save.PrevWeeklyTournamentId.Length > 0;

    public override string GetAnalyticsInfo() => "";

    public override IAssetReference<SceneObject>? GetHudView() => _resources.HudIcon;

    public override void OnTimerFinished()
    {
        if (IsFinished)
            return;
        // Comes again at each start, as long as a prize waits.
        NeedExtraShowWindow = TournamentStateByLastRequest is NakamaTournamentState.OK or NakamaTournamentState.NOT_FOUND;
        State.CanGetMilestonesRewards = false;
        base.OnTimerFinished();
    }

    protected override bool HasPrize(int place) => FindPrize(place) is not null;

    protected override string GetSaveSateJson() => RecordJson.Write(State);

    protected override void OnStart()
    {
        base.OnStart();
        if (_isFirstContestStart)
        {
            Finish();
            return;
        }
        if (!IsTimerFinished)
            GoOn();
        Model.OnAddTokens += OnAddTokens;
        _nakamaModule.Account.OnGetAccount += CheckPrevContestReward;
        NeedExtraShowWindow = NeedReceiveRewardForPrevContest || IsNewStageReached(State.LastVisibleTokens);
        CheckPrevContestReward();
        // The end follows at once, and asks for the last board itself.
        if (!IsTimerFinished)
            UpdateCurrentTournamentData();
    }

    protected override void OnFinish()
    {
        base.OnFinish();
        Model.OnAddTokens -= OnAddTokens;
        _nakamaModule.Account.OnGetAccount -= CheckPrevContestReward;
        if (!_isFirstContestStart)
        {
            _contest.LeftRewards.Add([.. Model.CarryOutProgressRewards(), .. PayForPrevContest()], ActionId);
            State.LastVisibleTokens = State.Tokens;
            Model.Finish(StartDateTicks);
            // Who never joined this one may still wait for the prize of the one before.
            if (TournamentId.Length > 0)
            {
                (Save.PrevWeeklyTournamentId, Save.PrevWeeklyCurrentUserId, Save.PrevWeeklyTokens) = (TournamentId, CurrentUserId, State.Tokens);
                // Only now: until its end the marks are those of the one before.
                (Save.IsPrevWeeklyRewardReceived, Save.IsPrevWeeklyUsersDataReceived) = (IsBanned || State.IsPlacePaid, false);
                // The server may have forgotten the group by the time when it is asked how it all ended. Before anybody has points the first place means nothing.
                Save.ClearPrevTournamentUsersData();
                if (State.Tokens > 0)
                    LastTrainedUsersData.ForEach(Save.AddPrevTournamentUserData);
            }
        }
        Model.Dispose();
    }

    protected override void OnApplicationFocus(bool isFocused)
    {
        base.OnApplicationFocus(isFocused);
        CheckPrevContestReward();
    }

    protected override void OnBoardUpdated()
    {
        // The last board may know better who has won something.
        if (IsTimerFinished && NeedFinishByTimer)
            Finish();
    }

    /// <summary>If a clock that was ahead had ended it, what that has paid stays paid. It is no former contest any more.</summary>
    private void GoOn()
    {
        State.CanGetMilestonesRewards = true;
        if (TournamentId.Length == 0 || TournamentId != Save.PrevWeeklyTournamentId)
            return;
        State.IsPlacePaid |= Save.IsPrevWeeklyRewardReceived && FindPrize(GetPrevPlace()) is not null;
        Save.PrevWeeklyTournamentId = "";
    }

    private WeeklyContestRewardForPlaceData? FindPrize(int place) => State.IsPlacePaid ? null : State.WeeklyContestConfig.RewardsByPlace.Find(reward => reward.Place == place);

    private void OnAddTokens(int added)
    {
        if (!NeedExtraShowWindow && IsNewStageReached(State.Tokens - added))
            CallPlayer();
        AddScore(added);
    }

    /// <summary>There is something to be seen in the window.</summary>
    private bool IsNewStageReached(int tokensBefore)
    {
        var config = State.WeeklyContestConfig;
        return config.GetStageData(tokensBefore) != config.GetStageData(State.Tokens)
            || tokensBefore < config.MaxPossibleProgress && State.Tokens >= config.MaxPossibleProgress;
    }

    private void CallPlayer()
    {
        NeedExtraShowWindow = true;
        _contest.EventsActivator.Value.RunEventsAsync(needWaitStoryPointEvents: true).Forget();
    }

    private void CheckPrevContestReward()
    {
        if (HasPrevWeeklyTournamentId && !Save.IsPrevWeeklyRewardReceived && !Save.IsPrevWeeklyUsersDataReceived && !_isCheckingPrevContest)
            CheckPrevContestRewardAsync().Forget();
    }

    /// <summary>Tried again at the next occasion, as long as nobody knows how the previous contest ended.</summary>
    private async Task CheckPrevContestRewardAsync()
    {
        _isCheckingPrevContest = true;
        try
        {
            // No board had come until its end.
            if (Save.PrevWeeklyCurrentUserId.Length == 0)
                Save.PrevWeeklyCurrentUserId = _nakamaModule.Account.UserId;
            var users = await TryGetTournamentUsersDataAsync(Save.PrevWeeklyTournamentId, Save.PrevWeeklyCurrentUserId, CancellationToken.None);
            if (IsDisposed || IsFinished || IsTimerFinished || Save.IsPrevWeeklyRewardReceived)
                return;
            // Another account, or a server that has forgotten it, will never know better.
            var state = _nakamaModule.Tournaments.GetTournamentData(Save.PrevWeeklyTournamentId)?.NakamaTournamentState;
            if (users is null && state is not (NakamaTournamentState.NOT_FOUND or NakamaTournamentState.BANNED))
                return;
            KeepPrevContest(users ?? (state == NakamaTournamentState.NOT_FOUND ? [.. Save.GetPrevTournamentUsersData().Select(user => new TournamentActionUserData(user))] : []));
        }
        finally
        {
            _isCheckingPrevContest = false;
        }
        if (NeedReceiveRewardForPrevContest)
            CallPlayer();
        else
            UpdateCurrentTournamentData();
    }

    private void KeepPrevContest(List<TournamentActionUserData> users)
    {
        // The last tokens may never have reached the server.
        foreach (var own in users.Where(user => user.UserId == Save.PrevWeeklyCurrentUserId))
            own.Score = Save.PrevWeeklyTokens;
        Save.ClearPrevTournamentUsersData();
        var place = 0;
        foreach (var user in users.OrderByDescending(user => user.Score).ThenBy(user => user.UserId != Save.PrevWeeklyCurrentUserId))
        {
            user.Place = ++place;
            Save.AddPrevTournamentUserData(user);
        }
        Save.IsPrevWeeklyUsersDataReceived = true;
        Save.IsPrevWeeklyRewardReceived = FindPrize(GetPrevPlace()) is null;
    }

    /// <summary>What nobody came to see until the end of the next contest.</summary>
    private IReadOnlyList<TokenAmountById> PayForPrevContest()
    {
        if (!NeedReceiveRewardForPrevContest || FindPrize(GetPrevPlace()) is not { } prize)
            return [];
        Save.IsPrevWeeklyRewardReceived = true;
        var reward = Model.GetRewardForPlace(prize);
        Pay(reward, TOURNAMENT_COMPLETE_ANALYTICS_FROM_DATA);
        return reward;
    }

    /// <summary>-1 for who was not on the board.</summary>
    private int GetPrevPlace() =>
        Save.GetPrevTournamentUsersData().Find(user => user.GetUserId() == Save.PrevWeeklyCurrentUserId)?.GetPlace() ?? -1;

    private IReadOnlyList<ActionActivity> GetActivities() =>
    [
        .. _contest.Launcher.GetRestartableActionsActivityInTimeRange(StartDateTicks + 1, StartDateTicks + GetFullDurationTicks() - 1, needCheckMatchLevelRequirement: true)
            .OrderBy(activity => activity.StartTime),
    ];

    private long GetFullDurationTicks() => GetFullDurationSeconds * TimeSpan.TicksPerSecond;

    private WeeklyContestState? LoadState(string json)
    {
        if (string.IsNullOrEmpty(json))
            return null;
        try
        {
            var state = RecordJson.Read<WeeklyContestState>(json);
            state.WeeklyContestConfig.TakeBundleNames(ReadConfig());
            return state;
        }
        catch (JsonException exception)
        {
            Log.Exception(exception);
            return null;
        }
    }

    private WeeklyContestConfig ReadConfig() => _resources.BalanceConfig.Read()!;

    private WeeklyContestState CreateState()
    {
        var config = ReadConfig();
        var prevStart = StartDateTicks - GetFullDurationTicks();
        var state = new WeeklyContestState
        {
            WeeklyContestConfig = config, CanGetMilestonesRewards = true, PrevWeekCompletedLevels = Save.GetCompleteLevelsCountInTimeRange(prevStart, StartDateTicks),
            ChallengesState = config.Challenges.ConvertAll(challenge => new ChallengeState { ChallengeName = challenge.ChallengeName }),
            EventsState = [.. ChooseEvents(config)],
        };
        Save.RemoveCompleteLevelsBeforeTicks(prevStart);
        return state;
    }

    /// <summary>The most important that still come in these days; of equal ones by lot.</summary>
    private IEnumerable<EventState> ChooseEvents(WeeklyContestConfig config)
    {
        // Who begins late can't go back to what is over.
        var activities = GetActivities().Where(activity => activity.FinishTime > Device.UtcNow.Ticks).ToList();
        var possible = config.Events.Where(balance => activities.Exists(activity => activity.ActionType == balance.EventName)).ToList();
        var chosen = possible.OrderByDescending(balance => balance.Priority).ThenBy(_ => Randomness.Game.NextFloat()).Take(config.MaxActiveEventsCount).ToHashSet();
        return possible.Where(chosen.Contains).OrderByDescending(balance => balance.Priority).Select(balance => new EventState
        {
            EventName = balance.EventName, EventStartDateTicks = activities.Find(activity => activity.ActionType == balance.EventName)!.StartTime,
        });
    }
}

/// <summary>What the contest needs beside what all contests do.</summary>
public sealed record WeeklyContestServices(
    IAssets Assets, ISaveStateProvider Saves, ICutScenes CutScenes, WeeklyContestResourcesProvider Resources, IWeeklyContestModel Model,
    LiveOpsActionsLauncher Launcher, Lazy<LiveOpsEventsActivator> EventsActivator, LeftRewards LeftRewards);
