using Engine.Animation;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Turns figures to the other side, whatever their size.</summary>
internal static class FigureMirror
{
    public static void MirrorX(this ISkeletonHolder? figure, bool isMirrored)
    {
        if ((figure as Component)?.Transform is { } transform)
            transform.LocalScale = transform.LocalScale with { X = Turn(transform.LocalScale.X, isMirrored) };
    }

    public static void MirrorY(this ISkeletonHolder? figure, bool isMirrored)
    {
        if ((figure as Component)?.Transform is { } transform)
            transform.LocalScale = transform.LocalScale with { Y = Turn(transform.LocalScale.Y, isMirrored) };
    }

    private static float Turn(float size, bool isMirrored) => isMirrored ? -MathF.Abs(size) : MathF.Abs(size);
}
