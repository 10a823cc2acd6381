using Engine.Injection;
using Engine.UI;
using Gallery;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.LevelWindows.Impl;

namespace Game.Tests.LevelWindows;

/// <summary>From the program's start through levels, as players go.</summary>
public sealed class RoadTests : HostTest
{
    private const float LongestWaitSeconds = 30;

    public RoadTests()
    {
        GalleryComponents.Use();
        Host.Load("start");
    }

    private static Container Services => Container.Root.Resolve<SceneContextRegistry>().Latest!.Container;

    private static int Stage => Services.Resolve<ILevelsChart>().MainGameStage.CurrentValue;

    [Fact]
    public void AWonLevelLeadsToTheNextOneAndStaysWonAfterARestart()
    {
        Press<LevelDialogController>("Play");
        WinLevel();
        WaitFor<UskoWellDoneDialog>().OnPointerClick(new PointerEvent(0));
        Press<LevelDialogController>("Play");
        WaitForLevel();
        Assert.Equal(2, Stage);

        Host.Load("start");
        WaitFor<LevelDialogController>();
        Assert.Equal(2, Stage);
    }

    [Fact]
    public void ALostLevelCanBePlayedAgainOrLeft()
    {
        Press<LevelDialogController>("Play");
        LoseLevel();
        Press<UskoLevelExitWindow>("Replay");
        LoseLevel();
        Press<UskoLevelExitWindow>("Close");
        WaitFor<LevelDialogController>();
        Assert.True(Services.Resolve<ICitySceneController>().IsCitySceneOpened());
        Assert.Equal(1, Stage);
    }

    private void WaitForLevel() => Host.StepUntil(
        () => Services.TryResolve<IMatch3Scene>(out var scene) && scene.IsHudShown && Services.Resolve<Slots>().IsInputForAllSlotsEnabled, LongestWaitSeconds);

    private void WinLevel()
    {
        WaitForLevel();
        Services.Resolve<BaseMatch3SceneSubmodule>().InvokeCheatsCompleteScenario().Forget();
    }

    private void LoseLevel()
    {
        WaitForLevel();
        Services.Resolve<IMatch3Scene>().FailLevel(isFailByNoMoreMoves: false);
    }

    private void Press<T>(string button) where T : Component =>
        WaitFor<T>().SceneObject.GetComponentsInChildren<Button>().First(candidate => candidate.SceneObject.Name == button).Click();

    private T WaitFor<T>() where T : Component
    {
        T? window = null;
        Host.StepUntil(
            () => Services.TryResolve<IViewStack>(out var stack) && stack.CurrentGuiItem.CurrentValue is { State.CurrentValue: ViewState.Visible } item
                && (window = item.Instance?.GetComponent<T>()) is not null,
            LongestWaitSeconds);
        return window!;
    }
}
