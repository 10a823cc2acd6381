namespace Orvat.Framework.Gui.Impl;

/// <summary>Offers the items of a list to others.</summary>
public sealed class ContentFactoryProvider : IDataListProvider
{
    [Authored] private ContentFactory? _contentFactory = null;

    /// <summary>Empty unless all items are of that type.</summary>
    public IEnumerable<T> GetData<T>() =>
        _contentFactory?.Items is { } items && items.All(item => item is T) ? items.Cast<T>() : [];
}
