namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>Starts and ends a set of looping particles.</summary>
public sealed class ParticleSystemsEmittingPlayer : Component
{
    [Authored] private List<Particles> _loopedParticleSystems = [];

    public void PlayEmittingForParticleSystems() => throw new NotImplementedException();

    public void StopEmittingForParticleSystems() => throw new NotImplementedException();
}
