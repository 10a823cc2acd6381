using Engine.Reactive;
using Orvat.DeveVudodad.Sound;
using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Lets the particles beside it be heard when they come and go, once a frame however many there are.</summary>
public sealed class ParticleSoundSystem : FrameworkBehaviour<ISound>
{
    [Inject] private ISound _soundModule = null!;

    [Authored] private ISoundData? _particleBirthSound = null;
    [Authored] private ISoundData? _particleDeathSound = null;

    private int _currentNumberOfParticles;
    private IDisposable? _subscription;

    protected override void OnEnable() =>
        _subscription = SceneObject.RequireComponent<Particles>().Watch(particles => particles.Count).Subscribe(OnCountChanged);

    protected override void OnDisable() => _subscription?.Dispose();

    private void OnCountChanged(int count)
    {
        if (count < _currentNumberOfParticles)
            _soundModule.PlaySound(_particleDeathSound);
        else if (count > _currentNumberOfParticles)
            _soundModule.PlaySound(_particleBirthSound);
        _currentNumberOfParticles = count;
    }
}
