namespace Engine.Graphs;

/// <summary>Runs its actions one after the other, then waits for the first exit to open. One without exits ends the graph.</summary>
public sealed class GraphState
{
    [Authored(ItemEnding = "ActionTask")] private ActionTask[] _actions = [];

    public GraphState()
    {
    }

    internal GraphState(ActionTask[] actions) => _actions = actions;

    public string Name { get; init; } = "";

    public GraphExit[] Exits { get; init; } = [];

    internal IReadOnlyList<ActionTask> Actions => _actions;

    internal static void Check(GraphState[] states)
    {
        foreach (var exit in states.SelectMany(state => state.Exits))
            if (!Array.Exists(states, state => state.Name == exit.To))
                throw new FormatException($"there is no state '{exit.To}'");
    }
}
