using Orvat.DeveVudodad.Cascades.Impl;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>What the live events find in the content.</summary>
public sealed class LiveOpsResourcesData : DataAsset
{
    [Authored] private List<ActionViewDataById> _actionsViewDataById = [];
    [Authored] private AssetReference<LiveOpsConfigsProvider> _liveOpsConfigsProvider = new();

    /// <summary>How many actions have room at each place of the screen.</summary>
    [Authored] private Dictionary<ActionHudLocation, int> _panelLimits = [];

    /// <summary>How often it is looked whether something may begin.</summary>
    [Authored] private int _launchActionsCheckPeriodInSeconds = 60;

    /// <summary>How many past runs of an action the save remembers.</summary>
    [Authored] private int _lastFinishesDatesCountByActionIdStoreLimit = 10;

    [Authored] private AssetReference<CascadeResourcesProvider> _cascadeResourcesProvider = new();

    public IReadOnlyList<ActionViewDataById> ActionsViewDataById => _actionsViewDataById;

    public IAssetReference<LiveOpsConfigsProvider> LiveOpsConfigsProvider => _liveOpsConfigsProvider;

    public IAssetReference<CascadeResourcesProvider> CascadeResourcesProvider => _cascadeResourcesProvider;

    public int LaunchActionsCheckPeriodInSeconds => Math.Max(_launchActionsCheckPeriodInSeconds, 1);

    public int LastFinishesDatesCountByActionIdStoreLimit => Math.Max(_lastFinishesDatesCountByActionIdStoreLimit, 1);

    public int GetPanelLimit(ActionHudLocation location) => _panelLimits.GetValueOrDefault(location);
}

/// <summary>What one action of the calendar looks like.</summary>
public sealed class ActionViewDataById
{
    [Authored] private string _actionId = "";
    [Authored] private AssetReference<SceneObject> _hudViewReference = new();
    [Authored] private AssetReference<SceneObject> _windowReference = new();

    public string ActionId => _actionId;

    public IAssetReference<SceneObject> HudViewReference => _hudViewReference;

    public IAssetReference<SceneObject> WindowReference => _windowReference;
}
