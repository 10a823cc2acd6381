/*
 * Keeps the authored settings of a particle effect: its particle systems, a sound, a wave object
 * and durations. It is also the base of BaseRocketsExplodeEffect, so a change to its launch,
 * completion or kill steps reaches the rocket explosions too.
 */
using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>An effect of particles that lasts a set time.</summary>
public class ParticleEffect : IEffect
{
    [Authored] private ISoundData? _destroyingSound = null;
    [Authored] private bool _useCommonRandomSeedAlways = false;
    [Authored] private SceneObject? _waveOriginal = null;

    /// <summary>0 leaves the usual duration.</summary>
    [Authored] private float _forceDuration = 0;

    [Authored] private float _duration = 0;
    /// <summary>
    /// Unlike the sound and the wave object it starts as an empty list and not as null, so a loop
    /// over it does nothing until systems are assigned.
    /// </summary>
    [Authored] private List<Particles> _particleSystems = [];

    public override void Launch() => throw new NotImplementedException();

    public override bool IsComplete() => throw new NotImplementedException();

    public override void Stop() => throw new NotImplementedException();

    protected override void Complete() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
