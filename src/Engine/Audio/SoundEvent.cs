using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// A sound that consists of several, such as music whose drums come and go with a parameter. A <see cref="Sound"/> by itself serves as
/// an event too; this one says more about how it is heard.
/// </summary>
public sealed class SoundEvent : DataAsset
{
    private static readonly Dictionary<string, float> StopPlaces = [];

    public List<SoundEventLayer> Layers { get; set; } = [];

    /// <summary>How long it goes on when it may fade out.</summary>
    public float FadeSeconds { get; set; } = 0.5f;

    /// <summary>How far away a placed sound is still heard, in units of the world; 0 for everywhere alike.</summary>
    public float Reach { get; set; }

    /// <summary>By how many decibels music steps back while this is heard.</summary>
    public float MusicStepsBack { get; set; }

    /// <summary>By how many decibels effects step back that come in its first second.</summary>
    public float EffectsStepBack { get; set; }

    /// <summary>Whether it goes on where it stopped the last time, instead of from its beginning.</summary>
    public bool GoesOn { get; set; }

    /// <summary>Remembered by name, for nobody keeps the event itself while it is silent.</summary>
    internal float StoppedAt
    {
        get => StopPlaces.GetValueOrDefault(Id);
        set => StopPlaces[Id] = value;
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(StopPlaces.Clear);
}
