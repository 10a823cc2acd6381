/*
 * Sends the user id and a set of user properties once, in Initialize, gathered from the save, the
 * build, the session and the feature toggles. Nothing here listens for changes, so a value that
 * changes later isn't sent again. Properties that move during play, such as the session guid and
 * the tweaks hash, are left to PlayerPropertiesUpdater.
 */
using Orvat.Analytics.Tech;
using Orvat.Framework.Assets.Impl;
using Orvat.Framework.Build;
using Orvat.Framework.Platforms;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Lets Firebase know who plays, and which game. That stays so as long as the program runs.</summary>
public sealed class TechAnalyticsAssistant(
    ITechAnalytics techAnalytics, IFeatureToggle featureToggle, ISaveStateProvider saveStateProvider, IUser user, IBuildDescriptionProvider build,
    SessionIdProvider session, IDeviceId deviceId, TechnicalTagProvider technicalTag, [Inject(Optional = true)] IAssetsManifestProvider? manifests) : IInitializable
{
    public void Initialize()
    {
        var save = saveStateProvider.AnalyticsSave;
        techAnalytics.SetUserId($"{user.UserData.UserId}");
        // An index initializer lets a repeated key silently replace the earlier value, so each
        // name must be used once. The cohort is the installation time as saved, and version_fix is
        // empty where no manifest provider is bound.
        foreach (var (name, value) in new Dictionary<string, string>
        {
            ["ab_cohort"] = featureToggle.GetAbCohort(),
            ["device_id"] = deviceId.Value(),
            ["build_type"] = $"{build.RemoteEnvironment}:{build.GetBuildNumberString()}",
            ["tech_session_id"] = $"{session.SessionId}",
            ["first_version"] = saveStateProvider.GetSave().FirstGameVersion,
            ["cohort"] = save.InstallationTime,
            ["version"] = Device.ApplicationVersion,
            ["version_fix"] = manifests?.GetManifestHash() ?? "",
            ["save_guid"] = save.SaveGuid,
            ["remote_config_hash"] = save.CurrentRemoteConfigHash,
            ["feature_tags"] = featureToggle.GetAnalyticsData(),
            ["technical_tag"] = technicalTag.TechnicalTag,
        })
            techAnalytics.SetUserProperty(name, value);
        Log.Info($"#TechAnalyticsAssistant#SetUserProperty technical_tag: \"{technicalTag.TechnicalTag}\"");
    }
}
