namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Chooses the slots that a bonus strikes.</summary>
public abstract class TargetSelector : DataAsset
{
    /// <summary>The list may be the selector's own.</summary>
    public abstract List<Slot> GetTargets(SessionInfo sessionInfo, Slots slots, BaseSlotContent? secondContent, List<Slot>? invalidTargets);
}
