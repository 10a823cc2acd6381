/*
 * Reports a level whose slots hold a content of the first group and one of the second, in any two
 * places. An empty group forbids nothing.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>The contents of two groups don't meet on one level.</summary>
public sealed class ForbiddenContentGroupsValidator : BaseLevelDesignValidator
{
    [Authored] private SelectableInEditorContent<BaseSlotContent>[] _firstGroup = [];
    [Authored] private SelectableInEditorContent<BaseSlotContent>[] _secondGroup = [];

    public override void Initialize(IDataProvider dataProvider)
    {
    }

    public override string[]? GetLevelDesignValidationMessages(LevelDesign design)
    {
        var names = design.slots.SelectMany(slot => slot.content).Select(content => content.name).ToList();
        // Find gives null when no name matches, so both patterns must match. The message names the
        // first match of each group in the order of slots, not of the authored lists.
        return names.Find(_firstGroup.GetNames().Contains) is { } first && names.Find(_secondGroup.GetNames().Contains) is { } second
            ? [$"LevelDesign has {first} and {second} both. It is forbidden!"]
            : null;
    }
}
