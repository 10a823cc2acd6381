using Engine.Animation;
using Engine.Graphs;
using Engine.UI;
using Orvat.DeveVudodad.Characters;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.DeveVudodad.Characters.Tasks;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Gui;
using Orvat.Framework.InputModule;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Characters.Data;
using Orvat.HollinOfUsko.Localization;
using Orvat.HollinOfUsko.Localization.Data;

namespace Game.Tests.CutScenes;

/// <summary>Everything that is told at home, each when its quest is played.</summary>
public sealed class CutSceneContentTests : GameTest
{
    private const int LongestSceneSeconds = 180;

    private static readonly CharacterId[] Guests = [CharacterId.Lacey, CharacterId.Penny, CharacterId.Hoza, CharacterId.Sam, CharacterId.Gus];

    private readonly Random _random = new(1);

    private static int? CurrentQuest => Services.Resolve<IQuests>().GetFirstOrDefaultAvailableQuest()?.Id;

    /// <param name="answer">The one that is always given; below 0 the player presses anywhere all the time.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(-1)]
    public void EachSceneComesToItsEndAndGivesBackTouchesAndHud(int answer)
    {
        WaitForHome();
        var scenes = Assets.Entries.Select(entry => entry.Id).Where(id => id.StartsWith("city/scenes/") || id.StartsWith("quests/talks/"))
            .Where(id => Assets.TryLoad<Graph>(id, out _)).ToList();
        foreach (var quest in Assets.Entries.Select(entry => entry.Id).Where(id => id.StartsWith("quests/data/")).Order().Select(id => id.Split('/')[^1]))
        {
            if (CurrentQuest is not { } id)
                break;
            Assert.All(scenes.FindAll(scene => scene.Contains($"/{quest}")), scene => Play(scene, answer));
            while (CurrentQuest == id)
            {
                StartAfterLevels(1);
                WaitForHome();
            }
        }
        Assert.Null(CurrentQuest);
        Assert.All(scenes.FindAll(scene => !scene.Split('/')[^1].StartsWith("ch")), scene => Play(scene, answer));
    }

    /// <summary>What people say in bubbles goes by itself, and some languages need more letters for it, or read fewer in a second.</summary>
    [Fact]
    public void WhatIsSaidInPassingStandsUntilItIsRead()
    {
        const float bubbleComes = 0.1f;
        var localizer = Services.Resolve<ILocalizer>();
        var lines = Assets.Entries.Where(entry => entry.Kind == ContentKind.Data).Select(entry => entry.Id).ToList()
            .SelectMany(id => Assets.TryLoad<Graph>(id, out var graph) ? graph.Actions : []).SelectMany(ReadLines)
            .Where(line => line.Key.Length > 0).Distinct().ToList();
        Assert.NotEmpty(lines);
        foreach (var language in Enum.GetValues<Language>())
        {
            localizer.SetNewLocale((int)language);
            Assert.All(lines, line => Assert.True(line.Seconds + 0.01f >= bubbleComes + FindSecondsToRead(localizer.GetString(line.Key)), $"{language}: {line}"));
        }

        static IEnumerable<(string Key, float Seconds)> ReadLines(ActionTask task) => task switch
        {
            CharacterBubbleSay said => [(said.LocalizationKey, said.TimeDelay)],
            CharacterSpeaker said => [(said.LocalizationKey, said.TimeDelay)],
            SelectRandomRememberData { Lines: var said } => said.Select(line => (line.Dialogue, line.Time)),
            _ => [],
        };

        static float FindSecondsToRead(string text) => Math.Max(1.5f, text.Sum(letter => letter >= '\u1100' ? 1 / 7f : 1 / 15f));
    }

    [Fact]
    public void WhoSkipsTheTreasureHasItAllTheSame()
    {
        WaitForHome();
        var coins = Services.Resolve<ITokens>().GetTokenById((int)TokenId.Coin)!.Amount;
        var before = coins.CurrentValue;
        var cutScenes = Services.Resolve<CutScenesModule>();
        cutScenes.StartCutscene(new CutsceneDataStruct { Cutscene = Assets.Load<Graph>("city/scenes/ch10q04-0-built") });
        Host.Step(10);
        cutScenes.SkipCurrentCutscene();
        WaitForHome();
        Assert.Equal(before + 100, coins.CurrentValue);
    }

    [Fact]
    public void PeopleComeToTheLastFeastInTheirClothesForItAndTalkInThem()
    {
        WaitForHome();
        StartAfterLevels(93);
        WaitForHome();
        var people = Scenes.Active.Find<CharactersDataLoader>()!;
        Services.Resolve<IQuests>().GetFirstOrDefaultAvailableQuest()!.GetAvailableGoals().First().QuestGoalCompletingCondition!.ForceIncreaseStage();
        AssertWorn("", "");
        Services.Resolve<ICutScenes>().StartCutscene(new CutsceneDataStruct { Cutscene = Assets.Load<Graph>("city/scenes/ch11q04-0-built") });
        Host.Step(30);
        AssertWorn("feast", "feast-");
        // What the story has for them stays in the wardrobe while they are seen in something else.
        foreach (var id in Guests)
            people.GetCharacterById(id)!.SceneObject.GetComponent<CharacterRendererComponent>()!.SetCharacterMaterial("");
        AssertWorn("", "");

        void AssertWorn(string skin, string face)
        {
            var faces = Services.Resolve<ICharacters>();
            foreach (var id in Guests)
            {
                Assert.Equal((id, skin), (id, people.GetCharacterById(id)!.SceneObject.GetComponentInChildren<SkeletonRenderer>()!.Skeleton.Skin));
                foreach (var emotion in new[] { "calm", "glad", "surprised", "worried" })
                    Assert.EndsWith($"/{face}{emotion}", faces.GetCharacterPortraitAssetReference(id, emotion)!.AssetId);
            }
        }
    }

    private void Play(string scene, int answer)
    {
        var isOver = false;
        Services.Resolve<ICutScenes>().StartCutscene(new CutsceneDataStruct { Cutscene = Assets.Load<Graph>(scene) }, () => isOver = true);
        Host.StepUntil(
            () =>
            {
                if (GameTime.Frame % 10 == 0)
                    Press(answer);
                return isOver;
            },
            LongestSceneSeconds);
        // The last press may have reached the island, and led to a place where somebody talks.
        Host.Step(60);
        Host.StepUntil(() => !Services.Resolve<IScenes>().IsLoading);
        Services.Resolve<IViewStack>().Clear();
        var home = Services.Resolve<ICitySceneController>();
        if (!home.IsCitySceneOpened())
        {
            Host.StepUntil(() =>
            {
                if (GameTime.Frame % 10 == 0)
                    Press(0);
                // Nobody plays levels at the settlement.
                return IsFree || (Scenes.Find("settlement") is not null && !Services.Resolve<ICutScenes>().IsPlaying);
            });
            home.LoadCityScene();
        }
        WaitForHome();
        Assert.False(Services.Resolve<IInput>().IsInputDisabled);
    }

    private void Press(int answer)
    {
        if (answer < 0)
        {
            Host.Input.Tap(new Vector2(_random.NextSingle(), _random.NextSingle()) * Screen.Size);
            return;
        }
        Scenes.Active.Find<CharacterFactView>()?.GetComponent<IView>()!.Hide();
        if (Services.Resolve<IViewStack>().CurrentGuiItem.CurrentValue?.Instance is { } window)
            window.GetComponentsInChildren<Button>().Find(button => button.SceneObject.Name == "Close")?.Click();
        if (Scenes.Active.Find<CharacterDialog>() is not { } dialog)
            return;
        var answers = dialog.SceneObject.GetComponentsInChildren<DialogAnswerButton>();
        if (answers.Count > 0)
            answers[Math.Min(answer, answers.Count - 1)].GetComponent<Button>()!.Click();
        else
            Host.Input.Tap(Screen.Size / 2);
    }
}
