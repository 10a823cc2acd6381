namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>Something to do for tokens of the contest. Each milestone on its way pays.</summary>
public interface IContestTask : IDisposable
{
    /// <summary>With the task's name, and what the milestone pays.</summary>
    event Action<string, int>? OnMilestoneComplete;

    event Action? OnAddProgress;

    string Name { get; }

    /// <summary>It counts from now on.</summary>
    void Initialize();

    /// <summary>The one that comes next.</summary>
    MilestoneState GetMilestoneState();

    void AddProgress(int value);
}

/// <summary>A task of every contest. It never ends.</summary>
public interface IChallenge : IContestTask
{
    /// <summary>The type of the event in which alone it counts; none for what counts all week.</summary>
    string? EventType { get; }
}

/// <summary>A task that follows another event, and ends with its last milestone.</summary>
public interface IEvent : IContestTask
{
    bool IsMaxPossibleProgressCompleted { get; }

    int MaxPossibleProgress { get; }

    /// <summary>Whether what happens in the event now counts here.</summary>
    bool IsCounting { get; }
}

/// <param name="TargetProgress">0 behind the last one, as is the reward.</param>
public readonly record struct MilestoneState(int Index, int Progress, int TargetProgress, int Reward);
