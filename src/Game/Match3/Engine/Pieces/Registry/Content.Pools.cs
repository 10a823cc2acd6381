/*
 * Keeps object pools for the contents of the level being played and of the one after it.
 * InitializeSpawnPoolForPlayer creates the pool and loads the first levels; after a win
 * OnSessionWin moves the index on, and the next scene load prepares the level after that.
 * LoadPoolForLevelDesign adopts pools either at once or in a routine spread over frames, and both
 * ways end in AdoptPoolForNewLevel, which adds, enlarges or removes one pool. SetPlayedLevel has
 * to precede the loading, because that decision compares the new level with the played one.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using R3;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Makes instances ahead for the levels to come.</summary>
public sealed partial class Content
{
    /// <summary>Seconds of a frame that may go into making instances while something else is on the screen.</summary>
    private const float PreloadBudget = 0.004f;

    /// <summary>
    /// Names whose pool AdoptPoolForNewLevel has already sized; a pool that exists without its name
    /// in here still gets its first preload.
    /// </summary>
    private readonly HashSet<string> _installedPools = [];
    /// <summary>
    /// Levels that arrive while the routine runs wait here, so that one routine handles them in
    /// turn.
    /// </summary>
    private readonly Queue<LevelDesign> _loadLevelDesignsPoolsQueue = [];

    /// <summary>The levels of the session in the order of play.</summary>
    private List<LevelDesign> _sessionLevelDesigns = [];

    private HashSet<string> _currentPlayedLevelDesignUsedContentNames = [];
    private int _currentPlayedLevelDesignIndex;
    /// <summary>
    /// The measure for enlarging: a pool already sized is topped up only for a level with more
    /// slots than this.
    /// </summary>
    private int _currentPlayedLevelSlotsCount;
    private LevelDesign? _levelDesignForWhichLastPoolWasAdopted;
    private ObjectPool? _spawnPool;
    private bool _isLevelPoolLoading;

    /// <summary>Whether instances come from the pool. The others are made anew each time.</summary>
    private Predicate<ILiveContent> _isPoolable = static _ => false;

    /// <summary>Takes back what <see cref="GetItem{T}"/> or an emission gave out.</summary>
    public void PushInPool(SceneObject sceneObject)
    {
        // What was made before its template had a pool belongs to nobody.
        if (sceneObject.Exists() && _spawnPool is { } pool && !pool.TakeBack(sceneObject))
            sceneObject.Destroy();
    }

    /// <summary>The pool forgets the instance.</summary>
    public void RemoveFromPool(ILiveContent liveContent) => _spawnPool?.Forget(liveContent.SceneObject);

    /// <summary>
    /// An object without an Original, such as a template itself, gives false.
    /// </summary>
    public bool IsExistSpawnPoolForObject(ILiveContent liveContent) =>
        !liveContent.IsDestroyed && liveContent.Original is { } template && _spawnPool?.Templates.ContainsKey(template.Name) == true;

    /// <summary>
    /// Division rounds down: 81 slots give 40 for the half, 27 for the third, 20 for the fourth and
    /// 89 for 110 percent. Enable makes a pool with nothing ahead, and a value not listed throws.
    /// </summary>
    private static int GetPreloadAmount(Pooling pooling, int slotsCount) => pooling switch
    {
        Pooling.Enable => 0,
        Pooling.PreloadSlotsCount => slotsCount,
        Pooling.PreloadHalfSlotsCount => slotsCount / 2,
        Pooling.PreloadThirdSlotsCount => slotsCount / 3,
        Pooling.PreloadFourthSlotsCount => slotsCount / 4,
        Pooling.PreloadTwo => 2,
        Pooling.PreloadThree => 3,
        Pooling.PreloadFive => 5,
        Pooling.PreloadTen => 10,
        Pooling.PreloadFifteen => 15,
        Pooling.Preload110PercentSlotsCount => (int)(slotsCount * 1.1),
        _ => throw new ArgumentOutOfRangeException(nameof(pooling), $"Unknown pooling type: {pooling}"),
    };

    /// <summary>An adaptive pool is made only for levels with the mechanic that the content belongs to.</summary>
    private static bool CanUsePoolForObject(ILiveContent liveContent, HashSet<string> usedNames) =>
        liveContent.IsPooled
        && (!liveContent.IsAdaptivePool || liveContent.LinkedMechanicName is { Length: > 0 } mechanic && usedNames.Contains(mechanic));

    private SceneObject Spawn(SceneObject template)
    {
        // The copy is made from the catalogue's object of that name, not from the one passed in,
        // so the pool sees one template per name.
        if (_spawnPool is { } pool && _content.GetValueOrDefault(template.Name) is { } known && known.GetComponent<ILiveContent>() is { } liveContent && _isPoolable(liveContent))
            return pool.Spawn(known);
        // Pooled copies get this step through Create, so a plain one needs it here.
        PrepareTemplate(template);
        return _instantiator.Create(template);
    }

    private void InitializeSpawnPoolForPlayer()
    {
        // Set before anything else, because gathering level names calls GetTemplate, whose
        // InitializeIfNeeded would otherwise start a second initialization from within this one.
        _initializationState = ContentInitializationState.InitializationStarted;
        var owner = _instantiator.Create(SceneObject.CreateDormant(_match3ResourceProvider.PoolName));
        // The hook is static and has to stand before the first copies are made, or blocks would be
        // copied without their nesting priority; DestroySpawnPool puts the plain one back.
        ObjectPool.Instantiate = Create;
        _spawnPool = new ObjectPool(owner.Name, owner);

        if (!IsInSession)
        {
            if (TryReadCurrentLevel(out var design))
                InitializePoolForFirstLevelDesignWithoutSource(design);
            else
                // The scene was opened without a level, which comes later.
                _isPoolable = static liveContent => liveContent.IsPooled;
            return;
        }
        InitLevelDesignsList();
        var usedNames = _sessionLevelDesigns.SelectMany(GetLevelContentNames).ToHashSet();
        // The names of all session levels count here, so an adaptive content is poolable
        // throughout if one of the levels has its mechanic.
        _isPoolable = liveContent => CanUsePoolForObject(liveContent, usedNames);
        if (_sessionLevelDesigns.Count == 0)
            return;
        InitPoolForFirstLevelDesign(_sessionLevelDesigns[0]);
        LoadPoolForNextLevelDesign();
    }

    private void DestroySpawnPool()
    {
        if (_spawnPool is null)
            return;
        _spawnPool.Destroy();
        _spawnPool = null;
        ObjectPool.Instantiate = ObjectPool.InstantiatePlainly;
    }

    private void InitializePoolForFirstLevelDesignWithoutSource(LevelDesign design)
    {
        _isPoolable = static liveContent => liveContent.IsPooled;
        InitPoolForFirstLevelDesign(design);
    }

    private void InitPoolForFirstLevelDesign(LevelDesign design)
    {
        SetPlayedLevel(design);
        LoadPoolForLevelDesign(design, isMakesContentInitializedOnComplete: true);
    }

    private void LoadPoolForNextLevelDesign()
    {
        // Past the last level the element is null and nothing is loaded.
        if (_sessionLevelDesigns.ElementAtOrDefault(_currentPlayedLevelDesignIndex + 1) is { } next)
            LoadPoolForLevelDesign(next);
    }

    private void LoadPoolForLevelDesign(LevelDesign design, bool isMakesContentInitializedOnComplete = false)
    {
        if (!_contentRemoteConfig.NeedPreloadPoolsByRoutine)
        {
            AdoptPoolsForLevelDesign(design, isMakesContentInitializedOnComplete);
            return;
        }
        InstallPoolsForPoolableOnSceneLoadContent(design);
        // A second routine would work on the same pools at the same time, so a running one gets
        // the level through its queue.
        if (_isLevelPoolLoading)
            _loadLevelDesignsPoolsQueue.Enqueue(design);
        else
            _disposable.Add(Routine.Start(AdoptPoolsForLevelDesignRoutine(design, isMakesContentInitializedOnComplete)));
    }

    /// <summary>Even where the rest is made over several frames, these have to be there when the level begins.</summary>
    private void InstallPoolsForPoolableOnSceneLoadContent(LevelDesign design)
    {
        var names = GetLevelContentNames(design);
        foreach (var template in _content.Known)
            if (template.GetComponent<ILiveContent>() is { IsPreloadingOnSceneLoad: true } liveContent)
                AdoptPoolForNewLevel(liveContent, names, design.slots.Count, preloadBudget: 0);
    }

    private void AdoptPoolsForLevelDesign(LevelDesign levelDesign, bool isMakesContentInitializedOnComplete)
    {
        // The same level twice in a row needs no second pass over the templates.
        if (levelDesign.Equals(_levelDesignForWhichLastPoolWasAdopted))
            return;
        // Looking up the names reads the templates, so this comes before the walk over those
        // already known.
        var names = GetLevelContentNames(levelDesign);
        foreach (var template in _content.Known)
            if (template.GetComponent<ILiveContent>() is { } liveContent)
                AdoptPoolForNewLevel(liveContent, names, levelDesign.slots.Count, preloadBudget: 0);
        _levelDesignForWhichLastPoolWasAdopted = levelDesign;
        if (isMakesContentInitializedOnComplete)
            _initializationState = ContentInitializationState.InitializedForPlayer;
    }

    private IEnumerator AdoptPoolsForLevelDesignRoutine(LevelDesign first, bool isMakesContentInitializedOnComplete)
    {
        _isLevelPoolLoading = true;
        _loadLevelDesignsPoolsQueue.Enqueue(first);
        while (_loadLevelDesignsPoolsQueue.TryDequeue(out var design))
        {
            var names = GetLevelContentNames(design);
            // A copy, because frames pass inside the loop and a change to the catalogue meanwhile
            // could break the enumeration.
            foreach (var template in _content.Known.ToArray())
            {
                if (template.GetComponent<ILiveContent>() is not { } liveContent)
                    continue;
                if (AdoptPoolForNewLevel(liveContent, names, design.slots.Count, PreloadBudget))
                    yield return null;
                // Waits until this pool is filled before the next one begins; the look-up is
                // repeated each frame, so a pool removed meanwhile ends the wait.
                while (_spawnPool!.Templates.TryGetValue(template.Name, out var pool) && pool.IsPreloading)
                    yield return null;
            }
            // The content counts as ready after the first level from the queue; further ones are
            // prepared behind it.
            if (isMakesContentInitializedOnComplete)
                _initializationState = ContentInitializationState.InitializedForPlayer;
        }
        _isLevelPoolLoading = false;
    }

    /// <summary>
    /// Gives the content a pool that is large enough for a further level, or takes away one that neither this level nor the
    /// one being played needs; true for the latter.
    /// </summary>
    private bool AdoptPoolForNewLevel(ILiveContent liveContent, HashSet<string> names, int slotsCount, float preloadBudget)
    {
        var template = liveContent.SceneObject;
        var pool = _spawnPool!.Templates.GetValueOrDefault(template.Name);
        if (!CanUsePoolForObject(liveContent, names))
        {
            // A pool that the played level still uses stays, even though the new level has no need
            // of it.
            if (pool is null || CanUsePoolForObject(liveContent, _currentPlayedLevelDesignUsedContentNames))
                return false;
            _spawnPool.Remove(template.Name);
            _installedPools.Remove(template.Name);
            return true;
        }

        var amount = GetPreloadAmount(liveContent.Pooling, slotsCount);
        // Add returns false for a name already present, which means that an earlier pass has sized
        // this pool.
        var isInstalled = !_installedPools.Add(template.Name);
        if (pool is null)
        {
            _spawnPool.Add(template, amount, preloadBudget);
        }
        else if (!isInstalled || slotsCount > _currentPlayedLevelSlotsCount)
        {
            // Reached on the first pass over an existing pool or for a larger level: from 60 to 81
            // slots, half the count grows from 30 to 40. For an equal or smaller level a sized
            // pool stays as it is.
            pool.PreloadAmount = amount;
            pool.PreloadBudget = preloadBudget;
            pool.Preload();
        }
        return false;
    }

    private void InitLevelDesignsList()
    {
        var assets = _sideCharacterQuestsLauncher.TryGetPlayingQuest(out var quest)
            ? _levelsChart.LoadSideCharacterQuestNotCompletedLevelsTextAssets(quest)
            : _levelsChart.LoadGoalNotCompletedLevelsTextAssets(_levelSelectors.CurrentStartedLevelGoal);
        // The list holds only levels not yet completed, so its first is the one to be played now.
        _currentPlayedLevelDesignIndex = 0;
        _sessionLevelDesigns = [];
        foreach (var asset in assets ?? [])
            if (LevelFile.TryRead(asset.Text, asset.Name, out var design, tellsFlaws: false))
                _sessionLevelDesigns.Add(design);
    }

    private bool TryReadCurrentLevel([NotNullWhen(true)] out LevelDesign? design)
    {
        // The out value has to be set, since the short circuit below may skip the reading.
        design = null;
        return _match3Module.CurrentLevelAsset is { } asset && LevelFile.TryRead(asset.Text, asset.Name, out design, tellsFlaws: false);
    }

    private void SetPlayedLevel(LevelDesign design)
    {
        _currentPlayedLevelSlotsCount = design.slots.Count;
        _currentPlayedLevelDesignUsedContentNames = GetLevelContentNames(design);
    }

    /// <summary>All contents that the level names, and what these spawn, which are read by that. Whoever builds the field tells of unknown names.</summary>
    private HashSet<string> GetLevelContentNames(LevelDesign design)
    {
        var names = new HashSet<string>();
        foreach (var content in design.slots.SelectMany(slot => slot.content))
            AddWithSpawned(content.name);
        foreach (var pattern in design.GeneratorPatterns.SelectMany(list => list.Patterns))
        {
            foreach (var item in pattern.QueueItemsParameters)
                AddWithSpawned(item.ChipName);
            // What may fall only by chance gets no pool for that, but nobody wants to wait for it when it comes.
            foreach (var item in pattern.PatternItemsParameters)
                GetTemplate(item.ChipName ?? "");
        }
        foreach (var area in design.hiddenAreas.Where(area => !string.IsNullOrEmpty(area.Name)))
        {
            names.Add(area.Name!);
            GetTemplate(area.Name!);
        }
        foreach (var goal in design.goals)
            GetTemplate(goal.prefabName);
        return names;

        // Follows spawned content one step only: what the spawned content spawns in turn isn't
        // added.
        void AddWithSpawned(string? name)
        {
            if (string.IsNullOrEmpty(name))
                return;
            names.Add(name);
            if (GetTemplate(name)?.GetComponent<IContentSpawner>()?.SpawnedContent is { } spawned)
                names.Add(spawned.SceneObject.Name);
        }
    }

    private void OnSessionWin(ILevelSession session)
    {
        // After the last win the index lies past the end, and the data of the last level stay.
        _currentPlayedLevelDesignIndex++;
        if (_sessionLevelDesigns.ElementAtOrDefault(_currentPlayedLevelDesignIndex) is { } design)
            SetPlayedLevel(design);
    }

    private void OnM3SceneLoadComplete()
    {
        if (_spawnPool is null)
            return;
        if (IsInSession)
        {
            LoadPoolForNextLevelDesign();
        }
        else if (TryReadCurrentLevel(out var design))
        {
            SetPlayedLevel(design);
            LoadPoolForLevelDesign(design);
        }
    }

    private void OnStartLevelFromLevelEditor(LevelDesign design)
    {
        if (!_sceneSubmodule.IsLevelEditorPoolingEnabled)
            return;
        InitializeIfNeeded();
        // Still open if, for instance, no level could be read at the start or the routine is yet
        // filling its pools; a level started from the editor doesn't wait for that.
        if (_initializationState != ContentInitializationState.InitializedForPlayer)
        {
            InitializePoolForFirstLevelDesignWithoutSource(design);
            _initializationState = ContentInitializationState.InitializedForPlayer;
        }
        SetPlayedLevel(design);
        LoadPoolForLevelDesign(design);
    }
}
