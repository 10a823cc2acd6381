/*
 * Assembles the record that goes with every event from the save, tokens, build, device and live
 * features. The hub reads Tweaks, hashes it and hands the hash to GetCommonData, which refreshes
 * the saved progress and then fills a new CommonData. Each call also uses up one event number in
 * the save.
 */
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Analytics;
using Orvat.Framework.Assets.Impl;
using Orvat.Framework.Build;
using Orvat.Framework.Platforms;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.M3Segmentation;
using Orvat.HollinOfUsko.Saves;
using Orvat.HollinOfUsko.WinStreak;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Gathers what every event tells, and numbers the events.</summary>
public sealed class CommonDataProvider(
    ISaveStateProvider saveStateProvider, AnalyticsProgress progress, IUser user, IDeviceId deviceId, ITokens tokens, IFeatureToggle featureToggle,
    IMatch3Segmentation segmentation, IWinStreak winStreak, IBattlePassAnalyticsDataProvider battlePass, ILiveOpsActionLauncher launcher,
    IBuildDescriptionProvider build, SessionIdProvider session, ICountryChecker country, IGameTimeChecker time,
    [Inject(Optional = true)] IAssetsManifestProvider? manifests)
{
    private const string PLATFORM = "google play";
    private const string INFINITY_LIVES = "inf";
    private const string UNKNOWN_COUNTRY = "unknown";

    /// <summary>
    /// Put together anew at each read, so the hub reads it once per event and takes the hash and
    /// the logged values from the same copy.
    /// </summary>
    public Tweaks Tweaks => new(battlePass.GoldenPass, battlePass.BpProgress, launcher.GetActionsAnalytics(" "));

    /// <summary>
    /// Call it once per event: with LastEventId at 41 the record gets Id 41 and the save then holds
    /// 42. The hub copies the record for events it sends along, which get an EventGuid of their own
    /// but share the Id.
    /// </summary>
    public CommonData GetCommonData(string tweaksHash)
    {
        // Has to come before the record is built: LevelPassed and Chapter are read back from the
        // save and would otherwise be as old as the last Keep.
        progress.Keep();
        var save = saveStateProvider.GetSave();
        var analytics = saveStateProvider.AnalyticsSave;
        var streak = winStreak.GetWinStreakAnalyticsData();
        return new CommonData(
            DeviceType: Device.Model,
            Device: deviceId.Value(),
            Id: analytics.LastEventId++,
            Cohort: AnalyticsUtils.TryParseDateTime(analytics.InstallationTime, out var installed) ? installed : Device.Now.LocalDateTime,
            Version: Device.ApplicationVersion,
            VersionFix: manifests?.GetManifestHash() ?? "",
            PLATFORM,
            SaveGuid: ToGuid(analytics.SaveGuid),
            UserGuid: user.UserData.UserId,
            OsVersion: Environment.OSVersion.VersionString,
            EventGuid: Guid.NewGuid(),
            EventTime: DateTime.SpecifyKind(Device.Now.DateTime, DateTimeKind.Local),
            analytics.LevelPassed,
            analytics.Chapter,
            AbCohort: featureToggle.GetAbCohort(),
            Lives: GetAmount(TokenId.LivesUnlimited) >= 1 ? INFINITY_LIVES : $"{GetAmount(TokenId.Life)}",
            TotalHard: GetAmount(TokenId.Crystal),
            UserPayments: (float)saveStateProvider.InAppSave.VerifiedPaymentsInDollars,
            FirstVersion: save.FirstGameVersion,
            Country: country.CountryCode.Length > 0 ? country.CountryCode : UNKNOWN_COUNTRY,
            TotalSession: analytics.SessionsCount,
            BuildType: $"{build.RemoteEnvironment}:{build.GetBuildNumberString()}",
            PayerCohort: saveStateProvider.LiveOpsActionsSave.UserCohort,
            FeatureTags: featureToggle.GetAnalyticsData(),
            TotalPlaySeconds: time.TotalSecondsTime,
            SessionGuid: $"{ToGuid(analytics.CurrentSessionGuid)}",
            RemoteConfigHash: analytics.CurrentRemoteConfigHash,
            tweaksHash,
            M3Segment: segmentation.GetCurrentSegment(),
            TechSessionId: session.SessionId,
            IsSuperColorOrb: streak.IsActive,
            WinStreakLevel: streak.Stage);
    }

    /// <summary>
    /// A token that isn't found gives -1, which tells it from an amount of 0. For unlimited lives
    /// -1 fails the test for at least 1, so the plain number of lives is told.
    /// </summary>
    private int GetAmount(TokenId token) => tokens.GetTokenById((int)token)?.Amount.CurrentValue ?? -1;

    /// <summary>
    /// Text that can't be parsed becomes Guid.Empty instead of an exception, which would cost the
    /// whole event.
    /// </summary>
    private static Guid ToGuid(string text) => Guid.TryParse(text, out var guid) ? guid : Guid.Empty;
}
