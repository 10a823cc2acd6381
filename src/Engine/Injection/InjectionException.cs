namespace Engine.Injection;

/// <summary>A service could not be had. The message names everyone who needed it, the nearest first.</summary>
public sealed class InjectionException(string problem) : Exception
{
    private readonly List<string> _needers = [];

    public override string Message => string.Concat([problem, .. _needers.Select(needer => $"\n  needed by {needer}")]);

    internal void AddNeeder(string needer) => _needers.Add(needer);

    /// <summary>A type as it is written in code.</summary>
    internal static string NameOf(Type type) => type.IsGenericType
        ? $"{type.Name[..type.Name.IndexOf('`')]}<{string.Join(", ", type.GetGenericArguments().Select(NameOf))}>"
        : type.Name;
}
