namespace Engine.UI;

/// <summary>Places children one after another in a row or a column.</summary>
public abstract class LinearLayoutGroup : LayoutGroup
{
    private float _spacing;
    private bool _controlsWidth = true;
    private bool _controlsHeight = true;
    private bool _expandsWidth;
    private bool _expandsHeight;

    [Authored]
    public float Spacing
    {
        get => _spacing;
        set => Change(ref _spacing, value);
    }

    /// <summary>Gives children the widths that they ask for; otherwise they keep their own.</summary>
    [Authored]
    public bool ControlsWidth
    {
        get => _controlsWidth;
        set => Change(ref _controlsWidth, value);
    }

    [Authored]
    public bool ControlsHeight
    {
        get => _controlsHeight;
        set => Change(ref _controlsHeight, value);
    }

    /// <summary>Shares spare room among the children, even among those that did not ask for it.</summary>
    [Authored]
    public bool ExpandsWidth
    {
        get => _expandsWidth;
        set => Change(ref _expandsWidth, value);
    }

    [Authored]
    public bool ExpandsHeight
    {
        get => _expandsHeight;
        set => Change(ref _expandsHeight, value);
    }

    /// <summary>Adds up, or across the row compares, what the children want.</summary>
    protected void Measure(LayoutAxis axis, bool isVertical)
    {
        var padding = GetPadding(axis);
        float min = padding, preferred = padding, flexible = 0;
        var isAlong = IsAlong(axis, isVertical);
        foreach (var child in RectChildren)
        {
            var size = GetChildSize(child, axis);
            if (isAlong)
            {
                min += size.Min + _spacing;
                preferred += size.Preferred + _spacing;
                flexible += size.Flexible;
            }
            else
            {
                min = Math.Max(min, size.Min + padding);
                preferred = Math.Max(preferred, size.Preferred + padding);
                flexible = Math.Max(flexible, size.Flexible);
            }
        }
        if (isAlong && RectChildren.Count > 0)
        {
            min -= _spacing;
            preferred -= _spacing;
        }
        SetWanted(axis, new LayoutSize(min, Math.Max(min, preferred), flexible));
    }

    protected void Place(LayoutAxis axis, bool isVertical)
    {
        if (IsAlong(axis, isVertical))
            PlaceAlong(axis);
        else
            PlaceAcross(axis);
    }

    protected bool ControlsSize(LayoutAxis axis) => axis == LayoutAxis.Horizontal ? _controlsWidth : _controlsHeight;

    protected bool ExpandsSize(LayoutAxis axis) => axis == LayoutAxis.Horizontal ? _expandsWidth : _expandsHeight;

    protected LayoutSize GetChildSize(RectTransform child, LayoutAxis axis)
    {
        var own = axis == LayoutAxis.Horizontal ? child.SizeDelta.X : child.SizeDelta.Y;
        var size = ControlsSize(axis)
            ? new LayoutSize(Layout.GetMin(child, axis), Layout.GetPreferred(child, axis), Layout.GetFlexible(child, axis))
            : new LayoutSize(own, own, 0);
        return ExpandsSize(axis) ? size with { Flexible = Math.Max(size.Flexible, 1) } : size;
    }

    private static bool IsAlong(LayoutAxis axis, bool isVertical) => (axis == LayoutAxis.Vertical) == isVertical;

    private void PlaceAcross(LayoutAxis axis)
    {
        var room = GetRoom(axis);
        var inner = room - GetPadding(axis);
        foreach (var child in RectChildren)
        {
            var size = GetChildSize(child, axis);
            var most = size.Flexible > 0 ? room : size.Preferred;
            var required = inner < size.Min ? size.Min : Math.Min(inner, most);
            PlaceChild(child, axis, GetStart(axis, required), required);
        }
    }

    private void PlaceAlong(LayoutAxis axis)
    {
        var total = GetLayoutSize(axis);
        var room = GetRoom(axis);
        var at = GetLeadingPadding(axis);
        if (total.Flexible == 0 && room > total.Preferred)
            at = GetStart(axis, total.Preferred - GetPadding(axis));
        var growth = total.Min == total.Preferred ? 0 : Math.Clamp((room - total.Min) / (total.Preferred - total.Min), 0, 1);
        var spare = room > total.Preferred && total.Flexible > 0 ? (room - total.Preferred) / total.Flexible : 0;
        foreach (var child in RectChildren)
        {
            var size = GetChildSize(child, axis);
            var length = size.Min + (size.Preferred - size.Min) * growth + size.Flexible * spare;
            PlaceChild(child, axis, at, length);
            at += length + _spacing;
        }
    }

    private void PlaceChild(RectTransform child, LayoutAxis axis, float start, float room)
    {
        if (ControlsSize(axis))
        {
            Place(child, axis, start, room);
            return;
        }
        var own = axis == LayoutAxis.Horizontal ? child.SizeDelta.X : child.SizeDelta.Y;
        Place(child, axis, start + (room - own) * GetAlignment(axis));
    }
}
