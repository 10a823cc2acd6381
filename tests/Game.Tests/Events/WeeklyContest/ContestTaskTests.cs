using Orvat.HollinOfUsko.WeaklyContest;

namespace Game.Tests.WeeklyContestEvent;

public sealed class ContestTaskTests
{
    private static readonly List<MilestoneBalance> Milestones = [new() { TargetProgress = 3, Reward = 5 }, new() { TargetProgress = 6, Reward = 10 }, new() { TargetProgress = 10, Reward = 20 }];

    /// <summary>One that ends takes no more than its last milestone; another goes on in steps of 4.</summary>
    [Theory]
    [InlineData(true, new[] { 7, 5, 1 }, new[] { 5, 10, 20 }, 10, 0)]
    [InlineData(false, new[] { 7, 5, 7 }, new[] { 5, 10, 20, 2, 2 }, 19, 22)]
    public void EachMilestonePaysOnce(bool hasEnd, int[] steps, int[] rewards, int progress, int nextTarget)
    {
        var signals = new Engine.Injection.SignalBus();
        signals.Declare<OnWeeklyContestActivityValueGet>(mayBeUnheard: true);
        var state = new EventState { EventName = "any" };
        ContestTask task = hasEnd
            ? new EndingTask(new ContestEventStart(new EventBalance { EventName = "any", Milestones = Milestones }, state), signals)
            : new EndlessTask(new ChallengeBalance { Milestones = Milestones, LoopedMilestoneTargetProgressStep = 4, LoopedMilestoneReward = 2 }, new ChallengeState(), signals);
        var paid = new List<int>();
        task.OnMilestoneComplete += (_, reward) => paid.Add(reward);
        foreach (var step in steps)
            task.AddProgress(step);
        Assert.Equal(rewards, paid);
        Assert.Equal((progress, nextTarget), (task.GetMilestoneState().Progress, task.GetMilestoneState().TargetProgress));
    }

    private sealed class EndlessTask(ChallengeBalance balance, ChallengeState state, Engine.Injection.SignalBus signals) : BaseChallenge(balance, state, signals)
    {
        protected override string FromDetailsAnalyticsData => "";

        public override void Initialize()
        {
        }

        public override void Dispose()
        {
        }
    }

    private sealed class EndingTask(ContestEventStart start, Engine.Injection.SignalBus signals) : BaseEvent(start, signals)
    {
        protected override string FromDetailsAnalyticsData => "";

        protected override void Subscribe()
        {
        }

        protected override void Unsubscribe()
        {
        }
    }
}
