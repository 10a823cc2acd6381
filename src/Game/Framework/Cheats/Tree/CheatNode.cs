namespace Orvat.Framework.Cheats.Impl;

/// <summary>A category of the panel, with those below it and its own entries in the order in which they came.</summary>
public sealed class CheatNode(string name = "", CheatNode? parent = null)
{
    public string Name { get; } = name;

    public CheatNode? Parent { get; } = parent;

    public OrderedDictionary<string, CheatNode> Categories { get; } = [];

    public List<IItem> Items { get; } = [];

    /// <summary>The names of the categories that lead here.</summary>
    public string Path => Parent is null ? "" : Parent.Parent is null ? Name : $"{Parent.Path} / {Name}";

    public IEnumerable<CheatsGroupItem> AllGroups => Items.OfType<CheatsGroupItem>().Concat(Categories.Values.SelectMany(category => category.AllGroups));

    /// <summary>Puts an entry where its path says, and makes the categories that are missing.</summary>
    public void Place(IItem item)
    {
        var node = this;
        foreach (var segment in item.Path.Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!node.Categories.TryGetValue(segment, out var next))
                node.Categories.Add(segment, next = new CheatNode(segment, node));
            node = next;
        }
        node.Items.Add(item);
    }
}
