using R3;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>The progress of a goal whose targets come into being during play.</summary>
public sealed class SpreadSessionLevelGoal : SessionLevelGoal
{
    /// <summary>Explosions that may still bring targets.</summary>
    private int _potentialExplosions;

    /// <summary>Never complete from the start, because the first targets are yet to come.</summary>
    public SpreadSessionLevelGoal(ILevelGoal levelGoal) : base(levelGoal) => _isComplete.Value = false;

    /// <summary>The goal is complete by the potential that was known before.</summary>
    public void UpdateSpawnedRemainder(int value, int potentialSpawnedExplosions)
    {
        UpdateRemainder(value);
        _potentialExplosions = potentialSpawnedExplosions;
    }

    protected override void SubscribeUpdateGoal(ILevelGoal levelGoal) =>
        _counter.Where(count => count >= levelGoal.Total && _potentialExplosions == 0).Subscribe(_ => _isComplete.Value = true);
}
