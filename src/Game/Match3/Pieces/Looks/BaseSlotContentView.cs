using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Shows one piece of the field. The content beside it tells what happens; the view changes nothing in the game.</summary>
public abstract class BaseSlotContentView : Component
{
    /// <summary>What the content plays when it is destroyed.</summary>
    public abstract IEffect? DestroyEffect { get; }

    public virtual int LayersCount => 1;

    public virtual void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
    }

    /// <summary>For contents that come into play later.</summary>
    public virtual void OnSetup(BaseSlotContent slotContent, Slot? slot)
    {
    }

    public abstract void OnViewCreate(Action? onComplete);

    public abstract void OnViewKill();

    public abstract void OnViewIdle(Action? onComplete);

    public abstract void OnViewClick(Action? onComplete);

    public abstract void OnViewHit(Action? onComplete);

    /// <summary>Fits the animation into the duration.</summary>
    public abstract void OnViewHit(float forceDuration, Action? onComplete);

    public abstract void OnViewDestroy(Action? onComplete);

    public abstract void OnViewGlitting(Action? onComplete);

    public abstract bool IsAnimationPlayed(AnimationType animationType);

    public abstract void OnViewHintIdle(Action? onComplete, bool isLoop = false);

    /// <summary>A hit touched the content and did it no harm.</summary>
    public abstract void OnViewHitAffect(Action? onComplete);

    public abstract void OnViewIdleActivity(Action? onComplete);

    public abstract void OnViewTurnOff();

    public abstract void OnViewTurnOn();

    public abstract void PlayAnimationByType(AnimationType animationType, Action? onComplete);

    public abstract void OnChangeLayer(int layer);

    /// <summary>In seconds.</summary>
    public abstract float GetHintAnimationDuration();

    public abstract void SetInitialFlipX(bool initialFlipX);

    public abstract void SetInitialFlipY(bool initialFlipY);

    public abstract void ShowView();

    public abstract void HideView();

    /// <summary>Lasts as long as the view glitters.</summary>
    public IEnumerator Glitter(Action? onComplete)
    {
        OnViewGlitting(null);
        while (IsAnimationPlayed(AnimationType.OnGlittingAnimation))
            yield return null;
        onComplete?.Invoke();
    }

    public void SetActive(bool active) => SceneObject.SetActive(active, "the view is switched off");
}
