namespace Engine.Graphs;

/// <summary>
/// States that a <see cref="GraphRunner"/> leads through when it is told to. Each run has its own copy of them. A graph of one state
/// holds that state's actions itself.
/// </summary>
public sealed class Graph : LateDataAsset, IAfterLoading
{
    [Authored(ItemEnding = "ActionTask")] private ActionTask[] _actions = [];
    [Authored] private GraphState[] _states = [];

    /// <summary>The last part of its id.</summary>
    public string Name => Assets.NameOf(Id);

    /// <summary>The names of variables that only its tasks need.</summary>
    public string[] Parameters
    {
        get
        {
            Read();
            return field;
        }
        init;
    } = [];

    /// <summary>What it may do, in the order in which it is written.</summary>
    public IEnumerable<ActionTask> Actions => States.SelectMany(state => state.Actions);

    internal GraphState[] States
    {
        get
        {
            Read();
            return _states;
        }
    }

    public void AfterLoading()
    {
        if (_actions.Length > 0)
        {
            if (_states.Length > 0)
                throw new FormatException("a graph of several states has its actions in them");
            _states = [new GraphState(_actions)];
        }
        GraphState.Check(_states);
    }
}
