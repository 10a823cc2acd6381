/*
 * Shows a whole city object through one timeline per level, keyed by level number. The city module
 * keeps the level, and Level reads it afresh each time. OnStart finds the object's id first, since
 * reading and writing the level both go by it. An upgrade plays the next level's timeline and
 * calls back when its duration is over.
 */
using System.Collections;
using Engine.Animation;
using Orvat.Framework;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>A whole object that comes to each of its levels by the level's own timeline.</summary>
public sealed class TimelineUpgradableCityObject : FrameworkBehaviour<CityModule>, IUpgradableCityObject
{
    [Inject] private CityModule? _cityModule = null;

    [Authored] private Dictionary<int, TimelinePlayer> _timelines = [];

    private int _cityObjectId;

    public event Action? OnUpgradeStart;

    public void InitializeForEditor() => _cityObjectId = SceneObject.RequireComponent<CityObject>().Id;

    public void UpgradeToNextState(Action? callback)
    {
        var next = Level + 1;
        // Checked before anything changes, so without a next timeline the stored level stays,
        // OnUpgradeStart isn't raised, and the callback still runs at once.
        if (!_timelines.TryGetValue(next, out var timeline))
        {
            Log.Exception(new InvalidOperationException($"City object {_cityObjectId} has no timeline for level {next}."));
            callback?.Invoke();
            return;
        }
        OnUpgradeStart?.Invoke();
        _cityModule?.SetUpgradableCityObjectLevel(_cityObjectId, next);
        ShowOnly(timeline);
        timeline.Play();
        StartRoutine(CallAfter(timeline.Duration, callback));
    }

    public void SetToDefaultState()
    {
        _cityModule?.SetUpgradableCityObjectLevel(_cityObjectId, 0);
        _cityModule?.CityObjectsInUpgradeStage.Remove(_cityObjectId);
        ShowCurrentState(null);
    }

    public void ShowCurrentState(Action? callback)
    {
        // A level above the highest key shows that key's timeline: keys 0 to 2 and level 5 give 2.
        // With no timelines the maximum is 0, the lookup fails and only the callback runs.
        if (_timelines.TryGetValue(Math.Min(Level, _timelines.Keys.DefaultIfEmpty().Max()), out var timeline))
        {
            ShowOnly(timeline);
            // The player's own loop setting goes before the timeline's. One that doesn't loop
            // jumps to its end.
            if (timeline.IsLooped ?? timeline.Timeline?.IsLooped == true)
                timeline.Play();
            else
                timeline.Evaluate(timeline.Duration);
        }
        callback?.Invoke();
    }

    protected override void OnStart()
    {
        InitializeForEditor();
        ShowCurrentState(null);
    }

    private int Level => _cityModule?.GetUpgradableCityObjectLevel(_cityObjectId) ?? 0;

    private void ShowOnly(TimelinePlayer shown)
    {
        foreach (var timeline in _timelines.Values)
        {
            timeline.Stop();
            timeline.SceneObject.SetActive(timeline == shown);
        }
    }

    private static IEnumerator CallAfter(float seconds, Action? callback)
    {
        yield return new WaitSeconds(seconds);
        callback?.Invoke();
    }
}
