namespace Engine.Animation;

/// <summary>One entry in one run of a timeline.</summary>
public abstract class TimelineAction
{
    /// <summary>Called each frame between start and end with the seconds since the entry's start, and once with its full length.</summary>
    public abstract void Apply(float time);

    public virtual void Begin()
    {
    }

    public virtual void End()
    {
    }
}
