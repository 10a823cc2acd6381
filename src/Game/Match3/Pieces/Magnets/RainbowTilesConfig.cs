using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The tile for each way of a rainbow through a slot.</summary>
public sealed class RainbowTilesConfig : DataAsset
{
    [Authored(ItemEnding = "")] private RainbowTileData[] _rainbowTileDatas = [];

    /// <summary>An empty entry, with an error, where the way has no tile.</summary>
    public RainbowTileData GetRainbowTileData(Side inSide, Side outSide)
    {
        foreach (var tile in _rainbowTileDatas)
            if (tile.InSide == inSide && tile.OutSide == outSide)
                return tile;
        Log.Error($"#UskoMagnet# Unable to find rainbow tile data for inSide: {inSide} and outSide: {outSide}");
        return default;
    }
}

/// <summary>The way leads from the source magnet's side to the drain magnet's. The rotation is in degrees.</summary>
public readonly record struct RainbowTileData(Side InSide, Side OutSide, RainbowTile? RainbowTemplateReference, float Rotation);
