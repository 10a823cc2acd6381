namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>The progress of a goal whose targets come into being during play.</summary>
public sealed class SpreadSessionLevelGoal(ILevelGoal levelGoal) : SessionLevelGoal(levelGoal)
{
    public void UpdateSpawnedRemainder(int value, int potentialSpawnedExplosions) => throw new NotImplementedException();

    protected override void SubscribeUpdateGoal(ILevelGoal levelGoal) => throw new NotImplementedException();
}
