using Orvat.DeveVudodad.Sound;
using R3;

namespace Orvat.Framework.Sound.Impl;

/// <summary>Plays nothing, for scenes that are tried out by themselves.</summary>
public sealed class SoundModuleMock : ISound
{
    private readonly ReactiveProperty<bool> _isSoundEnabled = new();
    private readonly ReactiveProperty<bool> _isMusicEnabled = new();

    public ReadOnlyReactiveProperty<bool> IsSoundEnabled => _isSoundEnabled;

    public ReadOnlyReactiveProperty<bool> IsMusicEnabled => _isMusicEnabled;

    public bool HaveAllBanksLoaded => true;

    public bool IsSoundPlaingBlocked { get; set; }

    public bool IsMuted { get; set; }

    public Dictionary<Guid, IGuidMusicData> MusicData { get; } = [];

    public void ToggleSound()
    {
    }

    public void ToggleMusic()
    {
    }

    public void PlaySound(ISoundData? soundKey, Transform? soundSource = null)
    {
        if (soundKey is SoundData sound)
            Log.Info($"Sound playback [{sound.Guid}] was skipped by the Mock of a sound module");
    }

    public void StopSound(ISoundData? soundData, bool useFade = false)
    {
    }

    public void PlayAmbientSound(ISoundData? soundKey, Transform? soundSource = null)
    {
    }

    public void StopAmbientSound(ISoundData? soundKey, bool useFade = false)
    {
    }

    public void LockAmbientSound(ISoundData? soundKey)
    {
    }

    public void UnLockAmbientSound(ISoundData? soundKey)
    {
    }

    public void PlayMusic(IMusicData? data, float? volume = null)
    {
    }

    public void StopMusic(IMusicData? data, float? fade = null, bool? isForceDestroy = null, Action? callback = null)
    {
    }

    public void GetVolume(Guid key, out float volume, out float finalvolume) => volume = finalvolume = 0;

    public Task InitializeBanksAsync() => Task.CompletedTask;
}
