/*
 * Adds moves for failed attempts on top of those from perks, once the main stage has reached the
 * configured start.
 */
using Orvat.DeveVudodad.LevelsChart;
using Orvat.HollinOfUsko.Perks;
using R3;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Reads the extra moves after failed attempts from content. The settlement adds its own.</summary>
public sealed class ExtraMovesByFailsModule : IExtraMovesModule, IInitializable, IDisposable
{
    private readonly ILevelsChart _levelsChart;
    private readonly IPerks _perks;
    private readonly ExtraMovesConfig _extraMovesConfig;
    private IDisposable? _gameStageSubscription;
    private bool _isEnabled;

    public ExtraMovesByFailsModule(ExtraMovesByFailsResourcesData resourcesData, ILevelsChart levelsChart, IPerks perks)
    {
        _levelsChart = levelsChart;
        _perks = perks;
        // Without a readable config, a blank one stands in; its logic flag is false, so Initialize
        // subscribes to nothing.
        _extraMovesConfig = resourcesData.ExtraMovesConfigJsonReference.Read() ?? new();
    }

    public void Initialize()
    {
        if (_extraMovesConfig.IsExtraMovesLogicEnabled)
            _gameStageSubscription = _levelsChart.MainGameStage.Subscribe(OnGameStageChange);
    }

    public void Dispose() => _gameStageSubscription?.Dispose();

    /// <summary>
    /// Perk steps count even while the fail bonus is off. FindLast relies on rising entries: with
    /// (3 fails, 1 move) and (5, 2), 4 fails give 1, 6 give 2 and 2 give 0.
    /// </summary>
    public int GetExtraMovesByFailsCount(int failsCount) => _perks.AdditionalSteps
        + (_isEnabled ? _extraMovesConfig.ExtraMovesByLevelFailsData.FindLast(data => failsCount >= data.FailsCount)?.ExtraMovesCount ?? 0 : 0);

    /// <summary>Once the moves are given, they stay.</summary>
    private void OnGameStageChange(int stage) => _isEnabled |= stage >= _extraMovesConfig.StartedLevel;
}
