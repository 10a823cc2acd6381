using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>An animation and what it moves.</summary>
public class TargetTweens
{
    public ITweenSequenceData? TweenSequenceData { get; set; }

    public Transform Container { get; set; } = null!;
}
