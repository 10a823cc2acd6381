namespace Engine.Graphs;

/// <summary>What action and condition tasks share: the graph's variables and the object it acts on.</summary>
public abstract class GraphTask
{
    private bool _isInitialised;

    public Blackboard Blackboard { get; private set; } = new();

    /// <summary>The object whose graph this is; none for a graph of its own.</summary>
    public SceneObject? Agent { get; private set; }

    /// <summary>Binds the task to the graph that runs it; only the first call counts.</summary>
    public void Bind(Blackboard blackboard, SceneObject? agent)
    {
        if (_isInitialised)
            return;
        _isInitialised = true;
        Blackboard = blackboard;
        Agent = agent;
        OnInit();
    }

    /// <summary>Once, before the task first runs or is checked.</summary>
    protected virtual void OnInit()
    {
    }
}
