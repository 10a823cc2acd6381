namespace Orvat.Framework;

public sealed class DataProvider(params object?[] datas) : IDataProvider
{
    /// <summary>New values, which come before those of another bag and so hide them.</summary>
    public DataProvider(IDataProvider? dataProvider, params object?[] datas)
        : this(dataProvider is null ? datas : [.. datas, .. dataProvider.Data])
    {
    }

    public object?[] Data { get; } = datas;

    public T? GetData<T>()
    {
        foreach (var data in Data)
            if (data is T found)
                return found;
        return default;
    }
}
