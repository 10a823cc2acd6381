using System.Globalization;
using Engine.Graphs;
using Engine.Injection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Analytics;
using Orvat.Framework.Loader;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Analytics;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.Saves;
using Orvat.HollinOfUsko.Settings;
using Orvat.HollinOfUsko.TapToSound.Impl;
using Workbench.Levels;

namespace Game.Tests.Outside;

/// <summary>What others hear of the running game.</summary>
public sealed class AnalyticsTests : GameTest
{
    private static readonly WindowVisit Visit = new(7, [new TapData(12, 80, 3, GestureType.Tap), new TapData(50, 5, 1, GestureType.Swipe)]);

    private readonly Listener _listener = new();
    private readonly EventJournal _journal = new();

    [Fact]
    public void WhatHappensIsToldToEachServiceInItsOwnForm()
    {
        Listen();
        Services.Resolve<ITokens>().CreateTransaction((int)TokenId.Crystal, 5, "shop", fromDetails: "pack");
        Fire(new GoalCompleteSignal("goal_1", 3, 40, IsStoryObjectGoal: true));
        Fire(new GoalCompleteSignal("goal_2", 4, 50, IsStoryObjectGoal: false));
        Fire(new OnChapterCompleteSignal(4));
        Fire(new OnChapterCompleteSignal(5));
        Fire(new HintSignal("better_with_sound", "scene", true, "M3"));
        Fire(new PPredictionPayerMarkerSignal("p_payer_7__96"));
        Fire(new PPredictionPayerMarkerSignal("p_payer_7_96"));
        Fire(new OnCitySettingsExit("outside", "110", 2, 1, 0, "0", "1_EN", false, "0", Visit));

        Assert.Equal(
            [
                """game_tweaks_changed""",
                """hard_get {"from":"shop","quest_streak_level":"","count":5,"golden_pass":"","hard_get_total":55,"hard_spend_total":0,"from_details":"pack"}""",
                """goal_complete {"goal_id":"goal_1","total_goals":3,"goal_play_time":40}""",
                """goal_complete {"goal_id":"goal_2","total_goals":4,"goal_play_time":50}""",
                """af_goal_complete {"value":4}""",
                """af_chapter {"value":4}""",
                """af_chapter {"value":5}""",
                """af_chapter_complete_5""",
                """hint {"from":"scene","hint_id":"better_with_sound","type":"M3","result":true}""",
                """p_payer_7__96""",
                """dlg_options {"exit":"outside","btn_about":"0","step_time":7,"tap_info":"x12_y80_t3:x50_y5_s1","settings_sound":"110","language":"1_EN","help":false,"sound_press":2,"music_press":1,"btn_pressed":0,"btn_notifications":"0"}""",
            ],
            _listener.Told.Select((told, index) => index == 0 ? told.Name : $"{told.Name} {told.Own?.ToString(Formatting.None)}".Trim()));
        Assert.Equal(
            "exit=outside, settings_sound=110, btn_about=0, step_time=7, language=1_EN, help=0, btn_notifications=0",
            string.Join(", ", _listener.Told[^1].Firebase.Skip(4).Select(value => $"{value.Key}={value.Value}")));
        Assert.All(_journal.Entries, entry => Assert.Empty(entry.Refusals));
    }

    [Fact]
    public void TheFirstVisitOfTheCityIsToldOnceWithTheNumberOfItsEvent()
    {
        Listen();
        Fire(new SceneStartSignal(null, null));
        Fire(new SceneStartSignal(null, null));

        Assert.Equal(["game_tweaks_changed", "map_open", "map_open_first", "map_open"], _listener.Told.Select(told => told.Name));
        var ids = _listener.Told.ConvertAll(told => told.Common.Id);
        Assert.Equal([ids[0], ids[0], ids[0], ids[0] + 1], ids);
        Assert.Equal(4, _listener.Told.Select(told => told.Common.EventGuid).Distinct().Count());
    }

    [Fact]
    public void AServiceThatFailsStopsNeitherTheGameNorTheOthers()
    {
        WaitForHome();
        Bind(new Broken());
        Listen();
        Host.ThrowsLoggedExceptions = false;

        Services.Resolve<ITokens>().CreateTransaction((int)TokenId.Coin, 10, "shop");

        Assert.Equal("balance_get", _listener.Told[^1].Name);
    }

    [Fact]
    public void TheWayIntoTheFirstLevelAndItsLessonAreTold()
    {
        Listen();
        PlayLevel();
        WaitForLevel();

        var told = _listener.Told.ConvertAll(told => $"{told.Name} {told.Own?["type"] ?? told.Own?["to"]}".Trim());
        Assert.Equal(
            ["dlg_level_start", "level_start 0", "loading_scene field", "tutorial_start lesson_swap_1", "level_step", "tutorial_end lesson_swap_1"],
            told.Where(name => name.StartsWith("dlg_level") || name.StartsWith("loading") || name.StartsWith("level") || name.Contains("lesson_swap")));
    }

    [Fact]
    public void AWonLevelIsToldWithWhatWasDoneInIt()
    {
        Listen();
        PlayLevel();
        WaitForLevel();
        ReadLesson("lesson_goals_1");
        Host.StepUntil(RandomPlayer.TryMove, 30);
        Session.CompleteAllTargets();
        Host.StepUntil(() => _listener.Told.Any(told => told.Name == "level_finish"), 60);

        var told = _listener.Told.Find(told => told.Name == "level_finish").Own!;
        Assert.Equal(("meadow_1_1", "complete", "classic", 1), ((string?)told["level_id"], (string?)told["result"], (string?)told["info"], (int)told["attempt_number"]!));
        var steps = _listener.Told.Where(told => told.Name == "level_step").Select(told => (int)told.Own!["step"]!).ToList();
        Assert.Equal(Enumerable.Range(0, (int)told["step"]!), steps);
    }

    [Fact]
    public void HowLongTheStoryTookToBeginIsToldAndWhetherItDidForTheFirstTime()
    {
        Listen();
        var intro = Host.Read<Graph>("intro", """
            <Graph parameters="start">
              <LogTechIntroStartedAction><introStartTime variable="start" /></LogTechIntroStartedAction>
              <Wait seconds="2.5" />
              <LogTechIntroFinishedAction><introStartTime variable="start" /></LogTechIntroFinishedAction>
            </Graph>
            """);
        var watching = Services.Resolve<ICutScenes>().PlayCutscene(new CutsceneDataStruct { Cutscene = intro });
        Host.StepUntil(() => watching.IsCompleted);

        // The player has seen the arrival already, in this very run.
        Assert.Equal(
            ["""intro_started {"first":false}""", """intro_finished {"skip":0,"step_time":2,"first":true}"""],
            _listener.Told.Where(told => told.Name.StartsWith("intro")).Select(told => $"{told.Name} {told.Own?.ToString(Formatting.None)}"));
    }

    [Theory]
    [InlineData(299, 0)]
    [InlineData(300, 1)]
    public void AVisitEndsWhenThePlayerComesBackAfterFiveMinutes(int idleSeconds, int ends)
    {
        Listen();
        var visits = Services.Resolve<ISaveStateProvider>().AnalyticsSave;
        Host.Input.Tap(Screen.Size / 2);
        Host.Step(3);
        var visit = visits.CurrentSessionGuid;

        Host.Clock.Advance(TimeSpan.FromSeconds(idleSeconds));
        Host.Input.Tap(Screen.Size / 2);
        Host.Step(3);

        Assert.Equal(1 + ends, visits.SessionsCount);
        Assert.Equal(ends == 0, visits.CurrentSessionGuid == visit);
        Assert.Equal(
            ends == 0 ? [] : ["session_end", "session_start", "session_start_forced"],
            _listener.Told.Select(told => told.Name).Where(name => name.StartsWith("session_")));
    }

    [Fact]
    public void WhoNamesACollectorOfTheirOwnHearsOfTheWholeVisit()
    {
        using var collector = new LocalCollector();
        File.WriteAllLines(Statistics.OwnCollectorPath, [collector.Url, collector.Key]);
        WaitForHome();
        Assert.False(Directory.Exists(OrvatAnalyticsConfig.UsualCachePath));
        CloseAndStartGame();
        Host.StepUntil(() => SceneContext.Latest is not null && Services.TryResolve<StartDiary>(out _));
        Fire(new OnLoadingProcessSignal("a step", "the last", 7));
        Host.Clock.Now += TimeSpan.FromMinutes(2);
        WaitForHome();
        Services.Resolve<ITokens>().CreateTransaction((int)TokenId.Coin, 10, "shop");
        Host.ThrowsLoggedExceptions = false;
        Log.Exception(new InvalidOperationException("the soup is cold"));
        Host.Step(3);
        CloseAndStartGame();

        Host.RunInRealTime(Wait.Until(() => collector.Events.Any(told => (string?)told["event"] == "balance_get")).AsTask());

        var ids = collector.Events.Select(told => (long)told.SelectToken("common_data.id")!).ToList();
        Assert.Equal(ids.Order(), ids);
        Assert.Contains(collector.Events, told => (string?)told["event"] == "tech_exception" && (string?)told.SelectToken("event_data.message") == "the soup is cold");
        var times = collector.Events.Select(told => DateTimeOffset.Parse((string)told.SelectToken("common_data.event_time")!, CultureInfo.InvariantCulture)).ToList();
        Assert.Equal(times.Order(), times);
        Assert.True(times[^1] - times[0] >= TimeSpan.FromMinutes(2));
        var names = collector.Events.Select(told => (string)told["event"]!).Distinct().ToList();
        Assert.Equal(["game_tweaks_changed", "loading_scene"], names.Take(2));
        Assert.Equal(["dlg_welcome", "map_open", "map_open_first"], names.Intersect(["dlg_welcome", "map_open", "map_open_first"]));
    }

    [Fact]
    public void WhatAStartSaidThatBrokeOffIsToldByTheNext()
    {
        using var collector = new LocalCollector();
        File.WriteAllLines(Statistics.OwnCollectorPath, [collector.Url, collector.Key]);
        CloseAndStartGame();
        Host.StepUntil(() => SceneContext.Latest is not null && Services.TryResolve<StartDiary>(out _));
        Fire(new OnLoadingProcessSignal("a step", "the last", 7));
        KillAndStartGame();
        WaitForHome();

        Host.RunInRealTime(Wait.Until(() => collector.Events.Any(told => (string?)told.SelectToken("event_data.from") == "a step")).AsTask());
    }

    private void ReadLesson(string name)
    {
        Host.StepUntil(() => WasTold("tutorial_start", name));
        Host.Step(90);
        Host.Input.Tap(Screen.Size / 2);
        Host.StepUntil(() => WasTold("tutorial_end", name));
    }

    private bool WasTold(string name, string type) => _listener.Told.Any(told => told.Name == name && (string?)told.Own!["type"] == type);

    private static void Fire<TSignal>(TSignal signal) where TSignal : notnull => Services.Resolve<SignalBus>().Fire(signal);

    private static void Bind(IAnalyticsAssistant receiver) => Services.Parent!.Bind<IAnalyticsAssistant>().ToInstance(receiver);

    private void Listen()
    {
        WaitForHome();
        Bind(_listener);
        Bind(_journal);
        Bind(new FirebaseAnalyticsAssistant(_journal));
        var services = Services.Parent!;
        services.Instantiate<AnalyticsAssistant>().Begin(services.Resolve<CommonDataProvider>());
    }

    private sealed class Listener : IAnalyticsAssistant
    {
        public List<(CommonData Common, string Name, JToken? Own, IReadOnlyList<KeyValuePair<string, object>> Firebase)> Told { get; } = [];

        public void Log(CommonData common, EventData data) => Told.Add(
            (common, data.EventName, OpenApiAnalyticsAssistant.GetRecord(common, data)["event_data"], FirebaseAnalyticsAssistant.GetParameters(common, data)));
    }

    private sealed class Broken : IAnalyticsAssistant
    {
        public void Log(CommonData common, EventData data) => throw new InvalidOperationException("No network card");
    }
}
