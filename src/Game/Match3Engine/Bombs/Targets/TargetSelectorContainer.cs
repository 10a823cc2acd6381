namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>A choice of targets for some partners, in an order.</summary>
public sealed class TargetSelectorContainer : FilterContainer
{
    [Authored] private TargetSelector _selector = null!;
    [Authored] private TargetsOrder _order = default;

    public List<Slot> GetTargets(SessionInfo sessionInfo, Slots slots, BaseSlotContent? secondContent, List<Slot>? invalidTargets) =>
        throw new NotImplementedException();

    public List<Slot> GetOrderedTargets(Slot? killer, List<Slot> targets) => throw new NotImplementedException();

    /// <summary>From the killer outwards, or inwards.</summary>
    public enum TargetsOrder
    {
        None = 0,
        ByDistance = 1,
        ByDistanceDescending = 2,
    }
}
