using Orvat.DeveVudodad.Sound;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>What is heard at a place, whoever plays there and why: crickets at night, waves at the shore.</summary>
public sealed class PlaceSounds : Component
{
    [Authored] private IMusicData? _music = null;
    [Authored] private ISoundData? _air = null;

    public IMusicData? Music => _music;

    public ISoundData? Air => _air;
}
