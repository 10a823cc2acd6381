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
    private int _cityObjectId;

    public void Initialize(int cityObjectId)
    {
        _cityObjectId = cityObjectId;
        if (_timelines.Count == 0)
            Log.Exception(new InvalidOperationException($"Timeline Upgradable Animation in city object {cityObjectId}. It has no timelines."));
    }

    public void ShowState(int level)
    {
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
        if (_currentLevel < _timelines.Count)
            StartRoutine(Upgrade(_currentLevel));
    }

    public double GetUpgradeAnimationDuration() => _currentLevel < _timelines.Count ? _timelines[_currentLevel].Duration : 0;

    private IEnumerator Upgrade(int level)
    {
        var timeline = _timelines[level];
        if (timeline.IsPlaying)
        {
            timeline.Stop();
        }
        else
        {
            timeline.Play();
            yield return new WaitSeconds(timeline.Duration);
        }
        // Somebody else may have shown another level meanwhile.
        if (_currentLevel == level)
            ShowState(level + 1);
    }
}
