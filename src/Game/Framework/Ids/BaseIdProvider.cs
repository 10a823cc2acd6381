namespace Orvat.Framework;

/// <summary>Ids that are texts and speak for themselves.</summary>
public abstract class BaseIdProvider<TAttribute>(string[]? ids = null) : IIdProvider<TAttribute, string>
    where TAttribute : Attribute
{
    public string[] Ids { get; } = ids ?? [];

    public string[] Values => Ids;

    public string this[string id] =>
        Array.IndexOf(Ids, id) is >= 0 and var index ? Values[index] : throw new ArgumentException($"Value with id {id} doesn't found.");
}
