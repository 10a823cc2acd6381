namespace Orvat.Framework;

/// <summary>Makes the parts that stand-ins answer.</summary>
internal static class NewPart
{
    public static T? OrNone<T>() => OrNone(typeof(T)) is T part ? part : default;

    public static object? OrNone(Type type) =>
        type is { IsAbstract: false } && type.GetConstructor(Type.EmptyTypes) is { } constructor ? constructor.Invoke(null) : null;
}
