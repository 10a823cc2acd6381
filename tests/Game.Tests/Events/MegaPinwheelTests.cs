using Engine.UI;
using Orvat.DeveVudodad.MegaPinWheelModule;
using Orvat.DeveVudodad.MegaPinWheelModule.Impl;
using Orvat.DeveVudodad.Tutorials;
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
        OpenNextLevel();
        Host.Step(60);
        while (FindNewBooster() is not null)
            AcceptNewBooster();
        Host.StepUntil(() => IsTeaching && !Pinwheel.IsTutorialDue, 30);
        LeaveLesson();
        PlayLevel();
        WaitForLevel();
    }
}
