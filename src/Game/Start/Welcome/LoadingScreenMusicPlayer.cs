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

    /// <summary>How loud it is when it ends.</summary>
    [Authored] private float _musicFade = 0;

    /// <summary>It begins anew the next time, and not where it stopped.</summary>
    [Authored] private bool _destroyMusic = true;

    [Inject] private ISound _soundPlayer = null!;

    protected override void OnStart()
    {
        _soundPlayer.PlayMusic(_musicTrack);
        _playButton.Clicked += Stop;
    }

    protected override void OnDestroy() => Stop();

    private void Stop() => _soundPlayer?.StopMusic(_musicTrack, _musicFade, _destroyMusic);
}
