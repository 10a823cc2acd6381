/*
 * Reports generators whose slot has another slot right above it, unless an immortal block stands
 * there. Immortal blocks are asked from the provider given to Initialize.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>No generator stands where chips fall in from above.</summary>
public sealed class GeneratorsPositionsValidator : BaseLevelDesignValidator
{
    [Authored] private SlotGenerator _generator = null!;
    private IMatch3ItemsProvider _match3ItemsProvider = null!;

    public override void Initialize(IDataProvider dataProvider) => _match3ItemsProvider = dataProvider.GetData<IMatch3ItemsProvider>()!;

    public override string[] GetLevelDesignValidationMessages(LevelDesign design)
    {
        var immortal = _match3ItemsProvider.GetImmortalBlocks().ConvertAll(block => block.SceneObject.Name);
        // With no slot above, GetSlot gives null and the generator passes; so it does under an
        // immortal block, which lets no chips through to the slot.
        return [.. from slot in design.slots
            where slot.GetSlotContent(_generator.SceneObject.Name) is not null
                && design.GetSlot(slot.position + Int2.Up) is { } above && !above.HasAny(immortal)
            select $"LevelDesign contains useless generator in slot[{slot.position.x}, {slot.position.y}]!"];
    }
}
