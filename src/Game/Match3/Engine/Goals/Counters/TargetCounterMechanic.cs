namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The number that such a mechanic shows.</summary>
public class TargetCounterMechanic : Component
{
    [Authored] private WorldText _counterText = null!;
    [Authored] private List<MaterialByColor> _materialByColors = [];

    public WorldText CounterText => _counterText;

    /// <summary>0 is not shown.</summary>
    public virtual void SetCountText(int count) => _counterText.Value = count == 0 ? "" : $"{count}";

    public void SetTextMaterial(ItemColor color)
    {
        if (_materialByColors.Find(material => material.ItemColor == color).Material is { } style)
            _counterText.Style = style;
    }
}
