/*
 * Declares the analytics events for sessions, scene changes and cheats, and binds each to the
 * signal it is built from. BindSessionEvents registers functions that run when a signal is fired,
 * so nothing is sent while binding. One signal may have several bindings: a session start yields
 * both SessionStart and SessionStartForced, and a loaded scene yields an event and a log line.
 */
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework.Analytics;
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.Analytics;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <param name="StepTime">After how many seconds the screen goes dark by itself, or -1.</param>
[Event("session_start", Firebase = "session_guid_new step_time tournament_points", FirebaseName = "session_start_ot", Attribution = true)]
public sealed record SessionStart(int StepTime, Guid SessionGuidNew, string TournamentPoints) : EventData;

/// <summary>
/// Carries the same Guid as SessionStart, since both are built from one signal, but is marked as
/// forced.
/// </summary>
[Event("session_start_forced", Firebase = "session_guid_new", Forced = true, Attribution = true)]
public sealed record SessionStartForced(Guid SessionGuidNew) : EventData;

/// <param name="SessionTime">In seconds.</param>
[Event("session_end", Firebase = "session_time session_end_time", Forced = true, Attribution = true)]
public sealed record SessionEnd(int SessionTime, DateTime SessionEndTime) : EventData;

/// <param name="StepTime">In milliseconds.</param>
[Event("loading_scene", Firebase = "from to step_time")]
public sealed record LoadingScene(string From, string To, int StepTime) : EventData;

/// <inheritdoc cref="OnSceneLeavedSignal"/>
[Event("scene_leaved", Firebase = "fps! device_info! system_device_name! battery_level! ram ram_warnings time from! step_time device_rating!")]
public sealed record SceneLeaved(
    string Fps, string DeviceInfo, string SystemDeviceName, [OneOf("lowend", "highend")] string DeviceRating, int StepTime, string From, int Ram, int RamWarnings,
    float Time, int Skip, string BatteryLevel) : EventData;

[Event("cheats_enabled", Firebase = "")]
public sealed record CheatsEnabled : EventData;

public static class SessionEvents
{
    /// <summary>
    /// Sent as the step time of each SessionStart, where -1 means that the screen doesn't go dark
    /// by itself.
    /// </summary>
    private const int NeverSleeps = -1;

    public static void BindSessionEvents(this Container container)
    {
        // Guid.Parse throws on text that is no Guid, so the signal must carry a well-formed one.
        container.BindEvent<OnSessionStartSignal, ILiveOpsActionLauncher>((signal, launcher) => new SessionStart(
            NeverSleeps, Guid.Parse(signal.SessionGuid), launcher.GetAnalyticsTournamentsPointsJson()));
        container.BindEvent<OnSessionStartSignal>(signal => new SessionStartForced(Guid.Parse(signal.SessionGuid)));
        container.BindEvent<OnSessionEndSignal>(signal => new SessionEnd(signal.SessionTime, signal.SessionEndTime));
        // An int holds about 24.8 days of milliseconds, so the cast from long loses nothing for
        // shorter waits.
        container.BindEvent<OnSceneLoadedSignal>(signal => new LoadingScene(signal.From, signal.To, (int)signal.StepTime));
        container.BindSignal<OnSceneLoadedSignal>(signal => Log.Info(signal.ToString()));
        // Without frame data no event is built, as ToAnalyticsValue has nothing to work on.
        container.BindEvent<OnSceneLeavedSignal>(signal => signal.FpsData is null ? null : new SceneLeaved(
            signal.FpsData.ToAnalyticsValue(), $"{signal.DeviceInfo}", $"{signal.SystemDeviceName}", signal.DeviceRating, signal.StepTime, signal.From, signal.Ram,
            signal.RamWarnings, signal.Time, signal.Skip, signal.BatteryLevel));
        container.BindEvent<OnCheatsEnabledSignal>(_ => new CheatsEnabled());
    }
}
