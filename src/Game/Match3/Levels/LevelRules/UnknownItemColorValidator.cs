using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>A chip whose colour a level names has one.</summary>
public sealed class UnknownItemColorValidator : BaseLevelDesignValidator
{
    [Authored] private BaseSlotContent _simpleChip = null!;

    public override void Initialize(IDataProvider dataProvider)
    {
    }

    public override string[] GetLevelDesignValidationMessages(LevelDesign design) =>
        [.. from slot in design.slots
            where slot.GetSlotContent(_simpleChip.SceneObject.Name)?.parameters.Find(LevelItemAttributes.COLOR) is { ItemColor: ItemColor.Unknown }
            select $"LevelDesign contains slot[{slot.position.x}, {slot.position.y}] with unknown item color"];
}
