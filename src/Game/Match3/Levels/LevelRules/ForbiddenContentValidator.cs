/*
 * Looks in the slots of a level for contents on an authored list of names and gives one message
 * for each name found.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>Some contents stand on no level.</summary>
public sealed class ForbiddenContentValidator : BaseLevelDesignValidator
{
    [Authored] private SelectableInEditorContent<BaseSlotContent>[] _forbiddenContent = [];

    public override void Initialize(IDataProvider dataProvider)
    {
    }

    public override string[] GetLevelDesignValidationMessages(LevelDesign design)
    {
        var names = _forbiddenContent.GetNames();
        // Distinct joins the finds of all slots, so a name that stands in ten slots is reported
        // once.
        return [.. design.slots.SelectMany(slot => names.Where(name => slot.HasContent(name, out _))).Distinct()
            .Select(name => $"LevelDesign contains forbidden content: {name}")];
    }
}
