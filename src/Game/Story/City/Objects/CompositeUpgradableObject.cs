/*
 * Raises the level of a city object and has its parts show it together. The level lives in the
 * city module; this component holds the object's id, which OnStart hands to the parts before it
 * first shows the level. An upgrade stores the new level, starts the parts and runs the callback
 * after the longest animation.
 */
using System.Collections;
using Orvat.Framework;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Shows the level of an object by all of its parts at once.</summary>
public sealed class CompositeUpgradableObject : FrameworkBehaviour<CityModule>, IUpgradableCityObject
{
    [Inject] private CityModule? _cityModule = null;

    [Authored] private IAnimatedUpgradablePart[] _upgradableParts = [];

    private int _cityObjectId;
    private bool _isInitialized;

    public event Action? OnUpgradeStart;

    public void InitializeForEditor()
    {
        _cityObjectId = SceneObject.RequireComponent<CityObject>().Id;
        _isInitialized = true;
        foreach (var part in _upgradableParts)
            part.Initialize(_cityObjectId);
    }

    public void UpgradeToNextState(Action? callback)
    {
        OnUpgradeStart?.Invoke();
        _cityModule?.SetUpgradableCityObjectLevel(_cityObjectId, _cityModule.GetUpgradableCityObjectLevel(_cityObjectId) + 1);
        // Asked before the parts start, because a part that is already under way may give the
        // length of the step after. Parts of 1 s and 2.5 s make the callback wait 2.5 s.
        var seconds = _upgradableParts.Max(part => part.GetUpgradeAnimationDuration());
        foreach (var part in _upgradableParts)
            part.UpgradeToNextState();
        StartRoutine(CallAfter(seconds, callback));
    }

    public void SetToDefaultState()
    {
        _cityModule?.SetUpgradableCityObjectLevel(_cityObjectId, 0);
        _cityModule?.CityObjectsInUpgradeStage.Remove(_cityObjectId);
        if (_isInitialized)
            ShowCurrentState(null);
    }

    public void ShowCurrentState(Action? callback)
    {
        var level = _cityModule?.GetUpgradableCityObjectLevel(_cityObjectId) ?? 0;
        foreach (var part in _upgradableParts)
            part.ShowState(level);
        callback?.Invoke();
    }

    protected override void OnStart()
    {
        InitializeForEditor();
        ShowCurrentState(null);
    }

    private static IEnumerator CallAfter(double seconds, Action? callback)
    {
        yield return new WaitSeconds((float)seconds);
        callback?.Invoke();
    }
}
