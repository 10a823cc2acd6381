using System.Diagnostics.CodeAnalysis;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The templates of the catalogue by name. Each is read when somebody first asks for it: the window before a level wants a handful.</summary>
public sealed class ContentTemplates
{
    private readonly Dictionary<string, Content.Item> _items = [];

    /// <summary>All of them, which reads them all.</summary>
    public IEnumerable<SceneObject> Values => _items.Values.Select(item => item.item.Load()).OfType<SceneObject>();

    public bool TryAdd(Content.Item item) => _items.TryAdd(item.Name, item);

    public void Remove(Content.Item item) => _items.Remove(item.Name);

    public void Clear() => _items.Clear();

    public bool ContainsKey(string name) => _items.ContainsKey(name);

    public SceneObject? GetValueOrDefault(string name) => _items.GetValueOrDefault(name)?.item.Load();

    public bool TryGetValue(string name, [NotNullWhen(true)] out SceneObject? template) => (template = GetValueOrDefault(name)) is not null;
}
