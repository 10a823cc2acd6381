/*
 * Shows a part's look for each level and plays the way to the next. ShowState settles a level: it
 * ends a running upgrade, hides the transitions and leaves one look active. UpgradeToNextState
 * starts a routine that plays the transition, or the look's own timeline, and then settles on the
 * next level. A set _upgrade tells the other methods that a step is under way.
 */
using System.Collections;
using Engine.Animation;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>A level's look, and how the next one comes about.</summary>
public sealed class UpgradableWithTransitionData
{
    public TimelinePlayer? StateDirector { get; init; }

    /// <summary>Without one the look's own timeline leads on.</summary>
    public TimelinePlayer? TransitionDirector { get; init; }
}

/// <summary>A look for each level. After the last one its timeline shows its end.</summary>
public sealed class TimelineUpgradablePartWithTransitions : Component, IAnimatedUpgradablePart
{
    [Authored] private List<UpgradableWithTransitionData> _statesData = [];

    private int _currentLevel;
    private int _cityObjectId;
    private Routine? _upgrade;

    public void Initialize(int cityObjectId)
    {
        _cityObjectId = cityObjectId;
        if (_statesData.Count == 0)
            Log.Exception(new InvalidOperationException($"Timeline Upgradable Animation in city object {cityObjectId}. It has no timelines."));
    }

    public void ShowState(int level)
    {
        _upgrade?.Stop();
        _upgrade = null;
        _currentLevel = level;
        // With 3 entries, level 1 shows entry 1 at its start, while level 3 has no entry and shows
        // entry 2 at its end.
        var shown = Math.Min(level, _statesData.Count - 1);
        for (var i = 0; i < _statesData.Count; i++)
        {
            _statesData[i].TransitionDirector?.SceneObject.SetActive(false);
            if (_statesData[i].StateDirector is not { } state)
                continue;
            state.SceneObject.SetActive(i == shown);
            if (i == shown)
                state.Evaluate(level > shown ? state.Duration : 0);
        }
    }

    public void UpgradeToNextState()
    {
        // A step that comes during another one ends it, and both count.
        if (_upgrade is not null)
            ShowState(_currentLevel + 1);
        if (_currentLevel < _statesData.Count)
            _upgrade = StartRoutine(Upgrade(_currentLevel));
        else
            Log.Exception(new InvalidOperationException(
                $"Timeline Upgradable Animation in city object {_cityObjectId}. An attempt to upgrade a completely upgraded city object."));
    }

    public double GetUpgradeAnimationDuration()
    {
        // A running step counts as done, since UpgradeToNextState would end it first: with the
        // step from level 0 under way, this measures the one from level 1.
        var next = _currentLevel + (_upgrade is null ? 0 : 1);
        return next < _statesData.Count ? Leading(next)?.Duration ?? 0 : 0;
    }

    private TimelinePlayer? Leading(int level) => _statesData[level].TransitionDirector ?? _statesData[level].StateDirector;

    private IEnumerator Upgrade(int level)
    {
        // The look gives way only to a transition. Without one, its own timeline plays the step
        // and has to stay active.
        if (_statesData[level] is { TransitionDirector: not null, StateDirector: { } state })
            state.SceneObject.SetActive(false);
        if (Leading(level) is { } timeline)
        {
            timeline.SceneObject.SetActive(true);
            timeline.Play();
        }
        yield return new WaitSeconds(Leading(level)?.Duration ?? 0);
        // Cleared first, so that ShowState doesn't stop the routine that is calling it.
        _upgrade = null;
        ShowState(level + 1);
    }
}
