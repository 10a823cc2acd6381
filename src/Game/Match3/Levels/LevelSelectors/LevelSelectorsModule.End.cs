using Orvat.DeveVudodad.GameProgress;
using Orvat.DeveVudodad.Match3;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Saves;

namespace Orvat.DeveVudodad.LevelSelectors.Impl;

/// <summary>What follows a level that was won, lost or left.</summary>
public sealed partial class LevelSelectorsModule
{
    public async Task ShowWellDoneDialogAsync(Action? onComplete)
    {
        if (_isLevelCompleteVisible
            || resourcesProvider.GetStoryPointDataProvider(_startedStoryPointId) is not { WellDoneDialog: { AssetId.Length: > 0 } dialog })
        {
            onComplete?.Invoke();
            return;
        }
        _isLevelCompleteVisible = true;
        try
        {
            await viewStack.ShowModalView<LevelCompleteWindowResult>(new ViewData(dialog, LayersId.Front));
        }
        finally
        {
            _isLevelCompleteVisible = false;
        }
        if (IsLastLevelStartedFromTournament())
            match3Module.IsStartLevelOnMatch3SceneInitializationBlocked = true;
        onComplete?.Invoke();
        Guarded.Tell(OnLevelScoresAddedToCoinsAmount);
    }

    /// <summary>Lets the player try again or leave.</summary>
    public void ShowLevelFailWindow(ILevelSession? levelSession, Action? onComplete)
    {
        saveEventDispatcher.FireSaveSignal(SaveTrigger.M3SessionEnd);
        if (sideCharacterQuestsLauncher.TryGetPlayingQuest(out var quest))
        {
            ShowExitWindow(
                new ViewData(resourcesProvider.SideCharacterQuestLevelExitWindow, new DataProvider(levelSession, quest, _levelAsset)), onComplete).Forget();
            return;
        }
        if (CurrentStartedLevelGoal is null && _levelAsset is null)
        {
            LoadSelectorSceneAfterFail();
            onComplete?.Invoke();
            return;
        }
        var window = championsTournament.IsActive
            ? tournamentResourcesProvider.LevelExitChampionsTournamentWindow
            : resourcesProvider.LevelExitWindow;
        ShowExitWindow(new ViewData(window, new DataProvider(levelSession, CurrentStartedLevelGoal, _levelAsset)), onComplete).Forget();
    }

    /// <summary>Asks whether the player really wants to leave the running level.</summary>
    public void ShowLevelExitConfirmWindow()
    {
        if (!_isLevelExitConfirmVisible)
            ShowExitConfirmWindow(match3Module.LevelSession.Value).Forget();
    }

    /// <summary>Closing the game in the middle of a level costs what leaving the level does. Who closes it once more goes at once.</summary>
    private bool AskBeforeClosing()
    {
        if (!match3Module.IsMatch3SceneOpened || match3Module.IsAllTargetsReached || match3Module.LevelSession.Value is not { CanBeLost: true }
            || viewStack.CurrentGuiItem.CurrentValue is not null
            || !gameProgressData.IsPersistentTriggerTypeActivated(PersistentProgressTriggerType.UnlockM3Settings))
            return false;
        _isGameClosing = true;
        ShowLevelExitConfirmWindow();
        return true;
    }

    private async ValueTask ShowExitConfirmWindow(ILevelSession? levelSession)
    {
        _isLevelExitConfirmVisible = true;
        try
        {
            await viewStack.ShowModalView(new ViewData(resourcesProvider.LevelExitConfirmWindow, new DataProvider(levelSession)));
        }
        finally
        {
            _isLevelExitConfirmVisible = false;
            // Who stays may leave the level later, and not the game.
            _isGameClosing &= match3Module.IsPlayerSurrenderInLastLevelSession;
        }
    }

    private async ValueTask ShowExitWindow(ViewData window, Action? onComplete)
    {
        if (!IsLevelExitViewInProcess)
        {
            match3Module.LevelFieldShowDelay = 0;
            IsLevelExitViewInProcess = true;
            try
            {
                await viewStack.ShowModalView(window);
            }
            finally
            {
                IsLevelExitViewInProcess = false;
            }
        }
        onComplete?.Invoke();
    }

    /// <summary>The life goes at once: events may have their say before the player may try again, and whoever closes the game meanwhile has lost the level all the same.</summary>
    private void OnSessionFail(ILevelSession session)
    {
        TakeLife();
        if (_isGameClosing)
            ApplicationEvents.Quit();
    }

    private void TakeLife()
    {
        if (!IsThereExitPrice() || !gameProgressData.IsPersistentTriggerTypeActivated(PersistentProgressTriggerType.StartBurnLife))
            return;
        IsLifeLost = true;
        var from = championsTournament.IsActive
            ? $"{championsTournament.CurrentTournamentLevelAsset?.Name}_league"
            : $"{match3Module.LastStartedLevelData?.LevelId}_classic";
        tokens.CarryOut(tokens.CreateTransaction(resourcesProvider.LifeTokenId, -1, from));
    }
}
