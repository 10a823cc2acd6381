using R3;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>The progress of a goal whose targets come into being during play.</summary>
public sealed class SpreadSessionLevelGoal : SessionLevelGoal
{
    private int _potentialExplosions;

    /// <summary>Never complete at first: its targets are still to come.</summary>
    public SpreadSessionLevelGoal(ILevelGoal levelGoal) : base(levelGoal) => _isComplete.Value = false;

    /// <summary>Explosions to come may bring further targets; they count from the next update on.</summary>
    public void UpdateSpawnedRemainder(int value, int potentialSpawnedExplosions)
    {
        UpdateRemainder(value);
        _potentialExplosions = potentialSpawnedExplosions;
    }

    protected override void SubscribeUpdateGoal(ILevelGoal levelGoal) =>
        _counter.Where(count => count >= levelGoal.Total && _potentialExplosions == 0).Subscribe(_ => _isComplete.Value = true);
}
