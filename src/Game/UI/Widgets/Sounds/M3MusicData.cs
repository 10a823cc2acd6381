using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Gui.Impl;

/// <summary>What a level sounds like.</summary>
public sealed class M3MusicData
{
    [Authored]
    public IMusicData? MusicData { get; private set; }

    [Authored]
    public ISoundData? AmbientSoundData { get; private set; }
}
