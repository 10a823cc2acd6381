namespace Engine.Graphs;

/// <summary>A way out of a state, open while all its conditions hold.</summary>
public sealed class GraphExit
{
    [Authored(ItemEnding = "ConditionTask")] private ConditionTask[] _conditions = [];

    /// <summary>The name of the next state.</summary>
    public string To { get; init; } = "";

    internal IReadOnlyList<ConditionTask> Conditions => _conditions;

    internal bool IsOpen => _conditions.All(condition => condition.Check());

    internal bool IsHopeless => Array.Exists(_conditions, condition => condition.IsHopeless);
}
