namespace Engine.UI;

/// <summary>Keeps its rectangle's width and height in one proportion.</summary>
public sealed class AspectRatioFitter : Component, ILayoutSelfController
{
    private RectTransform? _parent;
    private AspectMode _mode;
    private float _ratio = 1;

    [Authored]
    public AspectMode Mode
    {
        get => _mode;
        set
        {
            _mode = value;
            Apply();
        }
    }

    /// <summary>Width divided by height.</summary>
    [Authored]
    public float Ratio
    {
        get => _ratio;
        set
        {
            _ratio = value;
            Apply();
        }
    }

    public void PlaceHorizontal()
    {
        if (_mode != AspectMode.WidthControlsHeight)
            Apply();
    }

    public void PlaceVertical()
    {
        if (_mode == AspectMode.WidthControlsHeight)
            Apply();
    }

    protected override void OnEnable()
    {
        _parent = SceneObject.Parent?.Transform as RectTransform;
        if (_parent is not null)
            _parent.RectChanged += Apply;
        ((RectTransform)Transform).RectChanged += Apply;
        Apply();
    }

    protected override void OnDisable()
    {
        if (_parent is not null)
            _parent.RectChanged -= Apply;
        ((RectTransform)Transform).RectChanged -= Apply;
    }

    private void Apply()
    {
        if (!IsRunning || _ratio <= 0)
            return;
        var rect = (RectTransform)Transform;
        var size = rect.Size;
        var room = _parent?.Size ?? size;
        var isParentWider = room.X > room.Y * _ratio;
        var target = _mode switch
        {
            AspectMode.WidthControlsHeight => size with { Y = size.X / _ratio },
            AspectMode.HeightControlsWidth => size with { X = size.Y * _ratio },
            AspectMode.LimitWidth when rect.AnchorMin != rect.AnchorMax => LimitWidth(room * (rect.AnchorMax - rect.AnchorMin)),
            AspectMode.LimitWidth => LimitWidth(room),
            _ when isParentWider == (_mode == AspectMode.FitInParent) => new Vector2(room.Y * _ratio, room.Y),
            _ => new Vector2(room.X, room.X / _ratio),
        };
        if (Vector2.DistanceSquared(target, size) > 1e-6f)
            rect.SetSize(target);
    }

    private Vector2 LimitWidth(Vector2 room) => room with { X = Math.Min(room.X, room.Y * _ratio) };
}
