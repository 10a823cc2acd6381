/*
 * Gathers every slot whose content would remain after reserved damage, leaving out the invalid
 * targets and contents already marked for destruction.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>All slots with something to destroy.</summary>
public sealed class AllDestroyableSelector : TargetSelector
{
    /// <summary>
    /// Reused by each call, so a list returned earlier is emptied and refilled by the next one.
    /// </summary>
    private readonly List<Slot> _targets = [];

    public override List<Slot> GetTargets(
        SessionInfo sessionInfo, Slots slots, BaseSlotContent? secondContent, List<Slot>? invalidTargets)
    {
        _targets.Clear();
        foreach (var slot in slots.All)
            if (invalidTargets?.Contains(slot) != true
                && slot.GetCurrentContentForHit(isAfterReservedDamage: true, isAfterBoomerangsStrikes: false) is { } content
                && content is not IDestroyable { IsMarkedForDestroy: true })
                _targets.Add(slot);
        return _targets;
    }
}
