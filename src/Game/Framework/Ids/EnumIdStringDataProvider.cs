namespace Orvat.Framework;

/// <summary>The names of an enumeration as ids.</summary>
public sealed class EnumIdStringDataProvider<TAttribute, TEnum>() : BaseIdProvider<TAttribute>(EnumConverter<TEnum>.GetNames())
    where TAttribute : Attribute
    where TEnum : struct, Enum;
