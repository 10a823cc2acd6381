using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.Match3.Impl;

internal static class BonusSorting
{
    /// <summary>A bonus that a match just made is seen above the chips that still fly into it.</summary>
    public static void ShowAboveMatch(this BaseChip bonus)
    {
        var settings = bonus.M3Settings;
        if (settings.CreatedByMatchBonusSortingLayerId.Length == 0)
            return;
        bonus.SetSortingLayerWithOrderOffset(settings.CreatedByMatchBonusSortingLayerId, settings.CreatedByMatchBonusSortingOrder);
        bonus.StartRoutine(bonus.ResetSortingLayerAndOrderAfterDelay());
    }
}
