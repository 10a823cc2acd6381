using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Engine;

/// <summary>
/// The members that a class itself declares, as its assembly describes them. Reflection makes all of them, and those of the base classes, just
/// to say which few are marked; until the first scene is there, hundreds of classes are asked.
/// </summary>
internal static class DeclaredMembers
{
    public const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Those of its objects.</summary>
    public static IEnumerable<DeclaredField> Fields(Type type)
    {
        if (Find(type) is not var (metadata, definition))
            yield break;
        foreach (var handle in definition.GetFields())
        {
            var field = metadata.GetFieldDefinition(handle);
            if ((field.Attributes & FieldAttributes.Static) == 0)
                yield return new DeclaredField(type, metadata, handle, field);
        }
    }

    /// <summary>Those of its objects.</summary>
    public static IEnumerable<DeclaredProperty> Properties(Type type)
    {
        if (Find(type) is not var (metadata, definition))
            yield break;
        foreach (var handle in definition.GetProperties())
        {
            var property = new DeclaredProperty(type, metadata, metadata.GetPropertyDefinition(handle));
            if (!property.IsStatic)
                yield return property;
        }
    }

    /// <summary>Without constructors, and without what belongs to properties and events.</summary>
    public static IEnumerable<DeclaredMethod> Methods(Type type)
    {
        if (Find(type) is not var (metadata, definition))
            yield break;
        foreach (var handle in definition.GetMethods())
        {
            var method = metadata.GetMethodDefinition(handle);
            if ((method.Attributes & MethodAttributes.SpecialName) == 0)
                yield return new DeclaredMethod(type, metadata, handle, method);
        }
    }

    private static (MetadataReader Metadata, TypeDefinition Definition)? Find(Type type) =>
        type.HasElementType || AssemblyMetadata.Of(type.Assembly) is not { } metadata
            ? null
            : (metadata, metadata.GetTypeDefinition((TypeDefinitionHandle)MetadataTokens.EntityHandle(type.MetadataToken)));
}
