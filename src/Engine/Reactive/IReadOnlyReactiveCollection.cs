using R3;

namespace Engine.Reactive;

/// <summary>A list that tells of each item that comes or goes, in the call that changes it. Its streams end when it is disposed.</summary>
public interface IReadOnlyReactiveCollection<T> : IReadOnlyList<T>
{
    Observable<CollectionItem<T>> Added { get; }

    Observable<CollectionItem<T>> Removed { get; }
}
