using System.Diagnostics.CodeAnalysis;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The catalogue of all templates, by name.</summary>
public interface IContentConfig
{
    IReadOnlyCollection<Content.Item> ContentItems { get; }

    Dictionary<string, SceneObject> Items { get; }

    /// <summary>A plain copy of the template.</summary>
    T? GetItemByName<T>(string itemName) where T : class;

    T? GetItemByNameWithoutInstance<T>(string itemName) where T : class;

    bool TryGetItemByNameWithoutInstance<T>(string? itemName, [NotNullWhen(true)] out T? item) where T : class;
}
