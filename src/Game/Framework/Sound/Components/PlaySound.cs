using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Sound.Impl;

/// <summary>A sound that lasts as long as its object is active.</summary>
public sealed class PlaySound : FrameworkBehaviour<ISound>
{
    [Authored] private SoundData? _sound = null;
    [Authored] private bool _soundFade = false;

    [Inject] private ISound _soundPlayer = null!;

    protected override void OnEnable() => _soundPlayer.PlayAmbientSound(_sound);

    protected override void OnDisable() => _soundPlayer.StopAmbientSound(_sound, _soundFade);
}
