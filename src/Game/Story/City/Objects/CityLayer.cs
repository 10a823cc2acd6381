using Orvat.DeveVudodad.Quests;
using Orvat.Framework;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Places the story's objects in the open city and builds on them.</summary>
public sealed class CityLayer : FrameworkBehaviour<CityModule>, ICityLayer, IQuestGiversObjectsProvider
{
    private readonly Dictionary<int, SceneObject> _cityObjects = [];

    [Inject] private CityModule _cityModule = null!;
    [Inject] private CityResourcesProvider _cityResourcesProvider = null!;
    [Inject] private IAssets _assets = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private IQuests _quests = null!;

    public IEnumerable<SceneObject> QuestGiversObjects => _cityObjects.Values;

    public SceneObject GetCityObjectById(int id) => _cityObjects.TryGetValue(id, out var found)
        ? found
        : throw new ArgumentException($"Object with this ID: {id} can't be found!");

    /// <summary>Builds all that waits for it, at the same time.</summary>
    public void UpgradeReadyCityObjectsFromSave(Action? allObjectsUpgradedCallback)
    {
        var waiting = _cityModule.CityObjectsInUpgradeStage.ToArray();
        if (waiting.Length == 0)
        {
            Log.Exception(new InvalidOperationException("CityObjectsInUpgradeStage is empty."));
            allObjectsUpgradedCallback?.Invoke();
            return;
        }
        var left = waiting.Length;
        foreach (var id in waiting)
            UpgradeCityObjectToNextState(id, () =>
            {
                if (--left == 0)
                    allObjectsUpgradedCallback?.Invoke();
            });
    }

    public void UpgradeCityObjectToNextState(int cityObjectId, Action? callback) =>
        Change(cityObjectId, "next", callback, (found, done) => found.UpgradeToNextState(done));

    /// <summary>Shows it at the level that it has, without a word on how it came there.</summary>
    public void UpgradeCityObjectInCurrentState(int cityObjectId, Action? callback) =>
        Change(cityObjectId, "current", callback, (found, done) => found.ShowCurrentState(done));

    /// <summary>What comes in its place is there at once.</summary>
    public void RemoveCityObject(int cityObjectId)
    {
        _cityModule.RemoveCityObject(cityObjectId);
        UpdateCityObjectsInstantiating();
    }

    public void SetCityObjectToDefaultState(int cityObjectId)
    {
        if (FindUpgradable(cityObjectId) is { } found)
            found.SetToDefaultState();
        else
            LogMissing(cityObjectId, "Default");
    }

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        UpdateCityObjectsInstantiating();
        _cityModule.LeavingCityObjects.ForEach(Add);
        _cityModule.LeavingCityObjects.Clear();
    }

    protected override void OnStart() => _quests.OnQuestGoalAutoCompleted += OnQuestGoalAutoCompleted;

    protected override void OnDestroy()
    {
        if (_quests is not null)
            _quests.OnQuestGoalAutoCompleted -= OnQuestGoalAutoCompleted;
    }

    private void OnQuestGoalAutoCompleted(IQuest quest, int goalId, int stageBefore, bool isByTester) => UpdateCityObjectsInstantiating();

    private void UpdateCityObjectsInstantiating()
    {
        foreach (var id in _cityResourcesProvider.AllIds)
        {
            if (_cityModule.InstantiatedCityObjects.Contains(id))
                Add(id);
            else if (_cityObjects.Remove(id, out var gone))
                gone.Destroy();
        }
    }

    private void Add(int id)
    {
        if (!_cityObjects.ContainsKey(id) && InstantiateCityObject(id) is { } created)
            _cityObjects.Add(id, created);
    }

    private SceneObject? InstantiateCityObject(int id)
    {
        var config = _cityResourcesProvider.GetCityObjectConfigById(id);
        if (config.AssetReference is null || _assets.GetAsset(config.AssetReference) is not { } template)
            return null;
        var created = _instantiator.Create(template, SceneObject);
        created.Transform.Position = config.Position;
        return created;
    }

    /// <summary>Whoever waits for a change must go on, also when there is nothing to change.</summary>
    private void Change(int id, string state, Action? callback, Action<IUpgradableCityObject, Action?> change)
    {
        _cityModule.CityObjectsInUpgradeStage.Remove(id);
        try
        {
            if (FindUpgradable(id) is { } found)
            {
                change(found, callback);
                return;
            }
            LogMissing(id, state);
        }
        catch (Exception exception) when (exception is ArgumentException or InvalidOperationException)
        {
            Log.Exception(exception);
        }
        callback?.Invoke();
    }

    private IUpgradableCityObject? FindUpgradable(int id) =>
        _cityObjects.TryGetValue(id, out var found) ? found.GetComponent<IUpgradableCityObject>() : null;

    private static void LogMissing(int id, string state) =>
        Log.Exception(new InvalidOperationException($"Cannot upgrade in {state} state! City Object with id {id} is null"));
}
