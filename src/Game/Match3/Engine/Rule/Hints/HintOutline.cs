/*
 * Turns a set of cells into the points of a line around them. Draw puts four points on each side
 * that no other given cell shares, and Order then chains them by distance so that a trail can
 * follow them.
 */
using System.Text;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>The line around some cells, in steps of a quarter of a cell.</summary>
internal static class HintOutline
{
    /// <summary>
    /// A little more than a quarter, squared: neighbours on a straight line are 0.25 apart, and the
    /// slack absorbs rounding. Around a corner they are closer, about 0.18.
    /// </summary>
    private const float SquaredStep = 0.251f * 0.251f;

    public static List<Vector3> Draw(List<Int2> cells, Slots slots, float slotSize)
    {
        var points = new List<Vector3>();
        foreach (var cell in cells)
        {
            // A cell without a real slot gets no points, but still counts as a neighbour below.
            if (slots[cell] is not { IsImaginary: false } slot)
                continue;
            foreach (var side in SideUtils.Straight)
            {
                if (cells.Contains(cell + SideUtils.ToInt2(side)))
                    continue;
                var middle = slot.Transform.Position + ToStep(side, slotSize / 2);
                AddTowards(SideUtils.Rotate(side, -2));
                AddTowards(SideUtils.Rotate(side, 2));

                void AddTowards(Side end)
                {
                    // With a slot size of 1 the points lie 0.125 and 0.375 to both sides of the
                    // middle.
                    foreach (var share in (ReadOnlySpan<float>)[0.125f, 0.375f])
                        if (middle + ToStep(end, share * slotSize) is var point && !points.Contains(point))
                            points.Add(point);
                }
            }
        }
        return Order(points, SquaredStep * slotSize * slotSize);
    }

    private static Vector3 ToStep(Side side, float length) => SideUtils.ToInt2(side).ToVector() * length;

    /// <summary>Goes from neighbour to neighbour. What cannot be reached is left out.</summary>
    private static List<Vector3> Order(List<Vector3> points, float squaredStep)
    {
        var ordered = new List<Vector3>();
        while (points.Count > 0)
        {
            // Takes the first point within reach, not the nearest. Cells in two separate groups
            // therefore give the outline of the first group alone.
            var next = ordered.Count == 0 ? 0 : points.FindIndex(point => Vector3.DistanceSquared(point, ordered[^1]) <= squaredStep);
            if (next < 0)
            {
                var rest = new StringBuilder();
                foreach (var point in points)
                    rest.Append($"{point}={Vector3.DistanceSquared(point, ordered[^1])}; ");
                Log.Warning($"#Points#For:{ordered[^1]} = {squaredStep} not found {rest}");
                break;
            }
            ordered.Add(points[next]);
            points.RemoveAt(next);
        }
        return ordered;
    }
}
