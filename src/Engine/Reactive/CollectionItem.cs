namespace Engine.Reactive;

/// <summary>What came into a collection or left it, and where.</summary>
public readonly record struct CollectionItem<T>(int Index, T Value);
