using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>The live-ops calendar: every event and offer that may come.</summary>
public sealed record LiveOpsConfig
{
    public LiveOpsActionData[] LiveOpsActionsData { get; init; } = [];

    public OfferBundle[] OfferBundles { get; init; } = [];

    /// <summary>Joins the documents of all kinds of events.</summary>
    public static LiveOpsConfig Read(IEnumerable<string> documents)
    {
        List<LiveOpsConfig> parts = [.. documents.Select(RecordJson.Read<LiveOpsConfig>)];
        return new LiveOpsConfig
        {
            LiveOpsActionsData = [.. parts.SelectMany(part => part.LiveOpsActionsData)],
            OfferBundles = [.. parts.SelectMany(part => part.OfferBundles)],
        };
    }
}

/// <summary>The calendars of all variants, each as a list of documents.</summary>
public sealed class LiveOpsConfigsProvider : DataAsset
{
    [Authored] private Dictionary<string, List<TextAssetReference>> _configs = [];

    public IReadOnlyDictionary<string, List<TextAssetReference>> Configs => _configs;
}
