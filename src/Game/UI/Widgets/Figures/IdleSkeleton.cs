using Engine.Animation;

namespace Orvat.Framework.Gui.Impl;

/// <summary>A figure and its idle animation, which comes after a random number of seconds.</summary>
public sealed class IdleSkeleton
{
    public SkeletonGraphic Skeleton { get; set; } = null!;

    public string IdleAnimationName { get; set; } = "";

    public float RandomDelayMin { get; set; }

    public float RandomDelayMax { get; set; }
}
