using Engine.Graphs;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;

/// <summary>What an event with tokens of its own looks like, and its balances by the toggle's variant.</summary>
public abstract class TokenEventResources<TBalance> : DataAsset where TBalance : class
{
    [Authored] private AssetReference<SceneObject> _bannerWindow = new();
    [Authored] private AssetReference<SceneObject> _mainWindow = new();
    [Authored] private AssetReference<SceneObject> _hudIcon = new();
    [Authored] private AssetReference<SceneObject> _levelStartHudIcon = new();
    [Authored] private AssetReference<Graph> _tutorialCutscene = new();

    /// <summary>Stands for one token where it is told what a level pays.</summary>
    [Authored] private AssetReference<SceneObject> _rewardIcon = new();

    /// <summary>Explains the event, once.</summary>
    public IAssetReference<SceneObject> BannerWindow => _bannerWindow;

    public IAssetReference<SceneObject> MainWindow => _mainWindow;

    public IAssetReference<SceneObject> HudIcon => _hudIcon;

    public IAssetReference<SceneObject> LevelStartHudIcon => _levelStartHudIcon;

    public IAssetReference<Graph> TutorialCutscene => _tutorialCutscene;

    public IAssetReference<SceneObject> RewardIcon => _rewardIcon;

    public abstract IReadOnlyDictionary<string, DocumentReference<TBalance>> Configs { get; }
}
