using System.Diagnostics.CodeAnalysis;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The catalogue, put together from its parts as they become available.</summary>
public sealed class ContentConfig(ContentConfigData data, IAssets assets) : IContentConfig, IDisposable
{
    public IReadOnlyCollection<Content.Item> ContentItems => throw new NotImplementedException();

    public Dictionary<string, SceneObject> Items { get; } = [];

    public void Dispose() => throw new NotImplementedException();

    public T? GetItemByName<T>(string itemName) where T : class => throw new NotImplementedException();

    public T? GetItemByNameWithoutInstance<T>(string itemName) where T : class => throw new NotImplementedException();

    public bool TryGetItemByNameWithoutInstance<T>(string? itemName, [NotNullWhen(true)] out T? item) where T : class =>
        throw new NotImplementedException();
}
