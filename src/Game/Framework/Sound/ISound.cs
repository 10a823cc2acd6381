using Orvat.Framework;
using R3;

namespace Orvat.DeveVudodad.Sound;

/// <summary>Plays everything that is heard. Where nothing is named, nothing is played.</summary>
public interface ISound : IModule
{
    ReadOnlyReactiveProperty<bool> IsSoundEnabled { get; }

    ReadOnlyReactiveProperty<bool> IsMusicEnabled { get; }

    bool HaveAllBanksLoaded { get; }

    /// <summary>While true, <see cref="PlaySound"/> does nothing.</summary>
    bool IsSoundPlaingBlocked { get; set; }

    /// <summary>While true, neither music nor what belongs to a place is heard. Buttons still answer.</summary>
    bool IsMuted { get; set; }

    void ToggleSound();

    void ToggleMusic();

    /// <summary>Plays a sound once, at the place of its source if there is one.</summary>
    void PlaySound(ISoundData? soundKey, Transform? soundSource = null);

    void StopSound(ISoundData? soundData, bool useFade = false);

    /// <summary>Begins a sound that lasts until it is stopped. Each is heard once, however often it is asked for.</summary>
    void PlayAmbientSound(ISoundData? soundKey, Transform? soundSource = null);

    void StopAmbientSound(ISoundData? soundKey, bool useFade = false);

    /// <summary>Refuses later starts of an ambient sound; one that runs goes on.</summary>
    void LockAmbientSound(ISoundData? soundKey);

    void UnLockAmbientSound(ISoundData? soundKey);

    /// <summary>Plays a track; one that fades in ends at <paramref name="volume"/>, or else at its own final volume.</summary>
    void PlayMusic(IMusicData? data, float? volume = null);

    /// <summary>
    /// Stops a track as its data says: it fades to <paramref name="fade"/> or its fade point, or is ended, or else plays on,
    /// and then the callback is not called.
    /// </summary>
    void StopMusic(IMusicData? data, float? fade = null, bool? isForceDestroy = null, Action? callback = null);

    Task InitializeBanksAsync();
}

/// <summary>Names a sound. What it is made of is known to the sound service alone.</summary>
public interface ISoundData;
