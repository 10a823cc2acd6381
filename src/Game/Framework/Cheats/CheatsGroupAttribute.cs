namespace Orvat.Framework.Cheats;

/// <summary>Marks a method that answers the entries of a group. The keys belong to them in the same order.</summary>
public sealed class CheatsGroupAttribute(string category, params Key[] keys) : BaseCheatAttribute(category)
{
    public GroupViewType ViewType { get; set; }

    public DataUpdateType UpdateType { get; set; }

    public IReadOnlyList<Key> Keys { get; } = keys;
}
