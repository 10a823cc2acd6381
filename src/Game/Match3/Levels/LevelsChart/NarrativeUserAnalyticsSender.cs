using Orvat.DeveVudodad.LevelsChart;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.LevelsChart.Impl;

/// <summary>The player reads the story.</summary>
/// <param name="MedianDlgStepTime">Seconds that they take for a step of a dialog.</param>
public sealed record NarrativeUserSignal(float MedianDlgStepTime);

/// <summary>Tells once that the player takes their time for the dialogs, as soon as they have played long enough to be sure.</summary>
public sealed class NarrativeUserAnalyticsSender : IInitializable, IDisposable
{
    public const int MIN_LEVEL_FOR_NARRATIVE_USER = 30;
    public const float MIN_MEDIANE_DIALOGS_TIME_FOR_NARRATIVE_USER = 3;

    private static readonly TimeSpan LeastPlayTime = TimeSpan.FromDays(1);

    private readonly ILevelsChart _levelsChart;
    private readonly SignalBus _signalBus;
    private readonly ISaveStateProvider _saveStateProvider;
    private GameTimer? _gameStageSubscription;

    public NarrativeUserAnalyticsSender(ILevelsChart levelsChart, SignalBus signalBus, ISaveStateProvider saveStateProvider)
    {
        _levelsChart = levelsChart;
        _signalBus = signalBus;
        _saveStateProvider = saveStateProvider;
        var save = saveStateProvider.NarrativeUserSave;
        if (!save.WasFirstSessionStartDateSaved)
        {
            save.SaveFirstSessionStartDate(Device.UtcNow);
            save.WasFirstSessionStartDateSaved = true;
        }
    }

    /// <summary>By now somebody listens.</summary>
    public void Initialize()
    {
        if (!TryFire())
            _gameStageSubscription = GameTimer.Every(60, () => TryFire(), GameTime.Unscaled);
    }

    public void Dispose() => _gameStageSubscription?.Dispose();

    /// <summary>True when there is nothing left to tell.</summary>
    private bool TryFire()
    {
        var save = _saveStateProvider.NarrativeUserSave;
        if (save.WasNarrativeUserSignalSent)
            return true;
        var median = save.GetMedianTimeForAllDialogs();
        if (median <= MIN_MEDIANE_DIALOGS_TIME_FOR_NARRATIVE_USER || _levelsChart.MainGameStage.CurrentValue < MIN_LEVEL_FOR_NARRATIVE_USER
            || Device.UtcNow - save.GetFirstSessionStartDate() < LeastPlayTime)
            return false;
        save.WasNarrativeUserSignalSent = true;
        _signalBus.Fire(new NarrativeUserSignal(median));
        return true;
    }
}
