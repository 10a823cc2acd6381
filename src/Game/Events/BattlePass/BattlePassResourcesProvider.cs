using Engine.Graphs;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.LiveOps.Impl;

public sealed class BattlePassResourcesProvider : DataAsset
{
    [Authored] private List<BattlePassSkin> _skins = [];
    [Authored] private AssetReference<Graph> _cityTutorialReference = new();
    [Authored] private AssetReference<Graph> _m3TutorialReference = new();
    [Authored] private AssetReference<BattlePassSkinsConfig> _skinsConfigReference = new();

    /// <summary>Played at home, when the first pass is there.</summary>
    public IAssetReference<Graph> CityTutorialReference => _cityTutorialReference;

    /// <summary>For whoever stands before a level then.</summary>
    public IAssetReference<Graph> M3TutorialReference => _m3TutorialReference;

    public IAssetReference<BattlePassSkinsConfig> SkinsConfigReference => _skinsConfigReference;

    /// <summary>Of two skins for a month the first counts.</summary>
    public BattlePassSkin GetSkinByMonth(int month)
    {
        if (_skins.Find(skin => skin.ActiveMonthsNumbers.Contains(month)) is { } skin)
            return skin;
        Log.Exception(new KeyNotFoundException($"#BattlePassResourcesProvider# No skin found for month {month}"));
        return GetDefaultSkin();
    }

    public BattlePassSkin GetDefaultSkin() => _skins[0];

    public IEnumerable<string> GetAllSkinsBundles() => _skins.Select(skin => skin.BundleName);
}

/// <summary>The names of all skins. Texts and pictures that go with one must name it as it stands here.</summary>
public sealed class BattlePassSkinsConfig : DataAsset
{
    [Authored] private List<string> _skinsTypes = [];

    public IReadOnlyList<string> SkinsTypes => _skinsTypes;
}

/// <summary>What a pass looks like.</summary>
public sealed class BattlePassSkin
{
    [Authored] private string _skinType = "";
    [Authored] private List<int> _activeMonthsNumbers = [];
    [Authored] private AssetReference<SceneObject> _battlePassDialogWindow = new();
    [Authored] private AssetReference<SceneObject> _battlePassBuyWindow = new();
    [Authored] private AssetReference<SceneObject> _battlePassLastChanceWindow = new();
    [Authored] private AssetReference<SceneObject> _battlePassCompleteWindow = new();
    [Authored] private AssetReference<SceneObject> _safeRewardWindow = new();
    [Authored] private AssetReference<SceneObject> _battlePassHudView = new();
    [Authored] private AssetReference<SceneObject> _battlePassLevelStartView = new();
    [Authored] private AssetReference<InAppData> _battlePassInAppData = new();
    [Authored] private AssetReference<SceneObject> _battlePassHotOfferView = new();
    [Authored] private AssetReference<SceneObject> _purchaseConfirmWindow = new();
    [Authored] private AssetReference<SceneObject> _rewardIcon = new();
    [Authored] private string _bundleName = "";

    /// <summary>Its name, by which others choose texts and pictures that go with it.</summary>
    public string SkinType => _skinType;

    /// <summary>A pass that begins in one of them wears it.</summary>
    public IReadOnlyList<int> ActiveMonthsNumbers => _activeMonthsNumbers;

    /// <summary>The pack that brings it; empty for one that came with the game.</summary>
    public string BundleName => _bundleName;

    /// <summary>The row of gifts.</summary>
    public IAssetReference<SceneObject> BattlePassDialogWindow => _battlePassDialogWindow;

    /// <summary>Tells of the gold track.</summary>
    public IAssetReference<SceneObject> BattlePassBuyWindow => _battlePassBuyWindow;

    public IAssetReference<SceneObject> BattlePassLastChanceWindow => _battlePassLastChanceWindow;

    public IAssetReference<SceneObject> BattlePassCompleteWindow => _battlePassCompleteWindow;

    /// <summary>Follows it, if there is anything in the safe.</summary>
    public IAssetReference<SceneObject> SafeRewardWindow => _safeRewardWindow;

    public IAssetReference<SceneObject> BattlePassHudView => _battlePassHudView;

    public IAssetReference<SceneObject> BattlePassLevelStartView => _battlePassLevelStartView;

    /// <summary>The gold track in the bank.</summary>
    public IAssetReference<InAppData> BattlePassInAppData => _battlePassInAppData;

    /// <summary>The gold track beside something else that is on sale.</summary>
    public IAssetReference<SceneObject> BattlePassHotOfferView => _battlePassHotOfferView;

    /// <summary>Shows what came with the gold track.</summary>
    public IAssetReference<SceneObject> PurchaseConfirmWindow => _purchaseConfirmWindow;

    /// <summary>Told of by the windows of a level.</summary>
    public IAssetReference<SceneObject> RewardIcon => _rewardIcon;
}
