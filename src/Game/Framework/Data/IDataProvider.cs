namespace Orvat.Framework;

/// <summary>A bag of values that its receiver picks by their types.</summary>
public interface IDataProvider
{
    object?[] Data { get; }

    /// <summary>The first value of that type, else the type's default.</summary>
    T? GetData<T>();
}

/// <summary>A view that picks what it shows from a bag of values.</summary>
public interface IDataConsumer
{
    void SetData(IDataProvider? dataProvider);
}

/// <summary>A view that shows one value.</summary>
public interface IDataConsumer<in T>
{
    void SetData(T data);
}

/// <summary>A view that shows a list of items, all with the same further data.</summary>
public interface IDataListConsumer
{
    void SetData<T>(IReadOnlyList<T> typedData, IDataProvider? dataProvider);
}

/// <summary>Has items of several kinds, to be asked for by their type.</summary>
public interface IDataListProvider
{
    IEnumerable<T> GetData<T>();
}
