using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.MegaPinwheel;
using Orvat.HollinOfUsko.Saves;
using Orvat.HollinOfUsko.WinStreak.Impl;
using R3;

namespace Orvat.DeveVudodad.MegaPinWheelModule.Impl;

/// <summary>Won levels fill it. Full, it makes rainbow balls stronger from the next level on, until one is lost.</summary>
public sealed class MegaPinwheelModule(
    MegaPinwheelDataProvider resources, ILevelsChart levelsChart, ISaveStateProvider saveStateProvider, IMatch3Module match3Module, ILastGameSessionDataProvider lastGameSession,
    ICutScenes cutScenes, IAssets assets, IViewStack viewStack)
    : IMegaPinwheel, ILiveOpsTutorial, ILevelStartIconSource, IInitializable, IDisposable
{
    private IDisposable? _mainGameStage;

    public bool IsMegaPinwheelEnabled { get; private set; }

    /// <summary>The icon has yet to show the last win.</summary>
    public bool NeedShowReplenishAnimation { get; private set; }

    public int CurrentStage => Save.IsMegaPinwheelActive ? Save.MegaPinwheelStage : 0;

    public int MaxStage => resources.MaxStage;

    public bool IsTutorialDue => Save is { IsMegaPinwheelActive: true, WasTutorialShown: false };

    public bool CanWait => true;

    /// <summary>It stands beside the window from which levels start.</summary>
    public bool HasLessonAtHome => false;

    public bool HasLessonBeforeLevel => true;

    public ActionHudLocation HudLocation => ActionHudLocation.MiddleRight;

    private IMegaPinwheelSave Save => saveStateProvider.MegaPinwheelSave;

    public void Initialize() =>
        _mainGameStage = levelsChart.MainGameStage.Where(stage => stage >= resources.MegaPinwheelStartedLevel).Take(1).Subscribe(_ => Activate());

    public void Dispose()
    {
        _mainGameStage?.Dispose();
        match3Module.OnAllTargetsIsReached -= OnAllTargetsIsReached;
        match3Module.OnSessionFail -= OnSessionFail;
    }

    public void SwitchMegaPinWheel(bool isEnabled) => IsMegaPinwheelEnabled = isEnabled;

    public void SetStage(int stage)
    {
        Save.MegaPinwheelStage = Math.Min(stage, MaxStage);
        IsMegaPinwheelEnabled = stage >= MaxStage;
    }

    public void MarkReplenishAnimationAsShown() => NeedShowReplenishAnimation = false;

    public void OnTutorialComplete() => Save.WasTutorialShown = true;

    public Task ShowTutorial()
    {
        var end = new TaskCompletionSource();
        cutScenes.StartCutscene(resources.Tutorial, () =>
        {
            OnTutorialComplete();
            end.SetResult();
        });
        return end.Task;
    }

    public async Task ShowWindow(string from)
    {
        if (assets.GetAsset(resources.WindowReference) is { } window)
            await viewStack.ShowModalView(new ViewData(window, LayersId.Main, new DataProvider(from)));
    }

    public IAssetReference<SceneObject>? GetLevelStartTemplate() => Save.IsMegaPinwheelActive ? resources.HudElementReference : null;

    private void Activate()
    {
        Save.IsMegaPinwheelActive = true;
        match3Module.OnAllTargetsIsReached += OnAllTargetsIsReached;
        match3Module.OnSessionFail += OnSessionFail;
        SetStage(Save.MegaPinwheelStage);
        if (lastGameSession.IsApplicationOpenAfterExitFromLevel)
            Discard();
    }

    private void OnAllTargetsIsReached(ILevelSession session)
    {
        NeedShowReplenishAnimation = CurrentStage < MaxStage;
        SetStage(CurrentStage + 1);
    }

    private void OnSessionFail(ILevelSession session) => Discard();

    /// <summary>Only a full one has something to lose.</summary>
    private void Discard()
    {
        if (CurrentStage >= MaxStage)
            SetStage(0);
    }
}

/// <summary>What it finds in the content.</summary>
public sealed class MegaPinwheelDataProvider : DataAsset
{
    [Authored] private AssetReference<SceneObject> _hudElementReference = new();
    [Authored] private AssetReference<SceneObject> _windowReference = new();

    /// <summary>The number of the level with which it begins.</summary>
    public int MegaPinwheelStartedLevel { get; set; }

    /// <summary>So many wins fill it.</summary>
    public int MaxStage { get; set; }

    public CutsceneDataStruct Tutorial { get; set; } = new();

    /// <summary>Beside the window from which levels start.</summary>
    public IAssetReference<SceneObject> HudElementReference => _hudElementReference;

    public IAssetReference<SceneObject> WindowReference => _windowReference;
}

/// <summary>Saves had it once as the last stage of the winning streak.</summary>
public sealed class MegaPinwheelConversion(MegaPinwheelDataProvider resources, ISaveStateProvider saveStateProvider, WinStreakResourceProvider winStreak) : IInitializable
{
    public void Initialize()
    {
        var save = saveStateProvider.WinStreakSave;
        if (!save.WasMegaPinwheelTutorialShown)
            return;
        if (save.WinStreakStage >= winStreak.MaxWinStreakStage)
            saveStateProvider.MegaPinwheelSave.MegaPinwheelStage = resources.MaxStage;
        save.WinStreakStage = Math.Min(save.WinStreakStage, winStreak.MaxWinStreakStage - 1);
        save.IsMegaPinwheelActive = save.WasMegaPinwheelTutorialShown = false;
        save.WinsInCurrentStage = 0;
    }
}
