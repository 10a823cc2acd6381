using Engine.Injection;
using Engine.UI;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.City.Impl;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.DeveVudodad.SkipButton.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Gui;
using Orvat.Framework.Saves;
using Orvat.Framework.Scenes;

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
    public void ASceneThatWasKilledMidwayComesBackAndBuildsItsHouse()
    {
        const int House = (int)CityObjectId.ShamanHut;
        WaitForHome();
        GrantWish();
        Services.Resolve<ICitySceneController>().LoadCityScene();
        Host.StepUntil(() => Current == "ch01q01-0-built", 20);
        Host.Step(60);
        CloseAndStartGame();
        Host.StepUntil(() => Current == "ch01q01-0-built", 20);
        Assert.Equal(0, Services.Resolve<CityModule>().GetUpgradableCityObjectLevel(House));
        WaitForHome();
        Assert.Equal(1, Services.Resolve<CityModule>().GetUpgradableCityObjectLevel(House));

        CloseAndStartGame();
        WaitForHome();
        Assert.Equal((1, null), (Services.Resolve<CityModule>().GetUpgradableCityObjectLevel(House), Services.Resolve<ICutScenesSavesPart>().GoalToTell));
    }

    /// <summary>A scene that was cut off is told again, but its treasure is the player's already.</summary>
    [Fact]
    public void ATreasureThatIsDugUpAgainPaysOnce()
    {
        const int Treasure = 100;
        WaitForHome();
        while (Services.Resolve<IQuests>().GetFirstOrDefaultAvailableQuest()!.Id != (int)QuestId.Ch10Q04)
            GrantWish();
        Services.Resolve<ICutScenesSavesPart>().GoalToTell = null;
        CloseAndStartGame();
        WaitForHome();
        GrantWish();
        var paid = 0;
        Services.Resolve<ITokens>().OnTokenAmountChanged += Count;
        Services.Resolve<ICitySceneController>().LoadCityScene();
        Host.StepUntil(Dig(() => paid > 0), 60);
        CloseAndStartGame();
        Host.StepUntil(() => Services.TryResolve<ITokens>(out _));
        Services.Resolve<ITokens>().OnTokenAmountChanged += Count;
        Host.StepUntil(Dig(() => Services.Resolve<ISaves>().GetSavesData<ICutScenesSavesPart>()!.GoalToTell is null), 90);
        Assert.Equal(Treasure, paid);

        void Count(int token, int amount, string from) => paid += from == "tokens_updater_action_task" ? amount : 0;

        // The chest waits for a tap.
        Func<bool> Dig(Func<bool> isOver) => () =>
        {
            if (GameTime.Frame % 30 == 0 && Current is not null)
                Host.Input.Tap(Screen.Size / 2);
            return isOver();
        };
    }

    [Fact]
    public void AChapterThatEndedRightBeforeTheGameDidIsCelebratedNextTime()
    {
        WaitForHome();
        StartAfterLevels(4);
        WaitForHome();
        GrantWish();
        KillAndStartGame(SaveTrigger.M3SessionEnd);
        WaitFor<ChapterCompleteWindow>();
        KillAndStartGame(SaveTrigger.ApplicationUnfocus);
        var window = WaitFor<ChapterCompleteWindow>();
        Assert.Contains("1", window.SceneObject.Find("Title/Label")!.GetComponent<Text>()!.Value);
        WaitForHome();
        KillAndStartGame(SaveTrigger.ApplicationUnfocus);
        WaitForHome();
        Assert.Null(Services.Resolve<ICutScenesSavesPart>().GoalToTell);

        void KillAndStartGame(SaveTrigger lastSave)
        {
            Services.Resolve<ISaveEventDispatcher>().FireSaveSignal(lastSave);
            this.KillAndStartGame();
        }
    }

    [Fact]
    public void APhotoShowsWhatAQuestHasBroughtUnlessItsChapterEndsToo()
    {
        WaitForHome();
        GrantWish();
        Assert.Equal(1, CountPhotos());
        StartAfterLevels(3);
        WaitForHome();
        GrantWish();
        Assert.Equal(0, CountPhotos());

        int CountPhotos()
        {
            var photos = new HashSet<QuestCompleteWindow>();
            Services.Resolve<ICitySceneController>().LoadCityScene();
            Host.StepUntil(() => Services.Resolve<IScenes>().IsLoading);
            Host.StepUntil(
                () =>
                {
                    if (Scenes.Active.Find<QuestCompleteWindow>() is { } photo)
                        photos.Add(photo);
                    return IsFreeAtHome || !HasNoNews();
                },
                60);
            WaitForHome();
            return photos.Count;
        }
    }

    [Fact]
    public void WhatAWishIsAboutIsToldOnce()
    {
        WaitForHome();
        StartAfterLevels(13);
        WaitForHome();
        var quest = Services.Resolve<IQuests>().GetFirstOrDefaultAvailableQuest()!;
        GrantWish();
        Services.Resolve<ICitySceneController>().LoadCityScene();
        Host.StepUntil(() => Services.Resolve<IScenes>().IsLoading);
        WaitForHome();
        Assert.True(WasShown("ch03q01-2-start"));
        var (opened, isStarted) = (quest.GetAvailableGoals().First(), false);
        opened.StartCutScene(() => isStarted = true);
        Assert.True(isStarted);
    }

    [Fact]
    public void WhoHasSeenEnoughMayHurryUntilTheStoryIsOver()
    {
        WaitForHome();
        GrantWish();
        CloseAndStartGame();
        WaitForHome();
        GrantWish();
        Services.Resolve<ICitySceneController>().LoadCityScene();

        SkipButton? button = null;
        Host.StepUntil(() => (button = Scenes.Active.Find<SkipButton>()) is not null, 20);
        WaitForHome();
        Host.Step(60);
        Assert.False(button.Exists());
        Assert.Null(Scenes.Active.Find<SkipButton>());
    }

    [Fact]
    public void HoweverThePlayerPressesEverySceneEndsAndTheIslandIsTheirsAgain()
    {
        WaitForHome();
        var chance = new Random(1);
        while (Services.Resolve<IQuests>().GetFirstOrDefaultAvailableQuest() is { } quest)
        {
            var goal = quest.GetAvailableGoals().First();
            if (goal.StoryPointId != (int)StoryPointId.City)
            {
                // What is told at its end needs its place.
                StartAfterLevels(1);
                WaitForHome();
                continue;
            }
            goal.QuestGoalCompletingCondition!.ForceComplete();
            Services.Resolve<IScenes>().LoadScene(PlaceOf(quest)).Forget();
            Host.StepUntil(() => Services.Resolve<IScenes>().IsLoading);
            Host.StepUntil(
                () =>
                {
                    if (GameTime.Frame % 5 == 0 && Services.Resolve<ICutScenes>().IsPlaying)
                        Host.Input.Tap(Screen.Size * new Vector2(chance.NextSingle(), chance.NextSingle()));
                    if (GameTime.Frame % 60 == 0 && Services.TryResolve<IViewStack>(out var stack) && stack.CurrentGuiItem.CurrentValue?.Instance is { } window)
                        window.GetComponentsInChildren<Button>().Find(button => button.SceneObject.Name is "Take" or "Close")?.Click();
                    // A lesson shows the way there, and some go at once.
                    if (GameTime.Frame % 60 == 0 && Scenes.Active.Path == "settlement/settlement")
                        Scenes.Active.Find<ExitToCityButton>()?.SceneObject.GetComponent<Button>()?.Click();
                    return IsFree;
                },
                240);
            Assert.True(Input.IsEnabled, $"touches stay off after goal {goal.Id} of quest {quest.Id}");
        }
    }

    /// <summary>Where the player is when a goal of the quest is won.</summary>
    private static ISceneLoadData PlaceOf(IQuest quest) => quest.IsStoryObjectQuest()
        ? Services.Resolve<LevelSelectorsResourcesProvider>().GetStoryPointDataProvider((int)StoryPointId.Airplane)!.SceneLoadData!
        : Services.Resolve<ICitySceneController>().CitySceneLoadData!;

    private static string? Current => Services.TryResolve<ICutScenes>(out var scenes) ? scenes.CurrentCutscene.CurrentValue?.Name : null;

    private static void GrantWish() =>
        Services.Resolve<IQuests>().GetFirstOrDefaultAvailableQuest()!.GetAvailableGoals().First().QuestGoalCompletingCondition!.ForceComplete();

    private static bool WasShown(string cutScene) => Services.Resolve<ICutScenesSavesPart>().WasCutSceneShown(cutScene);
}
