using Engine.UI;
using Orvat.Framework;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>How far the settlement's level is built, and how far it would be after an upgrade.</summary>
public sealed class SettlementProgressBar : FrameworkBehaviour<SettlementModule>
{
    [Inject] private SettlementModule _settlement = null!;

    /// <summary>The object itself is switched on and off by the HUD.</summary>
    [Authored] private CanvasGroup _group = null!;
    [Authored] private Text _levelText = null!;
    [Authored] private AsyncProgressBar _mainBar = null!;

    /// <summary>Lies behind the main bar.</summary>
    [Authored] private AsyncProgressBar _futureBar = null!;

    /// <summary>Experience flies here.</summary>
    [Authored]
    public Transform? TargetTransformForAnimation { get; private set; }

    /// <summary>Ends when the bar has arrived.</summary>
    public async Task UpdateProgress()
    {
        await _mainBar.SetTargetProgress(GetProgress());
        // The player may have left in the meantime.
        if (_futureBar.Exists())
            HideFutureProgress();
    }

    public float GetProgress() => _settlement.State.GetCurrentSettlementLevelProgressNormalized;

    public float GetFutureProgress(int additionValue) => _settlement.State.GetFutureLevelProgressNormalized(additionValue);

    public void ShowFutureProgress(int additionValue)
    {
        _futureBar.SetActive(true);
        _futureBar.ResetProgress(GetFutureProgress(additionValue));
    }

    /// <summary>For an upgrade that was only looked at.</summary>
    public void HideFutureProgress() => _futureBar.SetActive(false);

    public void UpdateCurrentProgress()
    {
        SetCurrentLevel(_settlement.DisplayedSettlementLevel);
        UpdateProgressImmediately();
        // A last level that nobody can play has no bar.
        _group.BlocksRaycasts = _settlement.State.CurrentAvailableBuildings is not [{ IsEndProgressBuilding: true }];
        _group.Alpha = _group.BlocksRaycasts ? 1 : 0;
    }

    public void UpdateProgressImmediately() => _mainBar.ResetProgress(GetProgress());

    public void SetCurrentLevel(string level) => _levelText.Value = level;

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        UpdateCurrentProgress();
        _settlement.OnSettlementLevelComplete += OnSettlementLevelComplete;
    }

    protected override void OnDestroy()
    {
        if (_settlement is not null)
            _settlement.OnSettlementLevelComplete -= OnSettlementLevelComplete;
    }

    private void OnSettlementLevelComplete(int level) => UpdateCurrentProgress();
}
