/*
 * Switches a segmentation save between counting in buckets and in a rolling window. The chosen
 * segment is kept, except that extrahard becomes hard on the way to buckets.
 */
using Orvat.HollinOfUsko.M3Segmentation.Save;

namespace Orvat.HollinOfUsko.M3Segmentation.Migration;

/// <summary>Takes a save from one way of counting to the other.</summary>
public static class AbSegmentationMigrator
{
    private const string RollingMode = "rolling";
    private const string HardSegment = "hard";
    private const string ExtraHardSegment = "extrahard";

    public static void Migrate(IMatch3SegmentationSave save, string? targetWindowMode)
    {
        var current = (Match3SegmentationSaveFormat)save.SaveFormat;
        // Any mode but exactly "rolling", null included, means buckets.
        var target = targetWindowMode == RollingMode ? Match3SegmentationSaveFormat.Rolling : Match3SegmentationSaveFormat.Bucket;
        // Leaves a save that already has the right format untouched, so repeated calls do not lose
        // its counts.
        if (current == target)
            return;
        // Buckets know no segment beyond hard.
        if (current == Match3SegmentationSaveFormat.Rolling && save.CurrentSegment == ExtraHardSegment)
            save.CurrentSegment = HardSegment;
        if (Enum.IsDefined(current))
        {
            save.RollingAttemptWins.Clear();
            save.SegmentationData.Clear();
        }
        save.SaveFormat = (int)target;
    }
}
