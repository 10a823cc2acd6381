/*
 * Carries technical events and user properties to Firebase. LogEvent is the path for each event,
 * the one from Initialize included: it drops what the switch, the configured level or the name
 * mask turns away, then joins the common parameters with the event's own. Common parameters are
 * registered as getters, so their values are those of the moment of sending. User properties and
 * the user id go past these filters.
 */
using System.Text.RegularExpressions;
using Orvat.Analytics.Tech;
using Orvat.Framework.Analytics;
using Orvat.Framework.Platforms;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Tells Firebase how the program itself fares, in as much detail as the configuration wants.</summary>
public sealed class FirebaseAnalyticsService(IFirebase firebase, RemoteConfig config, IDeviceId deviceId, IFirstSessionDataProvider firstSession)
    : ITechAnalytics, IInitializable
{
    private const int PARAMETER_CAPACITY = 100;

    /// <summary>
    /// Built once, at construction, whereas the level is read from the configuration for each
    /// event.
    /// </summary>
    private readonly Regex? _techLogMask = ReadMask(config.TechLogMask);
    private readonly Dictionary<string, Func<object>> _commonParameters = [];

    public bool IsInitialized => true;

    public bool IsAnalyticsLogEnabled { get; set; } = true;

    public string ParameterValue => "value";

    public string? SaveStateSourceFile { get; set; }

    public void Initialize() => LogEvent(new TechEvent
    {
        Name = "ot_firebase_init",
        StringParameters = [new("device_id", deviceId.Value())],
        LongParameters = [new("first", firstSession.IsFirstSession ? 1 : 0)],
    });

    public void LogEvent(TechEvent e)
    {
        // With 2 configured, an event of level 2 passes and one of 3 doesn't. Without a mask the
        // last test compares null with false, which doesn't hold, so no name is turned away.
        if (!IsAnalyticsLogEnabled || (int)e.LogLevel > config.TechLogLevel || _techLogMask?.IsMatch(e.Name) == false)
            return;
        firebase.LogEvent(e.Name,
        [
            .. _commonParameters.Select(parameter => KeyValuePair.Create(parameter.Key, parameter.Value())),
            .. (e.StringParameters ?? []).Select(parameter => KeyValuePair.Create<string, object>(parameter.Key, Cut(parameter.Value))),
            .. (e.DoubleParameters ?? []).Select(parameter => KeyValuePair.Create<string, object>(parameter.Key, parameter.Value)),
            .. (e.LongParameters ?? []).Select(parameter => KeyValuePair.Create<string, object>(parameter.Key, parameter.Value)),
        ]);
        if (config.IsTechDebugLogEnabled)
            DebugLogEvent(e);
    }

    public void SetUserProperty(string name, string property) => firebase.SetUserProperty(name, property);

    /// <summary>
    /// Add throws if the name is already taken, through this overload or the other.
    /// </summary>
    public void SetCommonParameter(string name, Func<string> getter) => _commonParameters.Add(name, getter);

    public void SetCommonParameter(string name, Func<long> getter) => _commonParameters.Add(name, () => getter());

    public void SetUserId(string userId) => firebase.SetUserId(userId);

    private static void DebugLogEvent(TechEvent e) => Log.Info(
        $"{e.Name} {Describe(e.StringParameters)}{Describe(e.DoubleParameters)}{Describe(e.LongParameters)}");

    private static string Describe<T>(KeyValuePair<string, T>[]? parameters) =>
        string.Concat((parameters ?? []).Select(parameter => $"'{parameter.Key}' : '{parameter.Value}', "));

    /// <summary>
    /// Keeps the first 100 characters, and sends a missing text as the word "null".
    /// </summary>
    private static string Cut(string? text) => text is null ? "null" : text.Length > PARAMETER_CAPACITY ? text[..PARAMETER_CAPACITY] : text;

    /// <summary>A server may send one that means nothing: then everything passes.</summary>
    private static Regex? ReadMask(string mask)
    {
        try
        {
            // The pattern may match anywhere in the name unless it is anchored: "fps" lets
            // tech_fps_match3 through.
            return mask.Length > 0 ? new Regex(mask) : null;
        }
        catch (ArgumentException exception)
        {
            Log.Exception(exception);
            return null;
        }
    }
}
