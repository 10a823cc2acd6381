using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.M3Segmentation;
using Orvat.HollinOfUsko.Nakama;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Finds the balance of a level for this player, as it is at the moment.</summary>
public sealed class LevelsBalanceProvider(
    LevelsBalanceConfig levelsBalanceConfig,
    ILevelsChart levelsChart,
    IFeatureToggle featureToggle,
    IMatch3Segmentation match3Segmentation,
    IChampionsTournament championsTournament) : ILevelsBalanceProvider, IModule
{
    private readonly Dictionary<TextAsset, bool> _isPoolLevel = [];

    /// <summary>Chosen once a run, so that no level changes while the game is open.</summary>
    private readonly string _mainBalanceId = featureToggle.GetMatch3LevelsBalance();

    public LevelBalance DefaultLevelBalance => levelsBalanceConfig.DefaultLevelBalance;

    public bool TryGetLevelBalanceFromMain(TextAsset levelAsset, out LevelBalance levelBalance)
    {
        levelBalance = DefaultLevelBalance;
        return IsPoolLevel(levelAsset) && TryGetLevelBalanceFromMain(NameOf(levelAsset), out levelBalance);
    }

    public bool TryGetLevelBalanceFromMain(string levelName, out LevelBalance levelBalance) =>
        TryGetLevelBalance(levelName, championsTournament.IsActive ? null : _mainBalanceId, out levelBalance);

    public bool TryGetLevelBalance(TextAsset levelAsset, string? balanceId, out LevelBalance levelBalance)
    {
        levelBalance = DefaultLevelBalance;
        return IsPoolLevel(levelAsset) && TryGetLevelBalance(NameOf(levelAsset), balanceId, out levelBalance);
    }

    public bool TryGetLevelBalance(string levelName, string? balanceId, out LevelBalance levelBalance) =>
        levelsBalanceConfig.TryGetLevelBalance(levelName, out levelBalance, balanceId, match3Segmentation.GetCurrentSegment());

    private static string NameOf(TextAsset levelAsset) => Path.GetFileNameWithoutExtension(levelAsset.Name);

    private bool IsPoolLevel(TextAsset levelAsset)
    {
        if (!_isPoolLevel.TryGetValue(levelAsset, out var isPoolLevel))
            _isPoolLevel[levelAsset] = isPoolLevel = levelsChart.IsPoolLevel(levelAsset);
        return isPoolLevel;
    }
}
