namespace Engine.Injection;

/// <summary>Where a service comes from. One binding may serve several contracts, which then share its object.</summary>
public abstract class Binding
{
    private readonly Container _container;
    private object? _value;
    private bool _isBeingMade;

    private protected Binding(Container container, Type type)
    {
        _container = container;
        Class = type;
    }

    internal bool IsSingle { get; private protected set; } = true;

    internal bool IsMade { get; private set; }

    internal bool IsNonLazy { get; private set; }

    /// <summary>See <see cref="Binding{T}.Later"/>.</summary>
    internal bool IsLater { get; private protected set; }

    /// <summary>The wave that the service waits for, until it has begun.</summary>
    internal SecondWave? Awaited { get; set; }

    /// <summary>The types that the object asks the container for, as far as that is known beforehand.</summary>
    internal IEnumerable<Type> Needs => IsMade || Source is not null || Class.IsAbstract ? [] : InjectionPlan.Of(Class).Needs;

    internal Type Class { get; private protected set; }

    private protected Func<Container, object?>? Source { get; set; }

    private protected Argument[] Arguments { get; set; } = [];

    private protected Action<Container, object?>? Made { get; set; }

    internal object? Get()
    {
        Awaited?.HurryFor(Class);
        if (IsMade)
        {
            _container.InjectIfWaiting(_value);
            return _value;
        }
        if (_isBeingMade)
            throw new InjectionException($"{InjectionException.NameOf(Class)} needs itself before it is made");
        _isBeingMade = true;
        try
        {
            return Make();
        }
        catch
        {
            IsMade = false;
            throw;
        }
        finally
        {
            _isBeingMade = false;
        }
    }

    private protected void SetInstance(object? instance)
    {
        _value = instance;
        IsMade = true;
    }

    private protected void MakeAtStart()
    {
        IsNonLazy = true;
        _container.WhenStarted(() =>
        {
            if (Awaited is null)
                Get();
        });
    }

    private object? Make()
    {
        object? made;
        if (Source is not null)
        {
            Keep(made = Source(_container));
        }
        else
        {
            var plan = InjectionPlan.Of(Class);
            List<Argument> arguments = [.. Arguments];
            // Kept before its members are filled, so that two services may know each other through them.
            Keep(made = plan.Construct(_container, arguments));
            plan.Fill(made, _container, arguments);
        }
        Made?.Invoke(_container, made);
        return made;
    }

    private void Keep(object? made)
    {
        if (IsSingle)
            SetInstance(made);
    }
}

/// <summary>Says where the service comes from. Without a word it is one object of the bound class, made when first needed.</summary>
public sealed class Binding<T> : Binding
{
    internal Binding(Container container, Type type) : base(container, type)
    {
    }

    public Binding<T> To<TClass>() where TClass : T => To(typeof(TClass));

    public Binding<T> To(Type type)
    {
        Class = type;
        return this;
    }

    /// <summary>An object that exists already, or none at all.</summary>
    public Binding<T> ToInstance(T? instance)
    {
        SetInstance(instance);
        return this;
    }

    public Binding<T> ToMethod(Func<Container, T?> make)
    {
        Source = container => make(container);
        return this;
    }

    /// <summary>A part of another service. With <see cref="AsTransient"/> it is read anew each time, and may be none.</summary>
    public Binding<T> ToGetter<TOwner>(Func<TOwner, T?> get) => ToMethod(container => get(container.Resolve<TOwner>()));

    /// <summary>Values for the constructor that the container does not know.</summary>
    public Binding<T> WithArguments(params object[] arguments)
    {
        Arguments = Argument.Of(arguments);
        return this;
    }

    /// <summary>Made, or read, anew for everyone who needs it.</summary>
    public Binding<T> AsTransient()
    {
        IsSingle = false;
        return this;
    }

    /// <summary>For what the start can do without: in a context with a <see cref="SecondWave"/> the service begins with that.</summary>
    public Binding<T> Later()
    {
        IsLater = true;
        return this;
    }

    /// <summary>Called whenever the binding made an object: once for a single one.</summary>
    public Binding<T> OnMade(Action<Container, T> action)
    {
        Made += (container, made) => action(container, (T)made!);
        return this;
    }

    /// <summary>Made when the container starts, or at once if it did: say it last.</summary>
    public void NonLazy() => MakeAtStart();
}
