/*
 * Plays a random animation from a list on a figure after pauses of random length. OnEnable starts
 * a pause; when it ends while the main view idles, a flag is set, and the next completed idle
 * round clears the flag and plays the drawn animation on the main view and the additional ones.
 * When that animation completes, or another one that is not idle, the pause begins anew. The main
 * view alone sets the pace, as its OnAnimationComplete drives the cycle.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using FloatRange = Engine.FloatRange;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lets a figure do something of its own now and then, always when it has finished a round of idling.</summary>
public sealed class PeriodicAnimationsPlayer : Component
{
    /// <summary>Figures of one kind do not move in step.</summary>
    [Authored] private bool _needRandomizeIdleStartTime = false;

    [Authored] private SlotContentSkeletalView _skeletalMainView = null!;

    /// <summary>They play what the main view plays.</summary>
    [Authored] private BaseSlotContentView[] _additionalViews = [];

    [Authored] private FloatRange _animationsPlayPeriod = default;
    [Authored] private AnimationType[] _playedAnimations = [];
    /// <summary>
    /// Kept so that RestartPause can stop the pause that still runs; two at once would set the flag
    /// too often.
    /// </summary>
    private Routine? _playRandomAnimationRoutine;
    private bool _needPlayRandomAnimationOnIdleAnimationComplete;

    /// <summary>Contents go back to a pool and live again.</summary>
    protected override void OnEnable()
    {
        if (_needRandomizeIdleStartTime)
            StartRoutine(StartIdlingLater());
        RestartPause();
        _skeletalMainView.OnAnimationComplete += OnAnimationComplete;
    }

    protected override void OnDisable()
    {
        _skeletalMainView.OnAnimationComplete -= OnAnimationComplete;
        _needPlayRandomAnimationOnIdleAnimationComplete = false;
    }

    private IEnumerator StartIdlingLater()
    {
        // Waits a random share of one idle round: with a round of 2 seconds and a draw of 0.25,
        // idling starts anew after 0.5 seconds.
        yield return new WaitForSecondsStable(
            _skeletalMainView.GetAnimationDuration(AnimationType.OnIdleAnimation) * Randomness.Looks.NextFloat());
        _skeletalMainView.OnViewIdle(null);
        foreach (var view in _additionalViews)
            view.OnViewIdle(null);
    }

    private void RestartPause()
    {
        _playRandomAnimationRoutine?.Stop();
        _playRandomAnimationRoutine = StartRoutine(Pause());
    }

    private IEnumerator Pause()
    {
        if (_playedAnimations.Length == 0)
            yield break;
        yield return new WaitSeconds(_animationsPlayPeriod.At(Randomness.Looks.NextFloat()));
        // If the figure is busy with something else at this moment the flag stays false, and the
        // end of that other animation starts the next pause.
        _needPlayRandomAnimationOnIdleAnimationComplete = _skeletalMainView.IsAnimationPlayed(AnimationType.OnIdleAnimation);
    }

    private void OnAnimationComplete(string animationName)
    {
        if (!_skeletalMainView.IsIdleAnimationName(animationName))
        {
            RestartPause();
        }
        else if (_needPlayRandomAnimationOnIdleAnimationComplete)
        {
            // Cleared before playing, so one pause leads to one animation and later idle rounds
            // pass by.
            _needPlayRandomAnimationOnIdleAnimationComplete = false;
            PlayRandomAnimation();
        }
    }

    private void PlayRandomAnimation()
    {
        if (_playedAnimations.Length == 0)
            return;
        // Drawn once and shared, so that the main view and the additional views show the same
        // type.
        var type = _playedAnimations[Randomness.Looks.Next(_playedAnimations.Length)];
        _skeletalMainView.PlayAnimationByType(type, null);
        foreach (var view in _additionalViews)
            view.PlayAnimationByType(type, null);
    }
}
