/*
 * Plays a potion's tweens and passes set-up, colour, click, hit, glitting and destroy calls on to
 * the bottle's material view. The bottle gets null as its callback, so the caller's onComplete
 * goes only to this view's own animation and is not reported twice. A hit sets _isPotionDestroyed,
 * which turns away later clicks, hits, glitting and hit affects, but not destroying or turning
 * off. Set-up by content info clears the flag and shows the bottle again, so the view can be used
 * anew.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Moves a potion, and has its bottle answer along with it. A potion that was hit answers no more.</summary>
public sealed class PotionSlotContentView : TweenSlotContentView, IColoredView
{
    [Authored] private List<EffectByColor> _hitEffectsByColor = [];
    [Authored] private float _delayBeforeHideOnTurnedOff = 0;
    [Authored] private PotionMaterialSlotContentView _materialSlotContentView = null!;
    [Authored] private TweenAnimationByType _alternativeHitAffectTweenAnimationData = default;
    private bool _isPotionDestroyed;
    private ItemColor _currentColor;
    private Routine? _hiding;

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
        // A hide still waiting from an earlier turn-off would otherwise hide the bottle after this
        // set-up has shown it.
        _hiding?.Stop();
        ShowView();
        _materialSlotContentView.OnSetupByContentInfo(slotContent, slot, info);
        base.OnSetupByContentInfo(slotContent, slot, info);
        _isPotionDestroyed = false;
        _currentColor = info?.parameters.Find(LevelItemAttributes.COLOR)?.ItemColor ?? ItemColor.Unknown;
    }

    public override void OnSetup(BaseSlotContent slotContent, Slot? slot)
    {
        _materialSlotContentView.OnSetup(slotContent, slot);
        base.OnSetup(slotContent, slot);
    }

    public void SetColor(ItemColor color)
    {
        _materialSlotContentView.SetColor(color);
        // Kept even when the bottle ignores the call for want of a parent slot or picture, because
        // GetHitEffect picks by this colour.
        _currentColor = color;
    }

    public override void OnViewClick(Action? onComplete)
    {
        // After a hit this returns without calling onComplete, as the other guarded methods do, so
        // a caller can't count on the callback then.
        if (_isPotionDestroyed)
            return;
        _materialSlotContentView.OnViewClick(null);
        base.OnViewClick(onComplete);
    }

    public override void OnViewHit(Action? onComplete)
    {
        if (_isPotionDestroyed)
            return;
        // Set before anything plays, so a call that comes back in while the hit is starting is
        // already turned away.
        _isPotionDestroyed = true;
        _materialSlotContentView.OnViewHit(null);
        PlayAnimationEffect(GetHitEffect());
        PlayAnimationByType(AnimationType.OnHitAnimation, onComplete);
    }

    public override void OnViewGlitting(Action? onComplete)
    {
        if (_isPotionDestroyed)
            return;
        _materialSlotContentView.OnViewGlitting(null);
        base.OnViewGlitting(onComplete);
    }

    public override void OnViewHitAffect(Action? onComplete)
    {
        if (_isPotionDestroyed)
            return;
        // Next(2) gives 0 or 1, so about half of the calls take the usual animation and half the
        // alternative. The choice is made once, here, so that bottle and tween play the same kind.
        if (Randomness.Looks.Next(2) == 0)
        {
            _materialSlotContentView.OnViewHitAffect(null);
            base.OnViewHitAffect(onComplete);
            return;
        }
        _materialSlotContentView.OnViewHitAffectAlternative(null);
        PlayAnimationEffect(OnHitAffectEffect);
        // AnimationParts is null in a default struct, so data that was not authored plays as an
        // empty list.
        Play(AnimationType.OnHitAffectAnimation, _alternativeHitAffectTweenAnimationData.AnimationParts ?? [], onComplete);
    }

    public override void OnViewDestroy(Action? onComplete)
    {
        // Has no guard on the flag, because a potion that was hit still has to go through its
        // destroy step.
        _materialSlotContentView.OnViewDestroy(null);
        base.OnViewDestroy(onComplete);
    }

    /// <summary>Only the bottle goes. The block stays, and with it the empty place on the shelf.</summary>
    public override void OnViewTurnOff() => _hiding = StartRoutine(HideLater());

    public override void ShowView() => _materialSlotContentView.ShowView();

    public override void HideView() => _materialSlotContentView.HideView();

    /// <summary>
    /// The routine is kept in _hiding so that a new set-up can stop it during the wait.
    /// </summary>
    private IEnumerator HideLater()
    {
        yield return new WaitSeconds(_delayBeforeHideOnTurnedOff);
        HideView();
    }

    private IEffect? GetHitEffect()
    {
        // An unmatched colour gives a default struct with a null Effect. That is logged, and the
        // hit goes on with its animation but without an effect.
        if (_hitEffectsByColor.Find(data => data.Color == _currentColor).Effect is { } effect)
            return effect;
        Log.Exception(new InvalidOperationException($"#{nameof(PotionSlotContentView)}# Cannot get destroy effect for color {_currentColor}!"));
        return null;
    }
}

public readonly record struct EffectByColor(ItemColor Color, IEffect? Effect);
