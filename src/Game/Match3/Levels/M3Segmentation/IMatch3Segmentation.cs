using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.M3Segmentation;

/// <summary>Sorts players into groups by how often they lose.</summary>
public interface IMatch3Segmentation
{
    event Action<string>? OnSegmentChanged;

    /// <summary>Told with the counts that it was decided by.</summary>
    event Action<SegmentRecalculationResult, Match3SegmentationData>? OnM3SegmentationChanged;

    string GetCurrentSegment();

    void StartLevel(string levelId);

    void WinLevel(string levelId);

    /// <summary>For the analytics.</summary>
    string GetMatch3SegmentationInfo();

    /// <summary>The same as of the start of the last level.</summary>
    string GetMatch3StartLevelSegmentationInfo();
}

/// <summary>The share of lost attempts in percent, and what followed from it. The first time there was no segment before.</summary>
public readonly record struct SegmentRecalculationResult(float LossRate, string PreviousSegment, string ResolvedSegment);

/// <summary>Keeps how often the level being played is expected to be lost.</summary>
public interface ILoseRateProvider
{
    void StartLevel(string levelId);

    /// <summary>That of the last level that was started.</summary>
    int GetStartLevelLoseRate();

    int GetLoseRateForLevel(string levelId);
}

/// <summary>All players are alike.</summary>
public sealed class MockMatch3Segmentation : IMatch3Segmentation, ILoseRateProvider
{
    public event Action<string>? OnSegmentChanged { add { } remove { } }

    public event Action<SegmentRecalculationResult, Match3SegmentationData>? OnM3SegmentationChanged { add { } remove { } }

    public string GetCurrentSegment() => M3Segment.Normal.ToSegmentId();

    public void StartLevel(string levelId)
    {
    }

    public void WinLevel(string levelId)
    {
    }

    public string GetMatch3SegmentationInfo() => "";

    public string GetMatch3StartLevelSegmentationInfo() => "";

    public int GetStartLevelLoseRate() => 0;

    public int GetLoseRateForLevel(string levelId) => 0;
}
