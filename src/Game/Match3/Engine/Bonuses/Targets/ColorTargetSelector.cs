/*
 * Groups the board's slots by the colour of their content and finds the largest groups.
 * GetColorSlots builds the groups that the counting methods work on, and subclasses choose among
 * them.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Chooses slots by their colour.</summary>
public abstract class ColorTargetSelector : TargetSelector
{
    /// <summary>
    /// Every physical colour gets a list, even if it stays empty, so lookups by those colours
    /// succeed.
    /// </summary>
    public static Dictionary<ItemColor, List<Slot>> CreateEmptyColorSlotsDictionary() =>
        ItemColorUtils.Physical.ToDictionary(color => color, _ => new List<Slot>());

    public Dictionary<ItemColor, List<Slot>> GetColorSlots(Slots slots, List<Slot>? invalidTargets, bool needExcludeCannotBeHit)
    {
        var colorSlots = CreateEmptyColorSlotsDictionary();
        foreach (var slot in slots.All)
        {
            if (slot.IsUnderHiddenArea || needExcludeCannotBeHit && !slot.CanBeHit() || invalidTargets?.Contains(slot) == true)
                continue;
            var content = slot.GetCurrentContentForHit(isAfterReservedDamage: false, isAfterBoomerangsStrikes: false);
            // An empty result falls back to the chip. A destroyable floor does so only when slots
            // that can't be hit are allowed, so that the chip's colour counts instead of the
            // floor.
            if (content is null || !needExcludeCannotBeHit && content is BaseSlotModifier { IsDestroyableFloor: true })
                content = slot.Chip;
            if (content is IColoredMatchable colored && colorSlots.TryGetValue(colored.Color, out var list))
                list.Add(slot);
        }
        return colorSlots;
    }

    /// <summary>Of equals, the last colour.</summary>
    public List<Slot> GetMostCommonColorSlots(Slots slots, List<Slot>? invalidTargets)
    {
        var colorSlots = GetColorSlots(slots, invalidTargets, needExcludeCannotBeHit: true);
        var most = GetMaxCountOfColorSlots(colorSlots);
        // On a board without coloured slots the maximum is 0, so this still finds a list, an empty
        // one.
        return colorSlots.Values.Last(list => list.Count == most);
    }

    public int GetMaxCountOfColorSlots(Dictionary<ItemColor, List<Slot>> colorSlots) =>
        colorSlots.Count == 0 ? 0 : colorSlots.Values.Max(list => list.Count);

    /// <summary>The colours with the most slots.</summary>
    protected List<ItemColor> GetTopColors(Dictionary<ItemColor, List<Slot>> colorSlots)
    {
        var most = GetMaxCountOfColorSlots(colorSlots);
        return [.. colorSlots.Where(entry => entry.Value.Count == most).Select(entry => entry.Key)];
    }
}
