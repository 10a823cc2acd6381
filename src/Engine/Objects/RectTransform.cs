namespace Engine;

/// <summary>
/// A rectangle held by its parent's: the anchors name two points of the parent as shares of its size,
/// and the rest says how far the rectangle reaches beyond them.
/// </summary>
public sealed class RectTransform : Transform
{
    private Vector2 _anchorMin = new(0.5f);
    private Vector2 _anchorMax = new(0.5f);
    private Vector2 _pivot = new(0.5f);
    private Vector2 _sizeDelta = new(100);
    private Vector2 _anchoredPosition;
    private Vector2 _size = new(100);

    /// <summary>Raised when the rectangle's size or pivot changed.</summary>
    public event Action? RectChanged;

    [Authored]
    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Change(ref _anchorMin, value);
    }

    [Authored]
    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Change(ref _anchorMax, value);
    }

    /// <summary>The point of the rectangle, as a share of its size, that stands at its position.</summary>
    [Authored]
    public Vector2 Pivot
    {
        get => _pivot;
        set
        {
            if (_pivot == value)
                return;
            _pivot = value;
            Resolve();
            ResolveChildren();
            RectChanged?.Invoke();
        }
    }

    /// <summary>The size beyond what the anchors span.</summary>
    [Authored]
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set => Change(ref _sizeDelta, value);
    }

    /// <summary>The pivot's place relative to its point between the anchors.</summary>
    [Authored]
    public Vector2 AnchoredPosition
    {
        get => _anchoredPosition;
        set => Change(ref _anchoredPosition, value);
    }

    public Vector3 AnchoredPosition3D
    {
        get => new(_anchoredPosition, LocalPosition.Z);
        set
        {
            SetPositionSilently(LocalPosition with { Z = value.Z });
            AnchoredPosition = new Vector2(value.X, value.Y);
        }
    }

    /// <summary>The lower left corner relative to the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => _anchoredPosition - _sizeDelta * _pivot;
        set
        {
            var offset = value - OffsetMin;
            _sizeDelta -= offset;
            _anchoredPosition += offset * (Vector2.One - _pivot);
            Resolve();
        }
    }

    /// <summary>The upper right corner relative to the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => _anchoredPosition + _sizeDelta * (Vector2.One - _pivot);
        set
        {
            var offset = value - OffsetMax;
            _sizeDelta += offset;
            _anchoredPosition += offset * _pivot;
            Resolve();
        }
    }

    /// <summary>The rectangle in its own coordinates, whose origin is the pivot.</summary>
    public Rect Rect => new(-_pivot * _size, _size);

    public Vector2 Size => _size;

    /// <summary>Gives the rectangle a size whatever its anchors span.</summary>
    public void SetSize(Vector2 size) => SizeDelta = size - ParentSize * (_anchorMax - _anchorMin);

    /// <summary>The corners in the world: lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var rect = Rect;
        corners[0] = LocalToWorld(new Vector3(rect.X, rect.Y, 0));
        corners[1] = LocalToWorld(new Vector3(rect.X, rect.Y + rect.Height, 0));
        corners[2] = LocalToWorld(new Vector3(rect.X + rect.Width, rect.Y + rect.Height, 0));
        corners[3] = LocalToWorld(new Vector3(rect.X + rect.Width, rect.Y, 0));
    }

    private RectTransform? ParentRect => SceneObject.Parent?.Transform as RectTransform;

    private Vector2 ParentSize => ParentRect?._size ?? Vector2.Zero;

    private protected override void OnParentChanged() => Resolve();

    private protected override void OnLocalPositionSet()
    {
        var position = new Vector2(LocalPosition.X, LocalPosition.Y);
        _anchoredPosition = position - AnchorPoint();
    }

    private void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        Resolve();
    }

    /// <summary>Where the pivot's anchor point lies, in the parent's coordinates.</summary>
    private Vector2 AnchorPoint()
    {
        if (ParentRect is not { } parent)
            return Vector2.Zero;
        var anchor = _anchorMin + (_anchorMax - _anchorMin) * _pivot;
        return (anchor - parent._pivot) * parent._size;
    }

    private void Resolve()
    {
        var size = ParentSize * (_anchorMax - _anchorMin) + _sizeDelta;
        var position = AnchorPoint() + _anchoredPosition;
        SetPositionSilently(new Vector3(position, LocalPosition.Z));
        if (size == _size)
            return;
        _size = size;
        ResolveChildren();
        RectChanged?.Invoke();
    }

    private void ResolveChildren()
    {
        var children = SceneObject.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].Transform is RectTransform rect)
                rect.Resolve();
    }
}
