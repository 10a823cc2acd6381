using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Lets animations be heard.</summary>
public sealed class PlaySoundOnAnimation : FrameworkBehaviour<ISound>
{
    [Inject] private ISound _soundPlayer = null!;

    public void PlaySound(ISoundData? sound) => _soundPlayer.PlaySound(sound);
}
