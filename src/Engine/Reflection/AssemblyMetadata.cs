using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Metadata;

namespace Engine;

/// <summary>The tables of classes and members that an assembly brings.</summary>
internal static class AssemblyMetadata
{
    private static readonly ConcurrentDictionary<Assembly, MetadataReader?> Known = [];

    /// <summary>None for an assembly that was made while the program runs.</summary>
    public static MetadataReader? Of(Assembly assembly) => Known.GetOrAdd(assembly, static assembly => Read(assembly));

    private static unsafe MetadataReader? Read(Assembly assembly) =>
        assembly.TryGetRawMetadata(out var start, out var length) ? new MetadataReader(start, length) : null;
}
