namespace Engine.Graphs;

/// <summary>Answers its graph yes or no, each time it is asked between being enabled and disabled.</summary>
public abstract class ConditionTask : GraphTask
{
    /// <summary>Turns the answer round.</summary>
    public bool IsInverted { get; set; }

    /// <summary>Whether it waits for something that is gone. A state that has no other way out ends its graph, so that nobody is held by it.</summary>
    public virtual bool IsHopeless => false;

    public void Enable() => OnEnable();

    public void Disable() => OnDisable();

    public bool Check() => OnCheck() != IsInverted;

    protected abstract bool OnCheck();

    protected virtual void OnEnable()
    {
    }

    protected virtual void OnDisable()
    {
    }
}
