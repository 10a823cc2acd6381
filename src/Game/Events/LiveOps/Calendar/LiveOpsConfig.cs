using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>The live-ops calendar: every event and offer that may come.</summary>
public sealed record LiveOpsConfig
{
    public LiveOpsActionData[] LiveOpsActionsData { get; init; } = [];

    public OfferBundle[] OfferBundles { get; init; } = [];

    /// <summary>What features have beside their entries, by name.</summary>
    [JsonExtensionData]
    private Dictionary<string, JToken> Sections { get; init; } = [];

    /// <summary>A feature's own settings, which stand in the document under the name of their class.</summary>
    public T GetSection<T>() where T : class => Sections.TryGetValue(typeof(T).Name, out var section)
        ? RecordJson.Read<T>(section.ToString())
        : throw new KeyNotFoundException($"The calendar has no {typeof(T).Name}");

    /// <summary>Joins the documents of all kinds of events.</summary>
    public static LiveOpsConfig Read(IEnumerable<string> documents)
    {
        List<LiveOpsConfig> parts = [.. documents.Select(RecordJson.Read<LiveOpsConfig>)];
        return new LiveOpsConfig
        {
            LiveOpsActionsData = [.. parts.SelectMany(part => part.LiveOpsActionsData)],
            OfferBundles = [.. parts.SelectMany(part => part.OfferBundles)],
            Sections = parts.SelectMany(part => part.Sections).ToDictionary(),
        };
    }
}

/// <summary>The calendars of all variants, each as a list of documents.</summary>
public sealed class LiveOpsConfigsProvider : DataAsset
{
    [Authored] private Dictionary<string, List<TextAssetReference>> _configs = [];

    public IReadOnlyDictionary<string, List<TextAssetReference>> Configs => _configs;
}
