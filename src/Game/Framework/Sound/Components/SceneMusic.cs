using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Sound.Impl;

/// <summary>The music of a scene.</summary>
public sealed class SceneMusic : FrameworkBehaviour<ISound>
{
    [Authored] private MusicData? _musicData = null;

    [Inject] private ISound _module = null!;

    protected override void OnStart() => _module.PlayMusic(_musicData);

    protected override void OnDestroy() => _module?.StopMusic(_musicData);
}

/// <summary>Turns a track down when its scene begins.</summary>
public sealed class SceneMusicDisable : FrameworkBehaviour<SoundModule>
{
    [Authored] private MusicData? _musicData = null;

    /// <summary>How loud it stays, from 0 to 1.</summary>
    [Authored] private float _musicFade = 0;

    [Inject] private SoundModule _module = null!;

    protected override void OnStart() => _module.StopMusic(_musicData, _musicFade);
}
