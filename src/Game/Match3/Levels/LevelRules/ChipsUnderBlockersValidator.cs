/*
 * Looks at the cells under each block and returns a message for the first chip found where it may
 * not be, or null. The kinds of blocks come from the items provider, so Initialize must run first.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>No chip lies under a block that can't hold one.</summary>
public sealed class ChipsUnderBlockersValidator : BaseLevelDesignValidator
{
    private IMatch3ItemsProvider _match3ItemsProvider = null!;

    public override void Initialize(IDataProvider dataProvider) => _match3ItemsProvider = dataProvider.GetData<IMatch3ItemsProvider>()!;

    public override string[]? GetLevelDesignValidationMessages(LevelDesign design)
    {
        var holders = _match3ItemsProvider.GetSlotContent<BaseBlock>().FindAll(block => block.CanItContainChip);
        var large = _match3ItemsProvider.GetGridSizeBlockers();
        foreach (var slot in design.slots)
        {
            if (slot.Block is not { name: var name })
                continue;
            // A block of 2 by 2 covers four cells from its slot. Cells without a slot give null,
            // which the search below passes over.
            var covered = large.Find(block => block.SceneObject.Name == name) is IItemGridSize size
                ? new Area(slot.position, new Int2(size.SizeX, size.SizeY)).GetPoints().Select(design.GetSlot)
                : [];
            // Being able to hold a chip excuses only the block's own slot here; the area of a
            // large block is still searched.
            var ownSlot = holders.Exists(block => block.SceneObject.Name == name) ? null : slot;
            if (covered.Append(ownSlot).FirstOrDefault(under => under?.Chip is not null) is { } wrong)
                return [$"Slot [{wrong.position.x}, {wrong.position.y}] whit {wrong.Chip!.name} and {name} it's forbidden!!!"];
        }
        return null;
    }
}
