/*
 * Holds the booster selection and the booster buttons of a running level, and prepares the level
 * when it is created. The selection is one reactive number, so observers of SelectedBoosterId hear
 * of both selecting and cancelling.
 */
using Orvat.DeveVudodad.Match3.Impl;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The interface of a running level.</summary>
public sealed partial class Match3SceneSubmodule
{
    private const int NoBooster = -1;

    private readonly ReactiveProperty<int> _selectedBoosterId = new(NoBooster);
    private readonly List<IBoosterButton> _boosterButtons = [];

    /// <summary>
    /// Id 0 counts as a selected booster, since only NoBooster (-1) and anything lower fail the
    /// test.
    /// </summary>
    public override bool IsBoosterSelected => _selectedBoosterId.Value > NoBooster;

    public ReadOnlyReactiveProperty<int> SelectedBoosterId => _selectedBoosterId;

    public void SelectBooster(int boosterId) => _selectedBoosterId.Value = boosterId;

    public void CancelSelectBooster() => _selectedBoosterId.Value = NoBooster;

    public override void AddBoosterButton(IBoosterButton button)
    {
        _boosterButtons.Add(button);
        // Buttons destroyed since the last registration are dropped here, which keeps the list
        // from growing with dead entries.
        _boosterButtons.RemoveAll(existing => !existing.Exists());
    }

    public override void DeactivateAllBoosterButtons()
    {
        foreach (var button in _boosterButtons)
            if (button.Exists())
                button.Deactivate();
    }

    public bool IsLevelUiClear() => true;

    protected override void OnLevelCreateHandler()
    {
        base.OnLevelCreateHandler();
        SyncGoals();
        SubscribeToCounters();
        _isFinalBlastStarted = false;
        Match3Module.UnlockNoAmuletBoostersByRequirements(null);
        InvokeOnShowHud();
    }
}
