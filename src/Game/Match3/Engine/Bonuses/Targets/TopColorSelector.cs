namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>The most frequent colour.</summary>
public class TopColorSelector : ColorTargetSelector
{
    public override List<Slot> GetTargets(
        SessionInfo sessionInfo, Slots slots, BaseSlotContent? secondContent, List<Slot>? invalidTargets) =>
        GetMostCommonColorSlots(slots, invalidTargets);
}
