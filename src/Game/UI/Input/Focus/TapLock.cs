using Engine.UI;
using Orvat.Framework.Gui;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>While its object has the focus, nothing else feels a tap.</summary>
public sealed class TapLock : Component, IFocused
{
    public event Action<IFocused>? OnComponentDisabled;

    public SceneObject FocusObject => SceneObject;

    public bool OuterPressed(PointerEvent pointerEvent) => false;

    public bool OuterReleased(PointerEvent pointerEvent) => false;

    protected override void OnDestroy() => OnComponentDisabled?.Invoke(this);
}
