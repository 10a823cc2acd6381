namespace Engine.UI;

/// <summary>Says by hand how much room an object wants; parts left negative are decided by its other components.</summary>
public sealed class LayoutElement : Component, ILayoutElement
{
    private bool _ignoresLayout;
    private float _minWidth = -1;
    private float _minHeight = -1;
    private float _preferredWidth = -1;
    private float _preferredHeight = -1;
    private float _flexibleWidth = -1;
    private float _flexibleHeight = -1;

    /// <summary>Takes the object out of its group's layout.</summary>
    [Authored]
    public bool IgnoresLayout
    {
        get => _ignoresLayout;
        set => Change(ref _ignoresLayout, value);
    }

    [Authored]
    public float MinWidth
    {
        get => _minWidth;
        set => Change(ref _minWidth, value);
    }

    [Authored]
    public float MinHeight
    {
        get => _minHeight;
        set => Change(ref _minHeight, value);
    }

    [Authored]
    public float PreferredWidth
    {
        get => _preferredWidth;
        set => Change(ref _preferredWidth, value);
    }

    [Authored]
    public float PreferredHeight
    {
        get => _preferredHeight;
        set => Change(ref _preferredHeight, value);
    }

    [Authored]
    public float FlexibleWidth
    {
        get => _flexibleWidth;
        set => Change(ref _flexibleWidth, value);
    }

    [Authored]
    public float FlexibleHeight
    {
        get => _flexibleHeight;
        set => Change(ref _flexibleHeight, value);
    }

    [Authored]
    public int LayoutPriority { get; set; } = 1;

    public LayoutSize GetLayoutSize(LayoutAxis axis) => axis == LayoutAxis.Horizontal
        ? new LayoutSize(_minWidth, _preferredWidth, _flexibleWidth)
        : new LayoutSize(_minHeight, _preferredHeight, _flexibleHeight);

    protected override void OnEnable() => Mark();

    protected override void OnDisable() => Mark();

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (IsRunning)
            Mark();
    }

    private void Mark() => Layout.MarkForRebuild((RectTransform)Transform);
}
