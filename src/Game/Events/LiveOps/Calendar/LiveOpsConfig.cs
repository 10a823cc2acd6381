using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>The live-ops calendar: every event and offer that may come.</summary>
public sealed record LiveOpsConfig
{
    public LiveOpsActionData[] LiveOpsActionsData { get; init; } = [];

    public OfferBundle[] OfferBundles { get; init; } = [];

    public SegmentationData? SegmentationData { get; init; }

    public BattlePassConfig? BattlePassConfig { get; init; }

    /// <summary>Joins what the documents of all kinds of events say.</summary>
    public static LiveOpsConfig Join(IReadOnlyCollection<LiveOpsConfig> parts) => new()
    {
        LiveOpsActionsData = [.. parts.SelectMany(part => part.LiveOpsActionsData)],
        OfferBundles = [.. parts.SelectMany(part => part.OfferBundles)],
        SegmentationData = parts.Select(part => part.SegmentationData).FirstOrDefault(section => section is not null),
        BattlePassConfig = parts.Select(part => part.BattlePassConfig).FirstOrDefault(section => section is not null),
    };
}

/// <summary>The calendars of all variants, each as a list of documents.</summary>
public sealed class LiveOpsConfigsProvider : DataAsset
{
    [Authored] private Dictionary<string, List<DocumentReference<LiveOpsConfig>>> _configs = [];

    public IEnumerable<string> Variants => _configs.Keys;

    public LiveOpsConfig? Read(string variant) => _configs.ReadVariant(variant, nameof(LiveOpsResourcesProvider), ReadWhole);

    /// <summary>A calendar that lacks a document would end the events in it.</summary>
    private static LiveOpsConfig? ReadWhole(List<DocumentReference<LiveOpsConfig>> documents)
    {
        List<LiveOpsConfig> parts = [.. documents.Select(document => document.Read()).OfType<LiveOpsConfig>()];
        return parts.Count == documents.Count ? LiveOpsConfig.Join(parts) : null;
    }
}
