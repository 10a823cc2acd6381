namespace Engine;

/// <summary>
/// Marks a field or property that content may set, under its exact name, and that copies take over.
/// Data records and data assets need it only for their private fields: their public members are authored anyway.
/// Every authored field has an initialiser, which is its value where content says nothing.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class AuthoredAttribute : Attribute
{
    /// <summary>A name under which older content still sets the field.</summary>
    public string? FormerName { get; init; }

    /// <summary>
    /// Makes a list the content of its record: elements that name no field are its items, and the names of their classes
    /// may leave out this ending, or one of several with a | between.
    /// </summary>
    public string? ItemEnding { get; init; }

    /// <summary>Lets the value of this member stand for its whole record: <c>size="4"</c> instead of an element with fields.</summary>
    public bool IsShortForm { get; init; }
}
