/*
 * Adds cheats that start a chosen level of a pool and, if switched on, go on through the rest of
 * that pool. A button calls Start, which remembers the pool's list and the position in it, then
 * hands the level's asset to the match-3 module. The module's win event leads to Start again or to
 * the selector scene. The handlers stay attached to the module from Initialize to Dispose.
 */
using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Match3;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Cheats;

/// <summary>Starts any level, and if wanted all after it.</summary>
public sealed class LevelsChartCheatsPart : BaseCheatsPartGeneric<LevelPools>
{
    private const string Category = "M3Level/LevelsChart";

    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private ILevelSelectors _levelSelectors = null!;
    [Inject] private IAssets _assets = null!;

    private IReadOnlyList<LevelAssetData> _levels = [];
    private int _index;
    private bool _isNextLevelAutoStartEnabled;
    /// <summary>
    /// The end of a session leaves this set, unlike IsStartedByCheat; a win or giving up clears it.
    /// </summary>
    private bool _isWinAwaited;

    /// <summary>The level that is played was chosen here.</summary>
    public bool IsStartedByCheat { get; private set; }

    [Cheat]
    public CheatItem NextLevelAutoStart() =>
        Toggle(Category, "Next Level Auto Start", () => _isNextLevelAutoStartEnabled, isOn => _isNextLevelAutoStartEnabled = isOn);

    [CheatsGroup($"{Category}/Load Level")]
    public IEnumerable<CheatItem> LoadLevel() =>
        from poolId in Module.LevelPoolsIds
        let levels = Module.GetPool(poolId)!.Levels
        from level in levels.Index()
        select Button(poolId, level.Item.Name, () => Start(levels, level.Index));

    public override void Initialize()
    {
        base.Initialize();
        _match3Module.OnSessionWin += OnSessionWin;
        _match3Module.OnSessionEnd += OnSessionEnd;
        _match3Module.OnLoadSelectorSceneAfterFail += OnGivenUp;
    }

    public override void Dispose()
    {
        _match3Module.OnSessionWin -= OnSessionWin;
        _match3Module.OnSessionEnd -= OnSessionEnd;
        _match3Module.OnLoadSelectorSceneAfterFail -= OnGivenUp;
        base.Dispose();
    }

    private void Start(IReadOnlyList<LevelAssetData> levels, int index)
    {
        (_levels, _index) = (levels, index);
        IsStartedByCheat = _isWinAwaited = true;
        ModuleCheats.HideCheatsPanel();
        _match3Module.StartExternalLevelByCheat(_assets.GetAsset(levels[index].AssetReference)!);
    }

    /// <summary>Nobody asked for the level, so nobody else leads the player on.</summary>
    private void OnSessionWin(ILevelSession session)
    {
        if (!_isWinAwaited)
            return;
        // Cleared before Start, which sets it again for the next level; in the other order the
        // next win would be ignored.
        _isWinAwaited = false;
        // In a pool of 10 the level at index 8 leads on to 9, and after 9 the selector scene
        // opens, as 10 < 10 is false.
        if (_isNextLevelAutoStartEnabled && _index + 1 < _levels.Count)
            Start(_levels, _index + 1);
        else
            _levelSelectors.LoadSelectorScene();
    }

    private void OnSessionEnd() => IsStartedByCheat = false;

    /// <summary>The next level that is won may be anybody's.</summary>
    private void OnGivenUp() => _isWinAwaited = false;
}
