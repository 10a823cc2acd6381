/*
 * Returns the hittable slots that share the partner's colour, or an empty list if the partner is
 * missing, its colour is unknown or no group exists for it.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>The colour of the partner.</summary>
public sealed class EqualColorSelector : ColorTargetSelector
{
    public override List<Slot> GetTargets(
        SessionInfo sessionInfo, Slots slots, BaseSlotContent? secondContent, List<Slot>? invalidTargets) =>
        secondContent?.Colored is { Color: not ItemColor.Unknown and var color }
            ? GetColorSlots(slots, invalidTargets, needExcludeCannotBeHit: true).GetValueOrDefault(color) ?? []
            : [];
}
