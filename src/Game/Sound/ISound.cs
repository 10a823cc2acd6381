using Orvat.Framework;
using R3;

namespace Orvat.DeveVudodad.Sound;

/// <summary>Plays sounds. A missing sound is silence.</summary>
public interface ISound : IModule
{
    ReadOnlyReactiveProperty<bool> IsSoundEnabled { get; }

    ReadOnlyReactiveProperty<bool> IsMusicEnabled { get; }

    bool IsSoundPlaingBlocked { get; set; }

    void ToggleSound();

    void ToggleMusic();

    void PlaySound(ISoundData? soundKey, Transform? soundSource = null);

    void StopSound(ISoundData? soundData, bool useFade);

    void PlayAmbientSound(ISoundData? soundKey, Transform? soundSource = null);

    void StopAmbientSound(ISoundData? soundKey, bool useFade);
}
