using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Sound.Impl;

/// <summary>Sounds for the graphs of stories.</summary>
public sealed class SoundController : FrameworkBehaviour<ISound>
{
    [Inject] private ISound _module = null!;

    public void PlaySoundEvent(SoundData data) => _module.PlaySound(data);

    public void PlayAmbientSound(SoundData data) => _module.PlayAmbientSound(data);

    public void StopAmbientSound(SoundData data) => _module.StopAmbientSound(data, false);

    public void LockAmbientSound(SoundData data) => _module.LockAmbientSound(data);

    public void UnLockAmbientSound(SoundData data) => _module.UnLockAmbientSound(data);
}
