using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.Ads;

/// <inheritdoc/>
/// <remarks>What the player wants to hear stays as it is set.</remarks>
public sealed class MuteSoundOnAds(ISound sound) : IMuteSoundOnAds
{
    public void MuteSound() => sound.IsMuted = true;

    public void UnMuteSound() => sound.IsMuted = false;
}
