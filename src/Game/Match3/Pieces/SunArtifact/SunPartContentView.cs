/*
 * Keeps a part of a sun inactive after setup, and lets the derived views animate a material
 * property to show it and another to activate it. Two flags, set by Show and Activate and cleared
 * by setup, decide together whether clicks and hits reach the base class.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>What of a sun is dark at first. Once it shines, it answers to presses and hits until the sun goes off.</summary>
public abstract class SunPartContentView : MaterialSlotContentView
{
    private bool _isVisible;
    private bool _isActivationProcessStarted;
    private Routine? _showing;
    private Routine? _activation;

    private bool IsAnswering => _isVisible && !_isActivationProcessStarted;

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
        base.OnSetupByContentInfo(slotContent, slot, info);
        // Comes after the base setup, so the part ends up inactive whatever the base did to the
        // object.
        SceneObject.SetActive(false, "the sun sleeps");
        _isVisible = _isActivationProcessStarted = false;
    }

    public override void OnViewClick(Action? onComplete)
    {
        if (IsAnswering)
            base.OnViewClick(onComplete);
    }

    public override void OnViewHit(Action? onComplete)
    {
        if (IsAnswering)
            base.OnViewHit(onComplete);
    }

    public override void OnViewGlitting(Action? onComplete)
    {
        if (IsAnswering)
            base.OnViewGlitting(onComplete);
    }

    public override void OnViewHitAffect(Action? onComplete)
    {
        if (IsAnswering)
            base.OnViewHitAffect(onComplete);
    }

    protected void Show(string property, float value, float duration)
    {
        SceneObject.SetActive(true);
        // Two routines at once would both write the property, so the former has to stop.
        _showing?.Stop();
        _showing = StartRoutine(GoTo(property, value, duration));
        _isVisible = true;
    }

    /// <summary>Goes on from where a former one stands.</summary>
    protected void Activate(string property, float value, float duration)
    {
        // Set even for a part that is still dark. Such a part gets no animation, and if it is
        // shown later, it does not answer to hits.
        _isActivationProcessStarted = true;
        _activation?.Stop();
        if (_isVisible)
            _activation = StartRoutine(GoTo(property, value, duration));
    }
}
