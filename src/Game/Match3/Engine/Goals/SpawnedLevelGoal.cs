namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>A goal whose targets come into being during play.</summary>
public sealed class SpawnedLevelGoal(ILevelGoal other) : LevelGoal(other)
{
    public override ISessionLevelGoal GetSessionLevelGoal() => new SpreadSessionLevelGoal(this);
}
