using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

internal static class IdolCenter
{
    /// <summary>From the slot at the lower left of a content to its middle.</summary>
    public static Vector3 OffsetOf(IItemGridSize? idol, MatchThreeSettings settings) => idol is null
        ? Vector3.Zero
        : new Vector3(idol.SizeX - 1, idol.SizeY - 1, 0) * (settings.SlotSize / 2);
}
