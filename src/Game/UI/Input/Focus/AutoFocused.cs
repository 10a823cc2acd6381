using Engine.UI;
using Orvat.Framework.Gui;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>Takes the focus each time it is enabled.</summary>
public sealed class AutoFocused : FrameworkBehaviour<IInput>, IFocused
{
    [Inject] private IInput _module = null!;

    public event Action<IFocused>? OnComponentDisabled;

    public SceneObject FocusObject => SceneObject;

    public bool OuterPressed(PointerEvent pointerEvent) => true;

    public bool OuterReleased(PointerEvent pointerEvent) => true;

    protected override void OnEnable() => _module.RegisterFocusTarget(SceneObject);

    protected override void OnDisable() => OnComponentDisabled?.Invoke(this);
}
