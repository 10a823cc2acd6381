using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.Tutorials.Impl;

/// <summary>
/// A hand that touches the edge of an element of the interface, which stays readable: the lower edge, or the upper one if there is no room below. Its offset
/// leads inwards from there.
/// </summary>
public sealed class EdgeHint : TweenedObjectHint
{
    /// <summary>How far the hand reaches to the right and down from the tip of its finger.</summary>
    [Authored] private Vector2 _reach = default;

    /// <summary>What the hand and its target cover, in the coordinates of the hand's parent.</summary>
    public Rect Area { get; private set; }

    protected override void PointAt(Transform target, RectTransform parent)
    {
        if (target is not RectTransform element)
        {
            base.PointAt(target, parent);
            return;
        }
        var area = FigureTools.GetArea(parent, element);
        var room = parent.Rect;
        var (lower, upper) = (area.Y + Offset.Y, area.Max.Y - Offset.Y);
        var isAbove = lower - _reach.Y < room.Y && upper + _reach.Y <= room.Max.Y;
        var tip = new Vector2(area.Center.X + Offset.X, isAbove ? upper : Math.Max(lower, room.Y + _reach.Y));
        // The hand comes from the lower right. From above it is turned over, and comes from the upper left.
        var end = tip + (isAbove ? new Vector2(-_reach.X, _reach.Y) : new Vector2(_reach.X, -_reach.Y));
        var isMirrored = end.X < room.X || end.X > room.Max.X;
        if (isMirrored)
            end.X = 2 * tip.X - end.X;
        Transform.LocalPosition = new Vector3(tip, 0);
        Transform.LocalRotation = new Vector3(0, 0, isAbove ? 180 : 0);
        Transform.LocalScale = isMirrored ? Scale with { X = -Scale.X } : Scale;
        Area = Rect.FromMinMax(Vector2.Min(area.Min, end), Vector2.Max(area.Max, end));
    }
}
