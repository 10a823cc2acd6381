namespace Orvat.Framework;

public interface IDataListProvider
{
    IEnumerable<T> GetData<T>();
}
