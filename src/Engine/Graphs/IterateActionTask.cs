using System.Collections;

namespace Engine.Graphs;

/// <summary>
/// Does its task once for each thing in a list, as the list is in the beginning, and ends as it did for the last one. Fails where there is nothing.
/// </summary>
public sealed class IterateActionTask : CompositeActionTask
{
    private readonly Queue<object> _left = [];

    /// <summary>The variable that has the list.</summary>
    public string TargetList { get; init; } = "";

    /// <summary>The variable that the task finds each thing in.</summary>
    public string Current { get; init; } = "";

    public int MaxIteration { get; init; } = int.MaxValue;

    protected override void OnExecute()
    {
        _left.Clear();
        if (Blackboard.TryGet<IEnumerable>(TargetList, out var list))
            foreach (var thing in list.Cast<object>().Take(MaxIteration))
                _left.Enqueue(thing);
        GoOn(false);
    }

    protected override void OnUpdate() => GoOn(Continue(Tasks[0]));

    private void GoOn(bool? result)
    {
        while (result is { } isSuccess)
        {
            // What has gone meanwhile is left out.
            while (_left.TryPeek(out var next) && !next.Exists())
                _left.Dequeue();
            if (_left.Count == 0)
            {
                EndAction(isSuccess);
                return;
            }
            Blackboard.Set(Current, _left.Dequeue());
            result = Begin(Tasks[0]);
        }
    }
}
