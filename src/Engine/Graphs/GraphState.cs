namespace Engine.Graphs;

/// <summary>Runs its actions one after the other, then waits for the first exit to open. One without exits ends the graph.</summary>
public sealed class GraphState
{
    [Authored(ItemEnding = "ActionTask")] private ActionTask[] _actions = [];

    public string Name { get; init; } = "";

    public GraphExit[] Exits { get; init; } = [];

    internal IReadOnlyList<ActionTask> Actions => _actions;
}
