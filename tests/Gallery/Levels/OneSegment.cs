/*
 * Puts all players into the segment "default" and takes no note of levels started or won.
 */
using Orvat.HollinOfUsko.M3Segmentation;

namespace Gallery.Levels;

/// <summary>All players are alike.</summary>
internal sealed class OneSegment : IMatch3Segmentation, ILoseRateProvider
{
    public string GetCurrentSegment() => "default";

    public void StartLevel(string levelId)
    {
    }

    public void WinLevel(string levelId)
    {
    }
}
