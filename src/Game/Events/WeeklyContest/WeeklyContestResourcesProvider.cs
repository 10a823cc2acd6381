/*
 * Gathers in one asset the references that the weekly contest needs: its balance config, three
 * scene objects and a tutorial graph. The fields are authored and the properties only hand them
 * out, so nothing is loaded here. A field left unfilled is an empty reference, not null.
 */
using Engine.Graphs;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.WeaklyContest;

public sealed class WeeklyContestResourcesProvider : DataAsset
{
    [Authored] private DocumentReference<WeeklyContestConfig> _balanceConfig = new();
    [Authored] private AssetReference<SceneObject> _hudIcon = new();
    [Authored] private AssetReference<SceneObject> _mainWindow = new();
    [Authored] private AssetReference<SceneObject> _rewardWindow = new();
    [Authored] private AssetReference<Graph> _cityTutorialReference = new();

    public DocumentReference<WeeklyContestConfig> BalanceConfig => _balanceConfig;

    public IAssetReference<SceneObject> HudIcon => _hudIcon;

    public IAssetReference<SceneObject> MainWindow => _mainWindow;

    /// <summary>For what a place pays.</summary>
    public IAssetReference<SceneObject> RewardWindow => _rewardWindow;

    public IAssetReference<Graph> CityTutorialReference => _cityTutorialReference;
}
