using Orvat.Analytics.Tech;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.MegaPinWheelModule;
using Orvat.DeveVudodad.Nakama.Impl;
using Orvat.DeveVudodad.Quests;
using Orvat.Framework.Analytics;
using Orvat.Framework.Assets.Impl;
using Orvat.Framework.Build;
using Orvat.Framework.Loader;
using Orvat.Framework.Platforms;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.M3Segmentation;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.Saves;
using Orvat.HollinOfUsko.WinStreak;
using R3;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Lets Firebase know who plays, and tells it how long the game loads and how events begin and end.</summary>
public sealed class TechAnalyticsAssistant(
    ITechAnalytics techAnalytics, IFeatureToggle featureToggle, IGameProgressData gameProgress, ISaveStateProvider saveStateProvider, IUser user,
    AnalyticsAssistant hub, AnalyticsProgress progress, CommonDataProvider commonData, IBuildDescriptionProvider build, SessionIdProvider session, IDeviceId deviceId,
    IMatch3Segmentation segmentation, IWinStreak winStreak, IMegaPinwheel megaPinwheel, SignalBus signalBus, TechnicalTagProvider technicalTag,
    [Inject(Optional = true)] IAssetsManifestProvider? manifests) : IInitializable, IDisposable
{
    private const string MATCH3_SCENE_NAME = "field";

    private readonly List<IDisposable> _subscriptions = [];

    private IAnalyticsSave Save => saveStateProvider.AnalyticsSave;

    public void Initialize()
    {
        techAnalytics.SetUserId($"{user.UserData.UserId}");
        techAnalytics.SetCommonParameter("event_guid", () => $"{Guid.NewGuid()}");
        SetProperties();
        Listen();
    }

    public void Dispose()
    {
        _subscriptions.ForEach(subscription => subscription.Dispose());
        hub.OnTweaksHashChanged -= UpdateTweaksHashProperty;
        segmentation.OnSegmentChanged -= UpdateM3SegmentProperty;
    }

    private void SetProperties()
    {
        foreach (var (name, value) in new Dictionary<string, string>
        {
            ["ab_cohort"] = featureToggle.GetAbCohort(),
            ["device_id"] = deviceId.Value(),
            ["build_type"] = $"{build.RemoteEnvironment}:{build.GetBuildNumberString()}",
            ["tech_session_id"] = $"{session.SessionId}",
            ["first_version"] = saveStateProvider.GetSave().FirstGameVersion,
            ["cohort"] = Save.InstallationTime,
            ["version"] = Device.ApplicationVersion,
            ["version_fix"] = manifests?.GetManifestHash() ?? "",
            ["save_guid"] = Save.SaveGuid,
            ["remote_config_hash"] = Save.CurrentRemoteConfigHash,
            ["session_guid"] = Save.CurrentSessionGuid,
            ["feature_tags"] = featureToggle.GetAnalyticsData(),
            ["technical_tag"] = technicalTag.TechnicalTag,
        })
            techAnalytics.SetUserProperty(name, value);
        Log.Info($"#TechAnalyticsAssistant#SetUserProperty technical_tag: \"{technicalTag.TechnicalTag}\"");
        UpdateTweaksHashProperty();
        UpdateM3SegmentProperty(segmentation.GetCurrentSegment());
    }

    private void Listen()
    {
        hub.OnTweaksHashChanged += UpdateTweaksHashProperty;
        segmentation.OnSegmentChanged += UpdateM3SegmentProperty;
        _subscriptions.Add(winStreak.CurrentWinStreakStage.Subscribe(_ => UpdateWinStreakProperties()));
        _subscriptions.Add(Observable.EveryValueChanged(megaPinwheel, orb => orb.IsMegaPinwheelEnabled).Subscribe(_ => UpdateWinStreakProperties()));
        _subscriptions.Add(gameProgress.PassedLevels.Subscribe(SetUserProgress));
        _subscriptions.Add(signalBus.Subscribe<OnSessionStartSignal>(signal => techAnalytics.SetUserProperty("session_guid", signal.SessionGuid)));
        _subscriptions.Add(signalBus.Subscribe<OnLoadCompleteSignal>(signal => SendLoadEvent("first", (long)signal.LoadingTime * 1000)));
        _subscriptions.Add(signalBus.Subscribe<OnSceneLoadedSignal>(OnSceneLoaded));
        _subscriptions.Add(signalBus.Subscribe<OnLevelFinishedSignal>(OnLevelFinish));
        _subscriptions.Add(signalBus.Subscribe<OnCollectPerformanceData>(signal => techAnalytics.LogEvent(M3TestsTechAnalyticsAssistant.Describe(signal))));
        _subscriptions.Add(signalBus.Subscribe<OnTechActionStartSignal>(signal => Send(
            "tech_action_start", ("type", signal.Type), ("name", signal.Name), ("id", signal.Id), ("action_state", $"{signal.ActionState}"), ("failed", $"{signal.Failed}"))));
        _subscriptions.Add(signalBus.Subscribe<OnTechActionFinishSignal>(signal => Send(
            "tech_action_finish", ("type", signal.Type), ("name", signal.Name), ("id", signal.Id), ("success", $"{signal.Success}"))));
        _subscriptions.Add(signalBus.Subscribe<OnTechActionSchedulerErrorSignal>(signal => Send(
            "tech_action_scheduler_error", ("type", signal.Type), ("name", signal.Name), ("error", signal.Error), ("msg", signal.Msg))));
        ListenToScenes();
        ListenToServer();
    }

    private void ListenToScenes()
    {
        _subscriptions.Add(signalBus.Subscribe<OnSceneEnteredSignal>(signal => techAnalytics.LogEvent(Describe("tech_scene_entered", [("name", signal.Name)]) with
        {
            LongParameters = [new("load_time", signal.LoadTime), new("ram", signal.Ram)],
        })));
        _subscriptions.Add(signalBus.Subscribe<OnStartSceneLeaveSignal>(signal => techAnalytics.LogEvent(
            Describe("tech_scene_leaved", [("name", signal.Name), ("fps", signal.FpsData is { } fps ? $"[{fps.Fps50}, {fps.Fps10}, {fps.Fps1}, {fps.Fps01}]" : "")]) with
            {
                LongParameters = [new("ram", signal.Ram), new("time", signal.Time), new("ram_warnings", signal.RamWarnings)],
            })));
    }

    private void ListenToServer()
    {
        _subscriptions.Add(signalBus.Subscribe<OnTechNakamaAuthStarted>(signal => Send("tech_nakama_auth_started", ("id", signal.Id))));
        _subscriptions.Add(signalBus.Subscribe<OnTechNakamaAuthSuccess>(signal => SendTimed(
            "tech_nakama_auth_success", signal.Time, ("id", signal.Id), ("result", signal.Result))));
        _subscriptions.Add(signalBus.Subscribe<OnTechNakamaAuthFailed>(signal => Send("tech_nakama_auth_failed", ("id", signal.Id), ("message", signal.Message))));
        _subscriptions.Add(signalBus.Subscribe<OnTechNakamaOperationStarted>(signal => Send(
            "tech_nakama_operation_started", ("id", signal.Id), ("name", signal.Name))));
        _subscriptions.Add(signalBus.Subscribe<OnTechNakamaOperationSuccess>(signal => SendTimed(
            "tech_nakama_operation_success", signal.Time, ("id", signal.Id), ("name", signal.Name))));
        _subscriptions.Add(signalBus.Subscribe<OnTechNakamaOperationFailed>(signal => techAnalytics.LogEvent(new TechEvent
        {
            Name = "tech_nakama_operation_failed",
            StringParameters = [new("id", signal.Id), new("name", signal.Name), new("message", signal.Message)],
            LongParameters = [new("grpc_code", signal.GRPCCode), new("status_code", signal.StatusCode), new("time", signal.Time)],
        })));
        _subscriptions.Add(signalBus.Subscribe<OnTechNakamaReadStorageError>(signal => techAnalytics.LogEvent(new TechEvent
        {
            Name = "tech_nakama_read_storage_error",
            StringParameters = [new("id", signal.Id), new("collection", signal.Collection), new("key", signal.Key), new("message", signal.Message)],
            LongParameters = [new("grpc_code", signal.GRPCCode), new("status_code", signal.StatusCode)],
        })));
    }

    private void SetUserProgress(int levels)
    {
        techAnalytics.SetUserProperty("levels_passed", $"{levels}");
        techAnalytics.SetUserProperty("chapter", progress.Chapter);
    }

    private void UpdateTweaksHashProperty() => techAnalytics.SetUserProperty("game_tweaks_hash", commonData.Tweaks.GetHash());

    private void UpdateM3SegmentProperty(string segment) => techAnalytics.SetUserProperty("m3_segment", segment);

    private void UpdateWinStreakProperties()
    {
        var (stage, isSuperColorOrb) = winStreak.GetWinStreakAnalyticsData();
        techAnalytics.SetUserProperty("win_streak_level", stage);
        techAnalytics.SetUserProperty("is_super_color_orb", isSuperColorOrb);
    }

    private void OnSceneLoaded(OnSceneLoadedSignal signal)
    {
        if (signal.To == MATCH3_SCENE_NAME)
            SendLoadEvent("match3", signal.StepTime);
    }

    private void OnLevelFinish(OnLevelFinishedSignal signal)
    {
        if (signal.FpsData is { } fps)
            techAnalytics.LogEvent(new TechEvent
            {
                Name = "tech_fps_match3",
                StringParameters = [new("level_id", signal.Report.LevelId)],
                DoubleParameters = [new("final_blast_time", (double)signal.Report.FinalBlastTime)],
                LongParameters = [.. M3TestsTechAnalyticsAssistant.Describe(fps), new("level_hash", signal.LevelHash)],
            });
    }

    private void SendLoadEvent(string name, long milliseconds) => techAnalytics.LogEvent(M3TestsTechAnalyticsAssistant.DescribeLoad(name, milliseconds));

    private void Send(string name, params (string Key, string Value)[] parameters) => techAnalytics.LogEvent(Describe(name, parameters));

    private void SendTimed(string name, long milliseconds, params (string Key, string Value)[] parameters) =>
        techAnalytics.LogEvent(Describe(name, parameters) with { LongParameters = [new("time", milliseconds)] });

    private static TechEvent Describe(string name, (string Key, string Value)[] parameters) => new()
    {
        Name = name,
        StringParameters = [.. parameters.Select(parameter => KeyValuePair.Create(parameter.Key, parameter.Value))],
    };
}
