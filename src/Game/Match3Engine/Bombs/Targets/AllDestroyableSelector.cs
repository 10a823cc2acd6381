/*
 * Derives straight from TargetSelector, so the colour grouping of ColorTargetSelector plays no
 * part in its choice.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>All slots with something to destroy.</summary>
public sealed class AllDestroyableSelector : TargetSelector
{
    public override List<Slot> GetTargets(
        SessionInfo sessionInfo, Slots slots, BaseSlotContent? secondContent, List<Slot>? invalidTargets) =>
        throw new NotImplementedException();
}
