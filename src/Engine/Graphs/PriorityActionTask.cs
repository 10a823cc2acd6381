namespace Engine.Graphs;

/// <summary>
/// Its tasks in the order of their importance: while one has something to do, those behind it wait, and go on afterwards. Each begins anew as soon
/// as it can, so this ends only with what is around it.
/// </summary>
public sealed class PriorityActionTask : CompositeActionTask
{
    protected override void OnExecute() => OnUpdate();

    protected override void OnUpdate()
    {
        foreach (var task in Tasks)
            if ((task is ActionTask { IsRunning: true } ? Continue(task) : Begin(task)) is null)
                return;
    }
}
