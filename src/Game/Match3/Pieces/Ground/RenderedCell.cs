using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The ground below one content, wherever that is now.</summary>
public sealed class RenderedCell(Int2 coord, Vector3 position, bool isFallingDiagonally, Face face)
{
    public Int2 Coord { get; } = coord;

    public Vector3 Position { get; } = position;

    /// <summary>It then joins no neighbours.</summary>
    public bool IsFallingDiagonally { get; } = isFallingDiagonally;

    /// <summary>Pulled inwards where a wall stands.</summary>
    public Face Face { get; } = face;

    public HashSet<Side> Walls { get; } = [];

    public Dictionary<Side, RenderedCell> Near { get; } = [];

    /// <summary>Strips that close the ground where a neighbour touches only a part of a side.</summary>
    public Dictionary<Side, Face> Patches { get; } = [];
}

/// <summary>A piece of the outline, from its upper or left end on.</summary>
internal readonly record struct RenderedWall(Side Side, Vector3 BeginPoint, Vector3 EndPoint);

/// <summary>Where two walls meet, and its part of the border's picture.</summary>
public readonly record struct RenderedCorner(Side Side, Face Face, Rect Picture);
