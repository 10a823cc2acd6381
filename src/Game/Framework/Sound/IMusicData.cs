namespace Orvat.DeveVudodad.Sound;

/// <summary>A piece of music and how it comes and goes. Volumes go from 0 to 1, times are seconds.</summary>
public interface IMusicData
{
    /// <summary>Whether stopping the track ends it, so that it begins anew the next time.</summary>
    bool DestroyMusic { get; }

    bool Fade { get; }

    /// <summary>The volume at which a fade-in begins and a fade-out ends.</summary>
    float FadePoint { get; }

    float Time { get; }

    float CurrentVolume { get; }

    float FinalVolume { get; }

    /// <summary>The parameter of the event that an effect fade moves.</summary>
    string Effect { get; }

    float StartEffect { get; }

    float EndEffect { get; }

    float TimeEffect { get; }

    /// <summary>A track silences those of lower priority, and is not heard beside one of higher.</summary>
    int Priority { get; }

    /// <summary>Begins the effect fade whatever the parameter's present value is.</summary>
    bool ForceEffect { get; }
}

/// <summary>A track that is to come back, and how loud it was.</summary>
public readonly record struct MusicCache(IMusicData MusicData, float Volume, float FinalVolume);
