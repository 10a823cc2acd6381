/*
 * Counts wins in a row, and keeps the count in the save and in a reactive property that views
 * follow. Initialize activates it at once, or when the main stage passes the start level. From
 * then on the match events lead to AddWin or LoseWinStreak, and both end in SetWinStreakStage, the
 * one place that writes the stage. What is new waits in ProgressBarAnimationData and IsEndUntold
 * until the icon has shown it and clears them. Wins count only after the lesson, which
 * TryShowTutorial runs.
 */
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.MegaPinWheelModule;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Orvat.HollinOfUsko.WinStreak.Impl;

/// <inheritdoc cref="IWinStreak"/>
public sealed class WinStreakModule(
    WinStreakResourceProvider resources, ISaveStateProvider saveStateProvider, IMatch3Module match3Module, ILevelsChart levelsChart,
    ILastGameSessionDataProvider lastGameSession, IMegaPinwheel megaPinwheel, IAssets assets, ICutScenes cutScenes, IViewStack viewStack)
    : IWinStreak, ILiveOpsTutorial, ILevelStartIconSource, IInitializable, IDisposable
{
    /// <summary>
    /// Stays at 0 until Activate takes over the saved stage.
    /// </summary>
    private readonly ReactiveProperty<int> _currentWinStreakStage = new();
    /// <summary>
    /// Null if the player was already far enough at Initialize.
    /// </summary>
    private IDisposable? _mainGameStage;

    /// <summary>Tells the icon to show that the second reward has come.</summary>
    public event Action? OnNeedShowEnableMegaPinWheelAnimation;

    public ReadOnlyReactiveProperty<int> CurrentWinStreakStage => _currentWinStreakStage;

    /// <summary>Whether the player has yet to hear that their row of wins has ended.</summary>
    public bool IsEndUntold { get; set; }

    /// <summary>What the icon has not shown yet.</summary>
    public WinStreakProgressBarAnimationData ProgressBarAnimationData { get; private set; } = WinStreakProgressBarAnimationData.NonProgressBarAnimation;

    public bool WasTutorialShown
    {
        get => Save.WasTutorialShown;
        set => Save.WasTutorialShown = value;
    }

    /// <summary>
    /// Read from the mega pinwheel's own save, not from the property of the same name in the
    /// streak's save.
    /// </summary>
    public bool WasMegaPinwheelTutorialShown => saveStateProvider.MegaPinwheelSave.WasTutorialShown;

    public bool IsMegaPinwheelEnabled => megaPinwheel.IsMegaPinwheelEnabled;

    public bool IsActive => IsTriggerLevelCompleted && WasTutorialShown;

    public bool IsTriggerLevelCompleted { get; private set; }

    public bool IsTutorialDue => IsTriggerLevelCompleted && !WasTutorialShown;

    public bool CanWait => true;

    /// <summary>
    /// Exactly one of this and HasLessonBeforeLevel holds, so the lesson has one place at a time.
    /// </summary>
    public bool HasLessonAtHome => !HasLessonBeforeLevel;

    /// <summary>Home points at the next wish. Where none is left, its button leads to the fair.</summary>
    public bool HasLessonBeforeLevel => match3Module.IsActiveChampionsTournament;

    public ActionHudLocation HudLocation => ActionHudLocation.MiddleRight;

    private IWinStreakSave Save => saveStateProvider.WinStreakSave;

    public void Initialize()
    {
        // Strictly beyond: with a start level of 10, stage 10 still waits and 11 activates.
        if (levelsChart.MainGameStage.CurrentValue > resources.WinStreakStartLevel)
        {
            // Only now can a level that was left in the middle be the last that was played.
            Activate(lastGameSession.IsApplicationOpenAfterExitFromLevel);
            return;
        }
        _mainGameStage = levelsChart.MainGameStage.Where(stage => stage > resources.WinStreakStartLevel).Take(1).Subscribe(_ => ActivateWinStreak());
    }

    public void Dispose()
    {
        _mainGameStage?.Dispose();
        // Removing a handler that was never added does nothing, so this also works if the streak
        // was not activated.
        match3Module.OnAllTargetsIsReached -= OnAllTargetsIsReached;
        match3Module.OnSessionFail -= OnSessionFail;
    }

    public int MaxWinStreakProgress() => resources.MaxWinStreakStage;

    public int GetCurrentProgress() => _currentWinStreakStage.Value;

    public void ActivateWinStreak() => Activate(wasLevelLeft: false);

    public void ResetProgressBarAnimationData() => ProgressBarAnimationData = new WinStreakProgressBarAnimationData(-1, -1);

    /// <summary>
    /// Stores the stage, capped at the last. The old stage goes into the animation data first,
    /// because the next line overwrites it. PreviousWinStreakProgress is left alone, so this by
    /// itself starts no animation. The save is written before the property, so subscribers find it
    /// up to date.
    /// </summary>
    public void SetWinStreakStage(int stage)
    {
        ProgressBarAnimationData = ProgressBarAnimationData with { PreviousWinStreakStage = _currentWinStreakStage.Value };
        _currentWinStreakStage.Value = Save.WinStreakStage = Math.Min(stage, resources.MaxWinStreakStage);
    }

    /// <summary>Wins or loses as many levels as it takes.</summary>
    public void ChangeWinStreakProgression(int progress)
    {
        // From 4 to 2 the player loses to 0 and then wins twice, which leaves the animation data
        // at (1, 1). The loop needs this cap to end, since AddWin cannot go past the last stage.
        var target = Math.Min(progress, resources.MaxWinStreakStage);
        if (target < _currentWinStreakStage.Value)
            LoseWinStreak();
        while (_currentWinStreakStage.Value < target)
            AddWin();
    }

    /// <summary>
    /// The second value is "1" while the mega pinwheel is enabled and "0" while it is not. Both are
    /// empty until the streak is active.
    /// </summary>
    public (string Stage, string IsActive) GetWinStreakAnalyticsData() =>
        IsActive ? ($"{_currentWinStreakStage.Value}", megaPinwheel.IsMegaPinwheelEnabled ? "1" : "0") : ("", "");

    public void ShowWinStreakWindow(string from)
    {
        if (IsActive)
            ShowWindow(from).Forget();
    }

    /// <summary>
    /// The callback comes in both cases: at once if no lesson is due, otherwise when the cutscene
    /// ends.
    /// </summary>
    public bool TryShowTutorial(Action? onComplete = null)
    {
        if (!IsTutorialDue)
        {
            onComplete?.Invoke();
            return false;
        }
        // The lesson promises the first bonus, also to who has lost a level in between.
        if (_currentWinStreakStage.Value == 0)
            SetWinStreakStage(resources.FirstActivationWinStreakStage);
        // The flag is set after the callback, which therefore still finds it false unless
        // MarkWinStreakTutorialAsShownActionTask has set it during the cutscene.
        cutScenes.StartCutscene(resources.Tutorial, () =>
        {
            onComplete?.Invoke();
            WasTutorialShown = true;
        });
        return true;
    }

    /// <summary>
    /// Done when the lesson ends, or at once if none is due. SetResult throws on a second call, so
    /// TryShowTutorial must call back only once.
    /// </summary>
    public Task ShowTutorial()
    {
        var end = new TaskCompletionSource();
        TryShowTutorial(end.SetResult);
        return end.Task;
    }

    public IAssetReference<SceneObject>? GetLevelStartTemplate() => IsTriggerLevelCompleted ? resources.LevelStartView : null;

    public void InvokeShowEnableMegaPinwheelAnimation() => OnNeedShowEnableMegaPinWheelAnimation?.Invoke();

    /// <summary>
    /// Takes effect once. A second call, as from the cheats, would otherwise add the handlers again
    /// and count each win twice. The flag is set last, so subscribers told of the first stage still
    /// find IsActive false.
    /// </summary>
    private void Activate(bool wasLevelLeft)
    {
        if (IsTriggerLevelCompleted)
            return;
        match3Module.OnAllTargetsIsReached += OnAllTargetsIsReached;
        match3Module.OnSessionFail += OnSessionFail;
        if (wasLevelLeft)
        {
            LoseWinStreak();
        }
        else
        {
            // Progress 0 counts as something to show, so the icon has a step from 0 to the first
            // stage waiting for it.
            if (!WasTutorialShown)
                ProgressBarAnimationData = new WinStreakProgressBarAnimationData(0, 0);
            SetWinStreakStage(WasTutorialShown ? Save.WinStreakStage : resources.FirstActivationWinStreakStage);
        }
        IsTriggerLevelCompleted = true;
    }

    private void OnAllTargetsIsReached(ILevelSession session)
    {
        // A win before the lesson leaves the stage alone, whereas a loss takes it to 0 even then.
        if (IsActive)
            AddWin();
    }

    private void OnSessionFail(ILevelSession session) => LoseWinStreak();

    private void AddWin()
    {
        // The row that has ended is no news to whoever has begun another.
        IsEndUntold = false;
        // From 2 this leaves the data at (2, 2) and the stage at 3. At the last stage the cap
        // holds, yet the data still has progress, from that stage to itself.
        var stage = _currentWinStreakStage.Value;
        ProgressBarAnimationData = new WinStreakProgressBarAnimationData(stage, stage);
        SetWinStreakStage(stage + 1);
    }

    /// <summary>
    /// The end is judged by the saved stage, so it has to come before SetWinStreakStage(0)
    /// overwrites that. A further loss at 0 does not clear an end that is still untold.
    /// </summary>
    private void LoseWinStreak()
    {
        // A win that the icon has not shown yet is dropped with this.
        ResetProgressBarAnimationData();
        Save.WinsInCurrentStage = 0;
        // A row that ended with the game closed in a level is known by the save alone.
        IsEndUntold |= WasTutorialShown && Save.WinStreakStage > 0;
        SetWinStreakStage(0);
    }

    /// <summary>
    /// The window gets from as its data, and its analytics component reads it there.
    /// </summary>
    private async ValueTask ShowWindow(string from)
    {
        if (assets.GetAsset(resources.InfoWindow) is { } window)
            await viewStack.ShowModalView(new ViewData(window, LayersId.Main, new DataProvider(from)));
        else
            Log.Exception(new InvalidOperationException("Cannot get prefab for win streak info!"));
    }
}

/// <summary>From where the icon has to move on; -1 if nothing has changed.</summary>
public readonly record struct WinStreakProgressBarAnimationData(int PreviousWinStreakProgress, int PreviousWinStreakStage)
{
    /// <summary>
    /// HasProgress looks only at the progress, so the -1 decides and the stage of 0 does not matter
    /// to it.
    /// </summary>
    public static WinStreakProgressBarAnimationData NonProgressBarAnimation => new(-1, 0);

    public bool HasProgress => PreviousWinStreakProgress != -1;
}
