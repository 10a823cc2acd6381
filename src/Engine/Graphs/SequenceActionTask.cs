namespace Engine.Graphs;

/// <summary>One task after the other, as long as they succeed.</summary>
public class SequenceActionTask : CompositeActionTask
{
    private int _index;

    /// <summary>What leads on to the next task; the other result is that of the whole.</summary>
    protected virtual bool GoesOnAfter => true;

    protected override void OnExecute()
    {
        _index = 0;
        if (Tasks.Length == 0)
            EndAction(GoesOnAfter);
        else
            GoOn(Begin(Tasks[0]));
    }

    protected sealed override void OnUpdate() => GoOn(Continue(Tasks[_index]));

    /// <summary>A copy of the graph's tasks becomes its own.</summary>
    protected void Take(Graph? graph)
    {
        Tasks = (ActionTask[])TreeCopy.CopyValue(graph?.Actions.ToArray() ?? [])!;
        base.OnInit();
    }

    private void GoOn(bool? result)
    {
        while (result is { } isSuccess)
        {
            if (isSuccess != GoesOnAfter || ++_index == Tasks.Length)
            {
                EndAction(isSuccess);
                return;
            }
            result = Begin(Tasks[_index]);
        }
    }
}

/// <summary>The first of its tasks that succeeds.</summary>
public sealed class SelectorActionTask : SequenceActionTask
{
    protected override bool GoesOnAfter => false;
}

/// <summary>Its task again and again, as long as that succeeds.</summary>
public sealed class RepeatActionTask : CompositeActionTask
{
    private int _left;

    public TaskParameter<int> Times { get; init; } = new() { Value = 1 };

    protected override void OnExecute()
    {
        _left = Times.Get(Blackboard);
        GoOn(true);
    }

    protected override void OnUpdate() => GoOn(Continue(Tasks[0]));

    private void GoOn(bool? result)
    {
        while (result is { } isSuccess)
        {
            if (!isSuccess || _left-- == 0)
            {
                EndAction(isSuccess);
                return;
            }
            result = Begin(Tasks[0]);
        }
    }
}

/// <summary>A sequence that several graphs share.</summary>
public sealed class SubGraphActionTask : SequenceActionTask
{
    public Graph Graph { get; init; } = null!;

    protected override void OnInit() => Take(Graph);
}

/// <summary>A sequence that is known only when its turn comes. Without one it fails.</summary>
public abstract class ChosenGraphActionTask : SequenceActionTask
{
    protected abstract Graph? Choose();

    protected sealed override void OnExecute()
    {
        // What the last one left behind.
        OnGraphEnd();
        Take(Choose());
        if (Tasks.Length > 0)
            base.OnExecute();
        else
            EndAction(false);
    }
}
