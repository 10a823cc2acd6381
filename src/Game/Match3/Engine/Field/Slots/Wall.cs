/*
 * Turns the walls written in the level's design into sides that chips cannot move through. Setup
 * asks IsWall about each side of each slot, and GetCoord finds the cell that holds the record.
 * ApplyBorders then closes diagonals, and only after that do the slots work out where they fall to
 * and the borders get drawn.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Barriers between slots.</summary>
public class Wall : BaseLevelExtension
{
    [Inject] private Slots _slots = null!;

    /// <summary>Walls stand around the holes of the field too.</summary>
    [Authored] private bool _borderNonActiveSlots = false;

    public static string VertKey { get; } = "v";

    public static string HorizKey { get; } = "h";

    public static bool IsWall(Int2 coord, Side side, IReadOnlyDictionary<Int2, SlotSettings> slots, LevelExtensionInfo info)
    {
        var (isFound, wall, isVertical) = GetCoord(coord, side, slots);
        return isFound && info[wall]?.parameters.Find(isVertical ? VertKey : HorizKey) is { Bool: true };
    }

    /// <summary>Where the wall on a side of a cell is written down: at the cell whose left or lower edge it is.</summary>
    public static (bool IsFound, Int2 Coord, bool IsVertical) GetCoord(
        Int2 coord, Side side, IReadOnlyDictionary<Int2, SlotSettings> slots)
    {
        // Both sides of a wall lead to one record: the top of (2, 3) and the bottom of (2, 4) both
        // give (2, 4). A slanting side, or a neighbour outside the design, gives none.
        var neighbour = coord + SideUtils.ToInt2(side);
        if (!SideUtils.IsStraight(side) || !slots.ContainsKey(neighbour))
            return default;
        return (true, side is Side.Left or Side.Bottom ? coord : neighbour, side is Side.Left or Side.Right);
    }

    public override void Setup(LevelExtensionInfo info)
    {
        if (SessionInfoModule.CurrentSessionInfo?.Design is not { } design)
            return;
        var cells = design.slots.ToDictionary(slot => slot.position);
        List<Int2> vertical = [];
        List<Int2> horizontal = [];
        foreach (var slot in _slots.All)
        {
            foreach (var side in SideUtils.Straight)
            {
                if (!_slots.HasSlot(slot.position + SideUtils.ToInt2(side)) || !IsWall(slot.position, side, cells, info))
                    continue;
                // This closes one side; the neighbour closes its own when its turn comes. For the
                // lists, top and left are enough to note each wall once.
                slot.AddMovementBlockSide(side);
                if (side == Side.Top)
                    horizontal.Add(slot.position + SideUtils.ToInt2(side));
                else if (side == Side.Left)
                    vertical.Add(slot.position);
            }
        }
        // Passes copies, so edges added around holes do not reach the renderer.
        ApplyBorders([.. vertical], [.. horizontal], design, cells);
        foreach (var slot in _slots.All)
            slot.CalculateFallingSlot();
        GetComponent<BorderRenderer>()?.Rebuild(vertical, horizontal);
    }

    /// <summary>Stops chips from slipping aslant through corners that walls close.</summary>
    private void ApplyBorders(
        HashSet<Int2> vertical, HashSet<Int2> horizontal, LevelDesign design, Dictionary<Int2, SlotSettings> cells)
    {
        if (_borderNonActiveSlots)
            foreach (var hole in new Area(Int2.Zero, design.fieldSize).GetPoints().Where(point => !cells.ContainsKey(point)))
            {
                // A hole at (4, 4) adds its lower and upper edges as (4, 4) and (4, 5), and its
                // left and right ones as (4, 4) and (5, 4).
                horizontal.UnionWith([hole, hole + Int2.Up]);
                vertical.UnionWith([hole, hole + Int2.Right]);
            }
        foreach (var slot in _slots.All)
        {
            Block(slot, Side.BottomLeft, Side.Left, corner: slot.position);
            Block(slot, Side.BottomRight, Side.Right, corner: slot.position + Int2.Right);
        }

        void Block(Slot slot, Side diagonal, Side beside, Int2 corner)
        {
            if (slot[diagonal].OrNone() is not { } neighbour || (!slot[Side.Bottom].Exists() && !slot[beside].Exists()))
                return;
            // The four walls that meet in the corner: above and below it, on the slot's own side and on the other.
            var above = vertical.Contains(corner);
            var below = vertical.Contains(corner + Int2.Down);
            var right = horizontal.Contains(corner);
            var left = horizontal.Contains(corner - Int2.Right);
            var (own, other) = diagonal == Side.BottomLeft ? (right, left) : (left, right);
            // The slanting way is shut by a straight line through the corner, by two walls
            // enclosing the slot, or by two enclosing the slot it leads to. Own with below, or
            // other with above, leaves a way through one of the cells beside.
            if (!((own && other) || (above && below) || (own && above) || (other && below)))
                return;
            slot.AddMovementBlockSide(diagonal);
            neighbour.AddMovementBlockSide(SideUtils.Mirror(diagonal));
        }
    }
}
