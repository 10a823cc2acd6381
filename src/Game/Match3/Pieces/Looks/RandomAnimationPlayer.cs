/*
 * Draws one animation type from a list on request and plays it on all target views, so that they
 * act alike.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Plays one of several animations when it is asked to.</summary>
public sealed class RandomAnimationPlayer : Component
{
    [Authored] private BaseSlotContentView[] _targetViews = [];
    [Authored] private AnimationType[] _playedAnimations = [];

    public void PlayRandomAnimation()
    {
        // An empty list does not stop the call: the views are then asked for the default value of
        // AnimationType.
        var type = _playedAnimations.Length > 0 ? _playedAnimations[Randomness.Looks.Next(_playedAnimations.Length)] : default;
        foreach (var view in _targetViews)
            view.PlayAnimationByType(type, null);
    }
}
