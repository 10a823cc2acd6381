using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.M3Segmentation.Save;

/// <summary>
/// The player's difficulty segment, with the starts and wins that decide it. They are counted in one of two formats, see
/// <see cref="Match3SegmentationSaveFormat"/>.
/// </summary>
public interface IMatch3SegmentationSave
{
    /// <summary>Empty until one was chosen.</summary>
    string CurrentSegment { get; set; }

    /// <summary>Anything but <see cref="Match3SegmentationSaveFormat.Rolling"/> counts in buckets.</summary>
    int SaveFormat { get; set; }

    /// <summary>The attempts, oldest first, true for those won: the saved list itself.</summary>
    IList<bool> RollingAttemptWins { get; }

    /// <summary>The buckets by the last level number of their range: the saved map itself.</summary>
    IDictionary<int, Match3SegmentationData> SegmentationData { get; }

    /// <summary>Changes to the format of the window mode. Counts do not survive a change.</summary>
    void EnsureSaveFormat(string? windowMode);

    void AddStartLevel(string levelId, int windowSize);

    /// <summary>Returns the counts that the segment is chosen by.</summary>
    Match3SegmentationData AddWinLevel(string levelId, int windowSize);

    void ClearRollingWindow();

    /// <summary>The counts that apply to the level; changes nothing.</summary>
    Match3SegmentationData GetWindowSnapshot(string levelId);

    /// <summary>The bucket of a level, whatever the format.</summary>
    Match3SegmentationData GetOrAddRange(int levelNumber);
}

public enum Match3SegmentationSaveFormat
{
    /// <summary>One pair of counts for each hundred levels.</summary>
    Bucket = 0,

    /// <summary>A list of the latest attempts.</summary>
    Rolling = 1,
}
