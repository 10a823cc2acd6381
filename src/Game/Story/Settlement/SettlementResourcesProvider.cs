/*
 * Holds the authored assets and settings of the settlement and hands them out read-only to the
 * code around it. Ids are authored as enums but leave here as int, the form in which save and
 * balance name buildings and states. Pictures and dialogue are found in two steps, by building and
 * then by state id as an index into a list, and both lookups have a fallback, so an id without an
 * entry still gets an answer.
 */
using System.Globalization;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.Sound;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Settlement.Data;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>What the settlement is made of.</summary>
public sealed class SettlementResourcesProvider : DataAsset
{
    [Authored] private TokenId defaultTokenPriceId = TokenId.Coin;
    [Authored] private AssetReference<SceneObject> upgradeStartWindow = new();
    [Authored] private AssetReference<SceneObject> characterDialogueWindow = new();
    /// <summary>
    /// Handed out under another name, as SettlementResetLevelProgressWindow.
    /// </summary>
    [Authored] private AssetReference<SceneObject> refundDialogueWindow = new();
    [Authored] private int triggerLevel = 0;
    [Authored] private AreaId settlementAreaId = AreaId.SettlementArea;
    /// <summary>
    /// The answer of GetSettlementCharacterUpgradeData for a building or state that has no entry.
    /// </summary>
    [Authored] private SettlementCharacterUpgradeData defaultSettlementCharacterUpgradeData = new();
    [Authored] private AssetReference<Sprite> sitePicture = new();
    [Authored] private ISceneLoadData settlementLoadData = null!;
    [Authored] private TemplateReference buildingPlateViewTemplate = new();

    /// <summary>By building, then by the state that an upgrade leads to.</summary>
    [Authored] private IdMap<BuildingId, SettlementCharacterUpgrades> buildingCharacterUpgradeData = new();

    /// <summary>Shows the way to the settlement from home.</summary>
    [Authored]
    public CutsceneDataStruct WayLesson { get; private set; } = new();

    /// <summary>
    /// Load is called at each read, and the ! checks nothing at run time: what Load returns goes to
    /// the caller as it is.
    /// </summary>
    public SceneObject BuildingPlateViewTemplate => buildingPlateViewTemplate.Load()!;

    [Authored]
    public ISoundData? BuildingUpgradeSound { get; private set; }

    [Authored]
    public AssetReference<SettlementRewardsConfigProvider> SettlementRewardsConfigProvider { get; private set; } = new();

    public int PriceTokenId => (int)defaultTokenPriceId;

    public IAssetReference<SceneObject> UpgradeStartWindow => upgradeStartWindow;

    public IAssetReference<SceneObject> CharacterDialogueWindow => characterDialogueWindow;

    public IAssetReference<SceneObject> SettlementResetLevelProgressWindow => refundDialogueWindow;

    /// <summary>The settlement is open to players who are beyond this level of the game.</summary>
    public int TriggerLevel => triggerLevel;

    public int SettlementAreaId => (int)settlementAreaId;

    public ISceneLoadData SettlementLoadData => settlementLoadData;

    public IdMap<BuildingId, SettlementCharacterUpgrades> BuildingCharacterUpgradeData => buildingCharacterUpgradeData;

    /// <summary>What a building looks like in a state; the empty site before the first.</summary>
    public IAssetReference<Sprite> GetPicture(int buildingId, int stateId) =>
        buildingCharacterUpgradeData.TryGetValue((BuildingId)buildingId, out var upgrades) && stateId >= 0 && stateId < upgrades.Pictures.Count
            ? upgrades.Pictures[stateId]
            : sitePicture;

    /// <summary>
    /// The state id must lie within the list. With 3 states authored, 0 to 2 are found, while -1, 3
    /// or an unknown building log a warning and get the default. GetPicture tests the same way
    /// against its own list but stays silent, because -1 is the usual state of a building not yet
    /// built and simply means the empty site.
    /// </summary>
    public SettlementCharacterUpgradeData GetSettlementCharacterUpgradeData(int buildingId, int stateId)
    {
        if (buildingCharacterUpgradeData.TryGetValue((BuildingId)buildingId, out var upgrades) && stateId >= 0 && stateId < upgrades.States.Count)
            return upgrades.States[stateId];
        Log.Warning(string.Create(CultureInfo.InvariantCulture,
            $"Unable to find SettlementCharacterUpgradeData for {buildingId} {stateId} in settlement resource provider"));
        return defaultSettlementCharacterUpgradeData;
    }
}

/// <summary>What is said about each state of a building, and what it looks like.</summary>
public sealed class SettlementCharacterUpgrades
{
    /// <summary>
    /// The position in the list is the state id, so putting an entry in the middle shifts the texts
    /// of all later states. The same goes for the pictures. Each lookup checks the length of its
    /// own list, so the two may differ in length.
    /// </summary>
    [Authored] private List<SettlementCharacterUpgradeData> _states = [];
    [Authored] private List<AssetReference<Sprite>> _pictures = [];

    public IReadOnlyList<SettlementCharacterUpgradeData> States => _states;

    public IReadOnlyList<AssetReference<Sprite>> Pictures => _pictures;
}
