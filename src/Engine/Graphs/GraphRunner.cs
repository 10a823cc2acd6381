namespace Engine.Graphs;

/// <summary>Leads through its own states from the start of its object, or through a <see cref="Graphs.Graph"/> whenever it is told to.</summary>
public sealed class GraphRunner : Component, IAfterLoading
{
    [Authored] private GraphState[] _states = [];

    private GraphRun? _run;

    /// <summary>Raised when a graph came to its end or was broken off, before whoever started it is told.</summary>
    public event Action? GraphLeft;

    public Blackboard Blackboard { get; } = new();

    /// <summary>The graph that runs or is paused.</summary>
    public Graph? Graph { get; private set; }

    /// <summary>None before the start and after the end.</summary>
    public string? CurrentState => _run?.CurrentState;

    /// <summary>Also while the graph is paused.</summary>
    public bool IsTaskRunning => _run is { IsTaskRunning: true };

    public void AfterLoading() => GraphState.Check(_states);

    /// <summary>Begins a graph at once. What ran before breaks off, and nobody is told.</summary>
    /// <param name="done">Told once, when the graph comes to its end or is stopped; perhaps before this call returns.</param>
    public void Run(Graph graph, Action<bool>? done = null)
    {
        _run?.Drop();
        if (Graph is not null)
            GraphLeft?.Invoke();
        Graph = graph;
        Begin((GraphState[])TreeCopy.CopyValue(graph.States)!, isSuccess =>
        {
            Graph = null;
            GraphLeft?.Invoke();
            done?.Invoke(isSuccess);
        });
    }

    /// <summary>Breaks off what runs and tells so whoever started it.</summary>
    public void Stop(bool isSuccess = true) => _run?.End(isSuccess);

    public void Pause() => _run?.Pause();

    public void Resume() => _run?.Resume();

    protected override void OnStart()
    {
        if (_states.Length > 0)
            Begin(_states, null);
    }

    protected override void OnUpdate() => _run?.Update();

    protected override void OnDestroy() => _run?.Drop();

    private void Begin(GraphState[] states, Action<bool>? done)
    {
        _run = new GraphRun(states, done);
        _run.Begin(Blackboard, SceneObject);
    }
}
