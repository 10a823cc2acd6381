using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The piece of a field's rim that a slot shows.</summary>
public enum EnergyFieldBorderTileIndex
{
    LeftBottom = 0,
    RightBottom = 1,
    LeftTop = 2,
    RightTop = 3,
    Bottom = 4,
    Right = 5,
    Top = 6,
    Left = 7,
}

/// <summary>A piece of the rim, and what is seen when it bursts.</summary>
public record struct BorderViewData(EnergyFieldBorderTileIndex Type, EnergyFieldBorderViewData? Template, IEffect? DestroyEffect);

public static class EnergyFieldBorderTileIndexMapper
{
    /// <summary>False for a slot inside the field.</summary>
    public static bool TryGetBoundaryTileIndex(int x, int y, int minX, int minY, int maxX, int maxY, out EnergyFieldBorderTileIndex index)
    {
        EnergyFieldBorderTileIndex? found = (x == minX, x == maxX, y == minY, y == maxY) switch
        {
            (true, _, true, _) => EnergyFieldBorderTileIndex.LeftBottom,
            (_, true, true, _) => EnergyFieldBorderTileIndex.RightBottom,
            (true, _, _, true) => EnergyFieldBorderTileIndex.LeftTop,
            (_, true, _, true) => EnergyFieldBorderTileIndex.RightTop,
            (true, _, _, _) => EnergyFieldBorderTileIndex.Left,
            (_, true, _, _) => EnergyFieldBorderTileIndex.Right,
            (_, _, _, true) => EnergyFieldBorderTileIndex.Top,
            (_, _, true, _) => EnergyFieldBorderTileIndex.Bottom,
            _ => null,
        };
        index = found.GetValueOrDefault();
        return found is not null;
    }
}
