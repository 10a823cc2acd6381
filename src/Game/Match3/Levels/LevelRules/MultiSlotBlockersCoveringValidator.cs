using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>What stands on several slots finds them all, free of what it must not cover, and either under a hidden area or beside it.</summary>
public sealed class MultiSlotBlockersCoveringValidator : BaseLevelDesignValidator
{
    [Authored] private SelectableInEditorContent<BaseSlotContent>[] _overlapRestrictedContent = [];

    /// <summary>Only lines may lie on it.</summary>
    [Authored] private SelectableInEditorContent<BaseSlotContent>[] _overlapForbiddenOnlyForMultiSlotsContent = [];

    private IMatch3ItemsProvider _match3ItemsProvider = null!;

    public override void Initialize(IDataProvider dataProvider) => _match3ItemsProvider = dataProvider.GetData<IMatch3ItemsProvider>()!;

    public override string[] GetLevelDesignValidationMessages(LevelDesign design)
    {
        var restricted = _overlapRestrictedContent.GetNames();
        var restrictedForBlocks = restricted.Concat(_overlapForbiddenOnlyForMultiSlotsContent.GetNames()).ToList();
        return
        [
            .. FindLines(design).SelectMany(line => Check(design, line, restricted)),
            .. FindBlocks(design).SelectMany(block => Check(design, block, restrictedForBlocks).Concat(FindOverlap(design, block))),
        ];
    }

    /// <summary>Nothing else stands where a large block does.</summary>
    private static IEnumerable<string> FindOverlap(LevelDesign design, NamedContentArea block) =>
        from position in block.Area.GetPoints().Skip(1)
        let other = design.GetSlot(position)?.Block
        where other is not null
        select $"{block.Name} stands on {other.name} at {position}";

    private static IEnumerable<string> Check(LevelDesign design, NamedContentArea content, List<string> restricted)
    {
        var positions = content.Area.GetPoints();
        var cover = design.FindHiddenArea(positions[0]);
        foreach (var cut in positions.Where(position => design.FindHiddenArea(position) != cover).Take(1))
            yield return $"{content.Name} is separated by HiddenArea at {cut}";
        var slots = positions.Select(design.GetSlot).ToList();
        foreach (var slot in slots.OfType<SlotSettings>().Where(slot => slot.HasAny(restricted)).Take(1))
            yield return $"LevelDesign has content that can't be overlapped in the slot[{slot.position.x}, {slot.position.y}]. It is forbidden!";
        if (slots.Contains(null))
            yield return "LevelDesign has multislot content with slot hole!";
    }

    /// <summary>Pieces of one line lie end to end.</summary>
    private IEnumerable<NamedContentArea> FindLines(LevelDesign design)
    {
        foreach (var template in _match3ItemsProvider.GetDynamicGridSizeContent().OfType<UskoCompositeLineBlocker>())
            foreach (var line in design.FindLines(template))
                yield return new NamedContentArea(template.SceneObject.Name, GetArea(line));
    }

    private IEnumerable<NamedContentArea> FindBlocks(LevelDesign design) =>
        from template in _match3ItemsProvider.GetNotDynamicGridSizeContent()
        from slot in design.slots
        let content = slot.GetSlotContent(template.SceneObject.Name)
        where content is not null
        select new NamedContentArea(content.name, new Area(slot.position, GetSize(content, (IItemGridSize)template)));

    /// <summary>Some kinds have a size of their own, and the level's file need not say it.</summary>
    private static Int2 GetSize(SlotContentData content, IItemGridSize template) => new(
        Math.Max(1, content.parameters.Find(LevelItemAttributes.SIZE_X)?.Int ?? template.SizeX),
        Math.Max(1, content.parameters.Find(LevelItemAttributes.SIZE_Y)?.Int ?? template.SizeY));

    private static Area GetArea(List<Int2> positions)
    {
        var corner = new Int2(positions.Min(position => position.x), positions.Min(position => position.y));
        return new Area(corner, new Int2(positions.Max(position => position.x), positions.Max(position => position.y)) - corner + Int2.One);
    }

    private sealed record NamedContentArea(string Name, Area Area);
}
