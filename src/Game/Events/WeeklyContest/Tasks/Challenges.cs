using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tournaments.Impl;

namespace Orvat.HollinOfUsko.WeaklyContest;

public abstract class BaseChallenge(ChallengeBalance balance, ChallengeState state, SignalBus signalBus)
    : ContestTask(balance.ChallengeName, state, signalBus), IChallenge
{
    public virtual string? EventType => null;

    protected override string AnalyticsFrom => "weekly_tournament_new_challenge";

    /// <summary>Without a step to go on by, the last of the balance is the last one.</summary>
    protected override MilestoneBalance? FindMilestone(int index)
    {
        if (index < balance.Milestones.Count)
            return balance.Milestones[index];
        var last = balance.Milestones.LastOrDefault()?.TargetProgress ?? 0;
        return balance.LoopedMilestoneTargetProgressStep < 1 ? null : new MilestoneBalance
        {
            TargetProgress = last + balance.LoopedMilestoneTargetProgressStep * (index - balance.Milestones.Count + 1),
            Reward = balance.LoopedMilestoneReward,
        };
    }
}

/// <summary>Counts the points that levels bring in the cup, whenever one runs.</summary>
public sealed class CupsChallenge(ChallengeBalance balance, ChallengeState state, SignalBus signalBus, LiveOpsActionsLauncher launcher)
    : BaseChallenge(balance, state, signalBus)
{
    public const string ChallengeName = "cups";

    private UskanCupAction? _cup;

    public override string EventType => UskanCupAction.ACTION_TYPE_STRING;

    protected override string FromDetailsAnalyticsData => "cups";

    public override void Initialize()
    {
        Follow(launcher.GetLaunchedLiveOpsAction<UskanCupAction>());
        launcher.OnActionLaunched += Follow;
    }

    public override void Dispose()
    {
        launcher.OnActionLaunched -= Follow;
        _cup?.OnCollectScore -= AddProgress;
    }

    private void Follow(BaseLiveOpsAction? action)
    {
        if (action is not UskanCupAction cup)
            return;
        _cup?.OnCollectScore -= AddProgress;
        _cup = cup;
        _cup.OnCollectScore += AddProgress;
    }
}

/// <summary>Counts something in each won level.</summary>
public abstract class LevelChallenge(ChallengeBalance balance, ChallengeState state, SignalBus signalBus, IMatch3Module match3Module)
    : BaseChallenge(balance, state, signalBus)
{
    public override void Initialize() => match3Module.OnAllTargetsIsReached += OnAllTargetsIsReached;

    public override void Dispose() => match3Module.OnAllTargetsIsReached -= OnAllTargetsIsReached;

    protected abstract void OnAllTargetsIsReached(ILevelSession session);
}

public sealed class RainbowChallenge(ChallengeBalance balance, ChallengeState state, SignalBus signalBus, IMatch3Module match3Module)
    : LevelChallenge(balance, state, signalBus, match3Module)
{
    public const string ChallengeName = "rainbow_balls";

    protected override string FromDetailsAnalyticsData => "pw";

    protected override void OnAllTargetsIsReached(ILevelSession session) => AddProgress(session.CreatedRainbowBalls);
}

public sealed class FirstTryWinsChallenge(ChallengeBalance balance, ChallengeState state, SignalBus signalBus, IMatch3Module match3Module)
    : LevelChallenge(balance, state, signalBus, match3Module)
{
    public const string ChallengeName = "first_try_wins";

    private readonly IMatch3Module _match3Module = match3Module;

    protected override string FromDetailsAnalyticsData => "first_try";

    protected override void OnAllTargetsIsReached(ILevelSession session)
    {
        if (_match3Module.CurrentLevelFails < 1)
            AddProgress(1);
    }
}

public sealed class ChallengeFactory(LiveOpsActionsLauncher launcher, IMatch3Module match3Module, SignalBus signalBus)
{
    /// <summary>None for a task that this version doesn't know.</summary>
    public IChallenge? Create(ChallengeBalance balance, ChallengeState state)
    {
        switch (state.ChallengeName)
        {
            case CupsChallenge.ChallengeName:
                return new CupsChallenge(balance, state, signalBus, launcher);
            case RainbowChallenge.ChallengeName:
                return new RainbowChallenge(balance, state, signalBus, match3Module);
            case FirstTryWinsChallenge.ChallengeName:
                return new FirstTryWinsChallenge(balance, state, signalBus, match3Module);
            default:
                Log.Exception(new NotSupportedException(
                    $"#ChallengeFactory# Unable to Create IChallenge because challengeName {state.ChallengeName} is unknown"));
                return null;
        }
    }
}
