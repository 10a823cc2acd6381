/*
 * Reports slots with no slot above them that chips have no way into. A portal, a required content
 * or an immortal block each excuses a slot. The immortal blocks come from the provider given to
 * Initialize.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>Chips come into every column from above.</summary>
public sealed class GeneratorsAndPortalsValidator : BaseLevelDesignValidator
{
    [Authored] private SelectableInEditorContent<BaseSlotContent>[] _requiredContent = [];
    [Authored] private Teleport _portal = null!;
    private IMatch3ItemsProvider _match3ItemsProvider = null!;

    public override void Initialize(IDataProvider dataProvider) => _match3ItemsProvider = dataProvider.GetData<IMatch3ItemsProvider>()!;

    public override string[] GetLevelDesignValidationMessages(LevelDesign design)
    {
        var fed = new HashSet<Int2>();
        // TARGET is an offset, not a position: a portal at [2, 5] with (0, -3) excuses [2, 5] and
        // [2, 2]. Without it the offset is zero and only the portal's own slot counts.
        foreach (var slot in design.slots)
            foreach (var portal in slot.content.Where(content => content.name == _portal.SceneObject.Name))
                fed.UnionWith([slot.position, slot.position + (portal.parameters.Find(LevelItemAttributes.TARGET)?.Coordinate ?? Int2.Zero)]);
        List<string> enough = [.. _requiredContent.GetNames(), .. _match3ItemsProvider.GetImmortalBlocks().Select(block => block.SceneObject.Name)];
        // Only the top of a column is tested; a slot with another above it passes.
        return [.. from slot in design.slots
            where design.GetSlot(slot.position + Int2.Up) is null && !fed.Contains(slot.position) && !slot.HasAny(enough)
            select $"Slot [{slot.position.x},{slot.position.y}] does not contain the required content!"];
    }
}
