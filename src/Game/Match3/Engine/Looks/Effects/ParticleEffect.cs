using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>An effect of particles that lasts a set time.</summary>
public class ParticleEffect : IEffect
{
    [Authored] private ISoundData? _destroyingSound = null;

    /// <summary>Particles that still fly from the last time begin anew as well.</summary>
    [Authored] private bool _useCommonRandomSeedAlways = false;

    [Authored] private SceneObject? _waveOriginal = null;

    /// <summary>0 leaves the usual duration.</summary>
    [Authored] private float _forceDuration = 0;

    [Authored] private float _duration = 0;
    [Authored] private List<Particles> _particleSystems = [];

    /// <summary>Left out where flashes would follow each other too fast.</summary>
    [Authored] private Particles? _flash = null;
    private SceneObject? _wave;
    private IDisposable? _lifeTimer;
    private bool _isComplete;

    public override void Launch()
    {
        base.Launch();
        SoundModule.PlaySound(_destroyingSound);
        var seed = Randomness.Looks.Range(1, int.MaxValue);
        foreach (var particles in ExistingParticles())
        {
            if (particles.IsPlaying && !_useCommonRandomSeedAlways)
                continue;
            if (particles.IsPlaying)
                particles.Stop();
            particles.Seed = seed;
            particles.Play();
        }
        if (_flash is null || FlashPace.TryTakeTurn())
            _flash?.Play();
        else
            _wave?.SetActive(false, "another one has just run over the board");
        _lifeTimer?.Dispose();
        _lifeTimer = GameTimer.After(_forceDuration > 0 ? _forceDuration : _duration, Complete, owner: this);
    }

    public override bool IsComplete() => _isComplete;

    public override void Stop()
    {
        _lifeTimer?.Dispose();
        _lifeTimer = null;
        foreach (var particles in ExistingParticles())
            if (particles.IsPlaying)
                particles.Stop();
        base.Stop();
    }

    public void PlayEmittingForParticleSystems() => _particleSystems.ForEach(particles => particles.Play());

    public void StopEmittingForParticleSystems() => _particleSystems.ForEach(particles => particles.StopEmission());

    protected override void Complete()
    {
        _isComplete = true;
        base.Complete();
    }

    protected override void OnEnable() => _wave = _waveOriginal?.Create(SceneObject);

    protected override void OnDisable()
    {
        _wave.OrNone()?.Destroy();
        _wave = null;
    }

    protected override void OnKill()
    {
        _isComplete = false;
        base.OnKill();
    }

    private IEnumerable<Particles> ExistingParticles()
    {
        foreach (var particles in _particleSystems)
        {
            if (particles.Exists())
                yield return particles;
            else
                Log.Exception(new InvalidOperationException(
                    $"#ParticleEffect# One of particle systems is null in {SceneObject.Name}"));
        }
    }
}
