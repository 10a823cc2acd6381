using Engine.Injection;
using Newtonsoft.Json.Linq;
using Orvat.DeveVudodad.LiveOps;
using Orvat.HollinOfUsko.FixSaveState;
using Orvat.HollinOfUsko.FixSaveState.Impl;
using Orvat.HollinOfUsko.LocalABTest.Data;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;

namespace Game.Tests.Saves;

/// <summary>Documents of older versions, as they are after the start of this one.</summary>
public sealed class FixSaveStateTests : SaveHost
{
    private const int Newest = 25;

    private readonly ISaveStateProvider _saves;
    private readonly Container _container;
    private int _writes;

    public FixSaveStateTests()
    {
        _container = Start().BindFixSaveState();
        _saves = _container.Resolve<ISaveStateProvider>();
        _saves.OnStartSave += _ => _writes++;
    }

    [Theory]
    [InlineData(0, true, 0, 0, true, 1)]
    [InlineData(0, true, 1, 0, false, 1)]
    [InlineData(0, false, 5, 0, false, 1)]
    [InlineData(5, false, 5, 5, false, 1)]
    [InlineData(Newest, false, 5, 5, false, 0)]
    [InlineData(Newest, true, 5, 5, false, 1)]
    [InlineData(30, false, 5, 5, false, 0)]
    public void ADocumentGetsWhatItHasNotBeenThrough(int version, bool isFirstStart, int stage, int stageAfter, bool knowsAdChest, int writes)
    {
        var save = Create(version);
        save.GameProgress.IsFirstGameStart = isFirstStart;
        save.GameProgress.CurrentGameStage = stage;

        save = Fix(save);

        Assert.Equal((Math.Max(version, Newest), stageAfter), (save.SaveVersion, save.GameProgress.CurrentGameStage));
        Assert.Equal((knowsAdChest, false, writes), (save.DailyAdChestSave.WasTutorialShown, save.GameProgress.IsFirstGameStart, _writes));
    }

    [Fact]
    public void AFailedFixLeavesTheDocumentAsItWas()
    {
        var save = Create(6);
        save.Token.AmountsTokens[8] = 2;
        var before = save.Clone();
        _saves.MakeCurrent(save);
        _container.Bind<IFixSaveState>().ToInstance(new FailingFix());

        Assert.Throws<InvalidOperationException>(() => _container.Resolve<FixSaveStateModule>().Initialize());

        Assert.Equal(before, _saves.GetSave());
        Assert.Equal(0, _writes);
    }

    [Theory]
    [InlineData("210_1", "b", 0)]
    [InlineData("210_1", "a", 5)]
    [InlineData("200_1", "b", 5)]
    public void AnOldTestBeginsAnew(string test, string variant, int stage)
    {
        var save = Create(5);
        save.GameProgress.CurrentGameStage = 5;
        save.AbTest = new ABTestSave { CurrentAbTest = test, CurrentVariant = variant };

        Assert.Equal(stage, Fix(save).GameProgress.CurrentGameStage);
    }

    [Theory]
    [InlineData("0:2 16:1", 2, 5000, 0)]
    [InlineData("0:1 6:0", 1, 0, 0)]
    [InlineData("0:3 7:4", 3, 3000, 0)]
    [InlineData("0:9 7:4", 9, 0, 0)]
    [InlineData("0:0 5:0", 0, 0, 2)]
    [InlineData("5:2", 0, 0, 1)]
    public void BuildingsBecomeASettlement(string buildings, int level, int refund, int buildingsLeft)
    {
        var save = Create(6);
        foreach (var building in buildings.Split(' ').Select(text => text.Split(':').Select(int.Parse).ToArray()))
            save.Building.BuildingSavesDatasById[building[0]] = new BuildingSaveItem { BuildingStateId = building[1] };

        save = Fix(save);

        Assert.Equal((level, refund), (save.SettlementSave.Level, save.SettlementSave.RefundTokenAmount));
        Assert.Equal(buildingsLeft, save.Building.BuildingSavesDatasById.Count);
    }

    [Fact]
    public void PerksAreNumberedByLevel()
    {
        var save = Create(7);
        save.Perk.PerkSavesDatasById[0] = new PerkSaveItem { IsAchieved = true };
        save.Perk.PerkSavesDatasById[2] = new PerkSaveItem { IsAchieved = true, IsRewardGiven = true };

        var perks = Fix(save).Perk.PerkSavesDatasById;

        Assert.Equal(
            [(0, true, false), (1, true, true), (2, false, false), (3, false, false), (4, false, false), (5, false, false)],
            perks.OrderBy(perk => perk.Key).Select(perk => (perk.Key, perk.Value.IsAchieved, perk.Value.IsRewardGiven)));
    }

    [Theory]
    [InlineData(21, new[] { 1, 7 })]
    [InlineData(22, new[] { 1, 7, 8 })]
    [InlineData(30, new[] { 4, 1, 7, 8, 9 })]
    public void OldBoostersBecomeNewOnes(int levelPassed, int[] unlocked)
    {
        var save = Create(8);
        save.Analytics.LevelPassed = levelPassed;
        save.Booster.UnlockedBoosters.Add(4);
        save.Token.AmountsTokens.Add(new Dictionary<int, int> { [7] = 5, [8] = 2, [11] = 3 });
        save.InApp.PurchasesLog.Add([new PurchaseRecord { PriceInUsd = 1 }, new PurchaseRecord { PriceInUsd = 4.99f }]);

        save = Fix(save);

        Assert.Equal(unlocked, save.Booster.UnlockedBoosters);
        Assert.Equal(new Dictionary<int, int> { [7] = 0, [8] = 4, [11] = 6, [15] = 5, [16] = 5 }, save.Token.AmountsTokens.ToDictionary());
        Assert.Equal(4.99f, save.LiveOpsActionsSave.LastPurchaseSinceCohortChange);
    }

    [Theory]
    [InlineData(0, 0, true, true, 0)]
    [InlineData(0, 0, false, false, 0)]
    [InlineData(0, 9, false, true, 0)]
    [InlineData(3, 9, false, true, 3)]
    public void OnlyTheBattlePassGoesOn(long start, long finish, bool wasShownInState, bool isShown, long lastStart)
    {
        var save = Create(9);
        var liveOps = save.LiveOpsActionsSave;
        AddAction(save, "chain_offer", "{}", "{}");
        AddAction(save, "battle_pass", "{}", $$"""{"WasTutorialShown":{{(wasShownInState ? "true" : "false")}}}""");
        AddAction(save, "battle_pass", "{}", "{}");
        if (start > 0)
            liveOps.LastFinishedEventsStartDate["battle_pass"] = start;
        if (finish > 0)
            liveOps.LastFinishedEventsFinishDate["battle_pass"] = finish;

        Fix(save);

        Assert.Contains("WasTutorialShown", Assert.Single(liveOps.GetLaunchedActionsSaveData()).ActionStateJson);
        Assert.Equal(isShown, liveOps.WasBattlePassTutorialShown);
        Assert.Equal(lastStart, liveOps.GetLastFinishedActionLifeTime("battle_pass")?.StartTicks ?? 0);
        Assert.Empty(liveOps.LastFinishedEventsStartDate);
        Assert.Empty(liveOps.LastFinishedEventsFinishDate);
    }

    [Fact]
    public void RunningActionsFollowTheNewCalendar()
    {
        const string shown = """{"WasHudShowedFirstTime":true,"WasWindowShowedFirstTime":false,"Since":"2024-05-01T00:00:00Z"}""";
        var save = Create(11);
        AddAction(save, "chain_offer", """{"WasHudShowedFirstTime":false,"WasWindowShowedFirstTime":true}""", shown);
        AddAction(save, "battle_pass", """{"WasTimerStartedFirstTime":true}""", shown);
        AddAction(save, "puppet_show", shown, "{}", isEvent: true);
        AddAction(save, "daily_tournament", "no state", "{}", isEvent: true);
        AddAction(save, "weekly_contest", "", """{"Stage":3,"Since":"2024-05-01T00:00:00Z"}""");
        save.LiveOpsActionsSave.LaunchedActionsSaveDataJsons.Add("no action");
        Host.ThrowsLoggedExceptions = false;

        var actions = Fix(save).LiveOpsActionsSave.GetLaunchedActionsSaveData();

        Assert.Equal(
            ["chain_offer", "battle_pass", "puppet_show", "daily_tournament", "weekly_contest"],
            actions.Select(action => action.ActionData.ActionType));
        Assert.Equal(
            [
                """{"WasHudShowedFirstTime":true,"WasWindowShowedFirstTime":true,"IsPurchasesInitialized":true}""",
                """{"WasTimerStartedFirstTime":true,"IsPurchasesInitialized":true}""",
                shown.Replace("}", ",\"IsPurchasesInitialized\":false}"),
                "no state",
                "",
            ],
            actions.Select(action => action.ActionBaseStateJson));
        Assert.Equal(
            [
                (1200, 1000, ActionHudLocation.MiddleRight),
                (1700, 1500, ActionHudLocation.MiddleRight),
                (1900, 1100, ActionHudLocation.MiddleLeft),
                (1000, 1200, ActionHudLocation.BottomLeft),
                (0, 0, ActionHudLocation.MiddleRight),
            ],
            actions.Select(action => (action.ActionData.ShowPriority, action.ActionData.HudPriority, action.ActionData.HudLocation)));
        Assert.Equal(["line_event"], actions[2].ActionData.Groups);
        Assert.Equal(["line_event", ""], actions[2].ActionData.RequirementsVariants.Select(variant => variant.LaunchRules.RunningGroup.Exclude));
        Assert.Equal("""{"Stage":3,"Since":"2024-05-01T00:00:00Z","CanGetMilestonesRewards":true}""", actions[4].ActionStateJson);
    }

    [Fact]
    public void ThePlayersProfileKnowsWhatTheyReached()
    {
        var save = Create(11);
        save.GameProgress.FailsCountByLevelName.Add(new Dictionary<string, int> { ["L1"] = 0, ["L2"] = 3 });
        save.GameProgress.CurrentGameStage = 58;
        save.GameProgress.LastSaveTime = 77;
        save.ChampionsTournamentSave.DisplayName = "Ada";
        save.ChampionsTournamentSave.Scores = 40;
        save.Analytics.LevelPassed = 120;
        save.SideCharacterQuestsSave.CompletedLevelsForQuest.Add(new Dictionary<string, int> { ["a"] = 2, ["b"] = 3 });

        save = Fix(save);

        var profile = save.UserProfileSave;
        Assert.Equal(("Ada", 40, 165), (profile.DisplayName, profile.CollectedDailyTournamentsScore, profile.CompletedLevelsIncludeAllTournaments));
        Assert.True(profile.NeedOverrideEmptyAvatar);
        Assert.Equal(["L2"], save.GameProgress.FailsCountByLevelName.Keys);
        Assert.Equal(77, save.ReturnRewardSave.LastSessionEndTicks);
    }

    [Theory]
    [InlineData(1, false, 0)]
    [InlineData(4, false, 3)]
    [InlineData(13, false, 5)]
    [InlineData(13, true, 0)]
    public void LevelsPassedBeforeThereWereQuestsBecomeStars(int stage, bool hasQuest, int stars)
    {
        var save = Create(23);
        save.GameProgress.CurrentGameStage = stage;
        if (hasQuest)
            save.QuestState.AddAvailableQuest(3);
        Assert.Equal(stars, Fix(save).Token.AmountsTokens.GetValueOrDefault(18));
    }

    [Theory]
    [InlineData(0, new[] { "goals" })]
    [InlineData(1, new[] { "way-lesson", "goals" })]
    public void LessonsThatNobodyCouldReadComeAgain(int settlementLevel, string[] remembered)
    {
        var save = Create(24);
        save.CutScenes.ShowedCutscenesNames.Add(["people-lesson", "way-lesson", "goals"]);
        save.SettlementSave.Level = settlementLevel;
        Assert.Equal(remembered, Fix(save).CutScenes.ShowedCutscenesNames);
    }

    [Theory]
    [InlineData("", true, "")]
    [InlineData("4.90.0", true, "")]
    [InlineData("4.91.0", false, "")]
    [InlineData("5.00.0", false, "")]
    [InlineData("5.01.0", false, "hard")]
    public void SomeFixesDependOnTheVersionPlayedLast(string version, bool hasMilestones, string segment)
    {
        var save = Create(17);
        save.CurrentGameVersion = version;
        save.Match3SegmentationSave.CurrentSegment = "hard";
        AddAction(save, "weekly_contest", "{}", """{"CanGetMilestonesRewards":false}""");

        save = Fix(save);

        var state = save.LiveOpsActionsSave.GetLaunchedActionsSaveData()[0].ActionStateJson;
        Assert.Equal((hasMilestones, segment), ((bool)JObject.Parse(state)["CanGetMilestonesRewards"]!, save.Match3SegmentationSave.CurrentSegment));
    }

    [Theory]
    [InlineData(411, new[] { 5, 9 }, new[] { 5, 8 }, 3)]
    [InlineData(411, new[] { 8, 9 }, new[] { 8, 9 }, 1)]
    [InlineData(411, new[] { 8, 9, 10 }, new[] { 8, 9, 10 }, 1)]
    [InlineData(277, new[] { 21, 22 }, new[] { 20, 21 }, 4)]
    [InlineData(5, new[] { 9 }, new[] { 9 }, 1)]
    public void GoalsAreCompletedInTheirNewOrder(int questId, int[] completed, int[] completedAfter, int stages)
    {
        var save = Create(19);
        var quest = new AvailableQuestData { CompletedGoals = { completed }, WatchedGoalNotifications = { completed[^1] } };
        foreach (var goal in completed)
            quest.Goals[goal] = 1;
        save.QuestState.AvailableQuests.Add(questId, quest);

        Fix(save);

        Assert.Equal(completedAfter, quest.CompletedGoals);
        Assert.Equal(stages, quest.Goals[completedAfter[^1]]);
        Assert.Equal(completedAfter.Order(), quest.Goals.Keys.Order());
    }

    private static void AddAction(SaveState save, string type, string baseState, string state, bool isEvent = false) =>
        save.LiveOpsActionsSave.ResetLaunchedActionsSaveData(
        [
            .. save.LiveOpsActionsSave.GetLaunchedActionsSaveData(),
            new()
            {
                ActionData = new() { ActionId = type, ActionType = type, IsEvent = isEvent, RequirementsVariants = [new(), new()] },
                ActionBaseStateJson = baseState,
                ActionStateJson = state,
            },
        ]);

    private SaveState Create(int version)
    {
        var save = _saves.GetDefaultSave();
        save.SaveVersion = version;
        save.GameProgress.IsFirstGameStart = false;
        return save;
    }

    private SaveState Fix(SaveState save)
    {
        _saves.MakeCurrent(save);
        _container.Resolve<FixSaveStateModule>().Initialize();
        return _saves.GetSave();
    }

    private sealed class FailingFix : IFixSaveState
    {
        public SaveState Fix(SaveState saveState) => throw new InvalidOperationException();
    }
}
