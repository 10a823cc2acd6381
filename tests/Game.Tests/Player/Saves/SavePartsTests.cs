using Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Sound.Impl;
using Orvat.HollinOfUsko.LocalABTest.Data;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Settlement;
using SoundSettings = Orvat.HollinOfUsko.Sound.Data.SoundSettings;

namespace Game.Tests.Saves;

/// <summary>The rules of the smaller parts.</summary>
public sealed class SavePartsTests
{
    [Fact]
    public void ABoosterUnlockedTwiceHasToBeLockedTwice()
    {
        var boosters = new BoosterSave();
        boosters.SetBoosterUnlocked(3, true);
        boosters.SetBoosterUnlocked(3, true);
        boosters.SetBoosterUnlocked(3, false);
        Assert.True(boosters.IsBoosterUnlocked(3));
        boosters.SetBoosterUnlocked(3, false);
        Assert.False(boosters.IsBoosterUnlocked(3));
    }

    /// <summary>"The first go is free!" says the lesson, and the level may be won without it.</summary>
    [Fact]
    public void AFreeUseThatWasPromisedOutlivesTheLevel()
    {
        var boosters = new BoosterSave();
        boosters.SetBoosterFree(3, true);
        boosters.SetBoosterFreeOnce(7, true);
        boosters.DisableFreeBoosters();
        Assert.Equal((false, true), (boosters.IsBoosterFree(3), boosters.IsBoosterFree(7)));
    }

    [Fact]
    public void ARepeatedCutSceneIsReported()
    {
        using var log = new LogLines();
        var cutScenes = new CutScenesSave();
        Assert.False(cutScenes.WasCutSceneForStageShown(1, 12));
        Assert.Equal(new CutScenesSave(), cutScenes);

        for (var i = 0; i < 2; i++)
        {
            cutScenes.AddCutSceneForStageToShown(1, 12);
            cutScenes.AddCutSceneToShownForFirstSceneOpening("city");
            cutScenes.AddCutSceneToShown("intro");
        }

        Assert.Equal([12], cutScenes.GameStagesWithShownCutscenesByPlayer[1].GameStagesWithShownCutscenes);
        Assert.Equal(["intro"], cutScenes.ShowedCutscenesNames);
        Assert.Equal(
            ["Cutscene for player 1 and stage 12 has been shown already.", "Cutscene for scene's first opening has been shown already."],
            log.Lines);
    }

    [Fact]
    public void WatchedFactsAreCountedOnce()
    {
        var facts = new CharactersFactsSave();
        Assert.Empty(facts.GetCharacterWatchedFacts(1));
        facts.AddWatchedFacts(1, [3, 1, 3]);
        facts.AddWatchedFacts(1, [1, 2]);
        facts.AddWatchedFacts(2, [1]);
        Assert.Equal([3, 1, 2], facts.GetCharacterWatchedFacts(1));
        Assert.Equal(4, facts.GetTotalWatchedFacts());
    }

    [Fact]
    public void ALevelThatIsResetIsPaidBackOnce()
    {
        var settlement = new SettlementSave();
        settlement.LevelUp();
        settlement.CompleteBuildingUpgrade(3, 1, 200);
        settlement.CompleteBuildingUpgrade(3, 2, 300);
        Assert.True(settlement.CurrentSettlementLevelBuildings[1].Equals((ISettlementBuilding)new SettlementBuildingSaveItem(3, 2)));

        settlement.ResetLevelByRefund();
        settlement.ResetLevelByRefund();
        settlement.LevelUp();

        Assert.Equal((500, 2), (settlement.RefundTokenAmount, settlement.CurrentLevel));
        Assert.Empty(settlement.CurrentSettlementLevelBuildings);
    }

    [Fact]
    public void AStreakRewardRemembersTheLevelsLostForIt()
    {
        var streak = new QuestStreakSave();
        streak.AddFailForGoal(4);
        Assert.Null(streak.GetRewardForGoalId(4, out _));

        streak.SetRewardForGoalId(4, new TokenAmountById(2, 10));
        streak.AddFailForGoal(4);
        var reward = streak.GetRewardForGoalId(4, out var fails);
        Assert.Equal((2, 10, 1), (reward!.TokenId, reward.Amount, fails));

        streak.SetRewardForGoalId(4, new TokenAmountById(2, 20));
        streak.GetRewardForGoalId(4, out fails);
        Assert.Equal(0, fails);
    }

    [Fact]
    public void ExtraMovesAddUpUntilALevelIsWon()
    {
        var offers = new HotOffersSave();
        offers.ModifyExtraMovesByLevelName("forest_7_1", 5);
        offers.ModifyExtraMovesByLevelName("forest_7_1", 5);
        Assert.Equal([10, 0], [offers.GetExtraMovesByLevelName("forest_7_1"), offers.GetExtraMovesByLevelName("forest_8_1")]);
        offers.ClearExtraMoves();
        Assert.Equal(0, offers.GetExtraMovesByLevelName("forest_7_1"));
    }

    [Fact]
    public void TheDailyQuestGoesOnWithItsTasks()
    {
        using var log = new LogLines();
        var quest = new DailyQuestsSave();
        quest.CreateTasks([new TaskData("a", [3, 5]), new TaskData("b", [10])]);
        quest.SetTaskProgress("b", 7);
        quest.SetTaskCollectedSteps("a", [1, 0]);
        quest.SetTutorialShowed("weekend");

        Assert.Equal(["a: 3 5", "b: 10"], quest.GetQuestTasksData().Select(task => $"{task.Name}: {string.Join(' ', task.Steps)}"));
        Assert.Equal((0, 7), (quest.GetTaskProgress("a"), quest.GetTaskProgress("b")));
        Assert.Equal([0, 1], quest.GetTaskCollectedSteps("a").Order());
        Assert.Empty(log.Lines);

        quest.ClearActionState();
        Assert.False(quest.IsDailyQuestLaunched());
        Assert.True(quest.WasTutorialShowed("weekend"));
        Assert.Equal(0, quest.GetTaskProgress("a"));
        Assert.Equal(["#DailyQuestsSave# No quest state named a"], log.Lines);
    }

    [Theory]
    [InlineData(new int[0], 0)]
    [InlineData(new[] { 4, 2 }, 3)]
    [InlineData(new[] { 7, 1, 3 }, 3)]
    [InlineData(new[] { 10, 1, 3, 2 }, 2.5f)]
    public void TheMedianStandsInTheMiddle(int[] times, float median)
    {
        var narrative = new NarrativeUserSave();
        foreach (var time in times)
            narrative.SaveDialogStepTime(time);
        Assert.Equal(median, narrative.GetMedianTimeForAllDialogs());
    }

    [Fact]
    public void CancellingATicketLeavesALaterRequestAlone()
    {
        var requests = new DeleteAccountSave();
        Assert.False(requests.IsActiveRecord);
        requests.Add("ticket");
        requests.Add("ticket");
        requests.Cancel("ticket");
        requests.Cancel("ticket");
        Assert.Equal([true, false], requests.Records.Select(request => request.IsCanceled));
        Assert.True(requests.IsActiveRecord);
    }

    [Fact]
    public void ALostLavaRunKeepsItsCooldown()
    {
        var lava = new LavaQuestSave { IsActive = true, IsPlayerLose = true, CooldownEndTicks = 9, Progress = 3, TargetBotsRest = 2 };
        lava.SetPlayedOtherPlayersAvatars(["a", "b"]);

        lava.ClearLostQuestData();
        Assert.Equal(new LavaQuestSave { IsActive = true, IsPlayerLose = true, CooldownEndTicks = 9, TargetBotsRest = 2 }, lava);
        lava.ClearSave();
        Assert.Equal(new LavaQuestSave { IsActive = true, TargetBotsRest = 2 }, lava);
    }

    [Fact]
    public void SoundSwitchesAreRememberedUntilTheSettingsClose()
    {
        var settings = new SoundSettings { IsSoundEnabled = true };
        ISoundSettings switches = settings;
        Assert.Equal((true, false), (switches.IsSoundEnabled.Value, switches.IsMusicEnabled.Value));

        switches.IsMusicEnabled.Value = true;
        Assert.Equal(new SoundSettings { IsSoundEnabled = true, IsMusicEnabled = true }, settings);

        settings.Dispose();
        switches.IsSoundEnabled.Value = false;
        Assert.True(settings.IsSoundEnabled);
    }

    [Theory]
    [InlineData("210_1", "a", "a_210_1")]
    [InlineData("210_1", "", "_210_1")]
    [InlineData("", "a", null)]
    public void ATestOpensItsWaysThroughTheQuests(string test, string variant, string? condition) =>
        Assert.Equal(condition, new ABTestSave { CurrentAbTest = test, CurrentVariant = variant }.Condition);
}
