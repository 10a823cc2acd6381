using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Settings;
using R3;

namespace Orvat.Framework.Sound.Impl;

/// <summary>Makes instances of sound events. An unknown event is an error.</summary>
public interface ISoundManager
{
    SoundInstance CreateInstance(string path);

    SoundInstance CreateInstance(Guid guid);
}

/// <summary>What the player wants to hear.</summary>
public interface ISoundSettings : ISettingsPart
{
    ReactiveProperty<bool> IsSoundEnabled { get; }

    ReactiveProperty<bool> IsMusicEnabled { get; }
}

public interface IGuidMusicData : IMusicData
{
    /// <summary>The id of the track's event.</summary>
    Guid Guid { get; }
}
