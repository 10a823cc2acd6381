using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lays light and dark tiles by turns below the slots, and an outline around them.</summary>
public sealed class CheckeredSlotRenderer : ILiveContent, ISlotRenderer
{
    private const int PiecesInRow = 4;
    private const int AllSlots = 15;

    /// <summary>The share of a piece on each side that only keeps its neighbours in the picture from showing.</summary>
    private const float Seam = 0.1f;

    /// <summary>Of a slot's side: how far the outline reaches from the slots.</summary>
    private const float Reach = 0.33f;

    /// <summary>So much of it lies below the tiles, that nothing shines through where they meet.</summary>
    private const float Overlap = 0.06f;

    [Authored] private Tilemap _tilemap = null!;
    [Authored] private Tile _light = null!;
    [Authored] private Tile _dark = null!;

    /// <summary>Its picture has a piece for every corner between four slots, numbered by which of them are there.</summary>
    [Authored] private MeshRenderer _outline = null!;

    public void Build(List<Int2> slots)
    {
        Clear();
        foreach (var slot in slots)
            _tilemap.Set(slot.x, slot.y, (slot.x + slot.y) % 2 == 0 ? _light : _dark);
        _tilemap.Refresh();
        foreach (var corner in slots.SelectMany(slot => new[] { slot, slot + Int2.Right, slot + Int2.Up, slot + Int2.One }).Distinct())
            AddPiece(corner);
    }

    public void Clear()
    {
        _tilemap.Clear();
        _outline.Mesh.Clear();
    }

    private void AddPiece(Int2 corner)
    {
        var piece = Bit(corner - Int2.One, 1) | Bit(corner - Int2.Up, 2) | Bit(corner - Int2.Right, 4) | Bit(corner, 8);
        if (piece == AllSlots)
            return;
        // Most of it is clear, or hidden by tiles.
        var from = new Vector2(0.5f) - new Vector2(ReachOver(piece, 1, 4), ReachOver(piece, 1, 2));
        var to = new Vector2(0.5f) + new Vector2(ReachOver(piece, 2, 8), ReachOver(piece, 4, 8));
        var size = _tilemap.CellSize;
        var picture = _outline.Picture!.TextureRect;
        var part = picture.Size / PiecesInRow;
        var whole = new Rect(picture.Min + new Vector2(piece % PiecesInRow, piece / PiecesInRow) * part + part * Seam, part * (1 - 2 * Seam));
        _outline.Mesh.AddQuad(
            new Rect((corner.ToVector2() - new Vector2(0.5f) + from) * size, (to - from) * size),
            new Rect(whole.Min + new Vector2(from.X, 1 - to.Y) * whole.Size, (to - from) * whole.Size),
            Color.White);
    }

    /// <summary>How far a piece is seen on the side of two of its slots.</summary>
    private static float ReachOver(int piece, int slot, int other) => ((piece & slot) > 0, (piece & other) > 0) switch
    {
        (true, true) => Overlap,
        (false, false) => Reach,
        _ => 0.5f,
    };

    private int Bit(Int2 slot, int bit) => _tilemap.Get(slot.x, slot.y) is null ? 0 : bit;
}
