/*
 * Merges the content items of several parts into one catalogue by name and keeps it in step with
 * which parts are available. The constructor subscribes to the availability of each referenced
 * part, and every signal rebuilds that part's share of Items and _contentItems, which are changed
 * together. Lookups go through Items, which loads a template on request. Dispose ends the
 * subscriptions but leaves the entries gathered so far.
 */
using System.Diagnostics.CodeAnalysis;
using Orvat.Framework.Assets;
using R3;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The catalogue, put together from its parts as they become available.</summary>
public sealed class ContentConfig : IContentConfig, IDisposable
{
    private readonly IAssets _assets;
    private readonly CompositeDisposable _compositeDisposable = [];
    private readonly List<Content.Item> _contentItems = [];

    public ContentConfig(ContentConfigData data, IAssets assets)
    {
        _assets = assets;
        foreach (var reference in data.RefContentConfigParts)
            Follow(reference);
    }

    public IReadOnlyCollection<Content.Item> ContentItems => _contentItems;

    public ContentTemplates Items { get; } = new();

    public void Dispose() => _compositeDisposable.Dispose();

    /// <summary>
    /// Create() runs before the component is looked up, so the result belongs to a new object on
    /// each call. An unknown name gives null, after FindItem has logged it.
    /// </summary>
    public T? GetItemByName<T>(string itemName) where T : class => FindItem(itemName)?.Create().GetComponent<T>();

    /// <summary>
    /// The component is that of the shared template itself, not of a copy, so callers should only
    /// read it.
    /// </summary>
    public T? GetItemByNameWithoutInstance<T>(string itemName) where T : class => FindItem(itemName)?.GetComponent<T>();

    /// <summary>
    /// Unlike the two lookups above, a miss is not logged here, which suits names that may be null
    /// or absent. A template without a T also counts as a miss.
    /// </summary>
    public bool TryGetItemByNameWithoutInstance<T>(string? itemName, [NotNullWhen(true)] out T? item) where T : class
    {
        item = itemName is not null && Items.TryGetValue(itemName, out var template) ? template.GetComponent<T>() : null;
        return item is not null;
    }

    private void Follow(AssetReference<ContentConfigPart> reference)
    {
        // Each reference has its own list, captured by the callback, so a signal takes back only
        // what this part put in.
        var added = new List<Content.Item>();
        _assets.GetAssetAvailableFlag(reference.AssetId).Subscribe(isAvailable =>
        {
            // The old share goes first even if the part is still available; otherwise its own
            // entries would be refused below as duplicates.
            foreach (var entry in added)
            {
                Items.Remove(entry);
                _contentItems.Remove(entry);
            }
            added.Clear();
            if (!isAvailable || _assets.GetAsset(reference) is not { } part)
                return;
            foreach (var entry in part.contentItems)
            {
                // The first entry of a name wins. If A has registered 'x' and B brings another,
                // B's is logged and kept out of its list, so B's departure leaves A's 'x' in
                // place.
                if (Items.TryAdd(entry, part.IsForEveryLevel))
                {
                    _contentItems.Add(entry);
                    added.Add(entry);
                }
                else
                {
                    Log.Error($"The content catalogue has two templates named '{entry.Name}', the second one in {reference.AssetId}");
                }
            }
        }).AddTo(_compositeDisposable);
    }

    private SceneObject? FindItem(string name)
    {
        if (Items.TryGetValue(name, out var template))
            return template;
        Log.Error($"M3 Item {name} not found!");
        return null;
    }
}

/// <summary>A part of the catalogue.</summary>
public sealed class ContentConfigPart : DataAsset
{
    [Authored] public List<Content.Item> contentItems = [];
    [Authored] private bool _isForEveryLevel = false;

    /// <summary>Levels may need these templates without naming them. The others are read only for levels that have them.</summary>
    public bool IsForEveryLevel => _isForEveryLevel;

    public T? GetItemByName<T>(string itemName) where T : class => Find(itemName)?.Create().GetComponent<T>();

    public T? GetItemByNameWithoutInstance<T>(string itemName) where T : class => Find(itemName)?.GetComponent<T>();

    /// <summary>
    /// Compares the names kept in the entries, so only the first matching item is loaded.
    /// </summary>
    private SceneObject? Find(string name) => contentItems.Find(entry => entry.Name == name)?.item.Load();
}

/// <summary>The parts of the catalogue.</summary>
public sealed class ContentConfigData : DataAsset
{
    [Authored] private AssetReference<ContentConfigPart>[] _refContentConfigParts = [];

    public AssetReference<ContentConfigPart>[] RefContentConfigParts => _refContentConfigParts;
}
