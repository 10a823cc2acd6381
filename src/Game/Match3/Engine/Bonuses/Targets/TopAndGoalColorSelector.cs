namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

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
        if (top.Count == 1)
            return colorSlots[top[0]];
        var topGoals = sessionInfo.GoalsColors.FindAll(top.Contains);
        return colorSlots[(topGoals.Count > 0 ? topGoals : top).GetRandom()];
    }
}
