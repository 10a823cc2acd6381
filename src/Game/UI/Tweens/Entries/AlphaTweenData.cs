namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Fades a component; steps keep to what can be seen.</summary>
public abstract class AlphaTweenData<TComponent>(string label, Func<TComponent, Color> getter, Action<TComponent, Color> setter)
    : PropertyTweenData<TComponent, float>(
        label, component => getter(component).A, (component, value) => setter(component, getter(component).WithAlpha(value)))
    where TComponent : Component
{
    protected override float Limit(TComponent component, float end) => Math.Clamp(end, 0, 1);
}
