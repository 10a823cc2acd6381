using Engine.Graphs;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Merge;

/// <summary>What the event is made of. It only names things, for it is read at each start.</summary>
public sealed class MergeResourcesProvider : DataAsset
{
    [Authored] private AssetReference<MergeTutorialSettings> _tutorialSettings = new();
    [Authored] private AssetReference<MergeConfigProvider> _mergeConfigProvider = new();
    [Authored] private AssetReference<MergeSkinsProvider> _mergeSkinsProviderAsset = new();
    [Authored] private AssetReference<SceneObject> _mergeMainViewAsset = new();
    [Authored] private AssetReference<SceneObject> _mergeHudViewAsset = new();
    [Authored] private AssetReference<SceneObject> _mergeM3HudViewAsset = new();
    [Authored] private TemplateReference _rewardIconAsset = new();
    [Authored] private List<int> _levelsWithDefaultMergeEffect = [];

    /// <summary>Seconds without a touch after which a possible merge is shown.</summary>
    [Authored]
    public int ShowAvailableMoveTimerInterval { get; private set; } = 5;

    [Authored]
    public AssetReference<Graph> TutorialCutscene { get; private set; } = new();

    [Authored]
    public AssetReference<Graph> TrashTutorialCutscene { get; private set; } = new();

    /// <summary>For the rest of the table.</summary>
    [Authored]
    public Sprite? KeyIconSprite { get; private set; }

    [Authored]
    public Sprite? AvatarIconSprite { get; private set; }

    public IAssetReference<MergeTutorialSettings> TutorialSettings => _tutorialSettings;

    public IAssetReference<MergeConfigProvider> MergeConfigProvider => _mergeConfigProvider;

    public IAssetReference<MergeSkinsProvider> MergeSkinsProvider => _mergeSkinsProviderAsset;

    public IAssetReference<SceneObject> MergeHudViewAsset => _mergeHudViewAsset;

    public IAssetReference<SceneObject> MergeM3HudViewAsset => _mergeM3HudViewAsset;

    public IAssetReference<SceneObject> MergeMainViewAsset => _mergeMainViewAsset;

    public TemplateReference RewardIconAsset => _rewardIconAsset;

    public bool IsLevelWirthDefaultMergeEffect(int level) => _levelsWithDefaultMergeEffect.Contains(level);
}

/// <summary>Balances by the value of "merge_balance".</summary>
public sealed class MergeConfigProvider : DataAsset
{
    [Authored] private Dictionary<string, DocumentReference<MergeConfig>> _configs = [];

    public IReadOnlyDictionary<string, DocumentReference<MergeConfig>> Configs => _configs;
}

public sealed class MergeSkinsProvider : DataAsset
{
    [Authored] private List<MergeSeasonResources> _seasonResources = [];

    public MergeSeasonResources? GetSkinByName(string name) => _seasonResources.Find(season => season.SeasonName == name);

    /// <summary>The first one where no season has the month.</summary>
    public MergeSeasonResources? GetSkinByMonth(int month) =>
        _seasonResources.Find(season => season.ActiveMonthsNumbers.Contains(month)) ?? _seasonResources.FirstOrDefault();
}

/// <summary>The shelves of a season, and how its table begins. Their ids are their places in the lists.</summary>
public sealed record MergeSeasonResources
{
    public string SeasonName { get; init; } = "";

    public List<int> ActiveMonthsNumbers { get; init; } = [];

    public List<MergeCollectionResources> MergeCollectionResources { get; init; } = [];

    public List<CollectionWindowResources> CollectionWindowResources { get; init; } = [];

    /// <summary>For full shelves.</summary>
    public string CompleteRewardAvatarId { get; init; } = "";

    public string StepRewardAvatarId { get; init; } = "";

    /// <summary>Written upside down: the first line is the row at the bottom, because y counts downwards on the table.</summary>
    public MergeCellStatus[,] StartFieldState { get; init; } = new MergeCellStatus[0, 0];
}

public sealed record MergeCollectionResources
{
    public int Id { get; init; }

    /// <summary>By level, the best one last.</summary>
    public List<TemplateReference> Cards { get; init; } = [];
}

/// <summary>How a shelf looks.</summary>
public sealed record CollectionWindowResources
{
    public int Id { get; init; }

    public string HeaderLocalText { get; init; } = "";

    /// <summary>Of what the player has never made.</summary>
    public TemplateReference FinalCardBackTemplate { get; init; } = new();
}

/// <summary>Where the first things of the lesson lie, and from which shelf they are.</summary>
public sealed class MergeTutorialSettings : DataAsset
{
    [Authored]
    public List<Int2> TutorialSpawnPositions { get; private set; } = [];

    [Authored]
    public int TutorialSpawnCardCollection { get; private set; }
}
