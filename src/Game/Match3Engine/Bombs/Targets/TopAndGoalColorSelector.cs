namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>The most frequent of the colours that the goals ask for.</summary>
public sealed class TopAndGoalColorSelector : ColorTargetSelector
{
    public override List<Slot> GetTargets(
        SessionInfo sessionInfo, Slots slots, BaseSlotContent? secondContent, List<Slot>? invalidTargets) =>
        throw new NotImplementedException();
}
