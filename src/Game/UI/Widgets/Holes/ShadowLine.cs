namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>A closed line along the corners of cells.</summary>
public sealed record ShadowLine
{
    public UVType UvType { get; set; } = UVType.Middle;

    public LineStyle LineStyle { get; set; }

    public Material? Material { get; set; }

    public float LineSize { get; set; } = 10;

    public List<CellPoint> Points { get; set; } = [];
}
