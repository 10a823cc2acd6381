namespace Engine.Graphs;

/// <summary>Answers its graph yes or no, each time it is asked between being enabled and disabled.</summary>
public abstract class ConditionTask : GraphTask
{
    /// <summary>Turns the answer round.</summary>
    public bool IsInverted { get; set; }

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
