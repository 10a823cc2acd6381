using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Nakama;

/// <summary>The windows around the league's levels.</summary>
public sealed class ChampionsTournamentResourcesProvider : DataAsset
{
    [Authored] private AssetReference<SceneObject> _levelStartChampionsTournamentWindow = new();
    [Authored] private AssetReference<SceneObject> _levelExitChampionsTournamentWindow = new();
    [Authored] private AssetReference<SceneObject>? _questBackground = null;

    public IAssetReference<SceneObject> LevelStartChampionsTournamentWindow => _levelStartChampionsTournamentWindow;

    public IAssetReference<SceneObject> LevelExitChampionsTournamentWindow => _levelExitChampionsTournamentWindow;

    public IAssetReference<SceneObject>? QuestBackground => _questBackground;
}
