/*
 * Answers the view's calls for animation, layer, flip and visibility with empty bodies, so that a
 * subclass overrides only what it needs. The setup methods are not covered here. Callbacks passed
 * in are not called, so a subclass whose callers wait for an end has to override that method and
 * call them.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A view without animations, for contents that are moved otherwise or not at all.</summary>
public abstract class StillSlotContentView : BaseSlotContentView
{
    public override IEffect? DestroyEffect => null;

    public override void OnViewCreate(Action? onComplete)
    {
    }

    public override void OnViewKill()
    {
    }

    public override void OnViewIdle(Action? onComplete)
    {
    }

    public override void OnViewClick(Action? onComplete)
    {
    }

    /// <summary>
    /// Neither overload of OnViewHit leads to the other, so a subclass that reacts to hits must
    /// cover both.
    /// </summary>
    public override void OnViewHit(Action? onComplete)
    {
    }

    public override void OnViewHit(float forceDuration, Action? onComplete)
    {
    }

    public override void OnViewDestroy(Action? onComplete)
    {
    }

    public override void OnViewGlitting(Action? onComplete)
    {
    }

    public override void OnViewHintIdle(Action? onComplete, bool isLoop = false)
    {
    }

    public override void OnViewHitAffect(Action? onComplete)
    {
    }

    public override void OnViewIdleActivity(Action? onComplete)
    {
    }

    public override void OnViewTurnOff()
    {
    }

    public override void OnViewTurnOn()
    {
    }

    public override void PlayAnimationByType(AnimationType animationType, Action? onComplete)
    {
    }

    public override void OnChangeLayer(int layer)
    {
    }

    public override void SetInitialFlipX(bool initialFlipX)
    {
    }

    public override void SetInitialFlipY(bool initialFlipY)
    {
    }

    public override void ShowView()
    {
    }

    public override void HideView()
    {
    }

    /// <summary>
    /// Idle counts as not played too, so code that waits for idling gets no yes from such a view.
    /// </summary>
    public override bool IsAnimationPlayed(AnimationType animationType) => false;

    /// <summary>
    /// Zero, as there is no hint animation to wait for.
    /// </summary>
    public override float GetHintAnimationDuration() => 0;
}
