using Engine.UI;
using Game.Tests.LevelWindows;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.City.Impl;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Story;

/// <summary>From the first day on Usko to the last goal and on, as players go.</summary>
public sealed class WholeStoryTests : GameTest
{
    [Fact]
    public void EveryGoalIsPlayedAndBuiltAndTheLevelsGoOn()
    {
        WaitForHome();
        var quests = Services.Resolve<IQuests>();
        var levels = 0;
        while (quests.GetFirstOrDefaultAvailableQuest() is not null)
        {
            PlayAndWin();
            levels++;
            Assert.Equal(levels + 1, Services.Resolve<ILevelsChart>().MainGameStage.CurrentValue);
        }
        var city = Services.Resolve<CityModule>();
        Assert.All(
            Services.Resolve<IGameProgressData>().ActivatedTriggers.OfType<UpgradeCityObjectQuestTrigger>().CountBy(trigger => trigger.TransmittedId),
            built => Assert.Equal(built.Value, city.GetUpgradableCityObjectLevel(built.Key)));
        Assert.All([AreaId.LakeArea, AreaId.SettlementArea], area => Assert.True(city.IsAreaWasShown((int)area)));

        PlayAndWin();
        Assert.Equal(levels + 2, Services.Resolve<ILevelsChart>().MainGameStage.CurrentValue);
    }

    private void PlayAndWin()
    {
        PlayLevel();
        Host.StepUntil(
            () =>
            {
                AnswerWindows();
                return Services.TryResolve<IMatch3Scene>(out var scene) && scene.IsHudShown && Services.Resolve<Slots>().IsInputForAllSlotsEnabled;
            },
            60);
        WinLevel();
        Host.StepUntil(() => !Scenes.Active.Name.StartsWith("city", StringComparison.Ordinal) && Services.Resolve<IMatch3Module>().IsAllTargetsReached);
        Host.StepUntil(
            () =>
            {
                AnswerWindows();
                return IsFree || IsOpen<LevelDialogController>();
            },
            240);
    }

    private static void AnswerWindows()
    {
        if (GameTime.Frame % 30 != 0)
            return;
        Scenes.Active.Find<NewBoosterWindow>()?.SceneObject.Find("Content/Great")?.GetComponent<Button>()?.Click();
        if (IsOpen<UskoWellDoneDialog>())
            Scenes.Active.Find<UskoWellDoneDialog>()!.OnPointerClick(new PointerEvent(0));
        if (IsOpen<ChapterCompleteWindow>())
            Scenes.Active.Find<ChapterCompleteWindow>()!.SceneObject.Find("Content/Take")!.GetComponent<Button>()!.Click();
    }
}
