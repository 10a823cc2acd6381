using Engine.UI;
using Orvat.Framework.Gui;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>Has the focus while nothing else wants it, so that fingers on empty ground reach the camera.</summary>
public class CameraFocused : FrameworkBehaviour<IInput>, IFocused
{
    [Inject] private IInput _module = null!;

    public event Action<IFocused>? OnComponentDisabled;

    public SceneObject FocusObject => SceneObject;

    public bool OuterPressed(PointerEvent pointerEvent) => true;

    public bool OuterReleased(PointerEvent pointerEvent) => true;

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is not null)
            _module.RegisterFocusTarget(this);
    }

    protected override void OnDestroy() => OnComponentDisabled?.Invoke(this);
}
