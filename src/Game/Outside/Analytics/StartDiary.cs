using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Orvat.Analytics;
using Orvat.Framework.Analytics;
using Orvat.Framework.Platforms;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>
/// Notes what a start tells as it comes, with as much about the player as is known by then. A start that ends well tells all of it itself; what one
/// that broke off had to say is told by the next.
/// </summary>
public sealed class StartDiary(Statistics statistics, Container services, ISaveStateProvider saveStateProvider, IUser user, IDeviceId deviceId)
{
    private const string PLATFORM = "google play";

    /// <summary>A game that never starts any more needn't say so for ever.</summary>
    private const int MostLines = 200;

    private readonly string[] _earlier = ReadEarlier();

    private static string FilePath => Path.Combine(OrvatAnalyticsConfig.UsualCachePath, "broken-start");

    public void Note(EventReading reading)
    {
        if (!statistics.IsAllowed)
            return;
        try
        {
            if (reading(services) is not { } data)
                return;
            Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
            File.AppendAllText(FilePath, OpenApiAnalyticsAssistant.GetRecord(GetCommonData(), data).ToString(Formatting.None) + "\n");
        }
        catch (Exception exception)
        {
            // Some events speak of what only a running game has.
            Log.Info($"#Analytics# Not noted during the start: {exception.Message}");
        }
    }

    /// <summary>The start has ended well.</summary>
    public void Close(IOrvatAnalyticsService collector)
    {
        foreach (var line in _earlier.TakeLast(MostLines))
            Guarded.Run(() => collector.LogEvent(JObject.Parse(line), default, force: false));
        if (File.Exists(FilePath))
            Guarded.Run(() => File.Delete(FilePath));
    }

    private static string[] ReadEarlier()
    {
        try
        {
            return File.Exists(FilePath) ? File.ReadAllLines(FilePath) : [];
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return [];
        }
    }

    private CommonData GetCommonData()
    {
        var save = saveStateProvider.GetSave();
        var analytics = saveStateProvider.AnalyticsSave;
        return new CommonData(
            Device.Model, deviceId.Value(), analytics.LastEventId, AnalyticsUtils.TryParseDateTime(analytics.InstallationTime, out var installed) ? installed : Device.Now.LocalDateTime,
            Device.ApplicationVersion, VersionFix: "", PLATFORM, AnalyticsUtils.ToGuid(analytics.SaveGuid), user.UserData.UserId, Environment.OSVersion.VersionString,
            Guid.NewGuid(), DateTime.SpecifyKind(Device.Now.DateTime, DateTimeKind.Local), analytics.LevelPassed, Chapter: "", AbCohort: "", Lives: "", TotalHard: 0,
            (float)saveStateProvider.InAppSave.VerifiedPaymentsInDollars, save.FirstGameVersion, Country: "unknown", analytics.SessionsCount, BuildType: "",
            saveStateProvider.LiveOpsActionsSave.UserCohort, FeatureTags: "", TotalPlaySeconds: 0, analytics.CurrentSessionGuid, analytics.CurrentRemoteConfigHash,
            GameTweaksHash: "", M3Segment: "", TechSessionId: Guid.Empty, IsSuperColorOrb: "", WinStreakLevel: "");
    }
}
