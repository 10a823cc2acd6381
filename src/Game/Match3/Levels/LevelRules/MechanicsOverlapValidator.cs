using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>The contents of two groups don't meet in one slot.</summary>
public sealed class MechanicsOverlapValidator : BaseLevelDesignValidator
{
    [Authored] private SelectableInEditorContent<BaseSlotContent>[] _nonOverlapByRestrictedContent = [];
    [Authored] private SelectableInEditorContent<BaseSlotContent>[] _overlapRestrictedContent = [];

    public override void Initialize(IDataProvider dataProvider)
    {
    }

    public override string[]? GetLevelDesignValidationMessages(LevelDesign design)
    {
        var (first, second) = (_nonOverlapByRestrictedContent.GetNames(), _overlapRestrictedContent.GetNames());
        foreach (var slot in design.slots)
            if (slot.content.Count > 1
                && slot.content.Find(content => first.Contains(content.name)) is { name: var one }
                && slot.content.Find(content => second.Contains(content.name)) is { name: var other })
                return [$"LevelDesign has {one} and {other} in the same slot. This content can't be overlapped. It is forbidden!"];
        return null;
    }
}
