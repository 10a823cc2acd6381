using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>Nothing that has to be reached lies under a block that never goes.</summary>
public sealed class IndestructibleBlockUnderlayValidator : BaseLevelDesignValidator
{
    private readonly HashSet<string> _underlayContentNames = [];
    private readonly Dictionary<string, BaseBlock> _blocksForbiddingUnderlayByName = [];

    public override void Initialize(IDataProvider dataProvider)
    {
        _underlayContentNames.Clear();
        _blocksForbiddingUnderlayByName.Clear();
        _underlayContentNames.Add(dataProvider.GetData<IMatch3ResourcesProvider>()!.UskoWaterName);
        foreach (var content in dataProvider.GetData<IMatch3ItemsProvider>()!.GetSlotContent<BaseSlotContent>())
            if (content is BaseSlotModifier { IsDestroyableFloor: true })
                _underlayContentNames.Add(content.SceneObject.Name);
            else if (content is BaseBlock block && IndestructibleBlockUnderlayRules.BlockForbidsUnderlay(block))
                _blocksForbiddingUnderlayByName[block.SceneObject.Name] = block;
    }

    public override string[] GetLevelDesignValidationMessages(LevelDesign design) =>
        [.. from slot in design.slots
            where slot.HasAny(_underlayContentNames)
            let block = design.slots.Find(anchor => Covers(anchor, slot.position))?.Block
            where block is not null
            select $"Slot [{slot.position.x},{slot.position.y}] has underlay under indestructible block {block.name}. It is forbidden!"];

    private bool Covers(SlotSettings anchor, Int2 position)
    {
        if (anchor.Block is not { } block || !_blocksForbiddingUnderlayByName.TryGetValue(block.name, out var template))
            return false;
        var size = template is IItemGridSize grid ? new Int2(grid.SizeX, grid.SizeY) : Int2.One;
        return new Area(anchor.position, size).IsItInclude(position);
    }
}
