namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The tiles of one layer of a surface, by which slots around a corner belong to it.</summary>
public sealed class UskoTilemapConfig : DataAsset
{
    [Authored(ItemEnding = "")] private TileItem[] _items = [];

    /// <summary>None, with a warning, where the layer has no tile for the corner.</summary>
    public Tile? GetTileBySide(TilemapSide side)
    {
        foreach (var item in _items)
            if (item.Side == side)
                return item.Tile;
        Log.Warning($"#UskoTilemapConfig# isn't found tile for side [{side}]");
        return null;
    }
}

public readonly record struct TileItem(TilemapSide Side, Tile? Tile);

/// <summary>The slots around the point where four of them meet. Other combinations than the named ones are written one by one.</summary>
[Flags]
public enum TilemapSide
{
    Empty = 0,

    /// <summary>The slot whose lower left corner the point is.</summary>
    TopRight = 1,
    TopLeft = 2,
    Top = TopRight | TopLeft,
    BottomLeft = 4,
    Left = TopLeft | BottomLeft,
    BottomRight = 8,
    Right = TopRight | BottomRight,
    Bottom = BottomLeft | BottomRight,
    Full = Top | Bottom,
}
