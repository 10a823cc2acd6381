/*
 * Groups the slots of a design into the lines that the effect players walk through. CalculateAll
 * makes one Wave for each dimension, and CalculateSlots fills it with a row, a column or a
 * diagonal, then filters and orders it by the options. Lines outside the field stay in the result
 * as waves without slots, so players must expect them.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Splits the field into lines of slots.</summary>
public static class SlotWave
{
    /// <summary>One line of slots; an entry may be missing.</summary>
    public sealed class Wave
    {
        private readonly List<SlotSettings?> _slots = [];

        public IReadOnlyList<SlotSettings?> Slots => _slots;

        public static List<Wave> CalculateAll(
            List<SlotSettings> slotSettings, Slots slots, Int2 fieldSize, WaveDirection direction, WaveOptions options)
        {
            var waves = new List<Wave>();
            // A field of 3 by 3 needs dimensions 0 to 5: the diagonal from the top reaches its
            // last corner (2, 0) at dimension 5, step 3. Rows and columns from 3 on are empty.
            for (var dimension = 0; dimension < fieldSize.x + fieldSize.y; dimension++)
            {
                var wave = new Wave();
                wave.CalculateSlots(slotSettings, slots, fieldSize, dimension, direction, options);
                waves.Add(wave);
            }
            return waves;
        }

        public static bool IsAppropriateSlot(Slots slots, Int2 position, bool isOnlyActive) => !isOnlyActive || slots.HasSlot(position);

        public void CalculateSlots(
            List<SlotSettings> slotSettings, Slots slots, Int2 fieldSize, int dimension, WaveDirection direction, WaveOptions options)
        {
            _slots.Clear();
            if (dimension < 0)
            {
                Log.Error($"Dimension {dimension} lesses then 0");
                return;
            }
            var isOnlyActive = options.HasFlag(WaveOptions.OnlyActive);
            // Rows and columns are picked from the settings, so they hold no gaps. Diagonals are
            // made from positions, and a position without settings gives a null entry.
            _slots.AddRange(direction switch
            {
                WaveDirection.Row => slotSettings.Where(slot => slot.position.y == dimension).OrderBy(slot => slot.position.x),
                WaveDirection.Column => slotSettings.Where(slot => slot.position.x == dimension).OrderBy(slot => slot.position.y),
                _ => GetDiagonal(dimension, direction == WaveDirection.DiagonalFromTop ? fieldSize.y : null)
                    .Where(position => IsAppropriateSlot(slots, position, isOnlyActive))
                    .Select(position => slotSettings.Find(slot => slot.position == position)),
            });
            // Needed for rows and columns, as diagonals are filtered above; null entries stay.
            _slots.RemoveAll(slot => slot is not null && !IsAppropriateSlot(slots, slot.position, isOnlyActive));
            if (options.HasFlag(WaveOptions.InverseOrder))
                _slots.Reverse();
        }

        /// <summary>From the right end on, upwards from the lowest row or downwards from the top.</summary>
        private static IEnumerable<Int2> GetDiagonal(int dimension, int? top)
        {
            // With top null both uses of it fall back: the comparison is false and y is step.
            // Dimension 2 gives (2, 0), (1, 1), (0, 2); with top 3 it gives (2, 3), (1, 2), (0,
            // 1). The first of these lies above the highest row, and the loop ends at y = 0.
            for (var step = 0; step <= dimension && !(step > top); step++)
                yield return new Int2(dimension - step, top - step ?? step);
        }
    }
}

/// <summary>How waves run over the field.</summary>
public enum WaveDirection
{
    Row = 0,
    Column = 1,
    DiagonalFromBottom = 2,
    DiagonalFromTop = 3,
}

/// <summary>What waves do differently.</summary>
[Flags]
public enum WaveOptions
{
    None = 0,
    /// <summary>
    /// Turns round the slots within a wave; the waves keep their order.
    /// </summary>
    InverseOrder = 1,
    OnlyActive = 2,
}
