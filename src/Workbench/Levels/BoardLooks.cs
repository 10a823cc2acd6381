using System.Numerics;
using Engine;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Workbench.Levels;

/// <summary>What a player can see of the running level's pieces.</summary>
public static class BoardLooks
{
    private static readonly Rect Everywhere = new(-1e4f, -1e4f, 2e4f, 2e4f);
    private static readonly DrawList Drawn = new();

    public static List<PieceLook> Find() =>
        [.. ILiveContent.GetAll<BaseSlotContent>(piece => piece is { IsDestroying: false, SceneObject.IsActive: true, ParentSlot: not null }).Select(Look)];

    private static PieceLook Look(BaseSlotContent piece)
    {
        var (parts, hidden, min, max) = (0, 0, new Vector2(float.MaxValue), new Vector2(float.MinValue));
        var (layer, order) = ("", int.MaxValue);
        foreach (var part in piece.SceneObject.GetComponentsInChildren<Renderer>())
        {
            // Sparks come and go, and what lies in the piece is a piece of its own.
            if (part is Particles || !part.IsRunning || part.SceneObject.GetComponentInParents<BaseSlotContent>() != piece)
                continue;
            if (Measure(part) is var (from, to))
            {
                (parts, min, max) = (parts + 1, Vector2.Min(min, from), Vector2.Max(max, to));
                if (part.SortingOrder < order)
                    (layer, order) = (part.SortingLayer, part.SortingOrder);
            }
            else
            {
                hidden++;
            }
        }
        var slot = piece.ParentSlot!;
        return new PieceLook(
            piece.SceneObject.Name, slot.position, parts, parts == 0 && hidden > 0 && !slot.IsUnderHiddenArea, piece.IsAnimationPaused.Value, (layer, order), min, max);
    }

    private static (Vector2 Min, Vector2 Max)? Measure(Renderer part)
    {
        Drawn.Begin(Everywhere);
        part.Draw(Drawn);
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var (position, _, rgba, _) in Drawn.Vertices)
        {
            if (rgba >> 24 == 0)
                continue;
            var at = new Vector2(position.X, position.Y);
            (min, max) = (Vector2.Min(min, at), Vector2.Max(max, at));
        }
        return max.X > min.X && max.Y > min.Y ? (min, max) : null;
    }
}

/// <summary>A piece at rest: how many of its parts draw something, and the rectangle that they take up.</summary>
/// <param name="IsUnseen">Nothing hides it, but all of it is transparent.</param>
/// <param name="IsFrozen">Something holds it, and it doesn't stir.</param>
/// <param name="Depth">Of the part that lies lowest.</param>
public sealed record PieceLook(
    string Name, Int2 Cell, int Parts, bool IsUnseen, bool IsFrozen, (string Layer, int Order) Depth, Vector2 Min, Vector2 Max);
