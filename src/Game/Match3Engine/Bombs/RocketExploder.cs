/*
 * Pattern bomb whose slots are hit through rocket parts, with the hits reserved beforehand by the
 * base class.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>Hits the slots as its rockets reach them.</summary>
public class RocketExploder : PatternBombExploderWithHitReserving, IRocketExploder
{
    protected override bool IsHitsSlotsBySteppedBlows => throw new NotImplementedException();

    public override void Initialize() => throw new NotImplementedException();

    /// <summary>
    /// The base OnKill withdraws the reserved hits, and an override reaches it only by calling it.
    /// </summary>
    protected override void OnKill() => throw new NotImplementedException();

    protected override void EmitAndPrepareDestroyEffect(bool needInvokeDestroyingEvents) => throw new NotImplementedException();

    protected virtual void OnEffectHitSlot(Slot hitSlot, RocketPart rocket) => throw new NotImplementedException();
}
