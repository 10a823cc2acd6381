using Engine.Graphs;

namespace Orvat.Framework.Graphs;

/// <summary>
/// A condition that needs services, first of all <typeparamref name="T"/>. It gets them from the scene whose graph asks, or else
/// from the framework's container.
/// </summary>
public abstract class FrameworkConditionTask<T> : ConditionTask
{
    [Inject]
    public Container? Container { get; set; }

    protected override void OnInit()
    {
        if (Container is null)
            TaskServices.Inject<T>(this);
    }
}

/// <summary>A condition about a component of the object whose graph asks.</summary>
public abstract class FrameworkConditionTask<T, TAgent> : FrameworkConditionTask<T> where TAgent : class
{
    protected new TAgent? Agent => base.Agent?.GetComponent<TAgent>();
}
