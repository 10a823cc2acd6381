using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>The live-ops calendar: every event and offer that may come.</summary>
public sealed record LiveOpsConfig
{
    public LiveOpsActionData[] LiveOpsActionsData { get; init; } = [];

    public OfferBundle[] OfferBundles { get; init; } = [];
}

/// <summary>The calendars of all variants.</summary>
public sealed class LiveOpsConfigsProvider : DataAsset
{
    [Authored] private Dictionary<string, TextAssetReference> _configs = [];

    public IReadOnlyDictionary<string, TextAssetReference> Configs => _configs;
}
