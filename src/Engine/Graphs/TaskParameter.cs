namespace Engine.Graphs;

/// <summary>A task's setting: a constant, or the value that a blackboard variable has when it is read.</summary>
public sealed class TaskParameter<T>
{
    [Authored(IsShortForm = true)]
    public T? Value { get; set; }

    /// <summary>The variable's name; empty for the constant.</summary>
    public string Variable { get; set; } = "";

    public T? Get(Blackboard blackboard) =>
        Variable.Length > 0 && blackboard.TryGet<T>(Variable, out var value) ? value : Value;

    /// <summary>Hands a result on to the tasks that read the same variable.</summary>
    public void Set(Blackboard blackboard, T? value)
    {
        Value = value;
        if (Variable.Length > 0)
            blackboard.Set(Variable, value);
    }
}
