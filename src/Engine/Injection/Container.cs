using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Engine.Injection;

/// <summary>
/// Knows which object serves which contract, makes it when it is first needed and injects it.
/// A child sees its parent's bindings and may replace them for itself. Bindings can be added at any time.
/// </summary>
public sealed class Container : IInstantiator, IDisposable
{
    private readonly OrderedDictionary<Type, List<Binding>> _bindings = [];
    private readonly Dictionary<Type, int> _orders = [];
    private readonly List<Component> _queue = [];
    private readonly HashSet<Component> _waiting = [];
    private List<Action>? _atStart = [];

    public Container(Container? parent = null)
    {
        Parent = parent;
        Settings = parent?.Settings ?? new ContainerSettings();
        Bind<Container>(typeof(Container), typeof(IInstantiator)).ToInstance(this);
    }

    /// <summary>The one above all others, there as long as the program runs.</summary>
    public static Container Root { get; private set; } = CreateRoot();

    public Container? Parent { get; }

    public ContainerSettings Settings { get; set; }

    /// <summary>Holds what is created without a parent; the parent container's where this one has none.</summary>
    public SceneObject? DefaultParent
    {
        get => field.OrNone() ?? Parent?.DefaultParent;
        set;
    }

    /// <summary>Takes what is created without any parent; the active scene where none is set.</summary>
    public Scene? DefaultScene
    {
        get => field ?? Parent?.DefaultScene;
        set;
    }

    /// <summary>What this container itself binds, in the order of binding.</summary>
    public IReadOnlyList<Type> Contracts => _bindings.Keys;

    /// <summary>Binds a class or interface under its own name, or under exactly the contracts given.</summary>
    public Binding<T> Bind<T>(params ReadOnlySpan<Type> contracts) =>
        Add(new Binding<T>(this, typeof(T)), contracts.IsEmpty ? [typeof(T)] : contracts);

    /// <summary>Binds a class under its own name and all its interfaces.</summary>
    public Binding<T> BindAll<T>() => Add(new Binding<T>(this, typeof(T)), [typeof(T), .. typeof(T).GetInterfaces()]);

    public Binding<object> BindAll(Type type) => Add(new Binding<object>(this, type), [type, .. type.GetInterfaces()]);

    public Binding<T> BindInterfaces<T>() => Add(new Binding<T>(this, typeof(T)), typeof(T).GetInterfaces());

    /// <summary>Binds a factory class under its own name and all its interfaces.</summary>
    public FactoryBinding BindFactory<TFactory>() where TFactory : BoundFactory => AddFactory(BindAll<TFactory>());

    /// <summary>Binds a factory class under one contract.</summary>
    public FactoryBinding BindFactory<TContract, TFactory>() where TFactory : BoundFactory, TContract =>
        AddFactory(Bind<TFactory>(typeof(TContract)));

    /// <summary>Services of a lower order are initialised earlier and disposed later; all others have 0.</summary>
    public void SetOrder<T>(int order) => _orders[typeof(T)] = order;

    public bool HasBinding<T>(bool includeParents = true) => HasBinding(typeof(T), includeParents);

    public bool HasBinding(Type contract, bool includeParents = true) =>
        _bindings.ContainsKey(contract) || (includeParents && Parent is not null && Parent.HasBinding(contract));

    /// <summary>The service bound for the contract. It is none only where the binding yields none.</summary>
    public T Resolve<T>() => (T)Resolve(typeof(T))!;

    public object? Resolve(Type contract) => TryGet(contract, isLocal: false, out var service)
        ? service
        : throw new InjectionException($"{InjectionException.NameOf(contract)} is not bound");

    public bool TryResolve<T>([NotNullWhen(true)] out T? service)
    {
        service = TryGet(typeof(T), isLocal: false, out var found) ? (T?)found : default;
        return service is not null;
    }

    /// <summary>All that is bound for the contract, in the order of binding, the parents' first.</summary>
    public List<T> ResolveAll<T>() => (List<T>)ServiceList.Make(typeof(List<T>), typeof(T), this, isLocal: false);

    /// <summary>Fills the <see cref="InjectAttribute"/> members of an object that exists already.</summary>
    public void Inject(object target)
    {
        if (_waiting.Count > 0 && target is Component component)
            _waiting.Remove(component);
        InjectionPlan.Of(target.GetType()).Fill(target, this, null);
    }

    /// <summary>Injects every component of a tree that did not wake yet.</summary>
    public void InjectTree(SceneObject root) => VisitTree(root, InjectPlaced);

    /// <summary>Notes a placed component for <see cref="InjectQueued"/>; a service that needs it earlier gets it injected.</summary>
    public void Queue(Component component)
    {
        if (_waiting.Add(component))
            _queue.Add(component);
    }

    public void InjectQueued()
    {
        for (var i = 0; i < _queue.Count; i++)
            InjectIfWaiting(_queue[i]);
        _queue.Clear();
    }

    public T Instantiate<T>(params object[] arguments) => (T)Instantiate(typeof(T), Argument.Of(arguments));

    public SceneObject Create(SceneObject template, SceneObject? parent = null) =>
        template.Create(parent ?? DefaultParent, InjectTree, DefaultScene);

    public SceneObject Create(SceneObject template, Vector3 position, SceneObject? parent = null) =>
        template.Create(position, parent ?? DefaultParent, InjectTree, DefaultScene);

    public T Create<T>(T template, SceneObject? parent = null) where T : Component =>
        template.Create(parent ?? DefaultParent, InjectTree, DefaultScene);

    public T AddComponent<T>(SceneObject target) where T : Component => (T)target.AddComponent(typeof(T), InjectPlaced);

    /// <summary>Makes what was bound as non-lazy. A service that fails is logged and leaves the others alone.</summary>
    public void Start()
    {
        var atStart = _atStart;
        _atStart = null;
        atStart?.ForEach(Guarded.Run);
    }

    /// <summary>Ends the services of a container that has the managers.</summary>
    public void Dispose()
    {
        if (OwnBindings(typeof(DisposableManager)) is not [{ IsMade: true } binding])
            return;
        var manager = (DisposableManager)binding.Get()!;
        manager.Dispose();
        manager.LateDispose();
    }

    internal SecondWave? SecondWave { get; private set; }

    /// <summary>To be called once all is bound.</summary>
    public void InstallSecondWave() => Bind<SecondWave>().ToInstance(SecondWave = new SecondWave(this));

    /// <summary>Binds what initialises and disposes the services of this container.</summary>
    public void InstallManagers()
    {
        Bind<InitializableManager>();
        Bind<DisposableManager>();
    }

    internal bool TryGet(Type contract, bool isLocal, out object? service)
    {
        for (var container = this; container is not null; container = isLocal ? null : container.Parent)
        {
            var bindings = container.OwnBindings(contract);
            if (bindings.Count > 1)
                throw new InjectionException($"{InjectionException.NameOf(contract)} is bound {bindings.Count} times: ask for a list");
            if (bindings.Count == 0)
                continue;
            service = bindings[0].Get();
            return true;
        }
        service = ServiceList.ItemOf(contract) is { } item ? ServiceList.Make(contract, item, this, isLocal) : LazyService.TryMake(contract, this);
        return service is not null;
    }

    /// <summary>Makes the single objects that this container itself has for a contract. One that fails leaves the others alone.</summary>
    internal void MakeOwn<T>()
    {
        foreach (var binding in OwnBindings(typeof(T)).ToArray())
            if (binding is { IsSingle: true, Awaited: null })
                Guarded.Run(() => binding.Get());
    }

    /// <summary>The single objects that were made for a contract, in the order of their initialisation.</summary>
    internal List<T> MadeOwn<T>() where T : class =>
        [.. OwnBindings(typeof(T)).Where(binding => binding is { IsSingle: true, IsMade: true }).Select(binding => binding.Get()).OfType<T>()
            .Distinct(ReferenceEqualityComparer.Instance).Cast<T>().OrderBy(service => _orders.GetValueOrDefault(service.GetType()))];

    internal IEnumerable<Binding> OwnBindings() => _bindings.Values.SelectMany(bindings => bindings);

    /// <summary>What begins without being asked for.</summary>
    internal IEnumerable<Binding> OwnBeginners() => OwnBindings()
        .Where(binding => binding.IsNonLazy)
        .Concat(OwnBindings(typeof(IInitializable)))
        .Concat(OwnBindings(typeof(IDisposable)))
        .Concat(OwnBindings(typeof(ILateDisposable)))
        .Where(binding => binding.IsSingle)
        .Distinct();

    internal IReadOnlyList<Binding> OwnBindings(Type contract) => _bindings.TryGetValue(contract, out var bindings) ? bindings : [];

    internal object Instantiate(Type type, params Argument[] arguments)
    {
        var plan = InjectionPlan.Of(type);
        List<Argument> left = [.. arguments];
        var made = plan.Construct(this, left);
        plan.Fill(made, this, left);
        return made;
    }

    /// <summary>Runs the action once the container started, or at once if it did.</summary>
    internal void WhenStarted(Action action)
    {
        if (_atStart is null)
            action();
        else
            _atStart.Add(action);
    }

    internal void QueueTree(SceneObject root) => VisitTree(root, Queue);

    internal void InjectIfWaiting(object? target)
    {
        if (_waiting.Count > 0 && target is Component component && _waiting.Remove(component))
            InjectPlaced(component);
    }

    /// <summary>Visits all components of a tree; of a part that has a context of its own, only that context.</summary>
    private static void VisitTree(SceneObject at, Action<Component> visit)
    {
        if (at.GetComponent<ObjectContext>() is { HasContainer: false } context)
        {
            visit(context);
            return;
        }
        foreach (var component in at.Components)
            visit(component);
        foreach (var child in at.Children)
            VisitTree(child, visit);
    }

    /// <summary>An object that lacks a service is switched off, so that the rest of its scene goes on.</summary>
    private void InjectPlaced(Component component)
    {
        try
        {
            if (component is ObjectContext { HasContainer: false } context)
                context.Begin(this);
            else
                Inject(component);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            component.SceneObject.SetActive(false, $"{component.GetType().Name} was not injected: {exception.Message}");
        }
    }

    private static Container CreateRoot()
    {
        var root = new Container();
        root.Bind<SceneContextRegistry>();
        return root;
    }

    private Binding<T> Add<T>(Binding<T> binding, ReadOnlySpan<Type> contracts)
    {
        foreach (var contract in contracts)
        {
            if (!_bindings.TryGetValue(contract, out var bindings))
                _bindings[contract] = bindings = [];
            bindings.Add(binding);
        }
        return binding;
    }

    private static FactoryBinding AddFactory<TFactory>(Binding<TFactory> binding) where TFactory : BoundFactory
    {
        var products = new FactoryBinding();
        binding.OnMade((container, factory) =>
        {
            factory.Container = container;
            factory.Product = products.Product ?? factory.DefaultProduct;
            factory.Maker = products.Maker;
        });
        return products;
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() => Root = CreateRoot());
}
