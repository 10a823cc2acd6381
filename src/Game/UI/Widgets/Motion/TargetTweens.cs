using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>An animation and what it moves.</summary>
public class TargetTweens
{
    public ITweenSequenceData? TweenSequenceData { get; set; }

    public Transform Container { get; set; } = null!;
}

public sealed class DelayedTargetTweens : TargetTweens
{
    public bool IsLoop { get; set; }

    /// <summary>Whether the target is unseen until its animation begins.</summary>
    public bool IsNeedHideOnStart { get; set; }
}
