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

/// <summary>A corner of a cell of the field.</summary>
public sealed class CellPoint
{
    public Vector2 CellMatrixPosition { get; set; }

    public Corner Corner { get; set; }
}

public enum Corner
{
    BottomLeft = 0,
    TopLeft = 1,
    TopRight = 2,
    BottomRight = 3,
}
