namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The level has none of the numbers.</summary>
public sealed class LastWonLevelMismatchConditionTask : LastWonLevelMatcherConditionTask
{
    protected override bool OnCheck() => !base.OnCheck();
}
