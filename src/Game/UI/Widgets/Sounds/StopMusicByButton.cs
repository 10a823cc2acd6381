using Engine.UI;
using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Lets the button beside it end a track or make it softer.</summary>
public sealed class StopMusicByButton : FrameworkBehaviour<ISound>
{
    [Inject] private ISound _soundPlayer = null!;

    [Authored] private IMusicData? _musicTrack = null;

    /// <summary>The volume to which the track fades.</summary>
    [Authored] private float _musicFade = 0;
    [Authored] private bool _destroyMusic = false;

    private Button _button = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _button = SceneObject.RequireComponent<Button>();
    }

    protected override void OnEnable() => _button.Clicked += StopMusic;

    protected override void OnDisable() => _button.Clicked -= StopMusic;

    private void StopMusic()
    {
        if (_musicTrack is not null)
            _soundPlayer.StopMusic(_musicTrack, _musicFade, _destroyMusic);
    }
}
