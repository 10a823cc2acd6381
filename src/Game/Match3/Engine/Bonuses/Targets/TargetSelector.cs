/*
 * Finds the slots to strike and puts them in order. A container first checks the partner against
 * its inherited filters, then asks its selector for targets and sorts them by distance from the
 * partner's slot. AllDestroyableSelector is a selector that takes any slot with content left to
 * destroy.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Chooses the slots that a bonus strikes.</summary>
public abstract class TargetSelector : DataAsset
{
    /// <summary>The list may be the selector's own.</summary>
    public abstract List<Slot> GetTargets(SessionInfo sessionInfo, Slots slots, BaseSlotContent? secondContent, List<Slot>? invalidTargets);
}

/// <summary>A choice of targets for some partners, in an order.</summary>
public sealed class TargetSelectorContainer : FilterContainer
{
    [Authored] private TargetSelector _selector = null!;
    [Authored] private TargetsOrder _order = default;

    /// <summary>
    /// A null partner passes only if there are no filters; a refused partner gives an empty list
    /// and the selector isn't asked.
    /// </summary>
    public List<Slot> GetTargets(SessionInfo sessionInfo, Slots slots, BaseSlotContent? secondContent, List<Slot>? invalidTargets) =>
        IsContentAllowed(secondContent)
            ? GetOrderedTargets(secondContent?.ParentSlot, _selector.GetTargets(sessionInfo, slots, secondContent, invalidTargets))
            : [];

    public List<Slot> GetOrderedTargets(Slot? killer, List<Slot> targets)
    {
        // Without a killer, distances are measured from the zero position.
        var center = killer?.position ?? Int2.Zero;
        // Sorting makes a new list and keeps the selector's order among equal distances. Without
        // an order the selector's own list is passed on, so it may change at the selector's next
        // call.
        return _order switch
        {
            TargetsOrder.ByDistance => [.. targets.OrderBy(target => target.position.EightSideDistanceTo(center))],
            TargetsOrder.ByDistanceDescending => [.. targets.OrderByDescending(target => target.position.EightSideDistanceTo(center))],
            _ => targets,
        };
    }

    /// <summary>From the killer outwards, or inwards.</summary>
    public enum TargetsOrder
    {
        None = 0,
        ByDistance = 1,
        ByDistanceDescending = 2,
    }
}

/// <summary>Everything that can still be hit.</summary>
public sealed class AllDestroyableSelector : TargetSelector
{
    /// <summary>
    /// Shared by all calls: copy the result to keep it beyond the next one.
    /// </summary>
    private readonly List<Slot> _targets = [];

    public override List<Slot> GetTargets(SessionInfo sessionInfo, Slots slots, BaseSlotContent? secondContent, List<Slot>? invalidTargets)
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
