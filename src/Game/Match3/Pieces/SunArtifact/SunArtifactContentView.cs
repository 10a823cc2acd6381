/*
 * Draws a sun from one central view and a list of rays, and passes setup, hits, clicks and the
 * like on to each of them. The level's layer says how many rays start dark, so the list must hold
 * at least that many. Strike, activation and charged animations have calls of their own.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A sun with its rays. Each hit lights one ray more, from the last to the first.</summary>
public sealed class SunArtifactContentView : TweenSlotContentView
{
    [Authored] private SunContentView _sunContentView = null!;
    [Authored] private List<SunRayContentView> _sunRaysContentViews = [];
    [Authored] private List<TweenAnimationPart> _strikeAnimationParts = [];
    [Authored] private List<TweenAnimationPart> _activationAnimationParts = [];

    /// <summary>Rays that are still dark.</summary>
    private int _visualLayer;

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
        base.OnSetupByContentInfo(slotContent, slot, info);
        ForEachPart(part => part.OnSetupByContentInfo(slotContent, slot, info));
        // Without level data no ray counts as dark, so no hit will light one.
        _visualLayer = info?[LevelItemAttributes.LAYER].Int ?? 0;
    }

    public override void OnViewHit(Action? onComplete)
    {
        base.OnViewHit(onComplete);
        // The one callback is handed to the base, the sun and each ray alike, not gathered into a
        // single call.
        ForEachPart(part => part.OnViewHit(onComplete));
        if (_visualLayer < 1)
            return;
        // Lowered first because the list starts at 0: with 3 dark rays the hits show index 2, then
        // 1, then 0.
        _visualLayer--;
        _sunRaysContentViews[_visualLayer].Show();
    }

    public override void OnViewClick(Action? onComplete)
    {
        base.OnViewClick(onComplete);
        ForEachPart(part => part.OnViewClick(onComplete));
    }

    public override void OnViewGlitting(Action? onComplete)
    {
        base.OnViewGlitting(onComplete);
        ForEachPart(part => part.OnViewGlitting(onComplete));
    }

    public override void OnViewHitAffect(Action? onComplete)
    {
        base.OnViewHitAffect(onComplete);
        ForEachPart(part => part.OnViewHitAffect(onComplete));
    }

    /// <summary>
    /// Ends the looping activation parts as well.
    /// </summary>
    public override void OnViewKill() => Parts.Stop();

    /// <summary>A charge has arrived.</summary>
    public void OnViewStrike() => _strikeAnimationParts.ForEach(part => Parts.Play(part));

    public void PlayActivationAnimation()
    {
        // The loop count is in effect endless, so these run until the parts are stopped.
        _activationAnimationParts.ForEach(part => Parts.Play(part).SetLoops(int.MaxValue));
        _sunContentView.PlayActivation();
        _sunRaysContentViews.ForEach(ray => ray.PlayActivation());
    }

    public void OnAllTargetsIsCharged() => _sunRaysContentViews.ForEach(ray => ray.OnAllTargetsIsCharged());

    public void ShowSun() => _sunContentView.ShowSun();

    /// <summary>
    /// Goes to the central view alone; the ray views in the list are left as they are.
    /// </summary>
    public void ShowRays() => _sunContentView.ShowRays();

    private void ForEachPart(Action<BaseSlotContentView> action)
    {
        action(_sunContentView);
        _sunRaysContentViews.ForEach(action);
    }
}
