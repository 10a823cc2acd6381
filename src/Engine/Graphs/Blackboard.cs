using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Engine.Graphs;

/// <summary>The variables that the tasks of a graph share, by name and of any type.</summary>
public sealed class Blackboard
{
    private static readonly Dictionary<string, Blackboard> Globals = [];

    private readonly List<KeyValuePair<string, object?>> _variables = [];

    /// <summary>In the order in which they were added.</summary>
    public IReadOnlyList<KeyValuePair<string, object?>> Variables => _variables;

    /// <summary>A blackboard that every graph can reach; none when nobody made it.</summary>
    public static Blackboard? FindGlobal(string name) => Globals.GetValueOrDefault(name);

    public static Blackboard GetOrAddGlobal(string name)
    {
        if (!Globals.TryGetValue(name, out var found))
            Globals[name] = found = new Blackboard();
        return found;
    }

    /// <summary>Writes a variable, adding it when it is missing.</summary>
    public void Set(string name, object? value)
    {
        var variable = new KeyValuePair<string, object?>(name, value);
        var place = _variables.FindIndex(known => known.Key == name);
        if (place < 0)
            _variables.Add(variable);
        else
            _variables[place] = variable;
    }

    public bool Contains(string name) => _variables.Exists(known => known.Key == name);

    public void Remove(string name) => _variables.RemoveAll(known => known.Key == name);

    public bool TryGet<T>(string name, [MaybeNullWhen(false)] out T value)
    {
        foreach (var (known, found) in _variables)
            if (known == name && found is T match)
            {
                value = match;
                return true;
            }
        value = default;
        return false;
    }

    /// <summary>The first variable whose value is of a type.</summary>
    public T? FindFirst<T>() where T : class
    {
        foreach (var (_, value) in _variables)
            if (value is T match && match.Exists())
                return match;
        return null;
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(Globals.Clear);
}
