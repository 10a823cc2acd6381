namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>What the tasks have in common: they count, tell of it, and pay for each milestone that they pass.</summary>
public abstract class ContestTask(string name, ITaskState state, SignalBus signalBus) : IContestTask
{
    private const string TokensName = "tournament_token";

    public event Action<string, int>? OnMilestoneComplete;

    public event Action? OnAddProgress;

    public string Name => name;

    /// <summary>Nothing counts behind it.</summary>
    public virtual int MaxPossibleProgress => int.MaxValue;

    protected int Progress => state.Progress;

    protected abstract string AnalyticsFrom { get; }

    protected abstract string FromDetailsAnalyticsData { get; }

    public abstract void Initialize();

    public abstract void Dispose();

    public MilestoneState GetMilestoneState()
    {
        var index = 0;
        while (FindMilestone(index) is { } milestone)
        {
            if (milestone.TargetProgress > Progress)
                return new MilestoneState(index, Progress, milestone.TargetProgress, milestone.Reward);
            index++;
        }
        return new MilestoneState(index, Progress, 0, 0);
    }

    public void AddProgress(int value)
    {
        if (Progress >= MaxPossibleProgress)
            return;
        var before = GetMilestoneState().Index;
        var added = Math.Min(value, MaxPossibleProgress - Progress);
        state.Progress += added;
        signalBus.Fire(new OnWeeklyContestActivityValueGet(added, TokensName, AnalyticsFrom, FromDetailsAnalyticsData));
        OnAddProgress?.Invoke();
        var after = GetMilestoneState().Index;
        for (var passed = before; passed < after; passed++)
            OnMilestoneComplete?.Invoke(Name, FindMilestone(passed)!.Reward);
    }

    /// <summary>None behind the last one.</summary>
    protected abstract MilestoneBalance? FindMilestone(int index);
}
