namespace Engine;

/// <summary>
/// A sound that consists of several, such as music whose drums come and go with a parameter. A <see cref="Sound"/> by itself serves as
/// an event too; this one says more about how it is heard.
/// </summary>
public sealed class SoundEvent : DataAsset
{
    public List<SoundEventLayer> Layers { get; set; } = [];

    /// <summary>How long it goes on when it may fade out.</summary>
    public float FadeSeconds { get; set; } = 0.5f;

    /// <summary>How far away a placed sound is still heard, in units of the world; 0 for everywhere alike.</summary>
    public float Reach { get; set; }

    /// <summary>By how many decibels music steps back while this is heard.</summary>
    public float MusicStepsBack { get; set; }

    /// <summary>Whether it goes on where it stopped the last time, instead of from its beginning.</summary>
    public bool GoesOn { get; set; }

    internal float StoppedAt { get; set; }
}
