namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A mechanic on several slots.</summary>
public interface IMultiSlotMechanic
{
    List<Slot> OccupiedSlots { get; }
}
