/*
 * Tracks progress towards a goal in a reactive counter and marks the goal complete once the
 * counter reaches the total.
 */
using R3;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>How far a goal is in the running session.</summary>
public class SessionLevelGoal : ISessionLevelGoal
{
    protected readonly ReactiveProperty<int> _counter = new(0);
    protected readonly ReactiveProperty<bool> _isComplete = new(false);

    public SessionLevelGoal(ILevelGoal levelGoal)
    {
        LevelGoal = levelGoal;
        // Runs the derived override before the derived constructor body. The subscription sees the
        // starting 0 at once, so a total of 0 completes here.
        SubscribeUpdateGoal(levelGoal);
    }

    public ILevelGoal LevelGoal { get; }

    public ReadOnlyReactiveProperty<int> Counter => _counter;

    public ReadOnlyReactiveProperty<bool> IsComplete => _isComplete;

    public string StringValue => $"{_counter.Value}/{LevelGoal.Total}";

    public int LeftCounter => LevelGoal.Total - _counter.Value;

    /// <summary>
    /// Takes what is left, not what is done: with a total of 10, a value of 3 sets the counter to
    /// 7.
    /// </summary>
    public void UpdateRemainder(int value) => _counter.Value = LevelGoal.Total - value;

    /// <summary>
    /// Writes nothing but true, so a counter that drops below the total again does not take
    /// completion back.
    /// </summary>
    protected virtual void SubscribeUpdateGoal(ILevelGoal levelGoal) =>
        _counter.Where(count => count >= levelGoal.Total).Subscribe(_ => _isComplete.Value = true);
}
