using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Engine;

/// <summary>
/// Finds classes by the names that content uses: the class name, with as much of its namespace as makes it unique.
/// Only names are read ahead, from the assemblies' metadata; a class is loaded when content first mentions it.
/// </summary>
internal static class TypeNames
{
    private static readonly Dictionary<string, NamedType> Known = [];
    private static readonly Dictionary<(string Name, Type Kind), Type> Found = [];
    private static readonly HashSet<string> ReadAssemblies = [];
    private static volatile bool _hasNewAssemblies = true;

    static TypeNames() => AppDomain.CurrentDomain.AssemblyLoad += static (_, _) => _hasNewAssemblies = true;

    /// <summary>Reads the names ahead, on any thread.</summary>
    public static void Prepare()
    {
        lock (Known)
            ReadLoadedAssemblies();
    }

    /// <summary>The class of that name that is a <paramref name="kind"/>; none when there is none.</summary>
    public static Type? Find(string name, Type kind)
    {
        lock (Known)
        {
            if (Found.TryGetValue((name, kind), out var known))
                return known;
            if (_hasNewAssemblies)
                ReadLoadedAssemblies();
            var matches = new List<Type>();
            for (var candidate = Known.GetValueOrDefault(name[(name.LastIndexOf('.') + 1)..]); candidate is not null; candidate = candidate.Next)
                if (IsMeant(name, candidate) && candidate.Load() is var type && kind.IsAssignableFrom(type))
                    matches.Add(type);
            if (matches.Count == 0)
                return null;
            if (matches.Count > 1)
                throw new FormatException($"'{name}' may be {string.Join(" or ", matches)}: write more of its namespace");
            Found[(name, kind)] = matches[0];
            return matches[0];
        }
    }

    private static bool IsMeant(string name, NamedType candidate)
    {
        if (!name.Contains('.'))
            return true;
        var dotted = candidate.DottedName;
        return dotted == name || dotted.EndsWith($".{name}", StringComparison.Ordinal);
    }

    private static void ReadLoadedAssemblies()
    {
        _hasNewAssemblies = false;
        // The program's own libraries may not have run any code yet when the first scene is read.
        if (ReadAssemblies.Count == 0 && Assembly.GetEntryAssembly() is { } program)
            foreach (var reference in program.GetReferencedAssemblies())
                if (!IsOfPlatform(reference.Name!))
                    Read(Assembly.Load(reference));
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            Read(assembly);
    }

    private static bool IsOfPlatform(string assembly) =>
        assembly.StartsWith("System.", StringComparison.Ordinal) || assembly.StartsWith("Microsoft.", StringComparison.Ordinal);

    private static void Read(Assembly assembly)
    {
        var engine = typeof(TypeNames).Assembly;
        if (assembly.IsDynamic || !ReadAssemblies.Add(assembly.FullName!) || IsOfPlatform(assembly.GetName().Name!))
            return;
        if (assembly != engine && !Array.Exists(assembly.GetReferencedAssemblies(), other => other.Name == engine.GetName().Name))
            return;
        if (AssemblyMetadata.Of(assembly) is not { } metadata)
            return;
        foreach (var handle in metadata.TypeDefinitions)
        {
            var stored = metadata.GetTypeDefinition(handle).Name;
            // More than half of all classes are the compiler's own, and begin so.
            if (metadata.StringComparer.StartsWith(stored, "<"))
                continue;
            var name = metadata.GetString(stored);
            if (!name.Contains('`'))
                Known[name] = new NamedType(assembly.ManifestModule, metadata, handle, Known.GetValueOrDefault(name));
        }
    }

    /// <param name="Next">Another one of that name, elsewhere.</param>
    private sealed record NamedType(Module Module, MetadataReader Metadata, TypeDefinitionHandle Handle, NamedType? Next)
    {
        public string DottedName => NameOf(Metadata.GetTypeDefinition(Handle));

        public Type Load() => Module.ResolveType(MetadataTokens.GetToken(Handle));

        private string NameOf(TypeDefinition definition)
        {
            var name = Metadata.GetString(definition.Name);
            var outer = definition.GetDeclaringType();
            if (!outer.IsNil)
                return $"{NameOf(Metadata.GetTypeDefinition(outer))}.{name}";
            return definition.Namespace.IsNil ? name : $"{Metadata.GetString(definition.Namespace)}.{name}";
        }
    }
}
