namespace Engine.Graphs;

/// <summary>
/// One way through some states, beginning with the first. The conditions of a state's exits listen from the moment its actions are done,
/// and the order of the exits decides between several that are open.
/// </summary>
internal sealed class GraphRun(GraphState[] states, Action<bool>? done)
{
    private GraphState? _state;
    private ActionTask? _action;
    private int _actionIndex;
    private bool _isOver;

    /// <summary>True once the conditions of the state's exits listen.</summary>
    private bool _isWaiting;

    public string? CurrentState => _state?.Name;

    public bool IsTaskRunning => _action is { IsRunning: true };

    public bool IsPaused { get; private set; }

    public void Begin(Blackboard blackboard, SceneObject owner)
    {
        foreach (var state in states)
        {
            foreach (var action in state.Actions)
            {
                action.Bind(blackboard, owner);
                action.Ended += OnActionEnded;
            }
            foreach (var condition in state.Exits.SelectMany(exit => exit.Conditions))
                condition.Bind(blackboard, owner);
        }
        if (states.Length > 0)
            Enter(states[0]);
        else
            End(true);
    }

    public void Update()
    {
        if (IsPaused)
            return;
        _action?.Update(GameTime.Delta);
        if (!_isWaiting)
            return;
        var exits = _state!.Exits;
        if (Array.Find(exits, exit => exit.IsOpen) is { } open)
            Enter(open.To);
        else if (Array.TrueForAll(exits, exit => exit.IsHopeless))
            End(false);
    }

    public void Pause() => IsPaused = true;

    public void Resume()
    {
        if (!IsPaused)
            return;
        IsPaused = false;
        // What the action waited for may have come meanwhile.
        if (_action is { IsRunning: false })
            RunNextAction();
    }

    /// <summary>Ends what runs without telling anybody.</summary>
    public void Drop()
    {
        if (_isOver)
            return;
        _isOver = true;
        Leave();
        _state = null;
        foreach (var state in states)
            foreach (var action in state.Actions)
                action.OnGraphEnd();
    }

    public void End(bool isSuccess)
    {
        if (_isOver)
            return;
        Drop();
        done?.Invoke(isSuccess);
    }

    private void Enter(string state) => Enter(Array.Find(states, known => known.Name == state)!);

    private void Enter(GraphState state)
    {
        Leave();
        _state = state;
        _actionIndex = -1;
        RunNextAction();
    }

    private void Leave()
    {
        _action?.Interrupt();
        _action = null;
        if (!_isWaiting)
            return;
        _isWaiting = false;
        foreach (var condition in _state!.Exits.SelectMany(exit => exit.Conditions))
            condition.Disable();
    }

    private void RunNextAction()
    {
        _actionIndex++;
        if (_actionIndex < _state!.Actions.Count)
        {
            _action = _state.Actions[_actionIndex];
            _action.Execute();
            return;
        }
        _action = null;
        if (_state.Exits.Length == 0)
        {
            End(true);
            return;
        }
        foreach (var condition in _state.Exits.SelectMany(exit => exit.Conditions))
            condition.Enable();
        _isWaiting = true;
    }

    /// <summary>A failed action has logged why: the graph goes on, so that nobody is left standing.</summary>
    private void OnActionEnded(bool isSuccess)
    {
        if (!IsPaused && !_isOver)
            RunNextAction();
    }
}
