namespace Engine.UI;

/// <summary>A value that is dragged along a bar, or only shown by it when the slider is not interactable.</summary>
public sealed class Slider : Control, IDrag, IDragPrepare
{
    private float _value;
    private float _min;
    private float _max = 1;

    /// <summary>Told after each real change, whoever made it.</summary>
    public event Action<float>? Changed;

    [Authored]
    public float Min
    {
        get => _min;
        set
        {
            _min = value;
            Show();
        }
    }

    [Authored]
    public float Max
    {
        get => _max;
        set
        {
            _max = value;
            Show();
        }
    }

    [Authored]
    public bool IsWhole { get; set; }

    [Authored]
    public bool IsVertical { get; set; }

    [Authored]
    public float Value
    {
        get => _value;
        set
        {
            // Content may set the value before its limits.
            var limited = IsAwake ? Limit(value) : value;
            if (_value == limited)
                return;
            _value = limited;
            Show();
            if (IsAwake)
                Changed?.Invoke(limited);
        }
    }

    /// <summary>The value as a share of the way from the lowest to the highest.</summary>
    public float Share
    {
        get => _max == _min ? 0 : Math.Clamp((_value - _min) / (_max - _min), 0, 1);
        set => Value = _min + (_max - _min) * Math.Clamp(value, 0, 1);
    }

    /// <summary>Reaches from the start of its parent to the value: anchored, or an image with a fill method.</summary>
    [Authored]
    public RectTransform? Fill { get; set; }

    /// <summary>Stands at the value, inside its parent.</summary>
    [Authored]
    public RectTransform? Handle { get; set; }

    public void SetWithoutNotice(float value)
    {
        _value = Limit(value);
        Show();
    }

    public void OnDragPrepare(PointerEvent what) => what.UsesDragThreshold = false;

    public override void OnPointerDown(PointerEvent what)
    {
        base.OnPointerDown(what);
        Follow(what);
    }

    public void OnDrag(PointerEvent what) => Follow(what);

    public override void OnMove(MoveEvent what)
    {
        var direction = IsVertical ? what.Direction.Y : what.Direction.X;
        if (direction == 0 || !IsInteractable)
        {
            base.OnMove(what);
            return;
        }
        what.IsUsed = true;
        Value += direction * (IsWhole ? 1 : (_max - _min) * 0.1f);
    }

    protected override void OnWake()
    {
        _value = Limit(_value);
        Show();
    }

    private float Limit(float value)
    {
        value = Math.Clamp(value, Math.Min(_min, _max), Math.Max(_min, _max));
        return IsWhole ? MathF.Round(value) : value;
    }

    private void Follow(PointerEvent what)
    {
        if (what.Button != MouseButton.Left || !IsInteractable)
            return;
        var track = (Handle.OrNone() ?? Fill.OrNone())?.Parent as RectTransform ?? (RectTransform)Transform;
        if (SceneObject.GetComponentInParents<Canvas>() is not { } canvas || track.Size.X <= 0 || track.Size.Y <= 0)
            return;
        var at = (track.ToLocal(canvas.ScreenToWorld(what.Position)) - track.Rect.Min) / track.Size;
        Share = IsVertical ? at.Y : at.X;
    }

    private void Show()
    {
        if (!IsAwake)
            return;
        var share = Share;
        if (Fill.OrNone() is { } fill)
        {
            if (fill.GetComponent<Image>() is { FillMethod: not FillMethod.None } image)
                image.FillAmount = share;
            else
                fill.AnchorMax = IsVertical ? fill.AnchorMax with { Y = share } : fill.AnchorMax with { X = share };
        }
        if (Handle.OrNone() is not { } handle)
            return;
        handle.AnchorMin = IsVertical ? handle.AnchorMin with { Y = share } : handle.AnchorMin with { X = share };
        handle.AnchorMax = IsVertical ? handle.AnchorMax with { Y = share } : handle.AnchorMax with { X = share };
    }
}
