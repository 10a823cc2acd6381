/*
 * Describes a property from the metadata tables. The table entry has neither access nor a static
 * flag, so these are read from the getter and setter; the field behind it is found by way of
 * DeclaredMembers.
 */
using System.Reflection;
using System.Reflection.Metadata;

namespace Engine;

internal readonly struct DeclaredProperty(Type type, MetadataReader metadata, PropertyDefinition definition)
{
    public string Name => metadata.GetString(definition.Name);

    /// <summary>
    /// The setter is asked just where there is no getter.
    /// </summary>
    public bool IsStatic => (AttributesOf(Accessors.Getter.IsNil ? Accessors.Setter : Accessors.Getter) & MethodAttributes.Static) != 0;

    public bool HasSetter => !Accessors.Setter.IsNil;

    /// <summary>Whether everybody may read it, and set it if anybody may.</summary>
    public bool IsPublic => IsPublicMethod(Accessors.Getter) && (!HasSetter || IsPublicMethod(Accessors.Setter));

    /// <summary>Whether its setter, if it has one, only stores the value.</summary>
    public bool OnlyStores => !HasSetter || Marks.Find(metadata, metadata.GetMethodDefinition(Accessors.Setter).GetCustomAttributes(), "CompilerGeneratedAttribute") != Mark.None;

    private PropertyAccessors Accessors => definition.GetAccessors();

    public Mark FindMark(string attribute) => Marks.Find(metadata, definition.GetCustomAttributes(), attribute);

    public PropertyInfo Load() => type.GetProperty(Name, DeclaredMembers.Declared)!;

    /// <summary>None where the value is worked out.</summary>
    public FieldInfo? LoadStore()
    {
        // The name that the C# compiler gives the field of an auto-property. Source code can't
        // declare such a name, so a property with a handwritten field finds none and gives null.
        var name = $"<{Name}>k__BackingField";
        foreach (var field in DeclaredMembers.Fields(type))
            if (field.IsCalled(name))
                return field.Load();
        return null;
    }

    private bool IsPublicMethod(MethodDefinitionHandle method) => (AttributesOf(method) & MethodAttributes.MemberAccessMask) == MethodAttributes.Public;

    /// <summary>
    /// A missing accessor counts as 0, which is not Public: a property without a getter is
    /// therefore not public, whatever its setter says.
    /// </summary>
    private MethodAttributes AttributesOf(MethodDefinitionHandle method) => method.IsNil ? 0 : metadata.GetMethodDefinition(method).Attributes;
}
