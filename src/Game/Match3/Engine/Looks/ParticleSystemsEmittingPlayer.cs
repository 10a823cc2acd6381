namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>Starts and ends a set of looping particles.</summary>
public sealed class ParticleSystemsEmittingPlayer : Component
{
    [Authored] private List<Particles> _loopedParticleSystems = [];

    public void PlayEmittingForParticleSystems() => _loopedParticleSystems.ForEach(particles => particles.Play());

    public void StopEmittingForParticleSystems() => _loopedParticleSystems.ForEach(particles => particles.StopEmission());
}
