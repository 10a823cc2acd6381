using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.LevelSelectors.Impl;

/// <summary>The windows around levels.</summary>
public sealed class LevelSelectorsResourcesProvider : DataAsset
{
    [Authored] private AssetReference<SceneObject> _sideCharacterQuestLevelStartWindowReference = new();
    [Authored] private AssetReference<SceneObject> _sideCharacterQuestM3LevelStartWindowReference = new();
    [Authored] private AssetReference<SceneObject> _sideCharacterQuestLevelExitWindowReference = new();
    [Authored] private AssetReference<SceneObject> _levelStartWindowReference = new();
    [Authored] private AssetReference<SceneObject> _levelStartM3WindowReference = new();
    [Authored] private AssetReference<SceneObject> _levelExitWindowReference = new();
    [Authored] private AssetReference<SceneObject> _levelFailWindowReference = new();
    [Authored] private AssetReference<SceneObject> _levelExitConfirmWindowReference = new();
    [Authored, StoryPointId] private int _tournamentStoryPointId = -1;
    [Authored] private Dictionary<int, StoryPointDataProvider> _storyPointDataProvidersByStoryPointId = [];
    [Authored] private CustomizableLevelUiDatasContainer? _customizableLevelUiDatasContainer = null;
    [Authored, TokenShopId] private TokenShopId _livesShopId = TokenShopId.LivesShop;
    [Authored, TokenId] private int _lifeTokenId = 1;
    [Authored, TokenId] private int _livesUnlimitedTokenId = 4;

    public IAssetReference<SceneObject> LevelStartWindow => _levelStartWindowReference;

    public IAssetReference<SceneObject> SideCharacterQuestLevelStartWindow => _sideCharacterQuestLevelStartWindowReference;

    public IAssetReference<SceneObject> SideCharacterQuestM3LevelStartWindowReference => _sideCharacterQuestM3LevelStartWindowReference;

    public IAssetReference<SceneObject> SideCharacterQuestLevelExitWindow => _sideCharacterQuestLevelExitWindowReference;

    public IAssetReference<SceneObject> LevelStartM3Window => _levelStartM3WindowReference;

    public IAssetReference<SceneObject> LevelExitWindow => _levelExitWindowReference;

    /// <summary>Offers further moves.</summary>
    public IAssetReference<SceneObject> LevelFailWindow => _levelFailWindowReference;

    public IAssetReference<SceneObject> LevelExitConfirmWindow => _levelExitConfirmWindowReference;

    public CustomizableLevelUiDatasContainer? CustomizableLevelUiDatasContainer => _customizableLevelUiDatasContainer;

    public int LivesShopId => (int)_livesShopId;

    public int LifeTokenId => _lifeTokenId;

    public int LivesUnlimitedTokenId => _livesUnlimitedTokenId;

    public int TournamentStoryPointId => _tournamentStoryPointId;

    /// <summary>None for an unknown story point, such as that of levels which side characters give.</summary>
    public StoryPointDataProvider? GetStoryPointDataProvider(int storyPointId)
    {
        if (_storyPointDataProvidersByStoryPointId.TryGetValue(storyPointId, out var provider))
            return provider;
        Log.Exception(new ArgumentException($"Invalid StoryPointId - {storyPointId}"));
        return null;
    }
}
