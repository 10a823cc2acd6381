using Engine.UI;
using Orvat.Framework.InputModule;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Closes its pop-up when the player presses beside it. What lies there gets the press all the same.</summary>
public sealed class PopUpFocus : FrameworkBehaviour<IInput>, IFocused
{
    [Inject] private IInput _inputModule = null!;

    public event Action<IFocused>? OnComponentDisabled;

    public SceneObject FocusObject => SceneObject;

    public bool OuterPressed(PointerEvent pointerEvent)
    {
        _inputModule.UnregisterFocusTarget(FocusObject);
        GetComponent<IView>()?.Hide();
        return true;
    }

    public bool OuterReleased(PointerEvent pointerEvent) => true;

    protected override void OnEnable() => _inputModule.RegisterFocusTarget(FocusObject);

    protected override void OnDisable() => OnComponentDisabled?.Invoke(this);
}
