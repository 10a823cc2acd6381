namespace Orvat.Framework;

/// <summary>A view that shows one value.</summary>
public interface IDataConsumer<in T>
{
    void SetData(T data);
}
