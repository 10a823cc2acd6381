using Engine.UI;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>A column of children on upright screens, a row of them on wide ones. The scroll view around it turns with it.</summary>
public sealed class TurningLayoutGroup : LinearLayoutGroup
{
    [Authored] private ScrollView? _scrollView = null;

    private static bool IsColumn => Screen.Size.X <= Screen.Size.Y;

    public override void MeasureHorizontal()
    {
        Turn();
        base.MeasureHorizontal();
        Measure(LayoutAxis.Horizontal, IsColumn);
    }

    public override void MeasureVertical() => Measure(LayoutAxis.Vertical, IsColumn);

    public override void PlaceHorizontal() => Place(LayoutAxis.Horizontal, IsColumn);

    public override void PlaceVertical() => Place(LayoutAxis.Vertical, IsColumn);

    private void Turn()
    {
        if (_scrollView is null || _scrollView.IsVertical == IsColumn)
            return;
        (_scrollView.IsVertical, _scrollView.IsHorizontal) = (IsColumn, !IsColumn);
        // How far it was scrolled means nothing the other way.
        Rect.AnchoredPosition = Vector2.Zero;
    }
}
