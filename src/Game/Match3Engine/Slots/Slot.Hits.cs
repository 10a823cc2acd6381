using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>How hits reach the contents of a slot, now or reserved for later.</summary>
public sealed partial class Slot
{
    /// <summary>The hit in progress, shared by all slots of a block of several cells.</summary>
    public HitInfo CurrentHit
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    public HitInfo LastStartedHit { get; private set; }

    /// <summary>The block of several cells that takes this slot's hits.</summary>
    public IItemGridSizeBlockerHitsInterceptor? ItemGridSizeBlockerHitsInterceptor =>
        OverBlockContent as IItemGridSizeBlockerHitsInterceptor ?? Block as IItemGridSizeBlockerHitsInterceptor;

    /// <summary>How many hits are reserved.</summary>
    public int ReservedDamage => throw new NotImplementedException();

    public bool HasReservedDamage => ReservedDamage > 0;

    public bool IsActiveHit => CurrentHit != HitInfo.Empty;

    public bool IsReceivingDamage => throw new NotImplementedException();

    public bool IsIgnoreHits => _hitsLockers.Count > 0;

    public bool IsAbleToReceiveDamage => !IsImaginary && !IsUnderHiddenArea && !IsUnderDestroyingLouvers;

    /// <summary>Both a block and a chip are there, and both will go.</summary>
    public bool IsMarkedForDestroy => throw new NotImplementedException();

    public bool IsNotNullBlockAndChipMarkedForDestroy => throw new NotImplementedException();

    public bool IsAllNotNullDestroyableContentMarkedForDestroy => throw new NotImplementedException();

    public bool TryHit(HitInfo hit) => throw new NotImplementedException();

    public bool HitAndShowScoreEffect() => HitAndShowScoreEffect(HitReason.Unknown, null);

    public bool HitAndShowScoreEffect(HitReason reason, Slot? killer) => throw new NotImplementedException();

    public bool HitAndShowScoreEffect(HitInfo hit, IEffect? effect) => throw new NotImplementedException();

    public bool HitAndPlayDefaultSlotHitEffect(HitInfo hit) => throw new NotImplementedException();

    public void PlaySlotEffects(HitReason reason, IEffect? effect) => throw new NotImplementedException();

    public bool CanReserveDelayHit(HitInfo hit) => throw new NotImplementedException();

    public bool TryReserveDelayHit(HitInfo hit) => throw new NotImplementedException();

    public void ForceReserveDelayHit(HitInfo hit) => throw new NotImplementedException();

    public void RemoveDelayedHit(HitInfo hit) => throw new NotImplementedException();

    public void RecalculateMarkForDestroy() => throw new NotImplementedException();

    public bool HasReservedHitFromRainbowBall() => throw new NotImplementedException();

    public bool CanBeHit() => throw new NotImplementedException();

    /// <summary>What the next hit would reach.</summary>
    public BaseSlotContent? GetCurrentContentForHit(bool isAfterReservedDamage, bool isAfterBoomerangsStrikes, out HitInfo hit) =>
        throw new NotImplementedException();

    public List<BaseSlotContent> GetContentByHitOrder() => throw new NotImplementedException();

    public bool HasDestroyableFloorOpenToHits() => throw new NotImplementedException();

    public bool CanChipBeDestroyedBySlotHit() => throw new NotImplementedException();

    /// <summary>Answers each colour chip only to the first killer that asks.</summary>
    public bool CheckColorInSlotWithColorChip(Slot killer, out ItemColor color) => throw new NotImplementedException();
}
