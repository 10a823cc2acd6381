/*
 * Works out by reflection which constructor, members and methods of a class take part in
 * injection, and keeps the result for all containers. Of returns the stored plan or builds it,
 * base class first. Construct makes an object, and Fill then injects its members and methods; an
 * object that exists already gets only Fill. When both get the same argument list, Fill sees only
 * what the constructor left over.
 */
using System.Reflection;

namespace Engine.Injection;

/// <summary>What the container does to make and fill objects of one class, worked out once.</summary>
internal sealed class InjectionPlan
{
    private static readonly Dictionary<Type, InjectionPlan> Known = [];

    private readonly Type _type;
    private readonly List<(Action<object, object?> Set, Dependency Dependency)> _members = [];
    private readonly List<(MethodInfo Method, MethodInvoker Invoker, Dependency[] Parameters)> _methods = [];
    /// <summary>
    /// Stays null until PrepareConstructor runs, so a plan for an abstract base class or for
    /// filling alone needs no usable constructor.
    /// </summary>
    private ConstructorInvoker? _constructor;
    private Dependency[] _parameters = [];

    private InjectionPlan(Type type)
    {
        _type = type;
        if (type.BaseType is { } baseType && baseType != typeof(object))
        {
            // Copied before the own entries are added, which puts the base first: for C deriving
            // from B deriving from A, the order is A, B, C.
            var inherited = Of(baseType);
            _members.AddRange(inherited._members);
            _methods.AddRange(inherited._methods);
        }
        foreach (var declared in DeclaredMembers.Fields(type))
            if (declared.FindMark(nameof(InjectAttribute)) != Mark.None)
            {
                var field = declared.Load();
                _members.Add((field.SetValue, new Dependency(field, field.FieldType)));
            }
        foreach (var declared in DeclaredMembers.Properties(type))
            if (declared.FindMark(nameof(InjectAttribute)) != Mark.None)
            {
                var property = declared.Load();
                _members.Add((property.SetValue, new Dependency(property, property.PropertyType)));
            }
        // Load runs only for marked methods, and an override of a listed method is left out, or
        // Fill would call it twice.
        foreach (var declared in DeclaredMembers.Methods(type))
            if (declared.FindMark(nameof(InjectAttribute)) != Mark.None && declared.Load() is var method && !IsKnownOverride(method))
                _methods.Add((method, MethodInvoker.Create(method), Array.ConvertAll(method.GetParameters(), parameter => new Dependency(parameter))));
    }

    public static InjectionPlan Of(Type type)
    {
        if (!Known.TryGetValue(type, out var plan))
            Known[type] = plan = new InjectionPlan(type);
        return plan;
    }

    /// <summary>The types of all that objects of the class ask for.</summary>
    public IEnumerable<Type> Needs
    {
        get
        {
            // Fills _parameters, which could otherwise still be empty here; throws for an abstract
            // class.
            PrepareConstructor();
            return _parameters.Concat(_members.Select(member => member.Dependency)).Concat(_methods.SelectMany(method => method.Parameters)).Select(need => need.Type);
        }
    }

    public object Construct(Container container, List<Argument>? arguments)
    {
        // Must come first, because it sets the _parameters that the invocation reads.
        var constructor = PrepareConstructor();
        return constructor.Invoke(Dependency.GetAll(_parameters, container, arguments).AsSpan());
    }

    /// <summary>Sets all fields and properties, the base class's first, then calls the marked methods in the same order.</summary>
    public void Fill(object target, Container container, List<Argument>? arguments)
    {
        foreach (var (set, dependency) in _members)
            if (dependency.TryGet(container, arguments, out var value))
                set(target, value);
        // Runs after the members are set, so marked methods can rely on them.
        foreach (var (_, invoker, parameters) in _methods)
            invoker.Invoke(target, Dependency.GetAll(parameters, container, arguments).AsSpan());
    }

    private ConstructorInvoker PrepareConstructor()
    {
        if (_constructor is not null)
            return _constructor;
        var constructor = FindConstructor();
        _parameters = Array.ConvertAll(constructor.GetParameters(), parameter => new Dependency(parameter));
        return _constructor = ConstructorInvoker.Create(constructor);
    }

    /// <summary>The base class's entry calls the override already.</summary>
    private bool IsKnownOverride(MethodInfo method) =>
        _methods.Exists(known => known.Method.GetBaseDefinition() == method.GetBaseDefinition());

    /// <summary>The marked constructor, else the longest public one, else the longest of all.</summary>
    private ConstructorInfo FindConstructor()
    {
        if (_type.IsAbstract)
            throw new InjectionException($"{InjectionException.NameOf(_type)} is abstract: bind it to a class");
        var constructors = _type.GetConstructors(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
        // A sole constructor is taken whatever its visibility. Otherwise, with public (a), public
        // (a, b) and private (a, b, c), all unmarked, the second wins: public counts before
        // length.
        return constructors is [var only] ? only : constructors
            .OrderByDescending(constructor => constructor.IsDefined(typeof(InjectAttribute)))
            .ThenByDescending(constructor => constructor.IsPublic)
            .ThenByDescending(constructor => constructor.GetParameters().Length)
            .First();
    }
}
