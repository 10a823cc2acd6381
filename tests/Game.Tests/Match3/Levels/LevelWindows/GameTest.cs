using Engine.Injection;
using Engine.UI;
using Game.Tests.Main;
using Workbench;
using Workbench.Levels;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework.Gui;
using Orvat.Framework.Saves;

namespace Game.Tests.LevelWindows;

/// <summary>From the program's start through levels, as players go.</summary>
public abstract class GameTest : HostTest
{
    private const float LongestWaitSeconds = 30;

    protected GameTest()
    {
        WorkbenchComponents.Use();
        Device.IsDebugBuild = false;
        StartGame();
    }

    protected static Container Services => SceneContext.Latest!.Container;

    protected static SessionInfo Session => LevelGame.Session;

    /// <summary>Returns as soon as there are services; the steps of the start follow.</summary>
    protected void StartGame()
    {
        FrontDoor.Enter(Host);
        Host.StepUntil(() => SceneContext.Latest is not null);
    }

    protected void CloseAndStartGame()
    {
        Services.Resolve<ISaveEventDispatcher>().FireSaveSignal(SaveTrigger.ApplicationQuit);
        StartGame();
    }

    /// <summary>The next game finds the files as they are now, whatever the running one still writes on its way out.</summary>
    protected void KillAndStartGame()
    {
        var files = Directory.GetFiles(Folders.PersistentData, "*", SearchOption.AllDirectories).ToDictionary(path => path, File.ReadAllBytes);
        Scenes.CloseAll();
        Directory.Delete(Folders.PersistentData, recursive: true);
        foreach (var (path, bytes) in files)
            SafeFile.WriteAllBytes(path, bytes);
        StartGame();
    }

    protected void WaitForLevel() => StepUntil(
        () => Services.TryResolve<IMatch3Scene>(out var scene) && scene.IsHudShown && Services.Resolve<Slots>().IsInputForAllSlotsEnabled);

    protected void WinLevel()
    {
        WaitForLevel();
        Services.Resolve<BaseMatch3SceneSubmodule>().InvokeCheatsCompleteScenario().Forget();
    }

    protected void LoseLevel()
    {
        WaitForLevel();
        Services.Resolve<IMatch3Scene>().FailLevel(isFailByNoMoreMoves: false);
    }

    protected void Press<T>(string button) where T : Component =>
        WaitFor<T>().SceneObject.GetComponentsInChildren<Button>().First(candidate => candidate.SceneObject.Name == button).Click();

    /// <summary>Where a finger finds an object.</summary>
    protected static Vector2 PlaceOf(SceneObject target) => target.GetComponentInParents<Canvas>()!.WorldToScreen(target.Transform.Position);

    /// <summary>Presses the button beside a component as soon as it is there and answers.</summary>
    protected void PressBeside<T>() where T : Component
    {
        Button? button = null;
        StepUntil(() => (button = Scenes.Active.Find<T>()?.GetComponent<Button>()) is { IsInteractable: true });
        button!.Click();
    }

    protected T WaitFor<T>() where T : Component
    {
        T? window = null;
        StepUntil(
            () => Services.TryResolve<IViewStack>(out var stack) && stack.CurrentGuiItem.CurrentValue is { State.CurrentValue: ViewState.Visible } item
                && (window = item.Instance?.GetComponent<T>()) is not null);
        return window!;
    }

    /// <summary>Who waits for something else knows the story already.</summary>
    private void StepUntil(Func<bool> condition) => Host.StepUntil(
        () =>
        {
            if (Services.TryResolve<ICutScenes>(out var cutScenes) && cutScenes.IsPlaying)
                cutScenes.SkipCurrentCutscene();
            return condition();
        },
        LongestWaitSeconds);
}
