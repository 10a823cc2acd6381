/*
 * Follows each spawner from its arrival on the field to its burst. Register files it under the
 * scene object of the template it spreads and hooks its burst to the one system for that key; when
 * the system launches, Forget unhooks and drops it. Both dictionaries gain their keys together and
 * are emptied together by Clear.
 */
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Knows the spawners on the field that have not burst yet, and the system that spreads what each kind of them holds.</summary>
public sealed class SpawnersService(
    Slots slots, IMatch3Module match3Module, ISpawnersFactory spawnersFactory, BaseMatch3SceneSubmodule match3SceneSubmodule)
    : ISpawnersService, IInitializable, IDisposable
{
    /// <summary>By the template that is spread.</summary>
    private readonly Dictionary<SceneObject, ISpawnSystem> _systems = [];

    /// <summary>
    /// A list stays, empty, when its last spawner has burst, until Clear.
    /// </summary>
    private readonly Dictionary<SceneObject, List<SpawnerComponent>> _spawners = [];

    public void Initialize()
    {
        match3Module.OnSessionStart += OnSessionStart;
        match3Module.OnSessionEnd += Clear;
        // Until then some may still fall into the field.
        match3SceneSubmodule.OnRemoveField += Clear;
        match3SceneSubmodule.OnContentAddedToField += OnContentAdded;
        match3SceneSubmodule.OnContentGenerated += OnContentAdded;
    }

    public void Dispose()
    {
        match3Module.OnSessionStart -= OnSessionStart;
        match3Module.OnSessionEnd -= Clear;
        match3SceneSubmodule.OnRemoveField -= Clear;
        match3SceneSubmodule.OnContentAddedToField -= OnContentAdded;
        match3SceneSubmodule.OnContentGenerated -= OnContentAdded;
        Clear();
    }

    public int GetSpawnersCountOnField(BaseSlotContent target) => _spawners.GetValueOrDefault(target.SceneObject)?.Count ?? 0;

    /// <summary>
    /// With the last spawner gone the count is 0, but this stays false until its waves are done. A
    /// content without any spawner gives true.
    /// </summary>
    public bool IsPotentialSpawnersOver(BaseSlotContent target) =>
        _systems.GetValueOrDefault(target.SceneObject) is not { IsSpawnProcess: true } && GetSpawnersCountOnField(target) == 0;

    private void OnSessionStart(ILevelSession session)
    {
        // The set keeps a content that lies in several slots from coming up more than once.
        foreach (var content in slots.All.SelectMany(slot => slot.GetContent()).ToHashSet())
            Register(content);
    }

    private void OnContentAdded(BaseSlotContent content, Slot slot) => Register(content);

    private void Register(BaseSlotContent content)
    {
        if (content.GetComponent<SpawnerComponent>() is not { } spawner)
            return;
        var key = spawner.SpawnedContent.SceneObject;
        if (!_systems.TryGetValue(key, out var system))
        {
            // Later spawners of the same template share this system, and with it the checker
            // chosen for the first.
            system = _systems[key] = spawnersFactory.CreateSpawnerSystem(spawner);
            system.OnSpawnerLaunchExplode += Forget;
            _spawners[key] = [];
        }
        // The same spawner may be reported again, and a second subscription would make one burst
        // spread twice.
        if (_spawners[key].Contains(spawner))
            return;
        _spawners[key].Add(spawner);
        spawner.OnExplodeStart += system.Explode;
    }

    private void Forget(SpawnerComponent spawner)
    {
        var key = spawner.SpawnedContent.SceneObject;
        // Needs the system to be listed still, so Clear calls this before it empties the
        // dictionaries.
        spawner.OnExplodeStart -= _systems[key].Explode;
        _spawners[key].Remove(spawner);
    }

    private void Clear()
    {
        // The copy is needed because Forget removes from the lists being walked.
        foreach (var spawner in _spawners.Values.SelectMany(spawners => spawners).ToList())
            Forget(spawner);
        foreach (var system in _systems.Values)
        {
            system.OnSpawnerLaunchExplode -= Forget;
            (system as IDisposable)?.Dispose();
        }
        _spawners.Clear();
        _systems.Clear();
    }
}
