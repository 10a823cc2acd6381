/*
 * Makes, lends and takes back the copies of one template for its ObjectPool. Make creates each one
 * switched off below the pool's cradle; Preload stacks such copies ahead, Spawn takes one from the
 * stack or makes it, and TakeBack stacks it again. The set of instances tells which copies belong
 * here, and the stack which of them can be handed out.
 */
using System.Collections;

namespace Engine;

/// <summary>The instances of one template in a pool, at rest and in play.</summary>
public sealed class TemplatePool
{
    private readonly ObjectPool _pool;
    private readonly HashSet<SceneObject> _instances = [];
    private readonly Stack<SceneObject> _resting = [];
    private Routine? _preloading;

    internal TemplatePool(ObjectPool pool, SceneObject template)
    {
        _pool = pool;
        Template = template;
    }

    public SceneObject Template { get; }

    /// <summary>How many instances <see cref="Preload"/> provides for.</summary>
    public int PreloadAmount { get; set; }

    /// <summary>Seconds that preloading may take of each frame; 0 makes all instances at once.</summary>
    public float PreloadBudget { get; set; }

    public bool IsPreloading => _preloading is { IsDone: false };

    public int Count => _instances.Count;

    /// <summary>Makes instances up to <see cref="PreloadAmount"/>. They wake only when they are first spawned.</summary>
    public void Preload()
    {
        if (!IsPreloading)
            _preloading = Routine.Start(PreloadSteps());
    }

    internal SceneObject Spawn(SceneObject parent, Vector3 position)
    {
        SceneObject? instance = null;
        // A resting instance may have been destroyed together with its parent; such entries are
        // dropped until a living one turns up or the stack is empty.
        while (instance is null && _resting.TryPop(out var resting))
            instance = resting.OrNone();
        instance ??= Make();
        instance.SetParent(parent, ParentMode.KeepLocal);
        instance.Transform.LocalRotation = Template.Transform.LocalRotation;
        instance.Transform.Position = position;
        // Comes last, so that the instance wakes with its parent and place already set.
        instance.SetActive(Template.IsActiveSelf);
        return instance;
    }

    internal bool TakeBack(SceneObject instance, SceneObject parent)
    {
        // Refuses what was not made here or was forgotten, and what rests already: stacked twice,
        // it would be handed to two callers.
        if (!_instances.Contains(instance) || _resting.Contains(instance))
            return false;
        instance.SetActive(false, "rests in a pool");
        instance.SetParent(parent, ParentMode.KeepLocal);
        _resting.Push(instance);
        return true;
    }

    internal bool Forget(SceneObject instance) => _instances.Remove(instance);

    internal void Destroy()
    {
        _preloading?.Stop();
        // Works on a copy, because destroying an instance removes it from the set through its
        // Destroyed handler.
        foreach (var instance in _instances.ToArray())
            instance.DestroyNow();
        _instances.Clear();
        _resting.Clear();
    }

    private IEnumerator PreloadSteps()
    {
        var frameBegan = GameTime.SinceStartForWork;
        // Counts instances in play too: with an amount of 10 and 4 already made, 6 are added.
        while (_instances.Count < PreloadAmount)
        {
            _resting.Push(Make());
            // The time is checked after each instance, so at least one is made per frame. With a
            // budget of 0.002 s and 0.0015 s for each, two are made before the pause.
            if (PreloadBudget <= 0 || GameTime.SinceStartForWork - frameBegan < PreloadBudget)
                continue;
            yield return null;
            frameBegan = GameTime.SinceStartForWork;
        }
    }

    private SceneObject Make()
    {
        var instance = ObjectPool.Instantiate(Template, _pool.Cradle);
        instance.SetActive(false, "rests in a pool");
        _instances.Add(instance);
        instance.Destroyed += () => _instances.Remove(instance);
        return instance;
    }
}
