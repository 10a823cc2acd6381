/*
 * Registers its object as a focus target while enabled and answers for taps outside it.
 * IsOuterTapAvailable governs both tap methods, and the event comes on release, not on press.
 */
using Engine.UI;
using Orvat.Framework.InputModule;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Gives its view the input focus while the view is active.</summary>
public class GuiFocus : FrameworkBehaviour<IInput>, IFocused, IOuterTapAvailableChecker
{
    [Inject] private IInput _inputModule = null!;

    /// <summary>
    /// Raised when the component is destroyed; disabling only unregisters the target.
    /// </summary>
    public event Action<IFocused>? OnComponentDisabled;

    public event Action? OnOuterReleased;

    public SceneObject FocusObject => SceneObject;

    /// <summary>True again each time the view comes back.</summary>
    public bool IsOuterTapAvailable { get; set; } = true;

    public bool OuterPressed(PointerEvent pointerEvent) => IsOuterTapAvailable;

    public virtual bool OuterReleased(PointerEvent pointerEvent)
    {
        if (IsOuterTapAvailable)
            OnOuterReleased?.Invoke();
        // Read again after the event, so a handler that changes the flag also changes the answer.
        return IsOuterTapAvailable;
    }

    protected override void OnEnable()
    {
        IsOuterTapAvailable = true;
        _inputModule.RegisterFocusTarget(FocusObject);
    }

    protected override void OnDisable() => _inputModule.UnregisterFocusTarget(FocusObject);

    protected override void OnDestroy() => OnComponentDisabled?.Invoke(this);
}
