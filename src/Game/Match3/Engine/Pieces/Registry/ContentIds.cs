namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Names the kind of content that a tool offers for a field.</summary>
public sealed class ContentSelectorAttribute(Type? targetType = null) : Attribute
{
    public readonly Type? targetType = targetType;
}

/// <summary>Names the kind of content whose names a tool offers for a field.</summary>
public sealed class NameSelectorAttribute(Type? targetType = null) : Attribute
{
    public readonly Type? targetType = targetType;
}
