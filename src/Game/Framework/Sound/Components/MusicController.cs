using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Sound.Impl;

/// <summary>Music for the graphs of stories, which can put away what plays and bring it back.</summary>
public sealed class MusicController : FrameworkBehaviour<SoundModule>
{
    private readonly List<MusicCache> _musicCache = [];
    private readonly HashSet<IMusicData> _played = [];

    /// <summary>Levels that are played alone are silent.</summary>
    [Inject(Optional = true)] private SoundModule? _module = null;

    private IEnumerable<KeyValuePair<Guid, IGuidMusicData>> Tracks => _module?.MusicData ?? Enumerable.Empty<KeyValuePair<Guid, IGuidMusicData>>();

    public void PlayMusicEvent(IMusicData data)
    {
        _played.Add(data);
        _module?.PlayMusic(data);
    }

    public void StopMusicEvent(IMusicData data) => _module?.StopMusic(data);

    public void StopMusicEvent(IMusicData data, float volume, bool isForceDestroy) => _module?.StopMusic(data, volume, isForceDestroy);

    public void MusicEffectEvent(IMusicData data) => _module?.ChangeEffect(data);

    /// <summary>Remembers what plays, and how loud.</summary>
    public void CacheMusicInstances()
    {
        foreach (var (guid, data) in Tracks)
        {
            _module!.GetVolume(guid, out var volume, out var finalVolume);
            _musicCache.Add(new MusicCache(data, volume, finalVolume));
        }
    }

    /// <summary>Ends all tracks, each with its own fade.</summary>
    public void StopCurrentMusicTracks()
    {
        foreach (var (guid, data) in Tracks)
            _module!.StopMusic(new TutorialMusicData
            {
                Guid = guid,
                CurrentVolume = data.CurrentVolume,
                DestroyMusic = true,
                Fade = data.Fade,
                FadePoint = data.FadePoint,
                Time = data.Time,
            });
    }

    /// <summary>Brings back what was remembered.</summary>
    public void StartCurrentMusicTracks()
    {
        foreach (var track in _musicCache)
            _module?.PlayMusic(track.MusicData, track.Volume);
    }

    public void CleanCache() => _musicCache.Clear();

    public void CleanMusic() => _module?.CleanMusic();

    /// <summary>Whoever leaves in the middle of a story leaves its music there.</summary>
    protected override void OnDestroy()
    {
        foreach (var data in _played)
            _module?.StopMusic(data);
    }
}
