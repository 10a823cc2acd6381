/*
 * Converts sides to offsets and angles and derives sides from one another. Everything rests on the
 * numbers of Side: Right is 0 and each step of 45 degrees counter-clockwise adds 1, with y growing
 * upwards.
 */
using System.Collections.Immutable;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

public static class SideUtils
{
    public const int LENGTH = 8;

    public static readonly ImmutableArray<Side> All =
    [
        Side.Right, Side.TopRight, Side.Top, Side.TopLeft, Side.Left, Side.BottomLeft, Side.Bottom, Side.BottomRight,
    ];

    public static readonly ImmutableArray<Side> Straight = [Side.Right, Side.Top, Side.Left, Side.Bottom];
    public static readonly ImmutableArray<Side> Slanted = [Side.TopRight, Side.TopLeft, Side.BottomLeft, Side.BottomRight];

    /// <summary>
    /// Indexed by the number of the side, so the order must follow the enum.
    /// </summary>
    private static readonly Int2[] Offsets =
    [
        new(1, 0), new(1, 1), new(0, 1), new(-1, 1), new(-1, 0), new(-1, -1), new(0, -1), new(1, -1),
    ];

    /// <summary>
    /// The cast turns Null, which is -1, into a huge number, so one comparison rejects values on
    /// both ends.
    /// </summary>
    public static Int2 ToInt2(Side side) => (uint)side < LENGTH ? Offsets[(int)side] : Int2.Zero;

    /// <summary>
    /// Null gives 0, the same as Right.
    /// </summary>
    public static int ToAngle(Side side) => side == Side.Null ? 0 : (int)side * 45;

    /// <summary>The side on which a position lies as seen from the origin: straight only when it lies on an axis.</summary>
    public static Side ToSide(Int2 position) => (Math.Sign(position.x), Math.Sign(position.y)) switch
    {
        (1, 0) => Side.Right,
        (1, 1) => Side.TopRight,
        (0, 1) => Side.Top,
        (-1, 1) => Side.TopLeft,
        (-1, 0) => Side.Left,
        (-1, -1) => Side.BottomLeft,
        (0, -1) => Side.Bottom,
        (1, -1) => Side.BottomRight,
        _ => Side.Null,
    };

    /// <summary>Turns a side counter-clockwise by 45 degrees a step.</summary>
    public static Side Rotate(Side side, int steps)
    {
        // Brings negative steps into 1 to 8, as % keeps the sign in C#. For -3 it gives 8 - 3 = 5,
        // which turns Right into BottomLeft.
        var forward = steps >= 0 ? steps : LENGTH - -steps % LENGTH;
        return (Side)(((int)side + forward) % LENGTH);
    }

    public static Side Mirror(Side side) => Rotate(side, LENGTH / 2);

    /// <summary>
    /// Drops the vertical part: TopLeft becomes Left, while Top has nothing left and becomes Null.
    /// </summary>
    public static Side Horizontal(Side side) => ToSide(ToInt2(side) with { y = 0 });

    /// <summary>
    /// Drops the horizontal part: TopLeft becomes Top, and Left becomes Null.
    /// </summary>
    public static Side Vertical(Side side) => ToSide(ToInt2(side) with { x = 0 });

    public static bool IsStraight(Side side) => side is Side.Right or Side.Top or Side.Left or Side.Bottom;

    public static bool IsStraightHorizontal(Side side) => side is Side.Right or Side.Left;
}
