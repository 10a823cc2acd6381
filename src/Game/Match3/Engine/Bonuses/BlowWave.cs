/*
 * Describes a wave by its start and direction, and tells whether a cell or slot lies on it.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.BlowWaves;

/// <summary>A wave that an explosion sends in one direction.</summary>
public sealed class BlowWave(Slot? initializer, Int2 position, Int2 direction)
{
    public BlowWave(Slot? initializer, Int2 direction) : this(initializer, initializer?.position ?? Int2.Undefined, direction)
    {
    }

    public Slot? Initializer { get; } = initializer;

    public Int2 Position { get; } = position;

    /// <summary>Each part is -1, 0 or 1.</summary>
    public Int2 Direction { get; } = direction;

    /// <summary>
    /// Only signs are compared. Direction (1, 0) takes the cells to the right in the same row, but
    /// (1, 1) takes a whole quadrant, so an offset of (3, 1) counts too.
    /// </summary>
    public bool IsOnWave(Int2 coord) =>
        coord == Position || (Math.Sign(coord.x - Position.x) == Direction.x && Math.Sign(coord.y - Position.y) == Direction.y);

    public bool IsOnWave(Slot? slot) => slot is not null && IsOnWave(slot.position);
}
