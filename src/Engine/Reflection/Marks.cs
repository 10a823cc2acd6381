using System.Reflection.Metadata;

namespace Engine;

/// <summary>Whether a member has an attribute, and whether that says more than its name.</summary>
internal enum Mark
{
    None,
    Bare,
    Detailed,
}

internal static class Marks
{
    /// <summary>The bytes of an attribute that was given no argument.</summary>
    private const int BareLength = 4;

    public static Mark Find(MetadataReader metadata, CustomAttributeHandleCollection attributes, string name)
    {
        foreach (var handle in attributes)
        {
            var attribute = metadata.GetCustomAttribute(handle);
            if (IsCalled(metadata, attribute.Constructor, name))
                return metadata.GetBlobReader(attribute.Value).Length > BareLength ? Mark.Detailed : Mark.Bare;
        }
        return Mark.None;
    }

    private static bool IsCalled(MetadataReader metadata, EntityHandle constructor, string name)
    {
        // Its class is in the same assembly, or in another one.
        if (constructor.Kind == HandleKind.MethodDefinition)
            return metadata.StringComparer.Equals(metadata.GetTypeDefinition(metadata.GetMethodDefinition((MethodDefinitionHandle)constructor).GetDeclaringType()).Name, name);
        var type = metadata.GetMemberReference((MemberReferenceHandle)constructor).Parent;
        return type.Kind == HandleKind.TypeReference && metadata.StringComparer.Equals(metadata.GetTypeReference((TypeReferenceHandle)type).Name, name);
    }
}
