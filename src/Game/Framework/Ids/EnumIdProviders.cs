namespace Orvat.Framework;

/// <summary>The numbers of an enumeration as ids, shown by their names.</summary>
public sealed class EnumIdIntDataProvider<TAttribute, TEnum> : IIdProvider<TAttribute, int>
    where TAttribute : Attribute
    where TEnum : struct, Enum
{
    public int[] Ids { get; } = EnumConverter<TEnum>.GetValues();

    public string[] Values { get; } = EnumConverter<TEnum>.GetNames();

    public string this[int id] =>
        Array.IndexOf(Ids, id) is >= 0 and var index ? Values[index] : throw new ArgumentException($"Value with id {id} doesn't found.");
}

/// <summary>The names of an enumeration as ids.</summary>
public sealed class EnumIdStringDataProvider<TAttribute, TEnum>() : BaseIdProvider<TAttribute>(EnumConverter<TEnum>.GetNames())
    where TAttribute : Attribute
    where TEnum : struct, Enum;
