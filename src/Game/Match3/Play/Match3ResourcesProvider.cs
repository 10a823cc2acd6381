using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.DeveVudodad.Sound;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Everything that the engine takes from the game's content.</summary>
public sealed class Match3ResourcesProvider : DataAsset, IMatch3ResourcesProvider
{
    [Authored] private ContentConfigData _contentConfigData = null!;
    [Authored] private AssetReference<MatchThreeSettings> _matchThreeSettings = new();
    [Authored] private HintsConfig _hintsConfig = null!;
    [Authored] private Dictionary<string, TextAsset> _levelDesignMap = [];
    [Authored] private AssetReference<SceneObject> _boosterPanel = new();
    [Authored] private AssetReference<SceneObject> _boosterPanelSafeArea = new();
    [Authored] private AssetReference<SceneObject> _m3HudPanel = new();
    [Authored] private AssetReference<SceneObject> _m3HudPanelSafeArea = new();
    [Authored] private AssetReference<SceneObject> _levelCompletePanel = new();
    [Authored] private AssetReference<SceneObject> _noAvailableSwapsPopup = new();
    [Authored] private AssetReference<SceneObject> _shufflerViewReference = new();
    [Authored] private AssetReference<TargetSpritesConfig> _targetSpritesConfig = new();
    [Authored] private SceneObject? _comboCounter = null;
    [Authored] private int _countComboStartSound = 0;
    [Authored] private ISoundData[] _comboCountSoundDatas = [];
    [Authored] private IEffect? _spawnFromAmuletEffect = null;
    [Authored] private ISoundData? _spawnFromAmuletSoundData = null;
    [Authored] private ISoundData? _spawnFromExtraBonusSoundData = null;
    [Authored] private AssetReference<MapBombByChipId> _mapBombByChipId = new();
    [Authored] private string _poolName = "";
    [Authored] private BaseChip _defaultChip = null!;
    [Authored] private string _uskoCannonName = "";
    [Authored] private string _curtainName = "";
    [Authored] private string _mosaicName = "";
    [Authored] private string _bottleName = "";
    [Authored] private string _energyFieldName = "";
    [Authored] private string _uskoWaterName = "";
    [Authored] private SlotGenerator _defaultGenerator = null!;
    [Authored] private GeneratorPatternContent _defaultPatternContent = null!;
    [Authored] private IngredientHolder _ingredientHolder = null!;
    [Authored] private MockColorChip _mockColorChip = null!;
    [Authored] private AssetReference<SceneObject> _waterReference = new();
    [Authored] private string _levelRuleName = "";
    [Authored] private GoalHintSlotEffectPlayer? _fieldGlittingGoalHintTemplate = null;
    [Authored] private FillGoalFieldHint? _fillGoalFieldHintTemplate = null;
    [Authored] private Hint? _hintTemplate = null;
    [Authored] private Match3MoveHintPrioritiesConfig _match3MoveHintPrioritiesConfig = null!;
    [Authored] private PatternsRules _solutionPatterns = null!;
    [Authored] private BombMixesConfig _bombMixesConfig = null!;
    [Authored] private CollectionEffect? _softCurrencyCollectorCoinCollectionEffect = null;
    [Authored, TokenId] private int _coinTokenId = 0;

    public ContentConfigData ContentConfigData => _contentConfigData;

    public IAssetReference<MatchThreeSettings> Match3Settings => _matchThreeSettings;

    public HintsConfig HintsConfig => _hintsConfig;

    public IAssetReference<SceneObject> BoosterPanel => _boosterPanel;

    public IAssetReference<SceneObject> BoosterPanelSafeArea => _boosterPanelSafeArea;

    public IAssetReference<SceneObject> M3HudPanel => _m3HudPanel;

    public IAssetReference<SceneObject> M3HudPanelSafeArea => _m3HudPanelSafeArea;

    public IAssetReference<SceneObject> LevelCompletePanel => _levelCompletePanel;

    public IAssetReference<SceneObject> NoAvailableSwapsPopup => _noAvailableSwapsPopup;

    public IAssetReference<SceneObject> ShufflerViewReference => _shufflerViewReference;

    public IAssetReference<TargetSpritesConfig> TargetSpritesConfig => _targetSpritesConfig;

    public SceneObject? ComboCounter => _comboCounter;

    public int CountComboStartSound => _countComboStartSound;

    public ISoundData[] ComboCountSoundDatas => _comboCountSoundDatas;

    public IEffect? SpawnFromAmuletEffect => _spawnFromAmuletEffect;

    public ISoundData? SpawnFromAmuletSoundData => _spawnFromAmuletSoundData;

    public ISoundData? SpawnFromExtraBonusSoundData => _spawnFromExtraBonusSoundData;

    public IAssetReference<MapBombByChipId> BombByChipId => _mapBombByChipId;

    public string PoolName => _poolName;

    public BaseChip DefaultChip => _defaultChip;

    public string UskoCannonName => _uskoCannonName;

    public string CurtainName => _curtainName;

    public string MosaicName => _mosaicName;

    public string MosaicBottleName => _bottleName;

    public string EnergyFieldName => _energyFieldName;

    public string UskoWaterName => _uskoWaterName;

    public SlotGenerator DefaultGenerator => _defaultGenerator;

    public GeneratorPatternContent DefaultPatternContent => _defaultPatternContent;

    public IngredientHolder IngredientHolder => _ingredientHolder;

    public MockColorChip MockColorChip => _mockColorChip;

    public IAssetReference<SceneObject> WaterReference => _waterReference;

    public string LevelRuleName => _levelRuleName;

    public GoalHintSlotEffectPlayer? FieldGlittingGoalHintTemplate => _fieldGlittingGoalHintTemplate;

    public FillGoalFieldHint? FillGoalFieldHintTemplate => _fillGoalFieldHintTemplate;

    public Hint? HintTemplate => _hintTemplate;

    public Match3MoveHintPrioritiesConfig MoveHintPrioritiesConfig => _match3MoveHintPrioritiesConfig;

    public PatternsRules SolutionPatterns => _solutionPatterns;

    public BombMixesConfig MixesConfig => _bombMixesConfig;

    public CollectionEffect? SoftCurrencyCollectorCoinCollectionEffect => _softCurrencyCollectorCoinCollectionEffect;

    public int CoinTokenId => _coinTokenId;

    public IReadOnlyCollection<string> GetAllLevelIds() => _levelDesignMap.Keys;

    public IReadOnlyCollection<TextAsset> GetAllLevelTextSources() => _levelDesignMap.Values;

    public TextAsset? GetLevelTextAssetById(string? id)
    {
        if (string.IsNullOrEmpty(id))
        {
            Log.Warning("Id is null");
            return null;
        }
        if (_levelDesignMap.TryGetValue(id, out var levelAsset))
            return levelAsset;
        Log.Warning($"LevelDesignMap doesn't contain key: {id}");
        return null;
    }

    public LevelDesign? GetLevelById(string? id)
    {
        if (GetLevelTextAssetById(id) is { } levelAsset)
            return Match3Module.GetLevelDesignFromAsset(levelAsset);
        Log.Warning($"TextAsset with id: {id} is null");
        return null;
    }
}
