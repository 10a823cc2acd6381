/*
 * Picks the player's next segment: GetStep proposes a move of one place from the loss rate and the
 * band, then Resolve clamps it to the segments that the player's level allows. A segment outside
 * the active ones is returned as it is.
 */
namespace Orvat.HollinOfUsko.M3Segmentation;

/// <summary>Moves a player by at most one segment: to an easier one after many lost attempts, to a harder one after few.</summary>
public static class SegmentResolver
{
    /// <param name="lossRate">In percent.</param>
    public static M3Segment Resolve(M3Segment current, float lossRate, SegmentBand band, int playerLevel, Match3SegmentationConfig config)
    {
        List<M3Segment> active = [.. config.ActiveSegments];
        var index = active.IndexOf(current);
        if (index < 0)
            return current;
        if (active.Count > 1)
            index += GetStep(index, active.Count - 1, lossRate, band);
        // IndexOf gives -1 for a segment that is not active, and then that bound does not apply.
        var lowest = active.IndexOf(playerLevel < config.LevelEasy ? M3Segment.Normal : M3Segment.Easy);
        var highest = active.IndexOf(GetHardest(playerLevel, config));
        if (index < lowest)
            index = lowest;
        return active[highest >= 0 && index > highest ? highest : index];
    }

    private static int GetStep(int index, int last, float lossRate, SegmentBand band)
    {
        if (index == 0)
            return lossRate < band.HighThreshold ? 1 : 0;
        // The last segment is left at the low threshold already: with high 40 and low 20, a rate
        // of 30 keeps a middle segment but eases the last. A missing low counts as 0, so any rate
        // eases it.
        if (index == last)
            return lossRate >= (band.LowThreshold ?? 0) ? -1 : 0;
        return lossRate >= band.HighThreshold ? -1 : lossRate < band.LowThreshold ? 1 : 0;
    }

    private static M3Segment GetHardest(int playerLevel, Match3SegmentationConfig config)
    {
        if (config.LevelExtraHard >= 0 && playerLevel >= config.LevelExtraHard)
            return M3Segment.ExtraHard;
        return playerLevel >= config.LevelHard ? M3Segment.Hard : M3Segment.Normal;
    }
}
