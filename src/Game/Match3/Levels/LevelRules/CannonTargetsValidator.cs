/*
 * Gathers the cells taken up by forbidden contents, then follows a straight line from each cannon
 * to the edge of the level's area. The first cannon whose line meets such a cell gives the only
 * message; null means that none does.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>No cannon aims at what would waste its shot.</summary>
public sealed class CannonTargetsValidator : BaseLevelDesignValidator
{
    [Authored] private BaseSlotContent _cannon = null!;
    [Authored] private SelectableInEditorContent<BaseSlotContent>[] _forbiddenContent = [];

    public override void Initialize(IDataProvider dataProvider)
    {
    }

    public override string[]? GetLevelDesignValidationMessages(LevelDesign design)
    {
        var names = _forbiddenContent.GetNames();
        // Built before the walk, so that a content larger than one cell is hit on its other cells
        // too.
        var forbidden = design.slots.SelectMany(slot => slot.content.Where(content => names.Contains(content.name)).SelectMany(content => GetPositions(slot, content))).ToHashSet();
        foreach (var slot in design.slots)
        {
            if (slot.GetSlotContent(_cannon.SceneObject.Name) is not { } cannon)
                continue;
            var step = SideUtils.ToInt2((Side)(cannon.parameters.Find(LevelItemAttributes.SIDE)?.Int ?? 0));
            // The walk starts beside the cannon, and nothing on the way stops it. A cannon at [2,
            // 3] with step (1, 0) tests [3, 3], [4, 3] and so on. A zero step would never leave
            // the area, hence the test for it.
            for (var position = slot.position + step; step != Int2.Zero && design.Area.IsItInclude(position); position += step)
                if (forbidden.Contains(position))
                    return [$"LevelDesign contains cannon[{slot.position.x}, {slot.position.y}], aimed at forbidden content"];
        }
        return null;
    }

    private static IReadOnlyList<Int2> GetPositions(SlotSettings slot, SlotContentData content) => new Area(slot.position, new Int2(
        content.parameters.Find(LevelItemAttributes.SIZE_X)?.Int ?? 1, content.parameters.Find(LevelItemAttributes.SIZE_Y)?.Int ?? 1)).GetPoints();
}
