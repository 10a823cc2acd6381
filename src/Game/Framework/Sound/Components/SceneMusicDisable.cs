namespace Orvat.Framework.Sound.Impl;

/// <summary>Turns a track down when its scene begins.</summary>
public sealed class SceneMusicDisable : FrameworkBehaviour<SoundModule>
{
    [Authored] private MusicData? _musicData = null;
    [Authored] private float _musicFade = 0;

    [Inject] private SoundModule _module = null!;

    protected override void OnStart() => _module.StopMusic(_musicData, _musicFade);
}
