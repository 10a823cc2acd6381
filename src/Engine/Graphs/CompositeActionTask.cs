namespace Engine.Graphs;

/// <summary>An action made of other tasks. A condition among them succeeds if it holds when its turn comes.</summary>
public abstract class CompositeActionTask : ActionTask
{
    [Authored(ItemEnding = "ActionTask|ConditionTask")] private GraphTask[] _tasks = [];

    protected GraphTask[] Tasks
    {
        get => _tasks;
        set => _tasks = value;
    }

    /// <summary>What it acts on is also what its tasks act on.</summary>
    protected override void OnInit()
    {
        foreach (var task in _tasks)
            task.Bind(Blackboard, Agent);
    }

    protected override void OnStop(bool isInterrupted)
    {
        foreach (var task in _tasks)
            (task as ActionTask)?.Interrupt();
    }

    protected internal override void OnGraphEnd()
    {
        foreach (var task in _tasks)
            task.OnGraphEnd();
    }

    /// <summary>Whether the task succeeded; none while it runs.</summary>
    protected static bool? Begin(GraphTask task)
    {
        if (task is ActionTask action)
        {
            action.Execute();
            return ResultOf(action);
        }
        var condition = (ConditionTask)task;
        condition.Enable();
        var holds = condition.Check();
        condition.Disable();
        return holds;
    }

    /// <inheritdoc cref="Begin"/>
    protected static bool? Continue(GraphTask task)
    {
        var action = (ActionTask)task;
        action.Update(GameTime.Delta);
        return ResultOf(action);
    }

    private static bool? ResultOf(ActionTask action) => action.IsRunning ? null : action.IsSuccess;
}
