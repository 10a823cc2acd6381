using System.Runtime.CompilerServices;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Everything that lives on the field: made from a template by the registry, and killed once a life.</summary>
public abstract class ILiveContent : FrameworkBehaviour<IMatch3Scene>
{
    private static readonly HashSet<ILiveContent> Live = [];

    [Inject] private IMatch3Scene _match3SceneModule = null!;
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private IMatch3ResourcesProvider _match3ResourcesProvider = null!;
    [Inject] private ISound _soundModule = null!;
    [Inject] private Content _content = null!;
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    [Authored] private Pooling _pooling = default;

    /// <summary>The pool is needed only in levels with the linked mechanic.</summary>
    [Authored] private bool _isAdaptivePool = false;

    [Authored] private bool _isPreloadingOnSceneLoad = false;
    [Authored] private bool _isHiddenArea = false;
    [Authored] private BaseSlotContent? _linkedContent = null;
    [Authored] private BaseHiddenArea? _linkedHiddenArea = null;

    public event Action? OnKillingStarted;

    public Pooling Pooling => _pooling;

    public bool IsAdaptivePool => _isAdaptivePool;

    public bool IsPreloadingOnSceneLoad => _isPreloadingOnSceneLoad;

    public bool IsHiddenArea => _isHiddenArea;

    public BaseSlotContent? LinkedContent => _linkedContent;

    public BaseHiddenArea? LinkedHiddenArea => _linkedHiddenArea;

    /// <summary>The template; none for objects of the scene.</summary>
    public SceneObject? Original => SceneObject.IsTemplate ? null : SceneObject.Original;

    public bool IsKillInitedOnce { get; set; }

    public bool IsPooled => _pooling != Pooling.Disable;

    public Content Content => _content;

    public ISound SoundModule => _soundModule;

    public IMatch3Module Match3Module => _match3Module;

    public IMatch3ResourcesProvider Match3ResourcesProvider => _match3ResourcesProvider;

    public IMatch3SessionInfoModule SessionInfoModule => _sessionInfoModule;

    public BaseMatch3SceneSubmodule Match3SceneSubmodule => (BaseMatch3SceneSubmodule)_match3SceneModule;

    public bool ShowLinkedSlotContent => _isAdaptivePool && !_isHiddenArea;

    public bool ShowLinkedHiddenArea => _isAdaptivePool && _isHiddenArea;

    public string? LinkedMechanicName =>
        !_isAdaptivePool ? null : _isHiddenArea ? _linkedHiddenArea?.SceneObject.Name : _linkedContent?.SceneObject.Name;

    /// <summary>Begins the life of a new instance.</summary>
    public static void Add(ILiveContent clone)
    {
        clone.Initialize();
        Live.Add(clone);
    }

    /// <summary>Pooled contents go first, because others may hold them when they are destroyed.</summary>
    public static void KillEverything()
    {
        foreach (var content in Live.Where(content => content.IsPooled).ToArray())
            if (content.Exists())
                content.Kill();
        foreach (var content in Live.ToArray())
            if (content.Exists())
                content.Kill();
    }

    /// <summary>The live contents of a kind, if wanted only those of one template.</summary>
    public static List<T> GetAll<T>(Func<T, bool>? condition = null, T? original = null) where T : ILiveContent =>
        [.. Find(condition, original)];

    public static int Count<T>(Func<T, bool>? condition = null, T? original = null) where T : ILiveContent =>
        Find(condition, original).Count();

    public static bool Contains<T>(Func<T, bool>? condition = null, T? original = null) where T : ILiveContent =>
        Find(condition, original).Any();

    /// <summary>Prepares the content for a new life. Its place is up to the caller.</summary>
    public virtual void Initialize()
    {
        IsKillInitedOnce = false;
        if (Original is not { } original)
        {
            Log.Exception(new InvalidOperationException(
                $"#ILiveContent# Unable to reset transform because Original is null in {SceneObject.Name}"));
            return;
        }
        Transform.LocalScale = original.Transform.LocalScale;
        Transform.LocalRotation = original.Transform.LocalRotation;
    }

    /// <summary>Ends the content's life: back into its pool, or for good. A second call in one life does nothing.</summary>
    public void Kill()
    {
        if (IsKillInitedOnce)
            return;
        StopRoutines();
        OnKill();
        if (_content.IsExistSpawnPoolForObject(this))
        {
            Live.Remove(this);
            _content.PushInPool(SceneObject);
        }
        else if (!IsKillInitedOnce)
        {
            Live.Remove(this);
            if (!IsDestroyed)
                SceneObject.Destroy();
        }
        IsKillInitedOnce = true;
    }

    /// <summary>Whether both come from one template.</summary>
    public bool EqualContent(ILiveContent? content) =>
        content.Exists() && (Original ?? SceneObject) == (content.Original ?? content.SceneObject);

    /// <summary>Leaves the object alive without this component.</summary>
    public void RemoveFromPoolAndDestroyComponent()
    {
        _content.RemoveFromPool(this);
        Destroy();
    }

    protected virtual void OnKill() => OnKillingStarted?.Invoke();

    protected virtual void OnSceneObjectDestroyed() => Live.Remove(this);

    protected override void OnDestroy() => OnSceneObjectDestroyed();

    private static IEnumerable<T> Find<T>(Func<T, bool>? condition, T? original) where T : ILiveContent =>
        from content in Live.OfType<T>()
        where (original is null || content.Original == original.SceneObject) && (condition is null || condition(content))
        select content;

    [ModuleInitializer]
    internal static void ResetLive() => RunOnce.BeforeFirstScene(Live.Clear);
}
