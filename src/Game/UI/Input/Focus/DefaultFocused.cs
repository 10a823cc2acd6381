using Engine.UI;
using Orvat.Framework.Gui;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>Stands for an object that took the focus without a component of its own for it.</summary>
public sealed class DefaultFocused : Component, IFocused
{
    public event Action<IFocused>? OnComponentDisabled;

    public SceneObject FocusObject => SceneObject;

    public bool OuterPressed(PointerEvent pointerEvent) => true;

    public bool OuterReleased(PointerEvent pointerEvent) => true;

    protected override void OnDestroy() => OnComponentDisabled?.Invoke(this);
}
