using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.StoryPoints;

/// <summary>What is heard during levels.</summary>
public sealed class M3MusicData : DataAsset
{
    [Authored] private IMusicData? _music = null;
    [Authored] private ISoundData? _ambientSound = null;

    public IMusicData? Music => _music;

    public ISoundData? AmbientSound => _ambientSound;
}
