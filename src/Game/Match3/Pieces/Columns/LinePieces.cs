using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

internal static class LinePieces
{
    /// <summary>
    /// What a level has of lines, whose kinds have their direction from head to tail. Lines of one kind that lie end to end are one, and a
    /// single piece is none.
    /// </summary>
    public static IEnumerable<(Int2 Position, bool IsHead)> GetLinePieces(this IEnumerable<SlotSettings> slots, IReadOnlyDictionary<string, Side> directions)
    {
        var pieces = new HashSet<(Int2 Position, string Kind)>();
        foreach (var slot in slots)
            if (slot.content.Find(content => directions.ContainsKey(content.name)) is { } piece)
                pieces.Add((slot.position, piece.name));
        foreach (var piece in pieces)
        {
            var step = SideUtils.ToInt2(directions[piece.Kind]);
            var isHead = !pieces.Contains(piece with { Position = piece.Position - step });
            if (!isHead || pieces.Contains(piece with { Position = piece.Position + step }))
                yield return (piece.Position, isHead);
        }
    }
}
