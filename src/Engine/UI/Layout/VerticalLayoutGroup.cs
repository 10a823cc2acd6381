namespace Engine.UI;

/// <summary>A column of children.</summary>
public sealed class VerticalLayoutGroup : LinearLayoutGroup
{
    public override void MeasureHorizontal()
    {
        base.MeasureHorizontal();
        Measure(LayoutAxis.Horizontal, true);
    }

    public override void MeasureVertical() => Measure(LayoutAxis.Vertical, true);

    public override void PlaceHorizontal() => Place(LayoutAxis.Horizontal, true);

    public override void PlaceVertical() => Place(LayoutAxis.Vertical, true);
}
