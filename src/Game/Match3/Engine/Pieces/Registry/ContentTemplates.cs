using System.Diagnostics.CodeAnalysis;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>
/// The templates of the catalogue by name. Each is read when somebody first asks for it: the window before a level wants a handful, and a level no more
/// than its own pieces with all that they refer to.
/// </summary>
public sealed class ContentTemplates
{
    private readonly Dictionary<string, Content.Item> _items = [];
    private readonly List<Content.Item> _common = [];

    /// <summary>What any level may need without naming it, in the catalogue's order.</summary>
    public IEnumerable<SceneObject> Common => Load(_common);

    /// <summary>These, and what else was read by now.</summary>
    public IEnumerable<SceneObject> Known => Load(_common.Union(_items.Values.Where(item => Engine.Assets.IsLoaded(item.item.AssetId))));

    public bool TryAdd(Content.Item item, bool isCommon)
    {
        if (!_items.TryAdd(item.Name, item))
            return false;
        if (isCommon)
            _common.Add(item);
        return true;
    }

    public void Remove(Content.Item item)
    {
        _items.Remove(item.Name);
        _common.Remove(item);
    }

    public void Clear()
    {
        _items.Clear();
        _common.Clear();
    }

    public bool ContainsKey(string name) => _items.ContainsKey(name);

    public SceneObject? GetValueOrDefault(string name) => _items.GetValueOrDefault(name)?.item.Load();

    public bool TryGetValue(string name, [NotNullWhen(true)] out SceneObject? template) => (template = GetValueOrDefault(name)) is not null;

    private static IEnumerable<SceneObject> Load(IEnumerable<Content.Item> items) => items.Select(item => item.item.Load()).OfType<SceneObject>();
}
