/*
 * Turns a player's progress in a pool of levels into the level assets to play next. It keeps the
 * last completed number of each pool, and GetLevels asks for the numbers after it; GetLevel then
 * picks one variant by a hash of the number and the user's id. The main pool is driven by the
 * passed levels: after Initialize has subscribed, OnLevelPassed carries each higher count to the
 * pool's number, the stage, the match-3 module and the save. The bindings at the end register all
 * this with the container.
 */
using System.Runtime.InteropServices;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.Framework.Assets;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.Saves;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;
using R3;

namespace Orvat.HollinOfUsko.LevelsChart.Impl;

/// <inheritdoc/>
/// <remarks>Of a level with several variants each player always meets the same one. After the last level the first ones come again.</remarks>
public sealed class LevelsChartModule : ILevelsChart, IInitializable, IDisposable
{
    private readonly IMatch3Module _match3Module;
    private readonly IAssets _assets;
    private readonly LevelPools _levelPools;
    private readonly IUserData _userData;
    private readonly IGameProgressData _gameProgressData;
    private readonly ISaveStateProvider _saveStateProvider;
    private readonly string _mainPool;
    /// <summary>
    /// A pool without an entry counts as 0 and so begins with level 1. The main pool gets its entry
    /// in the constructor, because OnLevelPassed reads it without a fallback.
    /// </summary>
    private readonly Dictionary<string, int> _lastCompletedLevelNumByPool = [];
    private readonly ReactiveProperty<int> _mainGameStage;
    private IDisposable? _subscription;

    public LevelsChartModule(
        IMatch3Module match3Module, IAssets assets, LevelPools levelPools, IUserData userData, IGameProgressData gameProgressData,
        ISaveStateProvider saveStateProvider, IFeatureToggle featureToggle)
    {
        _match3Module = match3Module;
        _assets = assets;
        _levelPools = levelPools;
        _userData = userData;
        _gameProgressData = gameProgressData;
        _saveStateProvider = saveStateProvider;
        // Read once: a change of the toggle has no effect on this instance.
        _mainPool = featureToggle.GetMatch3LevelsPool();
        var passedLevels = gameProgressData.PassedLevels.CurrentValue;
        _lastCompletedLevelNumByPool[_mainPool] = passedLevels;
        _mainGameStage = new ReactiveProperty<int>(passedLevels + 1);
        match3Module.MainLevelProgress = passedLevels + 1;
    }

    public ReadOnlyReactiveProperty<int> MainGameStage => _mainGameStage;

    public void Initialize()
    {
        // Whoever closed the game right after a win has passed a level that the save does not count yet.
        _saveStateProvider.GameProgressSave.CurrentGameStage = _mainGameStage.Value;
        // R3 passes on the current count at once. If it is still the one from the constructor,
        // OnLevelPassed drops it, so the save has to be written separately above.
        _subscription = _gameProgressData.PassedLevels.Subscribe(OnLevelPassed);
    }

    public void Dispose() => _subscription?.Dispose();

    public TextAsset? GetCurrentLevelAssetFromMain() => GetCurrentLevelAsset(_mainPool);

    public TextAsset? GetCurrentLevelAsset(string poolId) => GetLevels(poolId, 1).FirstOrDefault();

    /// <summary>
    /// With 5 stages, the current one at 2 and level 7 completed last, this gives levels 8, 9 and
    /// 10.
    /// </summary>
    public List<TextAsset>? LoadGoalNotCompletedLevelsTextAssets(IGoal? goal) =>
        goal is null ? null : GetLevels(_mainPool, goal.NumberOfStages - goal.CurrentStage);

    public List<TextAsset>? LoadSideCharacterQuestNotCompletedLevelsTextAssets(ISideCharacterQuest? sideCharacterQuest) => sideCharacterQuest is null
        ? null
        : GetLevels(sideCharacterQuest.PoolId, sideCharacterQuest.GetCurrentStageStepsCount() - sideCharacterQuest.GetStepInCurrentStage());

    public bool IsPoolLevel(TextAsset levelAsset) => _levelPools.IsPoolLevel(levelAsset);

    public void SetLastCompletedLevelNumForPool(string poolId, int levelNum) => _lastCompletedLevelNumByPool[poolId] = levelNum;

    /// <summary>The same for a player and a level at all times, and spread evenly over all players. Never below 0: the last step clears the sign.</summary>
    internal static int GetLevelNumberHash(int levelNumber, Guid userId)
    {
        Span<byte> bytes = stackalloc byte[16];
        userId.TryWriteBytes(bytes);
        var words = MemoryMarshal.Cast<byte, int>(bytes);
        unchecked
        {
            // The id's 16 bytes are folded into one int; the sum may overflow and simply wraps.
            var hash = levelNumber + (words[0] ^ words[1] ^ words[2] ^ words[3]);
            hash = (hash ^ (hash >> 16)) * 0x045D9F3B;
            hash = (hash ^ (hash >> 16)) * 0x045D9F3B;
            // For a negative int the shift fills the upper half with ones, so the XOR turns the
            // sign bit to 0: -1 becomes 0. GetLevel relies on this, as a negative remainder would
            // be no valid index.
            return hash ^ (hash >> 16);
        }
    }

    private void OnLevelPassed(int passedLevels)
    {
        // A count that is not above the stored number changes nothing, neither the stage nor the
        // save.
        if (_lastCompletedLevelNumByPool[_mainPool] >= passedLevels)
            return;
        // Stored before the stage changes, because R3 notifies the stage's subscribers at once,
        // and one that asks for the current level then must get the new one.
        _lastCompletedLevelNumByPool[_mainPool] = passedLevels;
        _mainGameStage.Value = passedLevels + 1;
        _match3Module.MainLevelProgress = passedLevels + 1;
        _saveStateProvider.GameProgressSave.CurrentGameStage = passedLevels + 1;
    }

    /// <summary>The next levels of a pool.</summary>
    private List<TextAsset> GetLevels(string poolId, int count)
    {
        var next = _lastCompletedLevelNumByPool.GetValueOrDefault(poolId) + 1;
        // Enumerable.Range throws on a negative count, hence the lower limit of 0. Numbers without
        // an asset are left out, so the list can be shorter than the count.
        return [.. Enumerable.Range(next, Math.Max(0, count)).Select(levelNum => GetLevel(poolId, levelNum)).OfType<TextAsset>()];
    }

    private TextAsset? GetLevel(string poolId, int levelNum)
    {
        var variants = GetLevelVariants(poolId, levelNum);
        if (variants.Count == 0)
            return null;
        // With 3 variants a hash of 7 gives index 1. A different number of variants changes the
        // remainder, so players may then meet another variant.
        return _assets.GetAsset(variants[GetLevelNumberHash(levelNum, _userData.UserId) % variants.Count].AssetReference);
    }

    private IReadOnlyList<LevelAssetData> GetLevelVariants(string poolId, int levelNum)
    {
        // The order matters: the asked pool comes before the default one. Empty pools are dropped,
        // which also keeps the remainder below from dividing by zero.
        List<LevelPool> pools = [.. new[] { _levelPools.GetPool(poolId), _levelPools.GetDefaultPool() }.OfType<LevelPool>().Where(pool => pool.LevelNums.Count > 0)];
        // A number that the asked pool lacks is taken from the default pool if that has it.
        if (pools.Find(pool => pool.Contains(levelNum)) is { } complete)
            return complete.GetLevelVariants(levelNum);
        // Neither pool has the number, so the first one left repeats by position: with 100
        // numbers, 203 leads to index 2 of LevelNums.
        if (pools is [var finished, ..])
            return finished.GetLevelVariants(finished.LevelNums[(levelNum - 1) % finished.LevelNums.Count]);
        Log.Exception(new KeyNotFoundException($"#{nameof(LevelsChartModule)}# pools has no level with levelNum={levelNum}"));
        return [];
    }
}

public static class LevelsChartBindings
{
    public static Container BindLevelsChart(this Container container, LevelPools levelPools)
    {
        container.Bind<LevelPools>().ToInstance(levelPools);
        container.BindAll<LevelsChartModule>();
        container.BindAll<NarrativeUserAnalyticsSender>().NonLazy();
        container.BindNarrativeUserEvents();
        return container;
    }
}
