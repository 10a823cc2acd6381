namespace Engine;

/// <summary>A map that keeps its entries in its own way. Content writes it like any other map.</summary>
public interface IAuthoredMap
{
    Type KeyType { get; }

    Type ValueType { get; }

    IEnumerable<(object Key, object? Value)> Entries { get; }

    void Add(object key, object? value);
}
