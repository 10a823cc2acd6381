using Engine.Injection;
using Engine.UI;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.City.Impl;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.Nakama;

namespace Game.Tests.Quests;

public sealed class WholeStoryTests : GameTest
{
    private static readonly DateTimeOffset AfterTheLastDate = new(2027, 3, 2, 12, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// By nothing but the buttons that a player has, from the first wish to the day when all are granted, with a level of the league whenever there is nothing
    /// to wish for. The last chapter opens at a date.
    /// </summary>
    [Fact]
    public void TheStoryCanBePlayedToItsEndAndBeyond()
    {
        WaitForHome();
        var levels = PlayStory();
        PlayNextLevel();
        Assert.True(Services.Resolve<IChampionsTournament>().IsActive);
        Assert.True(Services.Resolve<IQuestsTimersDataProvider>().TryGetWaitingQuestTimer(out _, out _));
        Host.Clock.Now = AfterTheLastDate;
        CloseAndStartGame();
        Host.StepUntil(() => Services.TryResolve<IQuests>(out var quests) && quests.AvailableQuests.Count > 0, 60);
        levels += PlayStory();
        PlayNextLevel();
        Host.StepUntil(() => HasNoNews() && Services.Resolve<ICitySceneController>().IsCitySceneOpened(), 60);
        Assert.True(Services.Resolve<IChampionsTournament>().IsActive);
        Assert.Equal(levels + 1, Services.Resolve<ILevelsChart>().MainGameStage.CurrentValue);
        Assert.Equal(Services.Resolve<QuestsResourcesProvider>().ChaptersConfig.ChapterDatas.Count, Services.Resolve<ChaptersController>().CompletedChaptersIds.Count);

        var city = Services.Resolve<CityModule>();
        // After the race its start loses the garlands again, and the storm has gone home.
        Assert.All(
            Services.Resolve<IGameProgressData>().ActivatedTriggers.OfType<UpgradeCityObjectQuestTrigger>().CountBy(trigger => trigger.TransmittedId)
                .Where(built => built.Key != (int)CityObjectId.RainGlobal),
            built => Assert.Equal(built.Key == (int)CityObjectId.CircusGates ? 1 : built.Value, city.GetUpgradableCityObjectLevel(built.Key)));
        Assert.DoesNotContain((int)CityObjectId.RainGlobal, city.InstantiatedCityObjects);
        Assert.All([AreaId.LakeArea, AreaId.SettlementArea], area => Assert.True(city.IsAreaWasShown((int)area)));
    }

    /// <returns>How many levels were played.</returns>
    private int PlayStory()
    {
        var levels = 0;
        // The last quest of all only tells something.
        for (; Services.Resolve<IQuests>().GetFirstOrDefaultAvailableQuest()?.GetAvailableGoals().Any() == true; levels++)
            PlayNextLevel();
        return levels;
    }

    private void PlayNextLevel()
    {
        var isStarted = false;
        Host.StepUntil(() => (isStarted |= PressWhatIsOffered()) && Services.TryResolve<IMatch3Scene>(out var scene) && scene.IsHudShown, 90);
        WinLevel();
        WaitFor<UskoWellDoneDialog>().OnPointerClick(new PointerEvent(0));
    }

    /// <summary>True when that was the way into the level.</summary>
    private static bool PressWhatIsOffered()
    {
        if (!Services.TryResolve<IViewStack>(out var stack) || stack.CurrentGuiItem.CurrentValue is not { State.CurrentValue: ViewState.Visible, Instance: { } window })
        {
            if (Services.TryResolve<IStoryPointEvents>(out var story) && !story.IsStoryPointEventsRunning
                && Scenes.Active.Find<OpenLevelStartButtonComponent>()?.GetComponent<Button>() is { IsInteractable: true } play)
                play.Click();
            return false;
        }
        if (FindNewBooster() is { } news)
        {
            Accept(news);
            return false;
        }
        window.GetComponent<NewChapterWindow>()?.OnPointerClick(new PointerEvent(0));
        var isLevel = window.GetComponent<LevelDialogController>() is not null;
        string[] wanted = isLevel ? ["Play"] : ["Take", "Close"];
        if (window.GetComponentsInChildren<Button>().FirstOrDefault(button => wanted.Contains(button.SceneObject.Name)) is not { IsInteractable: true } pressed)
            return false;
        pressed.Click();
        return isLevel;
    }
}
