using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Closes its window when the player taps beside it.</summary>
public sealed class OuterTapFocus : GuiFocus
{
    /// <summary>A finger that moves further between press and release, in pixels, did not tap.</summary>
    private const float MaxPointerPositionsDiff = 15;

    [Authored] private bool _dontHideViewUntilVisible = false;

    /// <summary>Raised when a tap closed the window, even one that was let off until it is fully shown.</summary>
    public event Action? OnOuterTapClosed;

    public bool IsOuterTapForbidden { get; set; }

    public override bool OuterReleased(PointerEvent pointerEvent)
    {
        if (pointerEvent.DragTarget is not null
            || Vector2.Distance(pointerEvent.PressPosition, pointerEvent.Position) > MaxPointerPositionsDiff
            || IsOuterTapForbidden
            || pointerEvent.PressHit.Target.OrNone()?.GetComponentInParents<Hud>() is not null)
            return true;
        if (GetComponent<IView>() is IViewStateHolder { State.CurrentValue: var state } view
            && (!_dontHideViewUntilVisible || state == ViewState.Visible))
            ((IView)view).Hide();
        OnOuterTapClosed?.Invoke();
        return base.OuterReleased(pointerEvent);
    }
}
