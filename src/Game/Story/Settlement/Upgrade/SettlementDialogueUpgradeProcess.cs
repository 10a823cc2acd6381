/*
 * Runs an upgrade from the payment to the end of its show. StartUpgradeProcess records and saves
 * the new state at once, then Build plays the steps in turn: building and flying experience,
 * progress bar, dialogue, rewards for a finished level, new basements. Each step goes through Try,
 * so a failed one is logged and the next still runs. IsUpgradeInProcess is true, and the HUD under
 * manual control, until TryUpgradeLevel releases both.
 */
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.Perks;
using R3;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>
/// Builds what was paid, lets somebody say a word about it, and gives what a completed level pays. Whatever fails on the way, the player can go on.
/// </summary>
public sealed class SettlementDialogueUpgradeProcess : FrameworkBehaviour<SettlementModule>, ISettlementUpgradeProcess
{
    private readonly ReactiveProperty<bool> _isUpgradeInProcess = new(false);

    [Inject] private SettlementModule _settlement = null!;
    [Inject] private SettlementResourcesProvider _resources = null!;
    [Inject] private ISettlementBuildingsController _buildingsController = null!;
    /// <summary>
    /// May be null; UpdateBarProgress then logs it and the upgrade goes on.
    /// </summary>
    [Inject] private SettlementProgressBar? _progressBar = null;
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private IPerks _perks = null!;
    [Inject] private ISound _sound = null!;
    [Inject] private HudController _hudController = null!;
    [Inject] private ISaveEventDispatcher _saveEventDispatcher = null!;

    [Authored] private HudState upgradeProgressHudState = null!;
    [Authored] private HudState showCharacterDialogueHudState = null!;
    [Authored] private HudState showRewardWindowHudState = null!;

    public event Action<ISettlementBuilding>? OnNewUpgradeProcessStarted;

    public ReadOnlyReactiveProperty<bool> IsUpgradeInProcess => _isUpgradeInProcess;

    public void StartUpgradeProcess(IUpgradeBuildingBalance upgradeBalance)
    {
        Guarded.Tell(OnNewUpgradeProcessStarted, upgradeBalance);
        _hudController.SetupManualControlHudState(upgradeProgressHudState);
        _isUpgradeInProcess.Value = true;
        // Recorded and saved before anything is shown, so an upgrade whose animation is cut short
        // is still the player's.
        _settlement.UpdateBuildingLevel(upgradeBalance);
        _saveEventDispatcher.FireSaveSignal(SaveTrigger.Purchase);
        Build(upgradeBalance).Forget();
    }

    /// <summary>The last time may have ended before all was shown.</summary>
    protected override void OnStart() => TryUpgradeLevel().Forget();

    private async Task Build(IUpgradeBuildingBalance upgrade)
    {
        // The three calls share one Try because they belong together: if the building cannot be
        // shown, no experience flies from it either.
        await Try(async () =>
        {
            _sound.PlaySound(_resources.BuildingUpgradeSound);
            await _buildingsController.ShowBuildingUpgrade(upgrade);
            await _buildingsController.ShowExperienceFlying(upgrade.BuildingId);
        });
        await Try(UpdateBarProgress);
        await Try(() => ShowDialogue(upgrade));
        await TryUpgradeLevel();
        // Comes last, when dialogue and rewards are over and IsUpgradeInProcess is false again.
        // Settlers waits for this event to let people move in.
        _settlement.InvokeOnNewUpgradeProcessCompleted(upgrade);
    }

    private async Task UpdateBarProgress()
    {
        if (_progressBar is null)
            Log.Error("UpdateBarProgress unable to find progress bar to update, task skipped");
        else
            await _progressBar.UpdateProgress();
    }

    private async Task ShowDialogue(IUpgradeBuildingBalance upgrade)
    {
        _hudController.SetupManualControlHudState(showCharacterDialogueHudState);
        var texts = _resources.GetSettlementCharacterUpgradeData(upgrade.BuildingId, upgrade.BuildingStateId);
        await _viewStack.ShowModalView(new ViewData(_resources.CharacterDialogueWindow, LayersId.Windows, new DataProvider(texts, upgrade)));
    }

    private async Task TryUpgradeLevel()
    {
        // The level is tried first, and the perks are asked only if it did not change. They cover
        // rewards still waiting from before, which is why OnStart calls this method too.
        if (_settlement.TryUpdateLevelState() || _perks.IsCompletedPerksExist)
        {
            // Already true after an upgrade, but not when called from OnStart; without it the HUD
            // would not be released below.
            _isUpgradeInProcess.Value = true;
            _hudController.SetupManualControlHudState(showRewardWindowHudState);
            await Try(_perks.ShowCompletedPerksRewards);
            _saveEventDispatcher.FireSaveSignal(SaveTrigger.Purchase);
        }
        await Try(_buildingsController.ShowNewBasements);
        // At a start with no rewards to show, the HUD was never taken over, so it is left alone.
        if (!_isUpgradeInProcess.Value)
            return;
        _hudController.DisableManualControl();
        _isUpgradeInProcess.Value = false;
    }

    /// <summary>What goes wrong in one step is logged and does not stop the next. Only the end of the scene ends them all.</summary>
    private async Task Try(Func<Task> step)
    {
        try
        {
            await step();
        }
        catch (Exception exception)
        {
            // Errors of a scene that is being torn down are expected and stay out of the log.
            if (!IsDestroyed)
                Log.Exception(exception);
        }
        // Stands outside the try, so the cancellation is not swallowed with the other errors but
        // goes up through Build or TryUpgradeLevel and ends the remaining steps.
        DestroyToken.ThrowIfCancellationRequested();
    }
}
