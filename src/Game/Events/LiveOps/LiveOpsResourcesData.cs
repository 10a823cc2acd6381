using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>What the live events find in the content.</summary>
public sealed class LiveOpsResourcesData : DataAsset
{
    [Authored] private AssetReferenceMap<ActionViewDataById> _actionsViewDataById = new();
    [Authored] private AssetReference<LiveOpsConfigsProvider> _liveOpsConfigsProvider = new();

    /// <summary>How many actions have room at each place of the screen.</summary>
    [Authored] private Dictionary<ActionHudLocation, int> _panelLimits = [];

    /// <summary>How often it is looked whether something may begin.</summary>
    [Authored] private int _launchActionsCheckPeriodInSeconds = 60;

    /// <summary>How many past runs of an action the save remembers.</summary>
    [Authored] private int _lastFinishesDatesCountByActionIdStoreLimit = 10;

    public IReadOnlyDictionary<string, IAssetReference<ActionViewDataById>> ActionsViewDataById => _actionsViewDataById;

    public IAssetReference<LiveOpsConfigsProvider> LiveOpsConfigsProvider => _liveOpsConfigsProvider;

    public int LaunchActionsCheckPeriodInSeconds => Math.Max(_launchActionsCheckPeriodInSeconds, 1);

    public int LastFinishesDatesCountByActionIdStoreLimit => Math.Max(_lastFinishesDatesCountByActionIdStoreLimit, 1);

    public int GetPanelLimit(ActionHudLocation location) => _panelLimits.GetValueOrDefault(location);
}

/// <summary>How one action of the calendar looks and what it is called, in a file with the action's id as its name. Actions that know their looks need say nothing of them.</summary>
public sealed class ActionViewDataById : DataAsset
{
    [Authored] private AssetReference<SceneObject> _hudViewReference = new();
    [Authored] private AssetReference<SceneObject> _windowReference = new();

    /// <summary>For whoever speaks of an event that is over.</summary>
    [Authored] private string _nameLocalKey = "";

    public IAssetReference<SceneObject> HudViewReference => _hudViewReference;

    public IAssetReference<SceneObject> WindowReference => _windowReference;

    public string NameLocalKey => _nameLocalKey;
}
