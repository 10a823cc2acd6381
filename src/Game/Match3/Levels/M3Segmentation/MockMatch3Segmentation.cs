/*
 * Reports the segment "default" and records nothing, so starts and wins leave it unchanged.
 */
namespace Orvat.HollinOfUsko.M3Segmentation;

/// <summary>All players are alike.</summary>
public sealed class MockMatch3Segmentation : IMatch3Segmentation, ILoseRateProvider
{
    public string GetCurrentSegment() => "default";

    public void StartLevel(string levelId)
    {
    }

    public void WinLevel(string levelId)
    {
    }
}
