using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LevelsChart.Impl;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.LevelsChart.Impl;

/// <summary>The levels of the game, in pools of which each has its own numbers from 1.</summary>
public sealed class LevelPools : DataAsset
{
    [Authored] private Dictionary<string, LevelPool> _levelPools = [];
    [Authored] private string _defaultPoolName = "";

    public IEnumerable<string> LevelPoolsIds => _levelPools.Keys;

    public LevelPool? GetPool(string? poolName) => poolName is null ? null : _levelPools.GetValueOrDefault(poolName);

    /// <summary>Has the levels that others lack.</summary>
    public LevelPool? GetDefaultPool() => GetPool(_defaultPoolName);

    public bool IsPoolLevel(TextAsset? levelAsset) =>
        levelAsset is not null && _levelPools.Values.Any(pool => pool.Levels.Any(level => level.Name == levelAsset.Name));
}

public sealed class LevelPool : IAfterLoading
{
    [Authored] private List<LevelAssetData> _levels = [];

    private ILookup<int, LevelAssetData> _levelVariantsCache = Array.Empty<LevelAssetData>().ToLookup(level => level.LevelNum);

    public IReadOnlyList<LevelAssetData> Levels => _levels;

    /// <summary>In ascending order.</summary>
    public IReadOnlyList<int> LevelNums { get; private set; } = [];

    public bool Contains(int levelNum) => _levelVariantsCache.Contains(levelNum);

    /// <summary>Of one level, from which each player gets one.</summary>
    public IReadOnlyList<LevelAssetData> GetLevelVariants(int levelNum) => [.. _levelVariantsCache[levelNum]];

    public void AfterLoading()
    {
        _levels = [.. _levels.OrderBy(level => level.LevelNum).ThenBy(level => level.LevelVariant)];
        _levelVariantsCache = _levels.ToLookup(level => level.LevelNum);
        LevelNums = [.. _levelVariantsCache.Select(variants => variants.Key)];
    }
}

/// <summary>A level's file, whose name ends with the level's number and that of its variant.</summary>
public sealed class LevelAssetData : ILevelAssetData, IAssetReference
{
    private LevelAssetData(string id)
    {
        AssetReference = TextAssetReference.Parse(id);
        Name = id[(id.LastIndexOf('/') + 1)..];
        LevelNum = LevelDataFromNameProvider.GetLevelNumber(Name, 0);
        LevelVariant = LevelDataFromNameProvider.GetLevelVariant(Name, 0);
        if (LevelNum < 1)
            throw new FormatException($"the name '{Name}' lacks the level's number and variant, as in 'meadow_1_1'");
    }

    public string Name { get; }

    public IAssetReference<TextAsset> AssetReference { get; }

    public int LevelNum { get; }

    public int LevelVariant { get; }

    string IAssetReference.AssetId => AssetReference.AssetId;

    public static LevelAssetData Parse(string id) => new(id);
}
