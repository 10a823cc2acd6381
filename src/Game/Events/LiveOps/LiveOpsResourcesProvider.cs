using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.FeatureToggle;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Hands out the player's calendar, and what belongs to its actions.</summary>
public sealed class LiveOpsResourcesProvider(LiveOpsResourcesData data, IAssets assets, IFeatureToggle featureToggle)
{
    private const string DEFAULT_CONFIG = "default";

    private LiveOpsConfig? _config;

    /// <summary>Without a readable calendar nothing ever begins, and the game goes on.</summary>
    public LiveOpsConfig LiveOpsConfig => _config ??= LoadConfig(featureToggle.GetLiveOpsBalance()) ?? GetDefaultConfig() ?? new LiveOpsConfig();

    public int LaunchActionsCheckPeriodInSeconds => data.LaunchActionsCheckPeriodInSeconds;

    public int LastFinishesDatesCountByActionIdStoreLimit => data.LastFinishesDatesCountByActionIdStoreLimit;

    /// <summary>No window opens by itself.</summary>
    public bool IsActionsForceShowBlocked { get; set; }

    public int GetPanelLimit(ActionHudLocation location) => data.GetPanelLimit(location);

    /// <summary>The calendar that everybody falls back to, read anew.</summary>
    public LiveOpsConfig? GetDefaultConfig() => LoadConfig(DEFAULT_CONFIG);

    public bool TryGetHudViewByActionId(string actionId, [NotNullWhen(true)] out IAssetReference<SceneObject>? hudView) =>
        (hudView = FindNamed(FindView(actionId)?.HudViewReference)) is not null;

    public bool TryGetActionWindowById(string actionId, [NotNullWhen(true)] out IAssetReference<SceneObject>? window) =>
        (window = FindNamed(FindView(actionId)?.WindowReference)) is not null;

    /// <summary>Empty for what has none.</summary>
    public string GetActionNameKey(string actionId) => FindView(actionId)?.NameLocalKey ?? "";

    private static IAssetReference<SceneObject>? FindNamed(IAssetReference<SceneObject>? reference) => reference is { AssetId.Length: > 0 } ? reference : null;

    private static void LogException(string problem) => Log.Exception(new InvalidOperationException($"#LiveOpsResourcesProvider# {problem}"));

    private ActionViewDataById? FindView(string actionId) =>
        data.ActionsViewDataById.TryGetValue(actionId, out var view) ? assets.GetAsset(view) : null;

    private LiveOpsConfig? LoadConfig(string key)
    {
        var configs = assets.GetAsset(data.LiveOpsConfigsProvider);
        if (configs?.Configs.GetValueOrDefault(key)?.ConvertAll(reference => assets.GetAsset(reference)) is { Count: > 0 } documents && !documents.Contains(null))
        {
            try
            {
                return LiveOpsConfig.Read(documents.Select(document => document!.Text));
            }
            catch (JsonException exception)
            {
                LogException($"Unable to parse balance config: {exception.Message}");
            }
        }
        LogException($"Can't get balance config: {key}");
        return null;
    }
}
