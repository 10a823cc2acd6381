/*
 * Splits the field into waves along a direction, each a list of slot settings. CalculateAll
 * returns the whole set, CalculateSlots works on one wave for one dimension, and IsAppropriateSlot
 * tests a single position.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Splits the field into lines of slots.</summary>
public static class SlotWave
{
    /// <summary>One line of slots; an entry may be missing.</summary>
    public sealed class Wave
    {
        private readonly List<SlotSettings?> _slots = [];

        /// <summary>
        /// A view of the live list and not a copy, so later changes to _slots show through it.
        /// </summary>
        public IReadOnlyList<SlotSettings?> Slots => _slots;

        public static List<Wave> CalculateAll(
            List<SlotSettings> slotSettings, Slots slots, Int2 fieldSize, WaveDirection direction, WaveOptions options) =>
            throw new NotImplementedException();

        /// <summary>
        /// With isOnlyActive false any position passes, even one without a slot, and slots is not
        /// consulted; with true only a position that has a slot passes.
        /// </summary>
        public static bool IsAppropriateSlot(Slots slots, Int2 position, bool isOnlyActive) => !isOnlyActive || slots.HasSlot(position);

        public void CalculateSlots(
            List<SlotSettings> slotSettings, Slots slots, Int2 fieldSize, int dimension, WaveDirection direction,
            WaveOptions options) => throw new NotImplementedException();
    }
}
