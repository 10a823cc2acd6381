namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A figure that shows when a hit touched it.</summary>
public sealed class SlotContentSkeletalViewWithHitAffectAnimation : SlotContentSkeletalView;
