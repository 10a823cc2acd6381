using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Shows one piece of the field. The content beside it tells what happens; the view changes nothing in the game.</summary>
public abstract class BaseSlotContentView : Component
{
    /// <summary>What the content plays when it is destroyed.</summary>
    public virtual IEffect? DestroyEffect => null;

    public virtual int LayersCount => 1;

    /// <summary>How the content looks on its way to a counter, if that differs from piece to piece.</summary>
    public virtual SceneObject? Icon => SceneObject.Find("Icon");

    public virtual void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
    }

    /// <summary>For contents that come into play later.</summary>
    public virtual void OnSetup(BaseSlotContent slotContent, Slot? slot)
    {
    }

    public virtual void OnViewCreate(Action? onComplete)
    {
    }

    public virtual void OnViewKill()
    {
    }

    public virtual void OnViewIdle(Action? onComplete)
    {
    }

    public virtual void OnViewClick(Action? onComplete)
    {
    }

    public virtual void OnViewHit(Action? onComplete)
    {
    }

    /// <summary>Fits the animation into the duration.</summary>
    public virtual void OnViewHit(float forceDuration, Action? onComplete)
    {
    }

    public virtual void OnViewDestroy(Action? onComplete)
    {
    }

    public virtual void OnViewGlitting(Action? onComplete)
    {
    }

    public virtual bool IsAnimationPlayed(AnimationType animationType) => false;

    public virtual void OnViewHintIdle(Action? onComplete, bool isLoop = false)
    {
    }

    /// <summary>A hit touched the content and did it no harm.</summary>
    public virtual void OnViewHitAffect(Action? onComplete)
    {
    }

    public virtual void OnViewIdleActivity(Action? onComplete)
    {
    }

    public virtual void OnViewTurnOff()
    {
    }

    public virtual void OnViewTurnOn()
    {
    }

    public virtual void PlayAnimationByType(AnimationType animationType, Action? onComplete)
    {
    }

    public virtual void OnChangeLayer(int layer)
    {
    }

    /// <summary>In seconds.</summary>
    public virtual float GetHintAnimationDuration() => 0;

    public virtual void SetInitialFlipX(bool initialFlipX)
    {
    }

    public virtual void SetInitialFlipY(bool initialFlipY)
    {
    }

    public virtual void ShowView()
    {
    }

    public virtual void HideView()
    {
    }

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
