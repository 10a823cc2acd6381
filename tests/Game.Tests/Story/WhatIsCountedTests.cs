using Engine.Injection;
using Engine.UI;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.HollinOfUsko.LevelsChart.Impl;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Game.Tests.Story;

/// <summary>What the game notes about its players, for those who tune it.</summary>
public sealed class WhatIsCountedTests : GameTest
{
    [Fact]
    public void ALevelIsToldOfWithWhatWasChosenBeforeIt()
    {
        Host.StepUntil(() => Services.TryResolve<IQuests>(out _));
        StartAfterLevels(4);
        OpenNextLevel();
        var left = Listen<DlgLevelStart>();
        var begun = Listen<LevelStartSignal>();
        AcceptNewBooster();
        var amulet = Scenes.Active.Find<LevelDialogController>()!.SceneObject.Find("Content/Amulets/Row/Rocket")!.GetComponent<Button>()!;
        Host.StepUntil(() => amulet.IsInteractable && amulet.SceneObject.IsActive);
        amulet.Click();
        PlayLevel();
        WaitForLevel();

        var window = Assert.Single(left);
        Assert.Equal(("city", "complete", "ch01q04_0_title_0", "classic"), (window.From, window.Exit, window.QuestId, window.Info));
        Assert.Equal(new AmuletChoice { AttemptRockets = 1, UseRockets = true }, window.Amulets);
        var level = Assert.Single(begun);
        Assert.Equal((window.LevelId, window.Amulets, window.QuestId, 1), (level.LevelId, level.Amulets, level.QuestId, level.AttemptNumber));
    }

    [Fact]
    public void OnlyAGoalWithoutALostLevelIsDoneOnTheFirstTry()
    {
        PlayLevel();
        var told = new List<string>();
        var checker = Services.Resolve<QuestGoalsFailsChecker>();
        checker.OnGoalCompleteOnFirstTry += () => told.Add("first try");
        checker.OnGoalComplete += () => told.Add("done");
        LoseLevel();
        WaitFor<UskoLevelExitWindow>();
        Complete();
        Assert.Equal(["done"], told);
        Complete();
        Assert.Equal(["done", "first try", "done"], told);

        static void Complete() =>
            Services.Resolve<IQuests>().GetFirstOrDefaultAvailableQuest()!.GetAvailableGoals().First().QuestGoalCompletingCondition!.ForceIncreaseStage();
    }

    [Fact]
    public void WhoReadsTheStoryIsToldOfOnceADayAfterTheirFirst()
    {
        WaitForHome();
        var told = Listen<NarrativeUserSignal>();
        var save = Services.Resolve<ISaveStateProvider>().NarrativeUserSave;
        save.ClearDialogsStepTimes();
        foreach (var seconds in (int[])[2, 4, 5])
            save.SaveDialogStepTime(seconds);
        for (var level = 1; level < NarrativeUserAnalyticsSender.MIN_LEVEL_FOR_NARRATIVE_USER; level++)
            Services.Resolve<IGameProgressData>().CompleteStage();
        Host.Step(70 * 60);
        Assert.Empty(told);
        Host.Clock.Now += TimeSpan.FromDays(1);
        Host.Step(130 * 60);
        Assert.Equal([new NarrativeUserSignal(4)], told);
    }

    private static List<T> Listen<T>()
    {
        var signals = new List<T>();
        Services.Resolve<SignalBus>().Subscribe<T>(signals.Add);
        return signals;
    }
}
