namespace Engine.Graphs;

/// <summary>Holds in a share of all cases, drawn anew each time its state waits for an exit.</summary>
public sealed class ChanceConditionTask : ConditionTask
{
    private bool _holds;

    /// <summary>From 0 to 1.</summary>
    public float Share { get; init; } = 0.5f;

    protected override void OnEnable() => _holds = Randomness.Looks.NextFloat() < Share;

    protected override bool OnCheck() => _holds;
}
