using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Sound.Impl;

/// <summary>A sound by the event that plays it.</summary>
public sealed class SoundData : DataAsset, ISoundData
{
    [Authored] private EventReference _eventReference = default;

    public Guid Guid => _eventReference.Guid;

    public string Sound => Guid.ToString();

    public override string ToString() => $"{Id}({Sound})";
}
