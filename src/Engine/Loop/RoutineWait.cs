namespace Engine;

/// <summary>What a routine yields to go on later. One object may be yielded often: it begins anew each time.</summary>
public abstract class RoutineWait
{
    /// <summary>Called at each yield.</summary>
    public virtual void Begin()
    {
    }

    /// <summary>Tested at the yield and then once a frame.</summary>
    public abstract bool IsOver { get; }
}
