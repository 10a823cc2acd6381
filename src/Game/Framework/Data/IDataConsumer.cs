namespace Orvat.Framework;

/// <summary>A view that picks what it shows from a bag of values.</summary>
public interface IDataConsumer
{
    void SetData(IDataProvider? dataProvider);
}
