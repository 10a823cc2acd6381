using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The tiles for the points where borders within a belt meet.</summary>
public sealed class ConveyorBordersTilemapConfig : DataAsset
{
    [Authored(ItemEnding = "")] private BorderTileData[] _borderTiles = [];

    public Tile? GetTile(List<Side> connectedSides, bool isCut) =>
        Array.Find(_borderTiles, tile => tile.IsCut == isCut && connectedSides.ToHashSet().SetEquals(tile.ConnectedSides)).Tile;
}

/// <summary>At the rim of the belt, a border is cut.</summary>
public readonly record struct BorderTileData(List<Side> ConnectedSides, bool IsCut, Tile? Tile);

/// <summary>The point at the lower left of a slot, and where borders lead from there.</summary>
public readonly record struct BorderData(Int2 Position, List<Side> ConnectedSides, bool IsCut);
