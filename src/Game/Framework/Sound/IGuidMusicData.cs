using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Sound.Impl;

public interface IGuidMusicData : IMusicData
{
    /// <summary>The id of the track's event.</summary>
    Guid Guid { get; }
}
