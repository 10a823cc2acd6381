/*
 * Turns one constructor or method parameter, field or property into a value, first from the
 * arguments a caller passed, then from the container. InjectionPlan creates these once per class
 * and reuses them for later objects, so they keep nothing from a single call. What changes is the
 * argument list, which loses each entry that is used.
 */
using System.Reflection;

namespace Engine.Injection;

/// <summary>One thing that an object needs: a constructor's or method's parameter, a field or a property.</summary>
internal sealed class Dependency
{
    private readonly Type _type;
    private readonly Type _owner;
    private readonly string _name;
    private readonly bool _isOptional;
    private readonly bool _isLocal;
    private readonly object? _default;

    public Dependency(ParameterInfo parameter)
        : this(parameter.ParameterType, parameter.Member.DeclaringType!, parameter.Name!,
            parameter.IsDefined(typeof(InjectAttribute)) ? parameter.GetCustomAttribute<InjectAttribute>() : null)
    {
        if (!parameter.HasDefaultValue)
            return;
        // A default value makes the parameter optional even without a mark.
        _isOptional = true;
        _default = parameter.DefaultValue;
    }

    public Dependency(MemberInfo member, Type type)
        : this(type, member.DeclaringType!, member.Name, member.GetCustomAttribute<InjectAttribute>())
    {
    }

    private Dependency(Type type, Type owner, string name, InjectAttribute? mark)
    {
        _type = type;
        _owner = owner;
        _name = name;
        _isOptional = mark is { Optional: true };
        _isLocal = mark is { Local: true };
    }

    public Type Type => _type;

    /// <summary>Takes the first argument that fits, else asks the container.</summary>
    public bool TryGet(Container container, List<Argument>? arguments, out object? value)
    {
        var fitting = arguments?.FindIndex(argument => argument.Fits(_type)) ?? -1;
        if (fitting >= 0)
        {
            value = arguments![fitting].Value;
            // Used up, so a second dependency of the same type takes the next fitting argument
            // instead of this one again.
            arguments.RemoveAt(fitting);
            return true;
        }
        try
        {
            if (container.TryGet(_type, _isLocal, out value))
                return true;
            if (!_isOptional)
                throw new InjectionException($"{InjectionException.NameOf(_type)} is not bound");
            value = _default;
            // False lets Fill leave a member as it was, while GetAll ignores the result and passes
            // the default on.
            return false;
        }
        catch (InjectionException exception)
        {
            // Added while the exception passes up through nested resolutions, so the nearest
            // needer comes first.
            exception.AddNeeder($"{InjectionException.NameOf(_owner)} ({_name})");
            throw;
        }
    }

    public static object?[] GetAll(Dependency[] dependencies, Container container, List<Argument>? arguments)
    {
        var values = new object?[dependencies.Length];
        for (var i = 0; i < values.Length; i++)
            dependencies[i].TryGet(container, arguments, out values[i]);
        return values;
    }
}
