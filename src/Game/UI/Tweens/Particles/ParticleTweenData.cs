using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl.Particles;

/// <summary>Shows particles below the target for a while.</summary>
public sealed class ParticleTweenData : TweenData
{
    [Authored] private Engine.Particles? _particles = null;

    public override ITween CreateTween(Transform target) => new ParticleTween(target, _particles, GetDurationData(), IsDependent);

    public override Tween CreateLibraryTween(Transform target, Duration duration)
    {
        var step = new TweenGroup();
        if (_particles is null)
        {
            Log.Error($"The particle step for {target.SceneObject.Name} has no particles");
            return step;
        }
        var instance = new ParticleInstanceProxy(_particles.SceneObject, target.SceneObject, step);
        step.AppendCallback(instance.InstantiateObject);
        if (duration.Seconds > 0)
            step.AppendInterval(duration.Seconds);
        step.AppendCallback(instance.DestroyObject);
        return step;
    }
}
