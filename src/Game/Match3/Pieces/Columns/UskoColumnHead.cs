/*
 * Draws the head of a line and adds to the plain piece a shake, a reaction to a lost segment and
 * two depth masks. The line switches the masks on before it shakes and has
 * DisactivateMasksWithDelay switch them off after the same duration.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The piece that a line is drawn in to.</summary>
public sealed class UskoColumnHead : UskoColumnPieceView
{
    /// <summary>Hides what slides under the head while the line shakes.</summary>
    [Authored] private DepthMask? _partMask = null;

    [Authored] private DepthMask? _partShadowMask = null;
    [Authored] private List<SceneObject> _shakingTweenTargets = [];
    [Authored] private ITweenSequenceData? _shakingTween = null;

    public void PlayShakingTween(float duration)
    {
        foreach (var target in _shakingTweenTargets)
            _shakingTween?.PlayFor(duration, target.Transform);
    }

    /// <summary>
    /// Shows only if the view is a ColumnHeadCompositeView; another kind of view is passed over
    /// without an error.
    /// </summary>
    public void PlayDestroyingSegmentReactionEffect() => (View as ColumnHeadCompositeView)?.PlayDestroyingSegmentReactionEffect();

    public void ActivateMasks() => SetMasksActive(true);

    public void DisactivateMasks() => SetMasksActive(false);

    public void DisactivateMasksWithDelay(float delay)
    {
        StartRoutine(Wait());

        IEnumerator Wait()
        {
            yield return new WaitSeconds(delay);
            DisactivateMasks();
        }
    }

    private void SetMasksActive(bool isActive)
    {
        _partMask?.SceneObject.SetActive(isActive);
        _partShadowMask?.SceneObject.SetActive(isActive);
    }
}
