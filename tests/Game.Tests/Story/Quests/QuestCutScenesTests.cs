using Engine.Injection;
using Game.Tests.LevelWindows;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.SkipButton.Impl;
using Orvat.Framework.Saves;

namespace Game.Tests.Quests;

public sealed class QuestCutScenesTests : GameTest
{
    [Fact]
    public void WhoCloseTheGameBeforeAQuestBeganHearsWhatItIsAboutNextTime()
    {
        WaitForHome();
        GrantWish();
        Services.Resolve<ISaveEventDispatcher>().FireSaveSignal(SaveTrigger.M3SessionEnd);
        KillAndStartGame();
        WaitForHome();
        Assert.True(WasShown("ch01q02-start"));

        CloseAndStartGame();
        Host.StepUntil(() => Scenes.Active.Path == "city/city", 20);
        Host.Step(120);
        Assert.False(Services.Resolve<CutScenesModule>().IsPlaying);
    }

    [Fact]
    public void WhoHasSeenEnoughMayHurryUntilTheStoryIsOver()
    {
        WaitForHome();
        GrantWish();
        CloseAndStartGame();
        WaitForHome();
        GrantWish();
        Services.Resolve<Orvat.DeveVudodad.City.ICitySceneController>().LoadCityScene();

        SkipButton? button = null;
        Host.StepUntil(() => (button = Scenes.Active.Find<SkipButton>()) is not null, 20);
        WaitForHome();
        Host.Step(60);
        Assert.False(button.Exists());
        Assert.Null(Scenes.Active.Find<SkipButton>());
    }

    private static void GrantWish() =>
        Services.Resolve<IQuests>().GetFirstOrDefaultAvailableQuest()!.GetAvailableGoals().First().QuestGoalCompletingCondition!.ForceComplete();

    private static bool WasShown(string cutScene) => Services.Resolve<ICutScenesSavesPart>().WasCutSceneShown(cutScene);
}
