using R3;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>A goal as the game's screens show it.</summary>
public class LevelGoal : ILevelGoal
{
    public LevelGoal()
    {
    }

    public LevelGoal(ILevelGoal other) => (Name, Description, Icon, Total) = (other.Name, other.Description, other.Icon, other.Total);

    public string Name { get; set; } = "";

    public string Description { get; private set; } = "";

    public Sprite? Icon { get; set; }

    public int Total { get; set; }

    public virtual ISessionLevelGoal GetSessionLevelGoal() => new SessionLevelGoal(this);
}

/// <summary>A goal whose targets come into being during play.</summary>
public sealed class SpawnedLevelGoal(ILevelGoal other) : LevelGoal(other)
{
    public override ISessionLevelGoal GetSessionLevelGoal() => new SpreadSessionLevelGoal(this);
}

/// <summary>How far a goal is in the running session.</summary>
public class SessionLevelGoal : ISessionLevelGoal
{
    protected readonly ReactiveProperty<int> _counter = new(0);
    protected readonly ReactiveProperty<bool> _isComplete = new(false);

    public SessionLevelGoal(ILevelGoal levelGoal)
    {
        LevelGoal = levelGoal;
        SubscribeUpdateGoal(levelGoal);
    }

    public ILevelGoal LevelGoal { get; }

    public ReadOnlyReactiveProperty<int> Counter => _counter;

    public ReadOnlyReactiveProperty<bool> IsComplete => _isComplete;

    public string StringValue => $"{_counter.Value}/{LevelGoal.Total}";

    public int LeftCounter => LevelGoal.Total - _counter.Value;

    public void UpdateRemainder(int value) => _counter.Value = LevelGoal.Total - value;

    protected virtual void SubscribeUpdateGoal(ILevelGoal levelGoal) =>
        _counter.Where(count => count >= levelGoal.Total).Subscribe(_ => _isComplete.Value = true);
}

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
