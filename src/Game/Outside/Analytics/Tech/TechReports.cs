/*
 * Translates signals about loading, scenes, levels, technical actions and the Nakama server into
 * technical events. The constructor registers a common parameter and subscribes to all of them, so
 * the object works as soon as it exists and needs no further call. A lambda or a small handler
 * builds a TechEvent from the signal, often through Describe, Send or SendTimed, and passes it to
 * ITechAnalytics. The subscriptions sit in one list until Dispose releases them.
 */
using Orvat.Analytics.Tech;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Nakama.Impl;
using Orvat.Framework.Analytics;
using Orvat.Framework.Loader;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Tells Firebase how long the game loads, how scenes run, and how events and the server fare.</summary>
/// <remarks>It hears all of the start, so it needs no service that waits for the end of it.</remarks>
public sealed class TechReports : IDisposable
{
    /// <summary>
    /// Compared exactly, case included, with the scene name in the signal; if the scene is renamed
    /// without this, its load time is no longer sent.
    /// </summary>
    private const string MATCH3_SCENE_NAME = "field";

    private readonly ITechAnalytics _techAnalytics;
    private readonly List<IDisposable> _subscriptions = [];

    public TechReports(ITechAnalytics techAnalytics, SignalBus signalBus)
    {
        _techAnalytics = techAnalytics;
        // The getter runs for each event, so each gets a guid of its own. FirebaseAnalyticsService
        // adds the parameter to whatever is logged through it, by other classes too, and throws if
        // the name is registered twice, so one instance of it can't serve two of these objects.
        _techAnalytics.SetCommonParameter("event_guid", () => $"{Guid.NewGuid()}");
        Listen(signalBus);
        ListenToScenes(signalBus);
        ListenToServer(signalBus);
    }

    public void Dispose() => _subscriptions.ForEach(subscription => subscription.Dispose());

    /// <summary>
    /// Makes the part with texts only. Callers that have numbers add them by "with", which copies
    /// the event and leaves its name and texts as they are.
    /// </summary>
    private static TechEvent Describe(string name, (string Key, string Value)[] parameters) => new()
    {
        Name = name,
        StringParameters = [.. parameters.Select(parameter => KeyValuePair.Create(parameter.Key, parameter.Value))],
    };

    private void Listen(SignalBus signalBus)
    {
        _subscriptions.Add(signalBus.Subscribe<OnLoadCompleteSignal>(signal => SendLoadEvent("first", (long)signal.LoadingTime * 1000)));
        _subscriptions.Add(signalBus.Subscribe<OnSceneLoadedSignal>(OnSceneLoaded));
        _subscriptions.Add(signalBus.Subscribe<OnLevelFinishedSignal>(OnLevelFinish));
        // The shared Describe gives perf_test_match3 the same members here as when
        // M3TestsTechAnalyticsAssistant sends it.
        _subscriptions.Add(signalBus.Subscribe<OnCollectPerformanceData>(signal => _techAnalytics.LogEvent(M3TestsTechAnalyticsAssistant.Describe(signal))));
        // Send takes nothing but texts, so the state and the flag are turned into text here.
        _subscriptions.Add(signalBus.Subscribe<OnTechActionStartSignal>(signal => Send(
            "tech_action_start", ("type", signal.Type), ("name", signal.Name), ("id", signal.Id), ("action_state", $"{signal.ActionState}"), ("failed", $"{signal.Failed}"))));
        _subscriptions.Add(signalBus.Subscribe<OnTechActionFinishSignal>(signal => Send(
            "tech_action_finish", ("type", signal.Type), ("name", signal.Name), ("id", signal.Id), ("success", $"{signal.Success}"))));
        _subscriptions.Add(signalBus.Subscribe<OnTechActionSchedulerErrorSignal>(signal => Send(
            "tech_action_scheduler_error", ("type", signal.Type), ("name", signal.Name), ("error", signal.Error), ("msg", signal.Msg))));
    }

    private void ListenToScenes(SignalBus signalBus)
    {
        _subscriptions.Add(signalBus.Subscribe<OnSceneEnteredSignal>(signal => _techAnalytics.LogEvent(Describe("tech_scene_entered", [("name", signal.Name)]) with
        {
            LongParameters = [new("load_time", signal.LoadTime), new("ram", signal.Ram)],
        })));
        // The rates travel as one text, in the order Fps50, Fps10, Fps1, Fps01, for example "[60,
        // 52, 40, 31]". Without frame data the text is empty, but the event still goes out with
        // its memory and time.
        _subscriptions.Add(signalBus.Subscribe<OnStartSceneLeaveSignal>(signal => _techAnalytics.LogEvent(
            Describe("tech_scene_leaved", [("name", signal.Name), ("fps", signal.FpsData is { } fps ? $"[{fps.Fps50}, {fps.Fps10}, {fps.Fps1}, {fps.Fps01}]" : "")]) with
            {
                LongParameters = [new("ram", signal.Ram), new("time", signal.Time), new("ram_warnings", signal.RamWarnings)],
            })));
    }

    /// <summary>
    /// Each of these events carries the id from its signal. Send serves those with texts only,
    /// SendTimed those that add a duration; the two that have server codes are built in place.
    /// </summary>
    private void ListenToServer(SignalBus signalBus)
    {
        _subscriptions.Add(signalBus.Subscribe<OnTechNakamaAuthStarted>(signal => Send("tech_nakama_auth_started", ("id", signal.Id))));
        _subscriptions.Add(signalBus.Subscribe<OnTechNakamaAuthSuccess>(signal => SendTimed(
            "tech_nakama_auth_success", signal.Time, ("id", signal.Id), ("result", signal.Result))));
        _subscriptions.Add(signalBus.Subscribe<OnTechNakamaAuthFailed>(signal => Send("tech_nakama_auth_failed", ("id", signal.Id), ("message", signal.Message))));
        _subscriptions.Add(signalBus.Subscribe<OnTechNakamaOperationStarted>(signal => Send(
            "tech_nakama_operation_started", ("id", signal.Id), ("name", signal.Name))));
        _subscriptions.Add(signalBus.Subscribe<OnTechNakamaOperationSuccess>(signal => SendTimed(
            "tech_nakama_operation_success", signal.Time, ("id", signal.Id), ("name", signal.Name))));
        // Three numbers go with this event, and SendTimed has room for the time alone.
        _subscriptions.Add(signalBus.Subscribe<OnTechNakamaOperationFailed>(signal => _techAnalytics.LogEvent(new TechEvent
        {
            Name = "tech_nakama_operation_failed",
            StringParameters = [new("id", signal.Id), new("name", signal.Name), new("message", signal.Message)],
            LongParameters = [new("grpc_code", signal.GRPCCode), new("status_code", signal.StatusCode), new("time", signal.Time)],
        })));
        _subscriptions.Add(signalBus.Subscribe<OnTechNakamaReadStorageError>(signal => _techAnalytics.LogEvent(new TechEvent
        {
            Name = "tech_nakama_read_storage_error",
            StringParameters = [new("id", signal.Id), new("collection", signal.Collection), new("key", signal.Key), new("message", signal.Message)],
            LongParameters = [new("grpc_code", signal.GRPCCode), new("status_code", signal.StatusCode)],
        })));
    }

    private void OnSceneLoaded(OnSceneLoadedSignal signal)
    {
        // Other scenes are passed over. StepTime goes on unchanged, as milliseconds, while the
        // first load is multiplied by 1000 to get there.
        if (signal.To == MATCH3_SCENE_NAME)
            SendLoadEvent("match3", signal.StepTime);
    }

    private void OnLevelFinish(OnLevelFinishedSignal signal)
    {
        // A level without frame data sends nothing at all, unlike a scene that is left without it.
        if (signal.FpsData is { } fps)
            _techAnalytics.LogEvent(new TechEvent
            {
                Name = "tech_fps_match3",
                StringParameters = [new("level_id", signal.Report.LevelId)],
                DoubleParameters = [new("final_blast_time", (double)signal.Report.FinalBlastTime)],
                LongParameters = [.. M3TestsTechAnalyticsAssistant.Describe(fps), new("level_hash", signal.LevelHash)],
            });
    }

    private void SendLoadEvent(string name, long milliseconds) => _techAnalytics.LogEvent(M3TestsTechAnalyticsAssistant.DescribeLoad(name, milliseconds));

    private void Send(string name, params (string Key, string Value)[] parameters) => _techAnalytics.LogEvent(Describe(name, parameters));

    /// <summary>
    /// "with" sets the list of numbers as a whole; nothing is lost, since Describe leaves it unset.
    /// </summary>
    private void SendTimed(string name, long milliseconds, params (string Key, string Value)[] parameters) =>
        _techAnalytics.LogEvent(Describe(name, parameters) with { LongParameters = [new("time", milliseconds)] });
}
