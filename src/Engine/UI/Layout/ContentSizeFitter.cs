namespace Engine.UI;

/// <summary>Makes its rectangle as large as what the same object shows or lays out asks for. While nothing asks, it keeps its size.</summary>
public sealed class ContentSizeFitter : Component, ILayoutSelfController
{
    private FitMode _horizontal;
    private FitMode _vertical;

    [Authored]
    public FitMode Horizontal
    {
        get => _horizontal;
        set
        {
            _horizontal = value;
            Mark();
        }
    }

    [Authored]
    public FitMode Vertical
    {
        get => _vertical;
        set
        {
            _vertical = value;
            Mark();
        }
    }

    public void PlaceHorizontal() => Fit(LayoutAxis.Horizontal, _horizontal);

    public void PlaceVertical() => Fit(LayoutAxis.Vertical, _vertical);

    protected override void OnEnable() => Mark();

    private void Fit(LayoutAxis axis, FitMode mode)
    {
        if (mode == FitMode.Free)
            return;
        var rect = (RectTransform)Transform;
        var wanted = Layout.GetSize(rect, axis);
        var size = mode == FitMode.Min ? wanted.Min : Math.Max(wanted.Min, wanted.Preferred);
        if (size < 0)
            return;
        rect.SetSize(axis == LayoutAxis.Horizontal ? rect.Size with { X = size } : rect.Size with { Y = size });
    }

    private void Mark()
    {
        if (IsRunning)
            Layout.MarkForRebuild((RectTransform)Transform);
    }
}
