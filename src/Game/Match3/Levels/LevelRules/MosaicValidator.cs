using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>There is a bottle of paint for each cell of a mosaic.</summary>
public sealed class MosaicValidator : BaseLevelDesignValidator
{
    [Authored] private BaseHiddenArea _mosaic = null!;
    [Authored] private BaseSlotContent _bottle = null!;
    [Authored] private SlotGenerator _generator = null!;

    public override void Initialize(IDataProvider dataProvider)
    {
    }

    public override string[]? GetLevelDesignValidationMessages(LevelDesign design)
    {
        var bottle = _bottle.SceneObject.Name;
        var cells = design.hiddenAreas.Where(area => area.Name == _mosaic.SceneObject.Name).Sum(area => area.Size.x * area.Size.y);
        var bottles = design.slots.Count(slot => slot.GetSlotContent(bottle) is not null) + design.CalculateContentInGenerators(bottle, _generator.SceneObject.Name);
        return cells == bottles ? null : ["Mosaic slots count != bottles count!"];
    }
}
