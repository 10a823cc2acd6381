using Engine.Graphs;
using Orvat.Framework.Sound.Impl;

namespace Orvat.DeveVudodad.CutScenes.Tasks;

/// <summary>Lets a sound be heard once.</summary>
public sealed class SoundEvent : ActionTask
{
    public SoundData? SoundData { get; init; }

    protected override void OnExecute()
    {
        RequireAgent<SoundController>().PlaySoundEvent(SoundData!);
        EndAction();
    }
}

public enum AmbientEventAction
{
    Play = 0,
    Stop = 1,
    Lock = 2,
    Unlock = 3,
}

/// <summary>Begins or ends a sound that goes on and on, or forbids it for a while.</summary>
public sealed class AmbientSoundEvent : ActionTask
{
    public AmbientEventAction AmbientEvent { get; init; }

    public SoundData? SoundData { get; init; }

    protected override void OnExecute()
    {
        var sounds = RequireAgent<SoundController>();
        Action<SoundData> change = AmbientEvent switch
        {
            AmbientEventAction.Stop => sounds.StopAmbientSound,
            AmbientEventAction.Lock => sounds.LockAmbientSound,
            AmbientEventAction.Unlock => sounds.UnLockAmbientSound,
            _ => sounds.PlayAmbientSound,
        };
        change(SoundData!);
        EndAction();
    }
}

public enum MusicEventAction
{
    StopAndSaveSceneMusics = 0,
    Play = 1,
    Stop = 2,
    StopFade = 3,
    RestoreSceneMusic = 4,
    Clean = 5,
}

/// <summary>Puts the scene's music away, plays other music, and brings the scene's music back.</summary>
public sealed class MusicEvent : ActionTask
{
    [Authored] private float _musicFade = 0;
    [Authored] private bool _destroyMusic = false;

    public MusicEventAction Action { get; init; }

    public MusicData? MusicData { get; init; }

    protected override void OnExecute()
    {
        var music = RequireAgent<MusicController>();
        switch (Action)
        {
            case MusicEventAction.StopAndSaveSceneMusics:
                music.CacheMusicInstances();
                music.StopCurrentMusicTracks();
                break;
            case MusicEventAction.Play:
                music.PlayMusicEvent(MusicData!);
                break;
            case MusicEventAction.Stop:
                music.StopMusicEvent(MusicData!);
                break;
            case MusicEventAction.StopFade:
                music.StopMusicEvent(MusicData!, _musicFade, _destroyMusic);
                break;
            case MusicEventAction.RestoreSceneMusic:
                music.StartCurrentMusicTracks();
                music.CleanCache();
                break;
            case MusicEventAction.Clean:
                music.CleanMusic();
                break;
        }
        EndAction();
    }
}

/// <summary>Changes how the music sounds that plays already.</summary>
public sealed class AdaptiveMusicEvent : ActionTask
{
    public MusicData? MusicData { get; init; }

    protected override void OnExecute()
    {
        RequireAgent<MusicController>().MusicEffectEvent(MusicData!);
        EndAction();
    }
}
