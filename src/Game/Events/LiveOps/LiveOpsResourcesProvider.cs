using System.Diagnostics.CodeAnalysis;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.FeatureToggle;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Hands out the player's calendar, and what belongs to its actions.</summary>
public sealed class LiveOpsResourcesProvider(LiveOpsResourcesData data, IAssets assets, IFeatureToggle featureToggle)
{
    private LiveOpsConfig? _config;

    public LiveOpsConfig LiveOpsConfig => _config ??= ReadConfig(featureToggle.GetLiveOpsBalance());

    public int LaunchActionsCheckPeriodInSeconds => data.LaunchActionsCheckPeriodInSeconds;

    public int LastFinishesDatesCountByActionIdStoreLimit => data.LastFinishesDatesCountByActionIdStoreLimit;

    /// <summary>No window opens by itself.</summary>
    public bool IsActionsForceShowBlocked { get; set; }

    public int GetPanelLimit(ActionHudLocation location) => data.GetPanelLimit(location);

    /// <summary>The calendar that everybody falls back to, read anew.</summary>
    public LiveOpsConfig GetDefaultConfig() => ReadConfig(DocumentVariants.Default);

    public bool TryGetHudViewByActionId(string actionId, [NotNullWhen(true)] out IAssetReference<SceneObject>? hudView) =>
        (hudView = FindNamed(FindView(actionId)?.HudViewReference)) is not null;

    public bool TryGetActionWindowById(string actionId, [NotNullWhen(true)] out IAssetReference<SceneObject>? window) =>
        (window = FindNamed(FindView(actionId)?.WindowReference)) is not null;

    /// <summary>Empty for what has none.</summary>
    public string GetActionNameKey(string actionId) => FindView(actionId)?.NameLocalKey ?? "";

    /// <summary>A look that has a name of its own has a view of its own, called after both.</summary>
    public string GetIdOfLook(string actionId, string look) => data.ActionsViewDataById.ContainsKey($"{actionId}_{look}") ? $"{actionId}_{look}" : actionId;

    private static IAssetReference<SceneObject>? FindNamed(IAssetReference<SceneObject>? reference) => reference is { AssetId.Length: > 0 } ? reference : null;

    /// <summary>Without a readable calendar nothing ever begins, and the game goes on.</summary>
    private LiveOpsConfig ReadConfig(string variant) => assets.GetAsset(data.LiveOpsConfigsProvider)?.Read(variant) ?? new LiveOpsConfig();

    private ActionViewDataById? FindView(string actionId) =>
        data.ActionsViewDataById.TryGetValue(actionId, out var view) ? assets.GetAsset(view) : null;
}
