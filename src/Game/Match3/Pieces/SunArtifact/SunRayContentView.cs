/*
 * Gives one ray its authored properties, target values and durations, and leaves visibility,
 * routines and the filtering of hits to the base class. After setup the ray is dark; Show lights
 * it, PlayActivation starts the activation, and OnAllTargetsIsCharged carries it on.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A ray of a sun, dark until the sun has taken a hit for it.</summary>
public sealed class SunRayContentView : SunPartContentView
{
    [Authored] private string _showSunRayPropertyName = "";
    [Authored] private float _showSunRayTargetValue = 0;
    [Authored] private float _showSunRayDuration = 0;
    [Authored] private string _activateSunRayPropertyName = "";
    [Authored] private float _activateSunRayTargetValue = 0;
    [Authored] private float _activateSunRayDuration = 0;
    [Authored] private float _onAllTargetsIsChargedTargetValue = 0;
    [Authored] private float _onAllTargetsIsChargedDuration = 0;

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
        base.OnSetupByContentInfo(slotContent, slot, info);
        // Both properties return to 0, so that a ray set up again does not begin with its former
        // glow.
        Values.Set(_showSunRayPropertyName, 0);
        Values.Set(_activateSunRayPropertyName, 0);
    }

    public void Show() => Show(_showSunRayPropertyName, _showSunRayTargetValue, _showSunRayDuration);

    public void PlayActivation() => Activate(_activateSunRayPropertyName, _activateSunRayTargetValue, _activateSunRayDuration);

    /// <summary>
    /// Drives the same property as PlayActivation to another value. Activate stops the former
    /// routine first, so the two do not pull against each other; a ray that was never shown stays
    /// dark.
    /// </summary>
    public void OnAllTargetsIsCharged() => Activate(_activateSunRayPropertyName, _onAllTargetsIsChargedTargetValue, _onAllTargetsIsChargedDuration);
}
