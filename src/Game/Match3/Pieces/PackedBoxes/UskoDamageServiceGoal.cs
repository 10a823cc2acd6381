using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Each item that is taken out of its box flies to the counter by itself.</summary>
public sealed class UskoDamageServiceGoal : DamageTargetGoal
{
    protected override void OnSlotContentReceiveDamage(BaseSlotContent content, HitInfo hit)
    {
        if (content is not UskoService service || !IsTargetContent(content) || !service.TryGetNextLayerServiceElementDestroyingData(out var item))
        {
            base.OnSlotContentReceiveDamage(content, hit);
            return;
        }
        if (RealCount < 1)
            return;
        DecreaseRealCountWithInvokeEvent();
        StartRoutine(PlayCollectionEffect(item.StrikeEffect, item.ServiceElement.Transform.Position, TargetCounterInstance?.nodeTarget, ItemColor.Unknown));
    }
}
