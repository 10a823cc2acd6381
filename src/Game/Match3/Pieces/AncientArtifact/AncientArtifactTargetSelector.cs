/*
 * Groups the field's slots by colour, keeps the colours of a preset, and picks one with the most
 * slots or checks whether another can be hit. Both pickers and the check go through
 * GetPresetColorSlots, which filters the base class's grouping; GetColorSlots skips the preset.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.HollinOfUsko.Match3.Impl.AncientArtifact;

/// <summary>Chooses the colour that a pearl takes, and the one that it changes.</summary>
public sealed class AncientArtifactTargetSelector : TopColorSelector
{
    /// <summary>Of equals, the first colour.</summary>
    public ItemColor GetMostCommonColor(Slots slots, bool needExcludeCannotBeHit, List<ItemColor> preset, out List<Slot> colorSlots)
    {
        var colors = GetPresetColorSlots(slots, needExcludeCannotBeHit, preset);
        // MaxBy throws on an empty sequence of structs, so a preset with no colour on the field
        // must leave here, with Unknown and an empty list.
        if (colors.Count == 0)
        {
            colorSlots = [];
            return ItemColor.Unknown;
        }
        (var color, colorSlots) = colors.MaxBy(entry => entry.Value.Count);
        return color;
    }

    /// <summary>Any of equals.</summary>
    public List<Slot> GetRandomMostCommonColorSlots(
        Slots slots, ItemColor exceptColor, List<ItemColor> preset, bool needExcludeCannotBeHit, out ItemColor color)
    {
        var colors = GetPresetColorSlots(slots, needExcludeCannotBeHit, preset);
        // The dictionary was built by ToDictionary for this call, so the removal touches no one
        // else's grouping.
        colors.Remove(exceptColor);
        // With nothing left, Yellow is still handed out and the lookup below finds no entry, hence
        // an empty list.
        color = colors.Count == 0 ? ItemColor.Yellow : GetTopColors(colors).GetRandom();
        return colors.GetValueOrDefault(color) ?? [];
    }

    public List<Slot> GetColorSlots(Slots slots, ItemColor color, bool needExcludeCannotBeHit) =>
        GetColorSlots(slots, null, needExcludeCannotBeHit).GetValueOrDefault(color) ?? [];

    public bool IsAnyOtherColorHittable(Slots slots, ItemColor exceptColor, List<ItemColor> preset) =>
        GetPresetColorSlots(slots, needExcludeCannotBeHit: true, preset).Any(entry => entry.Key != exceptColor && entry.Value.Count > 0);

    private Dictionary<ItemColor, List<Slot>> GetPresetColorSlots(Slots slots, bool needExcludeCannotBeHit, List<ItemColor> preset) =>
        GetColorSlots(slots, null, needExcludeCannotBeHit).Where(entry => preset.Contains(entry.Key)).ToDictionary();
}
