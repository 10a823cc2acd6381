using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>
/// An entry that animates one property of a component on the target. What a kind of entry adds to its property,
/// such as a limit or a way of moving, it overrides.
/// </summary>
public abstract class PropertyTweenData<TComponent, T>(string label, Func<TComponent, T> getter, Action<TComponent, T> setter)
    : EasedPointsData<T>
    where TComponent : Component
    where T : struct
{
    public override string Label => label;

    protected Func<TComponent, T> Getter => getter;

    protected Action<TComponent, T> Setter => setter;

    public override ITween CreateTween(Transform target)
    {
        if (!target.Exists())
            return new EmptyTween();
        if (target.GetComponent<TComponent>() is not { } component)
        {
            Log.Error(Missing(target));
            return new EmptyTween();
        }
        if (FindObstacle(component) is { } obstacle)
        {
            Log.Warning($"Scene object {target.SceneObject.Name} {obstacle}");
            return new EmptyTween();
        }
        return new PointsTweenWrapper<T>(
            GetValueWrappers(),
            IsDependent,
            Ease,
            EaseCurve,
            () => Getter(component),
            value => Setter(component, value),
            GetDurationData().GetValue,
            (end, seconds) => CreateStepTween(component, Limit(component, end), seconds));
    }

    public sealed override Tween CreateLibraryTween(Transform target, Duration duration)
    {
        if (!HasSequenceForm)
            throw new NotSupportedException($"{GetType().Name} plays only step by step");
        var component = target.GetComponent<TComponent>() ?? throw new InvalidOperationException(Missing(target));
        return CreateSequenceTween(component, duration.Seconds);
    }

    /// <summary>Why the component's property cannot be animated as it is; none when it can.</summary>
    protected virtual string? FindObstacle(TComponent component) => null;

    protected virtual T Limit(TComponent component, T end) => end;

    /// <summary>For a step, which is made when it starts and so knows its end.</summary>
    protected virtual Tween CreateStepTween(TComponent component, T end, float seconds) => CreatePropertyTween(component, end, seconds);

    /// <summary>For a sequence, which is made long before the entry starts, so the points are resolved only then.</summary>
    protected virtual Tween CreateSequenceTween(TComponent component, float seconds) =>
        CreatePropertyTween(component, default, seconds).UpdateTweenOnPlay(Points);

    protected ValueTween<T> CreatePropertyTween(TComponent component, T end, float seconds)
    {
        var tween = PropertyTween.Create(() => Getter(component), value => Setter(component, value), end, seconds);
        tween.Target = component;
        return tween;
    }

    private static string Missing(Transform target) =>
        $"Scene object {target.SceneObject.Name} does not contain {typeof(TComponent).Name}!";
}
