/*
 * Finds the row made for exactly the given number of bonuses; a number without an entry gives a
 * warning and null, not a larger row.
 */
namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Rows for bonuses, by how many they hold.</summary>
public sealed class UskoExtraBonusContainersConfig : DataAsset
{
    [Authored] private Dictionary<int, UskoExtraBonusContainer> _items = [];

    public UskoExtraBonusContainer? GetUskoExtraBonusContainer(int roominess)
    {
        if (_items.TryGetValue(roominess, out var container))
            return container;
        Log.Warning($"#ExtraBonusContainer# Item [{roominess}] isn't found");
        return null;
    }
}
