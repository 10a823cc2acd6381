namespace Orvat.HollinOfUsko.Gui.Impl;

public sealed class DelayedTargetTweens : TargetTweens
{
    public bool IsLoop { get; set; }

    /// <summary>Whether the target is unseen until its animation begins.</summary>
    public bool IsNeedHideOnStart { get; set; }
}
