namespace Orvat.HollinOfUsko.TapToSound.Impl;

/// <summary>Offers to switch the sound on.</summary>
public interface ITapToSoundSave
{
    int ConsecutivelyIgnoredTapToSoundViewsCount { get; set; }

    /// <summary>How many of the next occasions to leave out.</summary>
    int TapToSoundViewsToDisable { get; set; }
}
