/*
 * Creates an object of a type known only at run time, ready for its members to be set. Create
 * looks up or plans a constructor with its arguments once per class and then only invokes it.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Makes plain data objects whose members are set afterwards.</summary>
internal static class Records
{
    private static readonly ConcurrentDictionary<Type, (ConstructorInfo Constructor, object?[] Arguments)> Constructors = [];

    /// <summary>Through the constructor with the fewest parameters, each at its default, so that all initialisers run.</summary>
    public static object Create(Type type)
    {
        // A struct need not declare a constructor, so Plan might find none.
        if (type.IsValueType)
            return Activator.CreateInstance(type)!;
        var (constructor, arguments) = Constructors.GetOrAdd(type, static type => Plan(type));
        return constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }

    private static (ConstructorInfo Constructor, object?[] Arguments) Plan(Type type)
    {
        // Constructors that are not public count too, so a class can keep its own hidden and still
        // be authored.
        var constructor = type.GetConstructors(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Where(constructor => !IsCopying(constructor))
            .MinBy(constructor => constructor.GetParameters().Length)
            ?? throw new FormatException($"{type.Name} cannot be made from content");
        return (constructor, Array.ConvertAll(constructor.GetParameters(), Default));
    }

    /// <summary>
    /// A record class has a copy constructor with a single parameter. It could win as the shortest,
    /// and would then be called with null.
    /// </summary>
    private static bool IsCopying(ConstructorInfo constructor) =>
        constructor.GetParameters() is [var only] && only.ParameterType == constructor.DeclaringType;

    private static object? Default(ParameterInfo parameter)
    {
        if (parameter.HasDefaultValue)
            return parameter.DefaultValue;
        // Text without a declared default starts empty instead of null.
        if (parameter.ParameterType == typeof(string))
            return "";
        return parameter.ParameterType.IsValueType ? Activator.CreateInstance(parameter.ParameterType) : null;
    }
}
