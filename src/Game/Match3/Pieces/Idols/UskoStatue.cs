namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A layered figure on one slot, which nothing falls into.</summary>
public sealed class UskoStatue : UskoBaseLayeredSkeletalBlock
{
    public override bool IsChipBound => false;

    public override bool CanBeFilledWithGravity => false;

    public override bool CanItContainChip => false;
}
