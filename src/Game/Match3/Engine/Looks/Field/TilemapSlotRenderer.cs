using System.Collections;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Draws the ground from tiles.</summary>
public sealed class TilemapSlotRenderer : ILiveContent, ISlotRenderer
{
    [Authored] private Tilemap _tilemap = null!;
    [Authored] private Tile? _ruleTile = null;

    /// <summary>The share of the slots that is drawn.</summary>
    public float TileBuiltInPercentage { get; private set; }

    public void Build(List<Int2> slots)
    {
        for (var i = 0; i < slots.Count; i++)
            SetTile(slots, i);
        _tilemap.Refresh();
    }

    public void Clear() => _tilemap.Clear();

    /// <summary>Rests after every so many tiles; never for 0.</summary>
    public IEnumerator BuildTileMap(List<Int2> slots, float setTileDelay, bool randomizeSlots, int countDrawnForPass)
    {
        if (randomizeSlots)
            Randomness.Looks.Shuffle(slots = [.. slots]);
        TileBuiltInPercentage = 0;
        for (var i = 0; i < slots.Count; i++)
        {
            SetTile(slots, i);
            if (setTileDelay > 0 && i > 0 && countDrawnForPass != 0 && (i + 1) % countDrawnForPass == 0)
            {
                _tilemap.Refresh();
                yield return new WaitSeconds(setTileDelay);
            }
        }
        _tilemap.Refresh();
    }

    public IEnumerator BuildTileMapIEnumerator(List<Int2> slots, float setTileDelay, bool randomizeSlots, int countDrawnForPass)
    {
        yield return StartRoutine(BuildTileMap(slots, setTileDelay, randomizeSlots, countDrawnForPass));
    }

    private void SetTile(List<Int2> slots, int index)
    {
        _tilemap.Set(slots[index].x, slots[index].y, _ruleTile);
        TileBuiltInPercentage = (index + 1f) / slots.Count;
    }
}
