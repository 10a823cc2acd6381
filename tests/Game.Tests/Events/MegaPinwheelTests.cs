using Engine.UI;
using Orvat.DeveVudodad.MegaPinWheelModule;
using Orvat.DeveVudodad.MegaPinWheelModule.Impl;
using Orvat.DeveVudodad.Tutorials;
using Orvat.Framework.InputModule;
using Orvat.HollinOfUsko.LevelWindows.Impl;

namespace Game.Tests.Events;

public sealed class MegaPinwheelTests : GameTest
{
    private static MegaPinwheelModule Pinwheel => Services.Resolve<MegaPinwheelModule>();

    [Fact]
    public void WhatWinsHaveFilledMakesTheNextLevelsEasierUntilOneIsLost()
    {
        WaitForHome();
        StartAfterLevels(36);
        WaitForHome();
        Pinwheel.OnTutorialComplete();
        Pinwheel.SetStage(2);
        PlayLevel();
        WaitForLevel();
        Assert.False(Session.rule!.IsMegaPinwheelEnabled);
        WinLevel();
        WaitFor<UskoWellDoneDialog>().OnPointerClick(new PointerEvent(0));

        // The ball shows itself before the next level.
        OpenNextLevel();
        MegaPinwheelCompleteView? ball = null;
        Host.StepUntil(() => (ball = Scenes.Active.Find<MegaPinwheelCompleteView>()) is not null);
        Host.Step(60);
        ball!.GetComponent<Button>()!.Click();
        Host.StepUntil(() => !ball.Exists());
        PlayLevel();
        WaitForLevel();
        Assert.True(Session.rule!.IsMegaPinwheelEnabled);
        LoseLevel();
        WaitFor<UskoLevelExitWindow>();
        Assert.Equal((0, false), (Pinwheel.CurrentStage, Services.Resolve<IMegaPinwheel>().IsMegaPinwheelEnabled));
    }

    /// <summary>There it stands, and nowhere else.</summary>
    [Fact]
    public void TheWheelExplainsItselfBeforeALevel()
    {
        WaitForRoomForLesson();
        OpenNextLevel();
        Host.Step(60);
        while (FindNewBooster() is not null)
            AcceptNewBooster();
        Host.StepUntil(() => IsTeaching && !Pinwheel.IsTutorialDue, 30);
        LeaveLesson();
        PlayLevel();
        WaitForLevel();
    }

    [Fact]
    public void WhoeverLeavesAsItsLessonBeginsIsToldAnotherTime()
    {
        WaitForRoomForLesson();
        OpenNextLevel();
        // The press comes just before touches begin to wait for the lesson.
        Host.StepUntil(() => !IsReadingOfNewBooster() && Services.Resolve<IInput>().IsInputDisabled);
        var window = Scenes.Active.Find<LevelDialogController>()!;
        window.SceneObject.Find("Close")!.GetComponent<Button>()!.Click();
        Host.StepUntil(() => !window.Exists());
        Host.Step(60);
        Assert.True(Pinwheel.IsTutorialDue);
    }

    private void WaitForRoomForLesson()
    {
        WaitForHome();
        StartAfterLevels(36);
        WaitForHome();
        // There is a lesson a visit.
        while (!Services.Resolve<ITutorial>().HasRoomForLesson)
        {
            CloseAndStartGame();
            WaitForHome();
        }
        Assert.True(Pinwheel.IsTutorialDue);
    }
}
