using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>Contents of one kind are covered all or none.</summary>
public sealed class HiddenAreasValidator : BaseLevelDesignValidator
{
    [Authored] private SelectableInEditorContent<BaseSlotContent>[] _checkedContent = [];

    public override void Initialize(IDataProvider dataProvider)
    {
    }

    public override string[] GetLevelDesignValidationMessages(LevelDesign design) =>
        [.. from name in _checkedContent.GetNames()
            let slots = design.slots.Where(slot => slot.GetSlotContent(name) is not null)
            where slots.Select(slot => design.FindHiddenArea(slot.position) is null).Distinct().Skip(1).Any()
            select $"All {name} must be under hiddenArea, or all not!"];
}
