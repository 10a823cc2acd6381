/*
 * Joins the single belt cells of a level into whole conveyors. Each cell first reads its number,
 * direction and layer from the level data. After the field stands, a cell that still has a slot
 * gathers the cells coupled to it, hands their data to one new conveyor and kills them all, itself
 * included.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A cell of a belt as the level file has it. Once the field stands, cells that lead into each other become one belt.</summary>
public sealed class UskoConveyorPart : DestroyableMatch3Block
{
    [Authored] private UskoConveyor _conveyor = null!;

    /// <summary>Parts of different numbers never join.</summary>
    public int Index { get; private set; }

    /// <summary>Where the next cell lies.</summary>
    public Side Direction { get; private set; } = Side.Null;

    public override void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        // Cells without a number share number 0 and can therefore join each other.
        Index = info.TryGetParameter(LevelItemAttributes.INDEX, out var index) ? index.Int : 0;
        Direction = info.TryGetParameter(LevelItemAttributes.SIDE, out var side) ? (Side)side.Int : Side.Null;
        Layer = info.TryGetParameter(LevelItemAttributes.LAYER, out var layer) ? layer.Int : 1;
    }

    public override void PostFieldInitialize()
    {
        if (ParentSlot.OrNone() is not { } slot)
            return;
        var parts = FindCoupledParts();
        // Slots and directions are copied out here because the parts are killed below.
        var cells = parts.ConvertAll(part => new ConveyorPartData(part.ParentSlot!, part.Direction, part.Layer));
        var conveyor = Match3Field.Add(_conveyor, slot, ItemColor.Unknown);
        conveyor.SetupByConveyorPartsData(cells);
        conveyor.OnSetupByContentInfo(slot, new SlotContentData(SceneObject.Name, SlotContentData.Type.Block));
        parts.ForEach(part => part.Kill());
    }

    private List<UskoConveyorPart> FindCoupledParts()
    {
        // The list grows while the loop walks it by index, so the search spreads from cell to
        // cell. Except drops cells already found, which lets a closed ring come to an end.
        List<UskoConveyorPart> found = [this];
        for (var i = 0; i < found.Count; i++)
            found.AddRange(found[i].FindNearParts().Except(found).ToList());
        return found;
    }

    /// <summary>
    /// A link in either direction counts, so a search begun in the middle of a belt also finds the
    /// cells that lead into it.
    /// </summary>
    private IEnumerable<UskoConveyorPart> FindNearParts() =>
        from side in SideUtils.Straight
        let part = ParentSlot![side].OrNone()?.Block as UskoConveyorPart
        where part is not null && part.Index == Index && (LeadsTo(part) || part.LeadsTo(this))
        select part;

    private bool LeadsTo(UskoConveyorPart part) =>
        Direction != Side.Null && ParentSlot!.position + SideUtils.ToInt2(Direction) == part.ParentSlot!.position;
}
