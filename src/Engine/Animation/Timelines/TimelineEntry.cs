namespace Engine.Animation;

/// <summary>Something that a timeline does from one moment to another.</summary>
public abstract class TimelineEntry
{
    public float At { get; set; }

    /// <summary>The path of the object it concerns, from the player's object.</summary>
    public string Path { get; set; } = "";

    public abstract float Duration { get; }

    /// <summary>Whether it stays over when a looped timeline starts over.</summary>
    public virtual bool IsOncePerRun => false;

    /// <summary>Binds the entry to the player's tree; the state of one run belongs to the result.</summary>
    public abstract TimelineAction Bind(SceneObject target);
}
