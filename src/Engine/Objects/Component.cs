using System.Collections;

namespace Engine;

/// <summary>One ability of a scene object. The engine calls the protected hooks; all of them run on the main thread.</summary>
public abstract class Component : EngineObject
{
    private readonly ComponentHooks _hooks;
    private SceneObject _sceneObject = null!;
    private bool _isEnabled = true;
    private bool _wasStarted;

    protected Component() => _hooks = HooksOfType.Get(GetType());

    /// <summary>The object this component belongs to.</summary>
    public SceneObject SceneObject
    {
        get
        {
            ThrowIfDestroyed();
            return _sceneObject;
        }
    }

    public Transform Transform => SceneObject.Transform;

    /// <summary>The component's own switch: changing it runs <see cref="OnEnable"/> or <see cref="OnDisable"/> at once.</summary>
    [Authored]
    public bool Enabled
    {
        get => _isEnabled;
        set
        {
            if (_isEnabled == value)
                return;
            _isEnabled = value;
            if (_sceneObject is not null && !IsDestroyed)
                RefreshRunning();
        }
    }

    /// <summary>True between <see cref="OnEnable"/> and <see cref="OnDisable"/>.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>True once <see cref="OnWake"/> ran: the first time the object is active in its tree.</summary>
    public bool IsAwake { get; private set; }

    internal bool HasRoutines { get; set; }

    protected override string DebugName => $"{GetType().Name} of '{_sceneObject?.Path}'";

    public T? GetComponent<T>() where T : class => SceneObject.GetComponent<T>();

    /// <summary>Runs the steps as this component's routine: up to the first yield before this call returns.</summary>
    public Routine StartRoutine(IEnumerator steps) => Routine.Start(this, steps);

    public void StopRoutines() => Routine.StopAll(this);

    /// <summary>Removes the component at the end of the frame; its object stays.</summary>
    public void Destroy()
    {
        if (!IsDestroyed)
            Lifecycle.DestroyAtFrameEnd(this);
    }

    public void DestroyNow()
    {
        if (IsDestroyed)
            return;
        EndLife();
        MarkDestroyed();
        _sceneObject.Detach(this);
    }

    /// <summary>Once, when the object is first active; all objects created with it are injected by then.</summary>
    protected virtual void OnWake()
    {
    }

    protected virtual void OnEnable()
    {
    }

    /// <summary>Once, on the first active frame, after everything created together woke.</summary>
    protected virtual void OnStart()
    {
    }

    protected virtual void OnFixedStep()
    {
    }

    protected virtual void OnUpdate()
    {
    }

    protected virtual void OnLateUpdate()
    {
    }

    protected virtual void OnDisable()
    {
    }

    /// <summary>Once, for a component that woke; <see cref="OnDisable"/> ran before it.</summary>
    protected virtual void OnDestroy()
    {
    }

    /// <summary>For the engine's own kinds of component, whose subclasses may override the hooks without calling the base.</summary>
    private protected virtual void OnRunningChanged()
    {
    }

    internal void AttachTo(SceneObject sceneObject) => _sceneObject = sceneObject;

    /// <summary>Brings the component to the state that its switch and its object ask for.</summary>
    internal void RefreshRunning()
    {
        if (IsDestroyed)
            return;
        if (_sceneObject.IsActive && !IsAwake)
        {
            IsAwake = true;
            MissingReferences.Report(this);
            Run(ComponentHooks.Wake);
        }
        // Waking may have switched the component or its object off again, or destroyed it.
        var shouldRun = _isEnabled && IsAwake && !IsDestroyed && _sceneObject.IsActive;
        if (shouldRun && !IsRunning)
        {
            IsRunning = true;
            Lifecycle.Add(this, _hooks);
            OnRunningChanged();
            Run(ComponentHooks.Enable);
        }
        else if (!shouldRun)
        {
            StopRunning();
        }
    }

    /// <summary>
    /// Calls a hook if the class has it. One component's error must not keep its neighbours from waking,
    /// moving or ending, so it is logged here.
    /// </summary>
    internal void Run(ComponentHooks hook)
    {
        if ((_hooks & hook) == 0)
            return;
        try
        {
            switch (hook)
            {
                case ComponentHooks.Wake: OnWake(); break;
                case ComponentHooks.Enable: OnEnable(); break;
                case ComponentHooks.Start: OnStart(); break;
                case ComponentHooks.FixedStep: OnFixedStep(); break;
                case ComponentHooks.Update: OnUpdate(); break;
                case ComponentHooks.LateUpdate: OnLateUpdate(); break;
                case ComponentHooks.Disable: OnDisable(); break;
                case ComponentHooks.Destroy: OnDestroy(); break;
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    internal void RunStart()
    {
        if (_wasStarted || !IsRunning)
            return;
        _wasStarted = true;
        Run(ComponentHooks.Start);
    }

    internal void StopRunning()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        Lifecycle.Remove(this, _hooks);
        OnRunningChanged();
        Run(ComponentHooks.Disable);
        if (!_sceneObject.IsActive)
            Routine.StopAll(this);
    }

    internal void EndLife()
    {
        StopRunning();
        Routine.StopAll(this);
        if (IsAwake)
            Run(ComponentHooks.Destroy);
    }

    internal new void MarkDestroyed() => base.MarkDestroyed();
}
