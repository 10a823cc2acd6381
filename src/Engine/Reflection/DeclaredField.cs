/*
 * Answers questions about a field straight from the metadata tables, so that a caller can sift the
 * fields from DeclaredMembers by name, access or mark and make a FieldInfo just for those it
 * keeps.
 */
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Engine;

internal readonly struct DeclaredField(Type type, MetadataReader metadata, FieldDefinitionHandle handle, FieldDefinition definition)
{
    /// <summary>
    /// The access is a number within the mask, not a flag of its own, so the masked value has to
    /// equal Public as a whole.
    /// </summary>
    public bool IsPublic => (definition.Attributes & FieldAttributes.FieldAccessMask) == FieldAttributes.Public;

    public Mark FindMark(string attribute) => Marks.Find(metadata, definition.GetCustomAttributes(), attribute);

    public bool IsCalled(string name) => metadata.StringComparer.Equals(definition.Name, name);

    /// <summary>By its number, which doesn't tell what a generic class was made for.</summary>
    public FieldInfo Load() => type.IsGenericType
        ? type.GetField(metadata.GetString(definition.Name), DeclaredMembers.Declared)!
        : type.Module.ResolveField(MetadataTokens.GetToken(handle))!;
}
