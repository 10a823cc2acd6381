using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A surface that grows and shrinks during the level. Each slot belongs to the view that added it last.</summary>
public sealed class UskoDynamicTilemapSlotRenderer : UskoTilemapSlotRenderer
{
    private readonly List<Int2> _slotPositionsAddList = [];
    private readonly Dictionary<Int2, object> _viewsByPositions = [];
    private bool _isBuilt;

    public override void Initialize()
    {
        base.Initialize();
        _slotPositionsAddList.Clear();
        _viewsByPositions.Clear();
        _isBuilt = false;
    }

    public override void Build(List<Int2> slotsPositions)
    {
        base.Build(slotsPositions);
        _isBuilt = true;
    }

    /// <summary>The slot is drawn with the next <see cref="ApplyCoordsAddListToTilemap"/>.</summary>
    public void AddToSlotPositionAddList(Int2 coords, object view)
    {
        _slotPositionsAddList.Add(coords);
        _viewsByPositions[coords] = view;
    }

    /// <summary>Does nothing for a view whose slot has passed to another.</summary>
    public void RemoveSlotPosition(Int2 coords, object view)
    {
        if (_viewsByPositions.TryGetValue(coords, out var owner) && owner != view)
            return;
        RemoveSlotToPosition(coords);
        _slotPositionsAddList.Remove(coords);
        _viewsByPositions.Remove(coords);
    }

    public void ApplyCoordsAddListToTilemap()
    {
        if (_isBuilt)
            _slotPositionsAddList.ForEach(AddSlotToPosition);
        else
            Build(_slotPositionsAddList);
        _slotPositionsAddList.Clear();
    }
}
