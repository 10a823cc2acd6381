namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>A corner of a cell of the field.</summary>
public sealed class CellPoint
{
    public Vector2 CellMatrixPosition { get; set; }

    public Corner Corner { get; set; }
}
