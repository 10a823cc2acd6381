namespace Engine;

/// <summary>A sound among those of an event.</summary>
public sealed class SoundEventLayer
{
    public Sound? Sound { get; set; }

    public float Volume { get; set; } = 1;

    /// <summary>The parameter that <see cref="VolumeCurve"/> follows, if any.</summary>
    public string Parameter { get; set; } = "";

    public Curve VolumeCurve { get; set; } = Curve.Linear;
}
