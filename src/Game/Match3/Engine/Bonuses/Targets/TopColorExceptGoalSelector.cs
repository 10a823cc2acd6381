namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>The most frequent of the colours that no goal asks for.</summary>
public sealed class TopColorExceptGoalSelector : ColorTargetSelector
{
    public override List<Slot> GetTargets(
        SessionInfo sessionInfo, Slots slots, BaseSlotContent? secondContent, List<Slot>? invalidTargets)
    {
        if (sessionInfo.GoalsColors.Count == 0)
            return GetMostCommonColorSlots(slots, invalidTargets);
        var colorSlots = CreateEmptyColorSlotsDictionary();
        foreach (var slot in slots.All)
            if (slot.CanBeHit()
                && slot.GetCurrentContentForHit(isAfterReservedDamage: true, isAfterBoomerangsStrikes: false) is IColoredMatchable content
                && !sessionInfo.IsGoalsColor(content.Color) && colorSlots.TryGetValue(content.Color, out var list))
                list.Add(slot);
        return colorSlots[GetTopColors(colorSlots).GetRandom()];
    }
}
