using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl.Particles;

/// <summary>The particles of one step: there while the step lasts, and gone with it, however it ends.</summary>
internal sealed class ParticleInstanceProxy
{
    private readonly SceneObject _template;
    private readonly SceneObject _parent;
    private readonly Tween _tween;
    private SceneObject? _instance;

    public ParticleInstanceProxy(SceneObject template, SceneObject parent, Tween tween)
    {
        _template = template;
        _parent = parent;
        _tween = tween;
        tween.Killed += DestroyObject;
    }

    public void InstantiateObject()
    {
        // A sequence that only jumps to its end leaves no particles behind.
        if (_instance is not null || _tween.Owner is SequenceWrapper { State: not TweenState.Playing })
            return;
        _instance = ParticleTweenPool.Instance is { } pool ? pool.Instantiate(_template, _parent) : _template.Create(_parent);
    }

    public void DestroyObject()
    {
        if (_instance is not { } instance)
            return;
        _instance = null;
        if (ParticleTweenPool.Instance is { } pool)
            pool.Destroy(instance);
        else
            instance.Destroy();
    }
}
