using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>
/// Draws slots as one surface with a rim: a tile stands at each point where four slots meet, chosen by which of them belong to it. So the
/// tilemaps lie half a slot further to the lower left than the slots.
/// </summary>
public class UskoTilemapSlotRenderer : ILiveContent, ISlotRenderer
{
    [Authored] private UskoTilemapConfig[] _tilemapConfig = [];

    /// <summary>One for each of the layers above.</summary>
    [Authored] private Tilemap[] _tilemaps = [];

    private List<Int2> _slotsPositions = [];
    private bool _isStale;

    public override void Initialize()
    {
        base.Initialize();
        _slotsPositions = [];
        foreach (var tilemap in _tilemaps)
            tilemap.Clear();
    }

    public virtual void Build(List<Int2> slotsPositions)
    {
        if (SessionInfoModule.CurrentSessionInfo?.Design is not { } design)
            return;
        _slotsPositions = [.. slotsPositions];
        for (var x = 0; x <= design.fieldSize.x; x++)
            for (var y = 0; y <= design.fieldSize.y; y++)
                BuildTile(new Int2(x, y));
    }

    /// <summary>The surface stays as it is.</summary>
    public void Clear()
    {
    }

    public void AddSlotToPosition(Int2 slotPosition)
    {
        if (!_slotsPositions.Contains(slotPosition))
            _slotsPositions.Add(slotPosition);
        RefreshVicinity(slotPosition);
    }

    public void RemoveSlotToPosition(Int2 slotPosition)
    {
        _slotsPositions.Remove(slotPosition);
        RefreshVicinity(slotPosition);
    }

    public TilemapSide GetSide(Int2 position, List<Int2> collection)
    {
        return Has(position, TilemapSide.TopRight)
            | Has(position + Int2.Left, TilemapSide.TopLeft)
            | Has(position - Int2.One, TilemapSide.BottomLeft)
            | Has(position + Int2.Down, TilemapSide.BottomRight);

        TilemapSide Has(Int2 slot, TilemapSide side) => collection.Contains(slot) ? side : TilemapSide.Empty;
    }

    public void SetTileToPosition(Tile? tile, Int2 slotPosition, int tilemapIndex)
    {
        _tilemaps[tilemapIndex].Set(slotPosition.x, slotPosition.y, tile);
        _isStale = true;
    }

    public void RefreshVicinity(Int2 slotPosition)
    {
        BuildTile(slotPosition);
        BuildTile(slotPosition + Int2.Up);
        BuildTile(slotPosition + Int2.Right);
        BuildTile(slotPosition + Int2.One);
    }

    public void BuildTileToPosition(Int2 tilePosition, List<Int2> slotsPositions, int tilemapIndex) =>
        SetTileToPosition(_tilemapConfig[tilemapIndex].GetTileBySide(GetSide(tilePosition, slotsPositions)), tilePosition, tilemapIndex);

    /// <summary>However many slots came and went, each tilemap is drawn anew once.</summary>
    protected override void OnLateUpdate()
    {
        if (!_isStale)
            return;
        _isStale = false;
        foreach (var tilemap in _tilemaps)
            tilemap.Refresh();
    }

    private void BuildTile(Int2 position)
    {
        for (var layer = 0; layer < _tilemapConfig.Length; layer++)
            BuildTileToPosition(position, _slotsPositions, layer);
    }
}
