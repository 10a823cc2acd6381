namespace Engine.UI;

/// <summary>Something that answers fingers and keys, and gives way under them as its <see cref="ControlFeel"/> says.</summary>
public abstract class Control : Component, ICanvasLook,
    IPointerEnter, IPointerExit, IPointerDown, IPointerUp, ISelect, IDeselect
{
    private bool _isHovered;
    private bool _isPressed;
    private ControlState _shownState;
    private float _scaleBefore = 1;
    private double _changedAt = double.NegativeInfinity;

    /// <summary>Whether the control answers. Unlike <see cref="Component.Enabled"/> it also shows, and listeners stay.</summary>
    [Authored]
    public bool Interactable { get; set; } = true;

    [Authored]
    public ControlFeel? Feel { get; set; }

    /// <summary>True when neither the control nor a group above it was switched off.</summary>
    public bool IsInteractable => Interactable && IsRunning && CanvasGroup.IsInteractable(SceneObject);

    public bool IsSelected { get; private set; }

    public ControlState State =>
        !IsInteractable ? ControlState.Disabled
        : _isPressed && _isHovered ? ControlState.Pressed
        : _isHovered ? ControlState.Hovered
        : ControlState.Normal;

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
        _isPressed = true;
        if (IsInteractable)
            Select();
    }

    public virtual void OnPointerUp(PointerEvent what)
    {
        if (what.Button == MouseButton.Left)
            _isPressed = false;
    }

    public virtual void OnSelect(UIEvent what) => IsSelected = true;

    public virtual void OnDeselect(UIEvent what) => IsSelected = false;

    protected override void OnDisable()
    {
        _isHovered = _isPressed = false;
        _shownState = ControlState.Normal;
        _scaleBefore = 1;
        _changedAt = double.NegativeInfinity;
    }

    void ICanvasLook.Apply(ref CanvasLook look)
    {
        var feel = Feel ?? ControlFeel.Default;
        var now = GameTime.Unscaled.Now;
        var state = State;
        if (state != _shownState)
        {
            _scaleBefore = GetScale(feel, now);
            _shownState = state;
            _changedAt = now;
        }
        var scale = GetScale(feel, now);
        if (scale != 1)
        {
            var rect = (RectTransform)Transform;
            look.Scale(scale, rect.LocalToWorld(new Vector3(rect.Rect.Center, 0)));
        }
        if (state == ControlState.Disabled)
            look.Tint *= feel.DisabledTint;
        else if (state == ControlState.Pressed)
            look.Tint *= feel.PressedTint;
    }

    private float GetScale(ControlFeel feel, double now)
    {
        var target = _shownState switch
        {
            ControlState.Pressed => feel.PressedScale,
            ControlState.Hovered => feel.HoveredScale,
            _ => 1,
        };
        var seconds = _shownState == ControlState.Pressed ? feel.PressSeconds : feel.ReleaseSeconds;
        var passed = (float)(now - _changedAt);
        if (passed >= seconds)
            return target;
        var ease = _shownState == ControlState.Pressed ? Animation.Ease.OutQuad : Animation.Ease.OutBack;
        return _scaleBefore + (target - _scaleBefore) * Animation.Easing.At(ease, passed / seconds);
    }
}
