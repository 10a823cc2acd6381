using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.Sound.Impl;

namespace Orvat.HollinOfUsko.Welcome;

/// <summary>Plays until the player goes in.</summary>
public sealed class LoadingScreenMusicPlayer : FrameworkBehaviour<ISound>
{
    [Authored] private MusicData _musicTrack = null!;
    [Authored] private Button _playButton = null!;

    [Inject] private ISound _soundPlayer = null!;

    protected override void OnStart()
    {
        _soundPlayer.PlayMusic(_musicTrack);
        _playButton.Clicked += Stop;
    }

    protected override void OnDestroy() => Stop();

    private void Stop() => _soundPlayer?.StopMusic(_musicTrack);
}
