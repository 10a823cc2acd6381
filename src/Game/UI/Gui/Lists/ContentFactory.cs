using System.Globalization;
using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Fills its rectangle with a list: one copy of the prototype for each element.</summary>
public class ContentFactory : Component, IDataListConsumer
{
    [Inject(Optional = true)] private IInstantiator? _instantiator = null;

    /// <summary>Its object takes an element of the list as <see cref="IDataConsumer{T}"/>.</summary>
    [Authored] private RectTransform _prototype = null!;

    /// <summary>Items grow to the cells of a square grid that fills the rectangle.</summary>
    [Authored] private bool _controlChildExpandSizeX = false;
    [Authored] private bool _controlChildExpandSizeY = false;

    /// <summary>Keeps items for the next filling.</summary>
    [Authored] private bool _isCached = false;

    /// <summary>Each filling after the first also removes children that are no items.</summary>
    [Authored] private bool _destroyUnregistredChildren = false;

    private List<Component?>? _items;

    /// <summary>The components that took the elements, in the same order; none before the first filling. Kept items that are not in use come last.</summary>
    public IReadOnlyList<Component?>? Items => _items;

    public RectTransform Container => (RectTransform)Transform;

    public void SetData<T>(IReadOnlyList<T> typedData, IDataProvider? dataProvider = null)
    {
        if (_prototype.GetComponent<IDataConsumer<T>>() is null)
        {
            Log.Error($"{_prototype.SceneObject} doesn't receive {typeof(T)}.");
            return;
        }
        if (_items is null)
            _items = [];
        else if (_isCached)
            PutItemsAside(_items);
        else
            DestroyItems(_items);
        for (var i = 0; i < typedData.Count; i++)
        {
            if (i == _items.Count)
                _items.Add(null);
            // Items may have been taken away and destroyed by others.
            if (_items[i] is { IsDestroyed: false } item)
            {
                ((IDataConsumer<T>)item).SetData(typedData[i]);
                item.SceneObject.SetActive(true);
            }
            else
            {
                _items[i] = CreateItem(i, typedData[i], dataProvider);
            }
        }
    }

    protected override void OnStart()
    {
        if (_controlChildExpandSizeX || _controlChildExpandSizeY)
            FitItemsToGrid().Forget();
    }

    private static void PutItemsAside(List<Component?> items)
    {
        foreach (var item in items)
            item.OrNone()?.SceneObject.SetActive(false);
    }

    private void DestroyItems(List<Component?> items)
    {
        // One of them may be asking for this, so they only leave the layout at once.
        PutItemsAside(items);
        foreach (var item in items)
            item.OrNone()?.SceneObject.Destroy();
        items.Clear();
        if (!_destroyUnregistredChildren)
            return;
        foreach (var child in SceneObject.Children.ToArray())
            child.DestroyNow();
    }

    private Component CreateItem<T>(int index, T data, IDataProvider? dataProvider)
    {
        var prototype = _prototype.SceneObject;
        var item = _instantiator?.Create(prototype, SceneObject) ?? prototype.Create(SceneObject);
        item.Name = $"{prototype.Name}_{index.ToString(CultureInfo.InvariantCulture)}";
        var consumer = item.RequireComponent<IDataConsumer<T>>();
        consumer.SetData(data);
        if (dataProvider is not null)
            item.GetComponent<IDataConsumer>()?.SetData(dataProvider);
        return (Component)consumer;
    }

    private async ValueTask FitItemsToGrid()
    {
        await Wait.FrameEnd(DestroyToken);
        if (_items is not { Count: > 0 })
            return;
        var cellsInRow = MathF.Ceiling(MathF.Sqrt(_items.Count));
        var cell = Container.Size / cellsInRow;
        foreach (var item in _items)
        {
            if (!item.Exists())
                continue;
            var element = item.GetComponent<LayoutElement>() ?? item.SceneObject.AddComponent<LayoutElement>();
            if (_controlChildExpandSizeX)
                element.MinWidth = Math.Max(MathF.Truncate(cell.X), element.MinWidth);
            if (_controlChildExpandSizeY)
                element.MinHeight = Math.Max(MathF.Truncate(cell.Y), element.MinHeight);
        }
    }
}

/// <summary>Offers the items of a list to others.</summary>
public sealed class ContentFactoryProvider : IDataListProvider
{
    [Authored] private ContentFactory? _contentFactory = null;

    /// <summary>Empty unless all items are of that type.</summary>
    public IEnumerable<T> GetData<T>() => _contentFactory?.Items is { } items && items.All(item => item is T) ? items.Cast<T>() : [];
}
