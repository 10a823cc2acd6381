using Engine.UI;
using Orvat.Framework.Gui;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>Stands for an object that took the focus without a component of its own for it.</summary>
public class DefaultFocused : Component, IFocused
{
    public event Action<IFocused>? OnComponentDisabled;

    public SceneObject FocusObject => SceneObject;

    public virtual bool OuterPressed(PointerEvent pointerEvent) => true;

    public virtual bool OuterReleased(PointerEvent pointerEvent) => true;

    protected override void OnDestroy() => OnComponentDisabled?.Invoke(this);
}
