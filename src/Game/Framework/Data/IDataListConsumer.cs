namespace Orvat.Framework;

/// <summary>A view that shows a list of items, all with the same further data.</summary>
public interface IDataListConsumer
{
    void SetData<T>(IReadOnlyList<T> typedData, IDataProvider? dataProvider);
}
