namespace Engine.UI;

/// <summary>Places the rectangles of its object's children.</summary>
public abstract class LayoutGroup : Component, ILayoutElement, ILayoutController
{
    private readonly List<(RectTransform Rect, Vector2 Size)> _seen = [];
    private readonly LayoutSize[] _wanted = new LayoutSize[2];
    private Vector4 _padding;
    private LayoutAlignment _alignment;

    /// <summary>Empty borders inside the rectangle: left, bottom, right, top.</summary>
    [Authored]
    public Vector4 Padding
    {
        get => _padding;
        set => Change(ref _padding, value);
    }

    [Authored]
    public LayoutAlignment Alignment
    {
        get => _alignment;
        set => Change(ref _alignment, value);
    }

    public RectTransform Rect => (RectTransform)Transform;

    public virtual int LayoutPriority => 0;

    /// <summary>The children that the last measuring found, in the order in which they stand.</summary>
    protected List<RectTransform> RectChildren { get; } = [];

    /// <summary>Left and right, or bottom and top, taken together.</summary>
    protected float GetPadding(LayoutAxis axis) => axis == LayoutAxis.Horizontal ? _padding.X + _padding.Z : _padding.Y + _padding.W;

    public virtual void MeasureHorizontal() => CollectChildren();

    public abstract void MeasureVertical();

    public abstract void PlaceHorizontal();

    public abstract void PlaceVertical();

    public LayoutSize GetLayoutSize(LayoutAxis axis) => _wanted[(int)axis];

    /// <summary>Lays out the group and all below it at once.</summary>
    public void RebuildNow() => Layout.RebuildNow(Rect);

    /// <summary>Whether children came, went, changed places or sizes since they were last laid out.</summary>
    internal bool HaveChildrenChanged()
    {
        var count = 0;
        var children = SceneObject.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (!children[i].IsActive || children[i].Transform is not RectTransform rect)
                continue;
            if (count >= _seen.Count || _seen[count].Rect != rect || _seen[count].Size != rect.Size)
                return true;
            count++;
        }
        return count != _seen.Count;
    }

    internal void RememberChildren()
    {
        _seen.Clear();
        var children = SceneObject.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].IsActive && children[i].Transform is RectTransform rect)
                _seen.Add((rect, rect.Size));
    }

    protected override void OnEnable()
    {
        LayoutQueue.Add(this);
        Rect.RectChanged += MarkForRebuild;
        MarkForRebuild();
    }

    protected override void OnDisable()
    {
        LayoutQueue.Remove(this);
        Rect.RectChanged -= MarkForRebuild;
        MarkForRebuild();
    }

    protected void MarkForRebuild() => Layout.MarkForRebuild(Rect);

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (IsRunning)
            MarkForRebuild();
    }

    protected virtual void CollectChildren()
    {
        RectChildren.Clear();
        var children = SceneObject.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].IsActive && children[i].Transform is RectTransform rect && !IsIgnored(children[i]))
                RectChildren.Add(rect);
    }

    protected void SetWanted(LayoutAxis axis, LayoutSize size) => _wanted[(int)axis] = size;

    /// <summary>0 for left or top, 1 for right or bottom.</summary>
    protected float GetAlignment(LayoutAxis axis) =>
        (axis == LayoutAxis.Horizontal ? (int)_alignment % 3 : (int)_alignment / 3) * 0.5f;

    /// <summary>The padding at the left or top, where children begin.</summary>
    protected float GetLeadingPadding(LayoutAxis axis) => axis == LayoutAxis.Horizontal ? _padding.X : _padding.W;

    /// <summary>How far from the left or top edge children begin that need so much room, padding not counted.</summary>
    protected float GetStart(LayoutAxis axis, float required)
    {
        var free = GetRoom(axis) - required - GetPadding(axis);
        return GetLeadingPadding(axis) + free * GetAlignment(axis);
    }

    protected float GetRoom(LayoutAxis axis) => axis == LayoutAxis.Horizontal ? Rect.Size.X : Rect.Size.Y;

    /// <summary>Places a child so far from the left or top edge, with a size or with the one it has.</summary>
    protected static void Place(RectTransform child, LayoutAxis axis, float start, float? size = null)
    {
        var pivot = child.Pivot;
        if (axis == LayoutAxis.Horizontal)
        {
            var width = size ?? child.SizeDelta.X;
            child.AnchorMin = child.AnchorMin with { X = 0 };
            child.AnchorMax = child.AnchorMax with { X = 0 };
            child.SizeDelta = child.SizeDelta with { X = width };
            child.AnchoredPosition = child.AnchoredPosition with { X = start + width * pivot.X };
        }
        else
        {
            var height = size ?? child.SizeDelta.Y;
            child.AnchorMin = child.AnchorMin with { Y = 1 };
            child.AnchorMax = child.AnchorMax with { Y = 1 };
            child.SizeDelta = child.SizeDelta with { Y = height };
            child.AnchoredPosition = child.AnchoredPosition with { Y = -start - height * (1 - pivot.Y) };
        }
    }

    private static bool IsIgnored(SceneObject child)
    {
        var components = child.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is LayoutElement { IsRunning: true, IgnoresLayout: true })
                return true;
        return false;
    }
}
