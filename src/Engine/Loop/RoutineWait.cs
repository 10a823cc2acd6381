namespace Engine;

/// <summary>What a routine yields to go on later. One object may be yielded often: it begins anew each time.</summary>
public abstract class RoutineWait
{
    /// <summary>True where even a wait that is over at once lasts until the next frame.</summary>
    public virtual bool CostsFrame => false;

    /// <summary>Called at each yield.</summary>
    public virtual void Begin()
    {
    }

    /// <summary>Tested at the yield, unless the wait costs a frame, and then once a frame.</summary>
    public abstract bool IsOver { get; }
}
