using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A chip with a view for each of its layers. While the last one is still falling to pieces, it answers nobody.</summary>
public abstract class UskoBaseLayeredChip : BaseLayeredChip
{
    private StepChangeLayerView? CurrentView => StepChangeLayerViews.ElementAtOrDefault(Layer - 1);

    private bool IsLostLayerBreaking => StepChangeLayerViews.ElementAtOrDefault(Layer) is StepSkeletalMultiLayerView { IsDestroyAnimationPlayed: true };

    public override void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        base.OnSetupByContentInfo(slot, info);
        if (CurrentView is not StepSkeletalMultiLayerView view)
            return;
        view.OnViewCreate(null);
        Emit(view.EffectCreateTemplate, slot);
    }

    public override void OnPress(Slot slot)
    {
        if (IsLostLayerBreaking)
            return;
        (CurrentView as StepSkeletalMultiLayerView)?.OnViewClick(null);
        Emit(CurrentView?.EffectTapTemplate, slot);
        base.OnPress(slot);
    }

    public override IEnumerator StartGlitting(Action? onComplete)
    {
        if (!IsLostLayerBreaking)
        {
            SoundModule.PlaySound(_hintSound);
            var isOver = CurrentView is not StepSkeletalMultiLayerView;
            (CurrentView as StepSkeletalMultiLayerView)?.OnViewLayerGlitting(() => isOver = true);
            while (!isOver)
                yield return null;
        }
        onComplete?.Invoke();
    }

    protected override void PlayHitFirstStage(HitInfo hit, Slot slot)
    {
        base.PlayHitFirstStage(hit, slot);
        PlayLayerHit(CurrentView);
    }

    private void Emit(IEffect? effect, Slot slot)
    {
        if (effect is not null)
            Content.EmitEffectAndPlay(effect, slot.Transform);
    }
}
