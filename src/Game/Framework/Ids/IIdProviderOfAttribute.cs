namespace Orvat.Framework;

/// <summary>The ids of the kind that the attribute marks.</summary>
public interface IIdProvider<TAttribute, TId> : IIdProvider<TId> where TAttribute : Attribute;
