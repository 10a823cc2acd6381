/*
 * Animates the face of a sun through material properties and part tweens, while the base class
 * decides whether it is visible and answers to hits. Setup puts everything back to the sleeping
 * state. UskoSunArtifact then calls ShowSun, after a pause ShowRays, and PlayActivation when the
 * sun goes off.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The face of a sun that wakes up.</summary>
public sealed class SunContentView : SunPartContentView
{
    /// <summary>
    /// Plays both part lists, so that the one Reset in the setup covers them together.
    /// </summary>
    private readonly PartTweens _parts = new();
    [Authored] private string _showSunPropertyName = "";
    [Authored] private float _showSunTargetValue = 0;
    [Authored] private float _showSunDuration = 0;
    [Authored] private string _activateSunPropertyName = "";
    [Authored] private float _activateSunTargetValue = 0;
    [Authored] private float _activateSunDuration = 0;

    /// <summary>The sleeping face goes.</summary>
    [Authored] private List<TweenAnimationPart> _sunCloseAnimationParts = [];

    /// <summary>What covers the rays goes.</summary>
    [Authored] private List<TweenAnimationPart> _hidesElementAnimationParts = [];

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
        base.OnSetupByContentInfo(slotContent, slot, info);
        // Without this, a view set up again would begin with the values that its last awakening
        // left behind.
        Values.Set(_showSunPropertyName, 0);
        Values.Set(_activateSunPropertyName, 0);
        _parts.Reset();
    }

    public void ShowSun()
    {
        _sunCloseAnimationParts.ForEach(part => _parts.Play(part));
        Show(_showSunPropertyName, _showSunTargetValue, _showSunDuration);
    }

    public void ShowRays() => _hidesElementAnimationParts.ForEach(part => _parts.Play(part));

    public void PlayActivation() => Activate(_activateSunPropertyName, _activateSunTargetValue, _activateSunDuration);
}
