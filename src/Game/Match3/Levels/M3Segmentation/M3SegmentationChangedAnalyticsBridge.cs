using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.M3Segmentation;

/// <summary>The player gets easier levels from now on, or harder ones.</summary>
/// <param name="CompleteCount">Levels won of those that decided it.</param>
/// <param name="StartsCount">How often they were begun.</param>
public sealed record M3SegmentationChangedSignal(string From, string Result, int CompleteCount, int StartsCount);

/// <summary>Tells when a row of levels has decided it anew.</summary>
public sealed class M3SegmentationChangedAnalyticsBridge(SignalBus signalBus, Match3Segmentation segmentation) : IInitializable, IDisposable
{
    public void Initialize() => segmentation.OnM3SegmentationChanged += OnM3SegmentationChanged;

    public void Dispose() => segmentation.OnM3SegmentationChanged -= OnM3SegmentationChanged;

    private void OnM3SegmentationChanged(SegmentRecalculationResult result, Match3SegmentationData data)
    {
        if (segmentation.Config is { IsRolling: true })
            signalBus.Fire(new M3SegmentationChangedSignal(
                string.IsNullOrWhiteSpace(result.PreviousSegment) ? "none" : result.PreviousSegment, result.ResolvedSegment, (int)data.WinCount, (int)data.StartCount));
    }
}
