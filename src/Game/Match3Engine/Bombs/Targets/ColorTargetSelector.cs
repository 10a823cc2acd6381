/*
 * Groups slots by colour for the selectors that derive from it.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Chooses slots by their colour.</summary>
public abstract class ColorTargetSelector : TargetSelector
{
    /// <summary>
    /// Each physical colour gets its own empty list, so adding needs no key check.
    /// </summary>
    public static Dictionary<ItemColor, List<Slot>> CreateEmptyColorSlotsDictionary() =>
        ItemColorUtils.Physical.ToDictionary(color => color, _ => new List<Slot>());

    public Dictionary<ItemColor, List<Slot>> GetColorSlots(Slots slots, List<Slot>? invalidTargets, bool needExcludeCannotBeHit) =>
        throw new NotImplementedException();

    public List<Slot> GetMostCommonColorSlots(Slots slots, List<Slot>? invalidTargets) => throw new NotImplementedException();

    /// <summary>
    /// Lists of 3, 5 and 2 slots give 5. Max throws on an empty sequence, hence the guard.
    /// </summary>
    public int GetMaxCountOfColorSlots(Dictionary<ItemColor, List<Slot>> colorSlots) =>
        colorSlots.Count == 0 ? 0 : colorSlots.Values.Max(list => list.Count);
}
