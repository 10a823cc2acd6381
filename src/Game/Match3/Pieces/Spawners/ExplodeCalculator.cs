/*
 * Turns the order matrix of a spawner into waves of slots, lowest number first.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

public sealed class ExplodeCalculator(Slots slots) : IExplodeCalculator
{
    /// <summary>The matrix lies over the field turned by half.</summary>
    public IEnumerable<IReadOnlyList<Slot?>> CalculateExplodeArea(Slot slot, SpawnedData spawnedData)
    {
        var matrix = spawnedData.OrderMatrix;
        // A 3 by 3 matrix gives 1: around slot (5, 5), cell (0, 0) meets slot (6, 6) and cell (2,
        // 2) meets slot (4, 4).
        var centre = matrix.GetLength(0) / 2;
        return new Area(Int2.Zero, new Int2(matrix.GetLength(0), matrix.GetLength(1))).GetPoints()
            .GroupBy(cell => matrix[cell.x, cell.y], cell => slots[slot.position + new Int2(centre, centre) - cell])
            .OrderBy(wave => wave.Key)
            .Select(wave => wave.ToList());
    }
}
