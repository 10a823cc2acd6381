using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Sound.Impl;

/// <summary>A sound that lasts as long as its object, the same everywhere.</summary>
public class AmbientSound : FrameworkBehaviour<ISound>
{
    [Authored] private SoundData? _soundData = null;
    [Authored] private bool _soundFade = false;

    [Inject] private ISound _module = null!;

    /// <summary>Where the sound comes from; none for everywhere.</summary>
    protected virtual Transform? Source => null;

    protected override void OnStart() => _module.PlayAmbientSound(_soundData, Source);

    protected override void OnDestroy() => _module?.StopAmbientSound(_soundData, _soundFade);
}

/// <summary>A sound that lasts as long as its object and comes from there.</summary>
public sealed class AmbientSound3D : AmbientSound
{
    protected override Transform Source => Transform;
}
