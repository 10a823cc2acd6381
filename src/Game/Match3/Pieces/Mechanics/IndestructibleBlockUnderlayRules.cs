using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>What lies under a block that never goes would never be seen.</summary>
public static class IndestructibleBlockUnderlayRules
{
    public static bool BlockForbidsUnderlay(BaseSlotContent? contentTemplate) => contentTemplate is BaseBlock and not IDestroyable;
}
