using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Sound.Impl;

/// <summary>The music of a window: it puts the place's tune away and brings it back.</summary>
public sealed class MusicInterlude(SoundModule? sound)
{
    private IMusicData? _played;

    public void Begin(IMusicData? music)
    {
        End();
        if (sound?.PutMusicAwayFor(music) == true)
            _played = music;
    }

    public void End()
    {
        if (_played is null)
            return;
        sound!.BringMusicBack(_played);
        _played = null;
    }
}
