/*
 * Binds the analytics bridge and turns M3SegmentationChangedSignal into the
 * m3_segmentation_changed event, copying From, Result and both counts as they are.
 * BindMatch3Segmentation calls it, so the event is bound together with the segmentation.
 */
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.M3Segmentation;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <inheritdoc cref="M3SegmentationChangedSignal"/>
[Event("m3_segmentation_changed")]
public sealed record M3SegmentationChanged(string From, string Result, int CompleteCount, int StartsCount) : EventData;

public static class M3SegmentationEvents
{
    public static void BindM3SegmentationEvents(this Container container)
    {
        container.BindAll<M3SegmentationChangedAnalyticsBridge>();
        container.BindEvent<M3SegmentationChangedSignal>(signal => new M3SegmentationChanged(
            signal.From, signal.Result, signal.CompleteCount, signal.StartsCount));
    }
}
