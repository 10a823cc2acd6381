namespace Orvat.Framework;

/// <summary>Ids that are texts and speak for themselves.</summary>
public abstract class BaseIdProvider<TAttribute>(string[]? ids = null) : IIdProvider<TAttribute, string>
    where TAttribute : Attribute
{
    public string[] Ids { get; } = ids ?? [];

    public string[] Values => Ids;

    public string this[string id] => Values[IdPlace.Find(Ids, id)];
}

/// <summary>The numbers of an enumeration as ids, shown by their names.</summary>
public sealed class EnumIdIntDataProvider<TAttribute, TEnum> : IIdProvider<TAttribute, int>
    where TAttribute : Attribute
    where TEnum : struct, Enum
{
    public int[] Ids { get; } = EnumConverter<TEnum>.GetValues();

    public string[] Values { get; } = EnumConverter<TEnum>.GetNames();

    public string this[int id] => Values[IdPlace.Find(Ids, id)];
}

/// <summary>The names of an enumeration as ids.</summary>
public sealed class EnumIdStringDataProvider<TAttribute, TEnum>() : BaseIdProvider<TAttribute>(EnumConverter<TEnum>.GetNames())
    where TAttribute : Attribute
    where TEnum : struct, Enum;

file static class IdPlace
{
    public static int Find<TId>(TId[] ids, TId id) =>
        Array.IndexOf(ids, id) is >= 0 and var place ? place : throw new ArgumentException($"Value with id {id} doesn't found.");
}
