using System.Collections;
using Engine.Animation;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>
/// A timeline for each step: before it runs it shows one level, afterwards the next. So a part with two timelines has three looks.
/// </summary>
public sealed class TimelineUpgradablePart : Component, IAnimatedUpgradablePart
{
    [Authored] private List<TimelinePlayer> _timelines = [];

    private int _currentLevel;
    private Routine? _upgrade;

    public void Initialize(int cityObjectId)
    {
        if (_timelines.Count == 0)
            Log.Exception(new InvalidOperationException($"Timeline Upgradable Animation in city object {cityObjectId}. It has no timelines."));
    }

    public void ShowState(int level)
    {
        _upgrade?.Stop();
        _upgrade = null;
        _currentLevel = level;
        var shown = Math.Min(level, _timelines.Count - 1);
        for (var i = 0; i < _timelines.Count; i++)
        {
            _timelines[i].SceneObject.SetActive(i == shown);
            if (i == shown)
                _timelines[i].Evaluate(level > shown ? _timelines[i].Duration : 0);
        }
    }

    public void UpgradeToNextState()
    {
        // A step that comes during another one ends it, and both count.
        if (_upgrade is not null)
            ShowState(_currentLevel + 1);
        if (_currentLevel < _timelines.Count)
            _upgrade = StartRoutine(Upgrade(_timelines[_currentLevel]));
    }

    public double GetUpgradeAnimationDuration()
    {
        var next = _currentLevel + (_upgrade is null ? 0 : 1);
        return next < _timelines.Count ? _timelines[next].Duration : 0;
    }

    private IEnumerator Upgrade(TimelinePlayer timeline)
    {
        timeline.Play();
        yield return new WaitSeconds(timeline.Duration);
        _upgrade = null;
        ShowState(_currentLevel + 1);
    }
}
