/*
 * Overrides the hooks through which Collection<T> makes its changes, so that adding, removing,
 * replacing and clearing are all told on the two streams, after the list has changed.
 */
using System.Collections.ObjectModel;
using R3;

namespace Engine.Reactive;

/// <inheritdoc cref="IReadOnlyReactiveCollection{T}"/>
public sealed class ReactiveCollection<T> : Collection<T>, IReadOnlyReactiveCollection<T>, IDisposable
{
    private readonly Subject<CollectionItem<T>> _added = new();
    private readonly Subject<CollectionItem<T>> _removed = new();

    public Observable<CollectionItem<T>> Added => _added;

    public Observable<CollectionItem<T>> Removed => _removed;

    public void Dispose()
    {
        _added.OnCompleted();
        _removed.OnCompleted();
    }

    protected override void InsertItem(int index, T item)
    {
        base.InsertItem(index, item);
        _added.OnNext(new CollectionItem<T>(index, item));
    }

    protected override void RemoveItem(int index)
    {
        // Read before the removal, since afterwards another item or none has this index.
        var item = this[index];
        base.RemoveItem(index);
        _removed.OnNext(new CollectionItem<T>(index, item));
    }

    /// <summary>Replacing is a removal and an addition, so that followers need no third case.</summary>
    protected override void SetItem(int index, T item)
    {
        RemoveItem(index);
        InsertItem(index, item);
    }

    protected override void ClearItems()
    {
        // Goes item by item, from the end, so that each removal is told with its true index: a, b,
        // c leave as 2, 1, 0.
        while (Count > 0)
            RemoveItem(Count - 1);
    }
}
