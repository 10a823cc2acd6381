using R3;

namespace Orvat.DeveVudodad.Match3;

/// <summary>How far a goal is in the running session.</summary>
public interface ISessionLevelGoal
{
    ILevelGoal LevelGoal { get; }

    /// <summary>The targets collected so far.</summary>
    ReadOnlyReactiveProperty<int> Counter { get; }

    ReadOnlyReactiveProperty<bool> IsComplete { get; }
}
