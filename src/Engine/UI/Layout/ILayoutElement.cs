namespace Engine.UI;

/// <summary>A component that says how much room its rectangle wants.</summary>
public interface ILayoutElement
{
    bool IsRunning { get; }

    /// <summary>Where several on one object have an opinion, the highest counts; among equals the larger size.</summary>
    int LayoutPriority => 0;

    /// <summary>First call of the layout pass, from the innermost rectangles outwards.</summary>
    void MeasureHorizontal()
    {
    }

    /// <summary>Third call of the pass, when all widths are settled.</summary>
    void MeasureVertical()
    {
    }

    LayoutSize GetLayoutSize(LayoutAxis axis);
}
