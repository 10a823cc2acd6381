namespace Engine.UI;

/// <summary>A row of children.</summary>
public sealed class HorizontalLayoutGroup : LinearLayoutGroup
{
    public override void MeasureHorizontal()
    {
        base.MeasureHorizontal();
        Measure(LayoutAxis.Horizontal, false);
    }

    public override void MeasureVertical() => Measure(LayoutAxis.Vertical, false);

    public override void PlaceHorizontal() => Place(LayoutAxis.Horizontal, false);

    public override void PlaceVertical() => Place(LayoutAxis.Vertical, false);
}
