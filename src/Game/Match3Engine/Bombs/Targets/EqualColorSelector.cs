/*
 * Takes its colour from secondContent, which may be null, and inherits the grouping by colour from
 * its base.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>The colour of the partner.</summary>
public sealed class EqualColorSelector : ColorTargetSelector
{
    public override List<Slot> GetTargets(
        SessionInfo sessionInfo, Slots slots, BaseSlotContent? secondContent, List<Slot>? invalidTargets) =>
        throw new NotImplementedException();
}
