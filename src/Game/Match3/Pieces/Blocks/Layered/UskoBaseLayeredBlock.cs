using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>An obstacle whose layers each come and go with animations and effects of their own.</summary>
public abstract class UskoBaseLayeredBlock : BaseLayeredBlock
{
    /// <summary>None once all layers are lost.</summary>
    protected StepChangeLayerView? CurrentView => GetStepChangeLayerView(Layer);

    /// <summary>The layer that was lost last is still falling to pieces.</summary>
    protected bool IsLostLayerSeen => StepChangeLayerViews.ElementAtOrDefault(Layer) is ISkeletalStepView { IsDestroyAnimationPlayed: true };

    public override void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        base.OnSetupByContentInfo(slot, info);
        (CurrentView as ISkeletalStepView)?.OnViewCreate(null);
        EmitInSlot(CurrentView?.EffectCreateTemplate);
    }

    public override void OnPress(Slot slot)
    {
        if (IsLostLayerSeen)
            return;
        (CurrentView as ISkeletalStepView)?.OnViewClick(null);
        EmitInSlot(CurrentView?.EffectTapTemplate);
        base.OnPress(slot);
    }

    protected override void PlayHitFirstStage(HitInfo hit, Slot slot)
    {
        base.PlayHitFirstStage(hit, slot);
        PlayLayerHit(CurrentView);
    }

    /// <summary>The end of the last layer is that of the block.</summary>
    protected override void UpdateLayerTemplateWithEffect(int newLayer)
    {
        if (newLayer < 1)
            return;
        if (StepChangeLayerViews.ElementAtOrDefault(newLayer) is not { } lost)
        {
            Log.Error($"#Layered# {SceneObject.Name} has no view for the layer that it lost above {newLayer}");
            return;
        }
        var isSkeletal = lost is ISkeletalStepView;
        (lost as ISkeletalStepView)?.OnViewLayerDestroy(ShowPresentLayer);
        lost.PlayDestroyEffect(Content, Animator, ViewRoot?.Transform, ParentSlot?.Transform);
        if (isSkeletal)
            return;
        if (lost.IsEffectDestroyingTemplateNotNull && ChangeLayerDuration > 0)
            StartRoutine(CallAfterWaiting(ChangeLayerDuration, ShowPresentLayer));
        else
            ShowPresentLayer();
    }

    /// <summary>Lasts as long as the present layer stirs.</summary>
    protected IEnumerator PlayLayerGlitting()
    {
        if (IsLostLayerSeen || CurrentView is not ISkeletalStepView view)
            yield break;
        SoundModule.PlaySound(_hintSound);
        view.OnViewLayerGlitting(null);
        while (view.IsAnimationPlayed(AnimationType.OnGlittingAnimation))
            yield return null;
    }

    protected void EmitInSlot(IEffect? effect)
    {
        if (effect is not null && ParentSlot.OrNone() is { } slot)
            Content.EmitEffectAndPlay(effect, slot.Transform);
    }

    /// <summary>Further layers may have gone since one began to fall.</summary>
    private void ShowPresentLayer()
    {
        if (Layer > 0)
            UpdateLayerTemplate(Layer);
    }
}
