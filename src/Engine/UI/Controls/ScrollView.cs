namespace Engine.UI;

/// <summary>A window onto larger content that is dragged, thrown and turned by the wheel.</summary>
public sealed class ScrollView : Component, IDragPrepare, IDragBegin, IDrag, IDragEnd, IScroll
{
    /// <summary>Slower than this, in reference pixels a second, content counts as standing.</summary>
    private const float LeastSpeed = 4;

    /// <summary>In thrown content that is slower than this, a touch can mean the thing that it meets.</summary>
    private const float SpeedToTap = 100;

    /// <summary>How quickly content covers the way that the wheel asks for: the share a second, by e.</summary>
    private const float WheelRate = 18;

    /// <summary>How quickly the speed of content follows that of the finger, in the same measure.</summary>
    private const float SpeedRate = 11;

    private Vector2 _contentAtPress;
    private Vector2 _pointerAtPress;
    private Vector2 _contentBefore;
    private Vector2 _wheelWay;
    private bool _isThrown;

    /// <summary>Told with the normalized position whenever the content moved.</summary>
    public event Action<Vector2>? Moved;

    [Authored]
    public RectTransform? Content { get; set; }

    /// <summary>What the content is seen through; the view's own rectangle where none is set.</summary>
    [Authored]
    public RectTransform? Viewport { get; set; }

    [Authored]
    public bool IsHorizontal { get; set; }

    [Authored]
    public bool IsVertical { get; set; } = true;

    [Authored]
    public ScrollMovement Movement { get; set; }

    /// <summary>About the time in seconds that content takes to spring back.</summary>
    [Authored]
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>Whether content goes on moving after it was let go.</summary>
    [Authored]
    public bool HasInertia { get; set; } = true;

    /// <summary>The share of its speed that thrown content has left after a second.</summary>
    [Authored]
    public float Deceleration { get; set; } = 0.1f;

    /// <summary>Reference pixels for a notch of the wheel.</summary>
    [Authored]
    public float WheelStep { get; set; } = 80;

    /// <summary>In reference pixels a second.</summary>
    public Vector2 Velocity { get; set; }

    public bool IsDragging { get; private set; }

    /// <summary>From 0 at the left and bottom of the content to 1 at its right and top.</summary>
    public Vector2 NormalizedPosition
    {
        get => new(HorizontalNormalizedPosition, VerticalNormalizedPosition);
        set
        {
            HorizontalNormalizedPosition = value.X;
            VerticalNormalizedPosition = value.Y;
        }
    }

    public float HorizontalNormalizedPosition
    {
        get => GetNormalized(LayoutAxis.Horizontal);
        set => SetNormalized(LayoutAxis.Horizontal, value);
    }

    public float VerticalNormalizedPosition
    {
        get => GetNormalized(LayoutAxis.Vertical);
        set => SetNormalized(LayoutAxis.Vertical, value);
    }

    private RectTransform View => Viewport.OrNone() ?? (RectTransform)Transform;

    /// <summary>Whether a part of the content waits behind an edge, from where the wheel would bring it.</summary>
    public bool IsBeyondEdge(RectTransform part) =>
        IsRunning && Content.Exists() && part.SceneObject.IsAtOrBelow(Content.SceneObject) && LimitToAxes(GetWayTo(part.Rect.Center, part)) != Vector2.Zero;

    /// <summary>Brings a part of the content into the middle, as far as there is more behind it, unless all of it is seen already.</summary>
    public void Reveal(RectTransform part)
    {
        if (!IsRunning || !Content.Exists() || !part.SceneObject.IsAtOrBelow(Content.SceneObject)
            || LimitToAxes(GetWayTo(part.Rect.Min, part) + GetWayTo(part.Rect.Max, part)) == Vector2.Zero)
            return;
        Velocity = Vector2.Zero;
        _isThrown = false;
        var middle = View.ToLocal(part.LocalToWorld(new Vector3(part.Rect.Center, 0)));
        _wheelWay = LimitToAxes(View.Rect.Center - new Vector2(middle.X, middle.Y));
    }

    public void StopMoving() => Velocity = _wheelWay = Vector2.Zero;

    /// <summary>Whoever stops what they have thrown means nothing that lies in it. What moves by itself doesn't keep them from tapping.</summary>
    public void OnDragPrepare(PointerEvent what)
    {
        if (_isThrown && Velocity.Length() >= SpeedToTap && what.Pressed.OrNone()?.IsAtOrBelow(Content!.SceneObject) == true)
            what.CanClick = false;
        StopMoving();
    }

    public void OnDragBegin(PointerEvent what)
    {
        if (what.Button != MouseButton.Left || !Content.Exists())
            return;
        IsDragging = _isThrown = true;
        _contentAtPress = Content.AnchoredPosition;
        _pointerAtPress = GetPointInView(what.DragPosition);
    }

    public void OnDrag(PointerEvent what)
    {
        if (!IsDragging || !Content.Exists())
            return;
        var target = _contentAtPress + LimitToAxes(GetPointInView(what.Position) - _pointerAtPress);
        if (Movement != ScrollMovement.Free)
        {
            var excess = GetExcess(target - Content.AnchoredPosition);
            target -= excess;
            if (Movement == ScrollMovement.Elastic)
                target += new Vector2(Stretch(excess.X, View.Size.X), Stretch(excess.Y, View.Size.Y));
        }
        MoveTo(target);
    }

    public void OnDragEnd(PointerEvent what)
    {
        if (what.Button == MouseButton.Left)
            IsDragging = false;
    }

    public void OnScroll(PointerEvent what)
    {
        if (!Content.Exists())
            return;
        var turned = what.Scroll;
        // A wheel has one axis: it serves whichever the view has.
        if (IsHorizontal && !IsVertical && turned.X == 0)
            turned = new Vector2(turned.Y, 0);
        Velocity = Vector2.Zero;
        _isThrown = false;
        _wheelWay += LimitToAxes(new Vector2(turned.X, -turned.Y) * WheelStep);
    }

    protected override void OnEnable()
    {
        StopMoving();
        if (Content.Exists())
            _contentBefore = Content.AnchoredPosition;
    }

    protected override void OnDisable() => IsDragging = false;

    protected override void OnLateUpdate()
    {
        var seconds = GameTime.Unscaled.Delta;
        if (seconds <= 0 || !Content.Exists())
            return;
        if (IsDragging)
        {
            // Smoothed, because fingers report their last movements unevenly.
            var speed = LimitToAxes(Content.AnchoredPosition - _contentBefore) / seconds;
            Velocity = HasInertia ? Vector2.Lerp(Velocity, speed, 1 - MathF.Exp(-SpeedRate * seconds)) : Vector2.Zero;
        }
        else if (_wheelWay != Vector2.Zero)
        {
            FollowWheel(seconds);
        }
        else
        {
            Glide(seconds);
        }
        if (Content.AnchoredPosition == _contentBefore)
            return;
        _contentBefore = Content.AnchoredPosition;
        Moved?.Invoke(NormalizedPosition);
    }

    private void FollowWheel(float seconds)
    {
        var step = Vector2.DistanceSquared(_wheelWay, Vector2.Zero) < 0.25f ? _wheelWay : _wheelWay * (1 - MathF.Exp(-WheelRate * seconds));
        _wheelWay -= step;
        var excess = Movement == ScrollMovement.Free ? Vector2.Zero : GetExcess(step);
        if (excess != Vector2.Zero)
            _wheelWay = Vector2.Zero;
        MoveTo(Content!.AnchoredPosition + step - excess);
        Velocity = _wheelWay == Vector2.Zero ? Vector2.Zero : step / seconds;
    }

    private void Glide(float seconds)
    {
        var excess = Movement == ScrollMovement.Free ? Vector2.Zero : GetExcess(Vector2.Zero);
        if (excess == Vector2.Zero && Velocity == Vector2.Zero)
        {
            _isThrown = false;
            return;
        }
        var position = Content!.AnchoredPosition;
        var velocity = Velocity;
        position.X = Glide(position.X, excess.X, ref velocity.X, seconds);
        position.Y = Glide(position.Y, excess.Y, ref velocity.Y, seconds);
        if (Movement == ScrollMovement.Clamped)
        {
            var beyond = GetExcess(position - Content.AnchoredPosition);
            position -= beyond;
            velocity = new Vector2(beyond.X == 0 ? velocity.X : 0, beyond.Y == 0 ? velocity.Y : 0);
        }
        Velocity = velocity;
        MoveTo(position);
    }

    /// <summary>One axis: beyond an end a spring pulls back, elsewhere the speed dies away.</summary>
    private float Glide(float position, float excess, ref float velocity, float seconds)
    {
        if (excess != 0 && Movement == ScrollMovement.Elastic)
        {
            var target = position - excess;
            var next = SmoothDamp(position, target, ref velocity, Elasticity, seconds);
            if (Math.Abs(next - target) > 0.1f || Math.Abs(velocity) > LeastSpeed)
                return next;
            velocity = 0;
            return target;
        }
        if (!HasInertia || Math.Abs(velocity) < LeastSpeed)
            velocity = 0;
        else
            velocity *= MathF.Pow(Deceleration, seconds);
        return position + velocity * seconds;
    }

    /// <summary>A critically damped spring, solved exactly, so that long frames cannot make it swing.</summary>
    private static float SmoothDamp(float position, float target, ref float velocity, float time, float seconds)
    {
        var rate = 2 / Math.Max(0.0001f, time);
        var decay = MathF.Exp(-rate * seconds);
        var offset = position - target;
        var pull = (velocity + rate * offset) * seconds;
        velocity = (velocity - rate * pull) * decay;
        return target + (offset + pull) * decay;
    }

    /// <summary>Pulled beyond its end, content follows ever more slowly and never by more than the view's size.</summary>
    private static float Stretch(float excess, float view) =>
        view <= 0 ? 0 : (1 - 1 / (Math.Abs(excess) * 0.55f / view + 1)) * view * Math.Sign(excess);

    private Vector2 LimitToAxes(Vector2 movement) => new(IsHorizontal ? movement.X : 0, IsVertical ? movement.Y : 0);

    /// <summary>From a point to the nearest one that is seen.</summary>
    private Vector2 GetWayTo(Vector2 point, RectTransform owner)
    {
        var place = View.ToLocal(owner.LocalToWorld(new Vector3(point, 0)));
        var seen = new Vector2(place.X, place.Y);
        return Vector2.Clamp(seen, View.Rect.Min, View.Rect.Max) - seen;
    }

    private Vector2 GetPointInView(Vector2 point) =>
        SceneObject.GetComponentInParents<Canvas>() is { } canvas ? View.ToLocal(canvas.ScreenToWorld(point)) : Vector2.Zero;

    private void MoveTo(Vector2 position)
    {
        position = new Vector2(
            IsHorizontal ? position.X : Content!.AnchoredPosition.X,
            IsVertical ? position.Y : Content!.AnchoredPosition.Y);
        Content!.AnchoredPosition = position;
    }

    /// <summary>The content's edges in the view's coordinates.</summary>
    private Rect GetContentRect()
    {
        var content = Content!;
        var min = View.ToLocal(content.LocalToWorld(new Vector3(content.Rect.Min, 0)));
        var max = View.ToLocal(content.LocalToWorld(new Vector3(content.Rect.Max, 0)));
        return Rect.FromMinMax(min, max);
    }

    /// <summary>How far the content, once moved so, would have left an end of the view uncovered.</summary>
    private Vector2 GetExcess(Vector2 movement)
    {
        var content = GetContentRect();
        var view = View.Rect;
        return new Vector2(
            IsHorizontal ? GetExcess(content.X + movement.X, content.Width, view.X, view.Width, true) : 0,
            IsVertical ? GetExcess(content.Y + movement.Y, content.Height, view.Y, view.Height, false) : 0);
    }

    /// <summary>Content smaller than the view stays at the left or top, where lists begin.</summary>
    private static float GetExcess(float content, float contentLength, float view, float viewLength, bool beginsLow)
    {
        var atLow = content - view;
        var atHigh = content + contentLength - (view + viewLength);
        if (contentLength <= viewLength)
            return Settle(beginsLow ? atLow : atHigh);
        return Settle(atLow > 0 ? atLow : atHigh < 0 ? atHigh : 0);
    }

    private static float Settle(float excess) => Math.Abs(excess) < 0.01f ? 0 : excess;

    private float GetNormalized(LayoutAxis axis)
    {
        if (!Content.Exists())
            return 0;
        var content = GetContentRect();
        var view = View.Rect;
        var hidden = axis == LayoutAxis.Horizontal ? content.Width - view.Width : content.Height - view.Height;
        var passed = axis == LayoutAxis.Horizontal ? view.X - content.X : view.Y - content.Y;
        return hidden > 0.01f ? passed / hidden : passed > 0.01f ? 1 : 0;
    }

    private void SetNormalized(LayoutAxis axis, float value)
    {
        if (!Content.Exists())
            return;
        var content = GetContentRect();
        var view = View.Rect;
        var position = Content.AnchoredPosition;
        if (axis == LayoutAxis.Horizontal)
            position.X += view.X - value * (content.Width - view.Width) - content.X;
        else
            position.Y += view.Y - value * (content.Height - view.Height) - content.Y;
        Content.AnchoredPosition = position;
    }
}
