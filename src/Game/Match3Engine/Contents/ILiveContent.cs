using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Everything that lives on the field: made from a template by the registry, and killed once a life.</summary>
public abstract class ILiveContent : FrameworkBehaviour<IMatch3Scene>
{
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
    public SceneObject? Original => SceneObject.Original;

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
    public static void Add(ILiveContent clone) => throw new NotImplementedException();

    public static void KillEverything() => throw new NotImplementedException();

    public static List<T> GetAll<T>(Func<T, bool>? condition = null, T? original = null) where T : ILiveContent =>
        throw new NotImplementedException();

    public static int Count<T>(Func<T, bool>? condition = null, T? original = null) where T : ILiveContent =>
        throw new NotImplementedException();

    public static bool Contains<T>(Func<T, bool>? condition = null, T? original = null) where T : ILiveContent =>
        throw new NotImplementedException();

    public virtual void Initialize() => throw new NotImplementedException();

    public void Kill() => throw new NotImplementedException();

    /// <summary>Whether both come from one template.</summary>
    public bool EqualContent(ILiveContent? content) =>
        content.Exists() && (Original ?? SceneObject) == (content.Original ?? content.SceneObject);

    public void RemoveFromPoolAndDestroyComponent() => throw new NotImplementedException();

    protected virtual void OnKill() => OnKillingStarted?.Invoke();

    protected virtual void OnSceneObjectDestroyed() => throw new NotImplementedException();

    protected override void OnDestroy() => OnSceneObjectDestroyed();
}
