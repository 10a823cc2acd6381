/*
 * Gives out the objects of the field by name, by template or by type. Emit finds the template,
 * Spawn takes a copy from the pool or the instantiator, and BeginLife names and registers it. Emit
 * and the template look-ups call InitializeIfNeeded, so the pool comes into being on first use if
 * neither Initialize nor the first session info has made it. When a session is baked, the same
 * path makes its goals and its rule.
 */
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.Framework.Assets;
using R3;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Makes every object of the field from its template, and takes it back.</summary>
public sealed partial class Content : IInitializable, IDisposable
{
    public const int MAX_SLOTS_COUNT = 99;

    private readonly IMatch3Module _match3Module;
    private readonly IMatch3SessionInfoModule _sessionInfoModule;
    private readonly ILevelSelectors _levelSelectors;
    private readonly ILevelsChart _levelsChart;
    private readonly IMatch3ResourcesProvider _match3ResourceProvider;
    private readonly IInstantiator _instantiator;
    private readonly IAssets _assetsModule;
    private readonly IContentConfig _contentConfig;
    private readonly IContentRemoteConfig _contentRemoteConfig;
    private readonly BaseMatch3SceneSubmodule _sceneSubmodule;
    private readonly ISideCharacterQuestsLauncher _sideCharacterQuestsLauncher;

    /// <summary>The catalogue's own map, so that parts which come or go later are seen here at once.</summary>
    private readonly ContentTemplates _content;

    /// <summary>Of the blocks that nobody has made yet.</summary>
    private readonly Dictionary<string, int> _nestingPriorities = [];

    private readonly CompositeDisposable _disposable = [];
    /// <summary>
    /// Goes from not initialized through started to initialized for the player; only in the first
    /// of these states may a pool be created.
    /// </summary>
    private ContentInitializationState _initializationState;

    public Content(
        IMatch3Module match3Module,
        IMatch3SessionInfoModule sessionInfoModule,
        ILevelSelectors levelSelectors,
        ILevelsChart levelsChart,
        IMatch3ResourcesProvider match3ResourceProvider,
        IInstantiator instantiator,
        IAssets assetsModule,
        IContentConfig contentConfig,
        IContentRemoteConfig contentRemoteConfig,
        BaseMatch3SceneSubmodule sceneSubmodule,
        ISideCharacterQuestsLauncher sideCharacterQuestsLauncher)
    {
        _match3Module = match3Module;
        _sessionInfoModule = sessionInfoModule;
        _levelSelectors = levelSelectors;
        _levelsChart = levelsChart;
        _match3ResourceProvider = match3ResourceProvider;
        _instantiator = instantiator;
        _assetsModule = assetsModule;
        _contentConfig = contentConfig;
        _contentRemoteConfig = contentRemoteConfig;
        _sceneSubmodule = sceneSubmodule;
        _sideCharacterQuestsLauncher = sideCharacterQuestsLauncher;
        _content = contentConfig.Items;

        // Each subscription needs its counterpart in Dispose, or the modules would go on calling
        // an object that has been disposed.
        _sessionInfoModule.OnSessionInfoChanged += OnSessionInfoChanged;
        _sessionInfoModule.OnSessionInfoBaking += OnSessionInfoBaking;
        _match3Module.OnSessionWin += OnSessionWin;
        _match3Module.OnM3SceneLoadComplete += OnM3SceneLoadComplete;
        _sceneSubmodule.OnStartLevelFromLevelEditor += OnStartLevelFromLevelEditor;
    }

    /// <summary>A series of levels is played, whose pools wait until the first of them is known.</summary>
    private bool IsInSession => _levelSelectors.CurrentStartedLevelGoal is not null || _sideCharacterQuestsLauncher.TryGetPlayingQuest(out _);

    public void Initialize()
    {
        // During a session the pool is made by OnSessionInfoChanged or on first use instead.
        if (!IsInSession)
            InitializeSpawnPool();
    }

    public void Dispose()
    {
        _sessionInfoModule.OnSessionInfoChanged -= OnSessionInfoChanged;
        _sessionInfoModule.OnSessionInfoBaking -= OnSessionInfoBaking;
        _match3Module.OnSessionWin -= OnSessionWin;
        _match3Module.OnM3SceneLoadComplete -= OnM3SceneLoadComplete;
        _sceneSubmodule.OnStartLevelFromLevelEditor -= OnStartLevelFromLevelEditor;
        // Stops a running preload routine first, as that goes on using the pool which
        // DestroySpawnPool sets to null.
        _disposable.Dispose();
        _sessionLevelDesigns.Clear();
        _isPoolable = static _ => false;
        _content.Clear();
        DestroySpawnPool();
    }

    /// <summary>An instance of the template, or none for an unknown name.</summary>
    public T? GetItem<T>(string name) where T : class =>
        _content.TryGetValue(name, out var template) ? Spawn(template).GetComponent<T>() : null;

    /// <summary>The template itself.</summary>
    public T? GetTemplate<T>(string name) where T : class => GetTemplate(name)?.GetComponent<T>();

    /// <summary>The first that fits, of those that every level has if possible: the others would have to be read.</summary>
    public T? GetTemplate<T>(Func<T, bool>? condition = null) where T : class
    {
        InitializeIfNeeded();
        return Fitting(_content.Common, condition).FirstOrDefault() ?? FindTemplates(condition).FirstOrDefault();
    }

    /// <summary>
    /// Loads each entry of the catalogue, as a full list can't stop at the first find.
    /// </summary>
    public List<T> GetTemplateList<T>(Func<T, bool>? condition = null) where T : class => [.. FindTemplates(condition)];

    /// <summary>A new live instance of a template, or of the template that an instance was made from; without a reference, of the first that fits.</summary>
    [return: NotNullIfNotNull(nameof(reference))]
    public T? Emit<T>(T? reference) where T : ILiveContent
    {
        InitializeIfNeeded();
        if (reference is null)
        {
            reference = GetTemplate<T>();
            if (reference is null)
            {
                Log.Warning($"#Content#[{typeof(T)}] isn't found content");
                return null;
            }
        }
        // An instance knows its template through Original; where that is null, the reference is
        // taken for a template itself and checked against the catalogue. A mismatch is only
        // logged, and the copy is still made.
        var template = reference.Original;
        if (template is null)
        {
            template = reference.SceneObject;
            if (_content.GetValueOrDefault(template.Name) != template)
                Log.Error(
                    "This is a wrong reference. Use only original references from Content manager or instances which was created by " +
                    $"original reference. {template.Name}");
        }
        return BeginLife(Spawn(template).RequireComponent<T>(), template.Name);
    }

    public T? Emit<T>(string name) where T : ILiveContent
    {
        InitializeIfNeeded();
        // Unlike GetItem, which gives null for an unknown name, this throws; null is left for a
        // known template without the wanted component.
        if (!_content.ContainsKey(name))
            throw new KeyNotFoundException($"This is a wrong name. Content manager dosn't contain anything like this. {name}");
        return GetItem<T>(name) is { } instance ? BeginLife(instance, name) : null;
    }

    /// <summary>A new effect at its parent's place. There is none without a parent, which is an error.</summary>
    [return: NotNullIfNotNull(nameof(template))]
    public T? EmitEffect<T>(T? template, Transform? parent) where T : IEffect
    {
        if (parent.Exists())
            return EmitEffect(template, parent, parent.Position);
        Log.Error("#Content# Unable to EmitEffect because parent is null");
        return null!;
    }

    /// <summary>A new effect at a place, in the depth that its template has.</summary>
    [return: NotNullIfNotNull(nameof(template))]
    public T? EmitEffect<T>(T? template, Transform? parent, Vector3 position) where T : IEffect
    {
        if (template is null)
            return null;
        // Emit also accepts an effect that is itself an instance: the copy then comes from its
        // Original, while the depth below is read from the instance passed in.
        var effect = Emit(template);
        effect.SceneObject.SetParent(parent?.SceneObject);
        // X and Y come from the position and Z from the template: (3, 4, 9) with a template at
        // depth -2 gives (3, 4, -2).
        effect.Transform.Position = position with { Z = template.Transform.Position.Z };
        return effect;
    }

    /// <inheritdoc cref="EmitEffect{T}(T, Transform)"/>
    [return: NotNullIfNotNull(nameof(template))]
    public T? EmitEffectAndPlay<T>(T? template, Transform? parent) where T : IEffect
    {
        if (parent.Exists())
            return EmitEffectAndPlay(template, parent, parent.Position);
        Log.Error("#Content# Unable to EmitEffectAndPlay because parent is null");
        return null!;
    }

    /// <inheritdoc cref="EmitEffect{T}(T, Transform, Vector3)"/>
    [return: NotNullIfNotNull(nameof(template))]
    public T? EmitEffectAndPlay<T>(T? template, Transform? parent, Vector3 position) where T : IEffect
    {
        var effect = EmitEffect(template, parent, position);
        // A missing template gives no effect, and then nothing is played.
        effect?.Play();
        return effect;
    }

    private static T BeginLife<T>(T instance, string name) where T : ILiveContent
    {
        // Contents are looked up and compared by name, so the copy takes that of its template.
        instance.SceneObject.Name = name;
        ILiveContent.Add(instance);
        return instance;
    }

    private SceneObject? GetTemplate(string name)
    {
        InitializeIfNeeded();
        return _content.GetValueOrDefault(name);
    }

    private IEnumerable<T> FindTemplates<T>(Func<T, bool>? condition) where T : class
    {
        InitializeIfNeeded();
        // Load is called for an entry only when the walk comes to it, so the cost depends on how
        // far the caller goes.
        return Fitting(_contentConfig.ContentItems.Select(entry => entry.item.Load()), condition);
    }

    /// <summary>
    /// Missing templates and those without the wanted component both become null, which OfType
    /// drops before the condition sees them.
    /// </summary>
    private static IEnumerable<T> Fitting<T>(IEnumerable<SceneObject?> templates, Func<T, bool>? condition) where T : class =>
        templates.Select(template => template?.GetComponent<T>()).OfType<T>().Where(found => condition is null || condition(found));

    private void InitializeIfNeeded()
    {
        if (_initializationState == ContentInitializationState.NotInitialized)
            InitializeSpawnPool();
    }

    private void InitializeSpawnPool()
    {
        // Initialize, the first session info and the first use all lead here, and only the
        // earliest may make the pool.
        if (_initializationState != ContentInitializationState.NotInitialized)
            return;
        // The pools make their first copies at once.
        ReadBlockersNestingPriorities();
        InitializeSpawnPoolForPlayer();
    }

    private void ReadBlockersNestingPriorities()
    {
        // Without settings or a list there are no priorities, and blocks keep what they have.
        var blocks = _assetsModule.GetAsset(_match3ResourceProvider.Match3Settings)?.BlockersNestingPriorities ?? [];
        // The place in the list is the priority, counted from 0, so the third block gets 2; a name
        // listed twice keeps the later place.
        for (var i = 0; i < blocks.Count; i++)
            _nestingPriorities[Engine.Assets.NameOfTemplate(blocks[i].AssetId)] = i;
    }

    /// <summary>
    /// Stands behind ObjectPool.Instantiate, so that a copy made by the pool passes PrepareTemplate
    /// first.
    /// </summary>
    private SceneObject Create(SceneObject template, SceneObject parent)
    {
        PrepareTemplate(template);
        return _instantiator.Create(template, parent);
    }

    /// <summary>Its copies take over what it has by then.</summary>
    private void PrepareTemplate(SceneObject template)
    {
        // Remove hands out the priority and deletes it in one step, so a template is set once,
        // before its first copy, and later calls find nothing.
        if (_nestingPriorities.Remove(template.Name, out var priority))
            template.GetComponent<BaseBlock>()?.SetNestingPriority(priority);
    }

    private void OnSessionInfoChanged(SessionInfo? sessionInfo)
    {
        // A null leaves the handler in place, so that the first real session can still make the
        // pool.
        if (sessionInfo is null)
            return;
        // One session is enough, since the pool is made once; that Dispose removes the handler
        // again has no effect.
        _sessionInfoModule.OnSessionInfoChanged -= OnSessionInfoChanged;
        InitializeSpawnPool();
    }

    private void OnSessionInfoBaking()
    {
        if (_sessionInfoModule.CurrentSessionInfo is not { } session)
            return;
        foreach (var info in session.Design.goals)
        {
            // The scene tells of unknown goals when it counts what the level asks for.
            if (GetTemplate<BaseLevelGoal>(info.prefabName) is not { } template)
                continue;
            var goal = Emit(template);
            goal.InitTransform();
            // Comes before FindLack, which may compare the level with the count worked out here,
            // as IngredientsGoal does.
            goal.SetInfo(info, session);
            session.GetGoals.Add(goal);
            // A lack is only reported; the goal stays in the session and the baking goes on.
            if (goal.FindLack(session.Design) is { } lack)
                Log.Error($"The level can't be won: it lacks {lack}");
        }
        // Initialization waits until the loop is over, so that each goal meets a session in which
        // all goals stand with their info; the rule is made last.
        _sceneSubmodule.InvokeOnAllGoalsAddedToSessionInfo();
        foreach (var goal in session.GetGoals)
            goal.Initialize();
        session.rule = Emit<LevelRule>(_match3ResourceProvider.LevelRuleName);
    }

    /// <summary>An entry of the catalogue.</summary>
    public sealed class Item
    {
        [Authored] public string path = "";
        [Authored] public TemplateReference item = new();

        /// <summary>Known without reading the template.</summary>
        public string Name => Engine.Assets.NameOfTemplate(item.AssetId);
    }
}
