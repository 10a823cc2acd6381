/*
 * Groups slots by colour in a shared base, from which four selectors each pick one group: the
 * partner's colour, the most frequent one, the most frequent with goals breaking ties, or the most
 * frequent outside the goals. Every call counts the board anew into fresh lists, so the result
 * belongs to the caller.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Chooses slots by their colour.</summary>
public abstract class ColorTargetSelector : TargetSelector
{
    public static Dictionary<ItemColor, List<Slot>> CreateEmptyColorSlotsDictionary() =>
        ItemColorUtils.Physical.ToDictionary(color => color, _ => new List<Slot>());

    public Dictionary<ItemColor, List<Slot>> GetColorSlots(Slots slots, List<Slot>? invalidTargets, bool needExcludeCannotBeHit)
    {
        var colorSlots = CreateEmptyColorSlotsDictionary();
        foreach (var slot in slots.All)
        {
            // Slots under a hidden area never count; the hit check applies only when the caller
            // asks for it.
            if (slot.IsUnderHiddenArea || needExcludeCannotBeHit && !slot.CanBeHit() || invalidTargets?.Contains(slot) == true)
                continue;
            var content = slot.GetCurrentContentForHit(isAfterReservedDamage: false, isAfterBoomerangsStrikes: false);
            // Content that is missing gives way to the chip, and so does a destroyable floor when
            // unhittable slots are let in.
            if (content is null || !needExcludeCannotBeHit && content is BaseSlotModifier { IsDestroyableFloor: true })
                content = slot.Chip;
            // Colours outside the physical ones have no list, so their slots are dropped.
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
        // With counts 4, 6 and 6 the maximum is 6 and the third list is returned.
        return colorSlots.Values.Last(list => list.Count == most);
    }

    public int GetMaxCountOfColorSlots(Dictionary<ItemColor, List<Slot>> colorSlots) =>
        colorSlots.Count == 0 ? 0 : colorSlots.Values.Max(list => list.Count);

    /// <summary>The colours with the most slots.</summary>
    protected List<ItemColor> GetTopColors(Dictionary<ItemColor, List<Slot>> colorSlots)
    {
        var most = GetMaxCountOfColorSlots(colorSlots);
        // Ties are all kept: counts 4, 6 and 6 give the last two colours. If every count is 0, all
        // colours are returned.
        return [.. colorSlots.Where(entry => entry.Value.Count == most).Select(entry => entry.Key)];
    }
}

/// <summary>The colour of the partner.</summary>
public sealed class EqualColorSelector : ColorTargetSelector
{
    /// <summary>
    /// Without a partner, or with one of no known colour, there is nothing to match and the list is
    /// empty. A known colour that has no group gives an empty list too.
    /// </summary>
    public override List<Slot> GetTargets(
        SessionInfo sessionInfo, Slots slots, BaseSlotContent? secondContent, List<Slot>? invalidTargets) =>
        secondContent?.Colored is { Color: not ItemColor.Unknown and var color }
            ? GetColorSlots(slots, invalidTargets, needExcludeCannotBeHit: true).GetValueOrDefault(color) ?? []
            : [];
}

/// <summary>The most frequent colour.</summary>
public class TopColorSelector : ColorTargetSelector
{
    public override List<Slot> GetTargets(
        SessionInfo sessionInfo, Slots slots, BaseSlotContent? secondContent, List<Slot>? invalidTargets) =>
        GetMostCommonColorSlots(slots, invalidTargets);
}

/// <summary>The most frequent of the colours that the goals ask for.</summary>
public sealed class TopAndGoalColorSelector : ColorTargetSelector
{
    public override List<Slot> GetTargets(
        SessionInfo sessionInfo, Slots slots, BaseSlotContent? secondContent, List<Slot>? invalidTargets)
    {
        if (sessionInfo.GoalsColors.Count == 0)
            return GetMostCommonColorSlots(slots, invalidTargets);
        var colorSlots = GetColorSlots(slots, invalidTargets, needExcludeCannotBeHit: true);
        var top = GetTopColors(colorSlots);
        // A single leader wins even if no goal asks for it: with green at 9 and the goal colour
        // red at 7, green is taken.
        if (top.Count == 1)
            return colorSlots[top[0]];
        // Goals only break ties. With red and blue both at 7 and red a goal, red is taken; if none
        // of the tied colours is a goal, any of them may be.
        var topGoals = sessionInfo.GoalsColors.FindAll(top.Contains);
        return colorSlots[(topGoals.Count > 0 ? topGoals : top).GetRandom()];
    }
}

/// <summary>The most frequent of the colours that no goal asks for.</summary>
public sealed class TopColorExceptGoalSelector : ColorTargetSelector
{
    public override List<Slot> GetTargets(
        SessionInfo sessionInfo, Slots slots, BaseSlotContent? secondContent, List<Slot>? invalidTargets)
    {
        if (sessionInfo.GoalsColors.Count == 0)
            return GetMostCommonColorSlots(slots, invalidTargets);
        var colorSlots = CreateEmptyColorSlotsDictionary();
        // Counts what will be left once reserved damage has fallen, and never fills the list of a
        // goal colour.
        foreach (var slot in slots.All)
            if (slot.CanBeHit()
                && slot.GetCurrentContentForHit(isAfterReservedDamage: true, isAfterBoomerangsStrikes: false) is IColoredMatchable colored
                && !sessionInfo.GoalsColors.Contains(colored.Color)
                && colorSlots.TryGetValue(colored.Color, out var list))
                list.Add(slot);
        // Goal colours keep empty lists, so they can be drawn only when every list is empty, and
        // the result is then empty whichever colour comes up.
        return colorSlots[GetTopColors(colorSlots).GetRandom()];
    }
}
