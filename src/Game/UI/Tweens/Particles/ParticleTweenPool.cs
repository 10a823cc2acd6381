using System.Runtime.CompilerServices;

namespace Orvat.Framework.OrvatTween.Impl.Particles;

/// <summary>Keeps the particles of animations for further use. A scene has one at most.</summary>
public sealed class ParticleTweenPool : Component
{
    private readonly Dictionary<SceneObject, Stack<SceneObject>> _map = [];
    private readonly Dictionary<SceneObject, SceneObject> _activeInstances = [];

    public static ParticleTweenPool? Instance { get; private set; }

    public SceneObject Instantiate(SceneObject template, SceneObject parent)
    {
        if (_map.TryGetValue(template, out var spares) && spares.TryPop(out var spare))
        {
            spare.SetParent(parent, ParentMode.KeepLocal);
            spare.SetActive(true);
            return spare;
        }
        var instance = template.Create(parent);
        _activeInstances[instance] = template;
        instance.Destroyed += () => _activeInstances.Remove(instance);
        return instance;
    }

    public void Destroy(SceneObject instance)
    {
        // It may have gone with the object that it was shown on.
        if (!instance.Exists())
            return;
        if (!_activeInstances.TryGetValue(instance, out var template))
        {
            instance.Destroy();
            return;
        }
        // So that it begins anew when it is next shown.
        instance.GetComponent<Engine.Particles>()?.Stop();
        instance.SetActive(false);
        instance.SetParent(SceneObject, ParentMode.KeepLocal);
        if (!_map.TryGetValue(template, out var spares))
            _map[template] = spares = [];
        spares.Push(instance);
    }

    protected override void OnWake()
    {
        if (Instance is not null)
        {
            Log.Error("ParticleTweenPool already exists!");
            SceneObject.DestroyNow();
            return;
        }
        Instance = this;
    }

    protected override void OnDestroy()
    {
        if (Instance == this)
            Instance = null;
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() => Instance = null);
}
