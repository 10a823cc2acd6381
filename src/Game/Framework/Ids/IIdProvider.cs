namespace Orvat.Framework;

/// <summary>All ids of one kind, each with the text that people read.</summary>
public interface IIdProvider<TId>
{
    TId[] Ids { get; }

    /// <summary>The texts, in the order of the ids.</summary>
    string[] Values { get; }

    string this[TId id] { get; }

    void RefreshLists()
    {
    }
}

/// <summary>The ids of the kind that the attribute marks.</summary>
public interface IIdProvider<TAttribute, TId> : IIdProvider<TId> where TAttribute : Attribute;
