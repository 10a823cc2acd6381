/*
 * Draws the ground on a Tilemap, either from a list of cells at once or in passes with a delay.
 */
using System.Collections;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Draws the ground from tiles.</summary>
public sealed class TilemapSlotRenderer : ILiveContent, ISlotRenderer
{
    [Authored] private Tilemap _tilemap = null!;
    [Authored] private Tile? _ruleTile = null;

    /// <summary>The share of the slots that is drawn.</summary>
    public float TileBuiltInPercentage { get; private set; }

    public void Build(List<Int2> slots) => throw new NotImplementedException();

    /// <summary>
    /// Empties the tilemap but leaves TileBuiltInPercentage as it was.
    /// </summary>
    public void Clear() => _tilemap.Clear();

    public IEnumerator BuildTileMap(List<Int2> slots, float setTileDelay, bool randomizeSlots, int countDrawnForPass) =>
        throw new NotImplementedException();

    /// <summary>
    /// Nothing starts until the enumerator is first advanced. It then starts BuildTileMap as a
    /// routine of its own and yields once, with what StartRoutine returned.
    /// </summary>
    public IEnumerator BuildTileMapIEnumerator(List<Int2> slots, float setTileDelay, bool randomizeSlots, int countDrawnForPass)
    {
        yield return StartRoutine(BuildTileMap(slots, setTileDelay, randomizeSlots, countDrawnForPass));
    }
}
