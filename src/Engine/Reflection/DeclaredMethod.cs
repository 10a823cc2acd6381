/*
 * Describes a method from the metadata tables, without a MethodInfo until one is loaded.
 */
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Engine;

internal readonly struct DeclaredMethod(Type type, MetadataReader metadata, MethodDefinitionHandle handle, MethodDefinition definition)
{
    /// <summary>
    /// A virtual method without NewSlot takes over a slot of its base class; with NewSlot it starts
    /// one of its own.
    /// </summary>
    public bool IsOverride => (definition.Attributes & (MethodAttributes.Virtual | MethodAttributes.NewSlot)) == MethodAttributes.Virtual;

    public Mark FindMark(string attribute) => Marks.Find(metadata, definition.GetCustomAttributes(), attribute);

    public bool IsCalled(string name) => metadata.StringComparer.Equals(definition.Name, name);

    public MethodInfo Load()
    {
        // Resolved alone, the token would give a generic class's method on the open definition.
        // Searching the constructed type by token finds the right one, even among overloads.
        var token = MetadataTokens.GetToken(handle);
        return type.IsGenericType
            ? Array.Find(type.GetMethods(DeclaredMembers.Declared), method => method.MetadataToken == token)!
            : (MethodInfo)type.Module.ResolveMethod(token)!;
    }
}
