using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Draws the borders between stretches of a belt that run side by side. The elements have views of their own.</summary>
public sealed class ConveyorInnerBordersView : BaseSlotContentView
{
    [Inject] private Match3Field _match3Field = null!;
    [Inject] private MatchThreeSettings _m3Settings = null!;
    [Authored] private ConveyorBordersTilemapConfig _tilemapConfig = null!;
    [Authored] private Tilemap _tilemap = null!;
    private UskoConveyor? _conveyor;

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
        _conveyor = slotContent as UskoConveyor;
        if (_conveyor is null)
        {
            Log.Exception(new InvalidOperationException("Unable to use ConveyorInnerBordersView with not UskoConveyor content"));
            return;
        }
        // Each tile has its middle where four slots meet.
        _tilemap.Transform.Position = _match3Field.SceneFolder!.Position - new Vector3(_m3Settings.SlotSize / 2, _m3Settings.SlotSize / 2, 0);
        _tilemap.Clear();
        foreach (var border in _conveyor.GetInnerBorders())
            if (_tilemapConfig.GetTile(border.ConnectedSides, border.IsCut) is { } tile)
                _tilemap.Set(border.Position.x, border.Position.y, tile);
        _tilemap.Refresh();
    }
}
