/*
 * Forwards setup, hits, clicks, glitting and hit affects first to the tween base and then to the
 * authored material view, so that movement and material answer the same event. A destroy goes to
 * the base alone and sets a flag that turns the later reactions away, until the next setup clears
 * it.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Moves a generator, and has its picture shine along with it.</summary>
public sealed class SunArtifactGeneratorContentView : TweenSlotContentView
{
    [Authored] private MaterialSlotContentView _materialSlotContentView = null!;

    /// <summary>Any other animation would break off the last one.</summary>
    private bool _isLeaving;

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
        // A view that is set up again after a destroy has to answer again; left set, the flag
        // would keep it mute.
        _isLeaving = false;
        base.OnSetupByContentInfo(slotContent, slot, info);
        _materialSlotContentView.OnSetupByContentInfo(slotContent, slot, info);
    }

    public override void OnViewHit(Action? onComplete)
    {
        if (_isLeaving)
            return;
        base.OnViewHit(onComplete);
        _materialSlotContentView.OnViewHit(onComplete);
    }

    public override void OnViewClick(Action? onComplete)
    {
        if (_isLeaving)
            return;
        base.OnViewClick(onComplete);
        _materialSlotContentView.OnViewClick(onComplete);
    }

    public override void OnViewGlitting(Action? onComplete)
    {
        if (_isLeaving)
            return;
        base.OnViewGlitting(onComplete);
        _materialSlotContentView.OnViewGlitting(onComplete);
    }

    public override void OnViewHitAffect(Action? onComplete)
    {
        if (_isLeaving)
            return;
        base.OnViewHitAffect(onComplete);
        _materialSlotContentView.OnViewHitAffect(onComplete);
    }

    public override void OnViewDestroy(Action? onComplete)
    {
        // Set before the base starts the destroy animation, so that a hit coming in meanwhile is
        // already turned away.
        _isLeaving = true;
        base.OnViewDestroy(onComplete);
    }
}
