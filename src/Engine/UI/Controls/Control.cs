/*
 * Turns pointer, selection and key events into one visible state, and eases the drawn scale and
 * tint towards that state's look. The handlers mostly just set flags; State is worked out from
 * them whenever it is asked for. While the canvas draws, Apply compares State with the one last
 * shown and starts a transition where they differ. Arrow keys take another path: OnMove has
 * FindNeighbour rank the controls of the same canvas, then selects the winner and scrolls it into
 * view.
 */
namespace Engine.UI;

/// <summary>Something that answers fingers and keys, and gives way under them as its <see cref="ControlFeel"/> says.</summary>
public abstract class Control : Component, ICanvasLook,
    IPointerEnter, IPointerExit, IPointerDown, IPointerUp, ISelect, IDeselect, IMove
{
    private bool _isHovered;
    private bool _isPressed;

    /// <summary>None before it was first drawn: it appears in the state that it has.</summary>
    private ControlState? _shownState;
    /// <summary>
    /// The look at the moment of the last state change, from which the current transition starts.
    /// </summary>
    private (float Scale, Color Tint) _before;
    /// <summary>
    /// Negative infinity makes any transition count as long finished, so the first look appears at
    /// once.
    /// </summary>
    private double _changedAt = double.NegativeInfinity;

    /// <summary>Whether the control answers. Unlike <see cref="Component.Enabled"/> it also shows, and listeners stay.</summary>
    [Authored]
    public bool Interactable { get; set; } = true;

    [Authored]
    public ControlFeel? Feel { get; set; }

    /// <summary>True when neither the control nor a group above it was switched off.</summary>
    public bool IsInteractable => Interactable && IsRunning && CanvasGroup.IsInteractable(SceneObject);

    public bool IsSelected { get; private set; }

    /// <summary>
    /// The first match wins. A press shows only while the pointer is also over the control: sliding
    /// off lifts it, sliding back presses it again.
    /// </summary>
    public ControlState State =>
        !IsInteractable ? ControlState.Disabled
        : _isPressed && _isHovered ? ControlState.Pressed
        : IsSelected && EventSystem.IsSteeredByKeys ? ControlState.Selected
        : _isHovered ? ControlState.Hovered
        : ControlState.Normal;

    /// <summary>Whether a finger would find it, because nothing lies in front of its middle.</summary>
    public bool IsInReach =>
        IsInteractable && SceneObject.GetComponentInParents<Canvas>() is { } canvas
        && EventSystem.Raycast(canvas.WorldToScreen(Middle)).Target is { } target && target.GetComponentInParents<Control>() == this;

    private Vector3 Middle
    {
        get
        {
            var rect = (RectTransform)Transform;
            return rect.LocalToWorld(new Vector3(rect.Rect.Center, 0));
        }
    }

    /// <summary>Makes it the object that gets the keys.</summary>
    public void Select()
    {
        if (EventSystem.Current is { } events)
            events.Selected = SceneObject;
    }

    public virtual void OnPointerEnter(PointerEvent what) => _isHovered = true;

    public virtual void OnPointerExit(PointerEvent what) => _isHovered = false;

    public virtual void OnPointerDown(PointerEvent what)
    {
        if (what.Button != MouseButton.Left)
            return;
        // Set even while switched off, since State tests for that first.
        _isPressed = true;
        if (IsInteractable)
            Select();
    }

    public virtual void OnPointerUp(PointerEvent what)
    {
        if (what.Button == MouseButton.Left)
            _isPressed = false;
    }

    /// <summary>The arrow keys lead to the nearest control that lies there, and through lists to their ends.</summary>
    public virtual void OnMove(MoveEvent what)
    {
        if (FindNeighbour(what.Direction) is not { } neighbour)
            return;
        // Stays unset when no neighbour is found.
        what.IsUsed = true;
        neighbour.Select();
        neighbour.SceneObject.GetComponentInParents<ScrollView>()?.Reveal((RectTransform)neighbour.Transform);
    }

    public virtual void OnSelect(UIEvent what) => IsSelected = true;

    public virtual void OnDeselect(UIEvent what) => IsSelected = false;

    protected override void OnDisable()
    {
        // Without this, a control disabled under a finger could come back looking hovered or
        // pressed.
        _isHovered = _isPressed = false;
        _shownState = null;
        _changedAt = double.NegativeInfinity;
    }

    void ICanvasLook.Apply(ref CanvasLook look)
    {
        var feel = Feel ?? ControlFeel.Default;
        var now = GameTime.Unscaled.Now;
        var state = State;
        if (state != _shownState)
        {
            // GetLook reads _shownState, so this must run before the new state is stored. A
            // transition cut short then goes on from the look it had reached, without a jump.
            if (_shownState is not null)
                (_before, _changedAt) = (GetLook(feel, now), now);
            _shownState = state;
        }
        var (scale, tint) = GetLook(feel, now);
        // Skipped at rest, because a scaled look no longer leaves out what lies outside the
        // window.
        if (scale != 1)
            look.Scale(scale, Middle);
        look.Tint *= tint;
    }

    private Control? FindNeighbour(Vector2 direction)
    {
        const float costOfDetour = 2;
        var list = SceneObject.GetComponentInParents<ScrollView>();
        Control? nearest = null;
        var shortest = float.PositiveInfinity;
        foreach (var control in SceneObject.GetComponentInParents<Canvas>()?.SceneObject.GetComponentsInChildren<Control>() ?? [])
        {
            var way = new Vector2(control.Middle.X - Middle.X, control.Middle.Y - Middle.Y);
            var ahead = Vector2.Dot(way, direction);
            // Distance ahead plus twice the sideways detour, for a direction of length 1. Going
            // right, a control at (100, 0) costs 100 and beats a closer one at (60, 30), which
            // costs 60 + 2 * 30 = 120.
            var length = ahead + costOfDetour * (way - direction * ahead).Length();
            // The raycast in IsInReach comes after the cheap tests. It cannot find a control
            // scrolled out of view, so one that this list can scroll to counts as well.
            if (ahead > 0 && length < shortest && control != this
                && (control.IsInReach || (control.IsInteractable && list?.IsBeyondEdge((RectTransform)control.Transform) == true)))
                (nearest, shortest) = (control, length);
        }
        return nearest;
    }

    private (float Scale, Color Tint) GetLook(ControlFeel feel, double now)
    {
        var (scale, tint) = _shownState switch
        {
            ControlState.Pressed => (feel.PressedScale, feel.PressedTint),
            ControlState.Hovered => (feel.HoveredScale, Color.White),
            ControlState.Selected => (feel.SelectedScale, Color.White),
            ControlState.Disabled => (1, feel.DisabledTint),
            _ => (1, Color.White),
        };
        var seconds = _shownState == ControlState.Pressed ? feel.PressSeconds : feel.ReleaseSeconds;
        var passed = (float)(now - _changedAt);
        // Also catches a duration of zero, which would otherwise divide by zero below.
        if (passed >= seconds)
            return (scale, tint);
        var ease = _shownState == ControlState.Pressed ? Animation.Ease.OutQuad : Animation.Ease.OutBack;
        // Only the scale follows the ease and may overshoot; the tint runs evenly.
        return (_before.Scale + (scale - _before.Scale) * Animation.Easing.At(ease, passed / seconds), Color.Lerp(_before.Tint, tint, passed / seconds));
    }
}
