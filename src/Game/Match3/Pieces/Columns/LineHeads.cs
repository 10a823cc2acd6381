using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

internal static class LineHeads
{
    /// <summary>
    /// How many lines a level has. Those of one kind that lie end to end are one, and a single piece is none. Each kind has its direction
    /// from head to tail.
    /// </summary>
    public static int CountLineHeads(this IEnumerable<SlotSettings> slots, IReadOnlyDictionary<string, Side> directions)
    {
        var pieces = new HashSet<(Int2 Position, string Kind)>();
        foreach (var slot in slots)
            if (slot.content.Find(content => directions.ContainsKey(content.name)) is { } piece)
                pieces.Add((slot.position, piece.name));
        return pieces.Count(piece => !HasNeighbour(piece, -1) && HasNeighbour(piece, 1));

        bool HasNeighbour((Int2 Position, string Kind) piece, int step) =>
            pieces.Contains((piece.Position + SideUtils.ToInt2(directions[piece.Kind]) * step, piece.Kind));
    }
}
