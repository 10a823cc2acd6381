using Engine.Graphs;

namespace Orvat.Framework.Graphs;

/// <summary>An action that needs services, which it gets as a <see cref="FrameworkConditionTask{T}"/> does.</summary>
public abstract class FrameworkActionTask<T> : ActionTask
{
    [Inject]
    public Container? Container { get; set; }

    protected override void OnInit()
    {
        if (Container is null)
            TaskServices.Inject<T>(this);
    }
}
