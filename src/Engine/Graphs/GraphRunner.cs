namespace Engine.Graphs;

/// <summary>
/// Leads through states, beginning with the first. The conditions of a state's exits listen from the moment its actions are done, and
/// the order of the exits decides between several that are open.
/// </summary>
public sealed class GraphRunner : Component, IAfterLoading
{
    [Authored] private GraphState[] _states = [];

    private GraphState? _state;
    private ActionTask? _action;
    private int _actionIndex;

    /// <summary>True once the conditions of the state's exits listen.</summary>
    private bool _isWaiting;

    public Blackboard Blackboard { get; } = new();

    /// <summary>None before the start and after the end.</summary>
    public string? CurrentState => _state?.Name;

    public void AfterLoading()
    {
        foreach (var exit in _states.SelectMany(state => state.Exits))
            if (Find(exit.To) is null)
                throw new FormatException($"there is no state '{exit.To}'");
    }

    protected override void OnStart()
    {
        foreach (var state in _states)
        {
            foreach (var action in state.Actions)
            {
                action.Bind(Blackboard, SceneObject);
                action.Ended += OnActionEnded;
            }
            foreach (var condition in state.Exits.SelectMany(exit => exit.Conditions))
                condition.Bind(Blackboard, SceneObject);
        }
        if (_states.Length > 0)
            Enter(_states[0]);
    }

    protected override void OnUpdate()
    {
        _action?.Update(GameTime.Delta);
        if (_isWaiting && Array.Find(_state!.Exits, exit => exit.IsOpen) is { } open)
            Enter(Find(open.To)!);
    }

    protected override void OnDestroy() => Leave();

    private GraphState? Find(string name) => Array.Find(_states, state => state.Name == name);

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
            _state = null;
            return;
        }
        foreach (var condition in _state.Exits.SelectMany(exit => exit.Conditions))
            condition.Enable();
        _isWaiting = true;
    }

    /// <summary>A failed action has logged why: the graph goes on, so that nobody is left standing.</summary>
    private void OnActionEnded(bool isSuccess) => RunNextAction();
}
