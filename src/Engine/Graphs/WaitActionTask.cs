namespace Engine.Graphs;

/// <summary>Lets game time pass before the next task.</summary>
public sealed class WaitActionTask : ActionTask
{
    public TaskParameter<float> Seconds { get; init; } = new() { Value = 1 };

    protected override void OnExecute() => OnUpdate();

    protected override void OnUpdate()
    {
        if (ElapsedTime >= Seconds.Get(Blackboard))
            EndAction();
    }
}
