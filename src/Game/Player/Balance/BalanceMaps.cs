/*
 * Looks up a balance item by id, and throws with the id in the message when the map lacks it.
 */
using Google.Protobuf.Collections;

namespace Orvat.HollinOfUsko.Balance.Data;

internal static class BalanceMaps
{
    public static T GetItem<T>(this MapField<int, T> map, int id) =>
        map.TryGetValue(id, out var item) ? item : throw new KeyNotFoundException($"Balance item  id:\"{id}\" not found!");
}
