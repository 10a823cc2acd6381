/*
 * Pairs a number with a sound through authored fields; the sound is null until one is set.
 */
using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;

/// <summary>A sound for a number.</summary>
public struct NumberedSound()
{
    [Authored] private int _number = 0;
    [Authored] private ISoundData? _sound = null;

    public int Number => _number;

    public ISoundData? Sound => _sound;
}
