using Orvat.Analytics.Tech;
using Orvat.DeveVudodad.MegaPinWheelModule;
using Orvat.DeveVudodad.Quests;
using Orvat.Framework.Analytics;
using Orvat.Framework.Assets.Impl;
using Orvat.Framework.Build;
using Orvat.Framework.Platforms;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.M3Segmentation;
using Orvat.HollinOfUsko.Saves;
using Orvat.HollinOfUsko.WinStreak;
using R3;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Lets Firebase know who plays.</summary>
public sealed class TechAnalyticsAssistant(
    ITechAnalytics techAnalytics, IFeatureToggle featureToggle, IGameProgressData gameProgress, ISaveStateProvider saveStateProvider, IUser user,
    AnalyticsAssistant hub, AnalyticsProgress progress, CommonDataProvider commonData, IBuildDescriptionProvider build, SessionIdProvider session, IDeviceId deviceId,
    IMatch3Segmentation segmentation, IWinStreak winStreak, IMegaPinwheel megaPinwheel, SignalBus signalBus, TechnicalTagProvider technicalTag,
    [Inject(Optional = true)] IAssetsManifestProvider? manifests) : IInitializable, IDisposable
{
    private readonly List<IDisposable> _subscriptions = [];

    private IAnalyticsSave Save => saveStateProvider.AnalyticsSave;

    public void Initialize()
    {
        techAnalytics.SetUserId($"{user.UserData.UserId}");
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
}
