/*
 * Gathers level finishes, scene exits and scene loads as lines in memory, and writes them to a
 * text file when the application loses focus. The signal handlers only append, through
 * LogDebugEvent. Initialize must have run before anything reaches the disk, because it subscribes
 * the writer to focus changes.
 */
using System.Globalization;
using System.Text;
using Newtonsoft.Json;
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Writes down what developers of a level or a scene ask for most, each time they turn to another window.</summary>
public sealed class DebugAnalyticsLogger : IInitializable, IDisposable
{
    private const string SCENE_LEAVED_EVENT = "scene_leaved";
    private const string LEVEL_FINISH_EVENT = "level_finish";
    private const string LOADING_SCENE_EVENT = "loading_scene";

    private readonly string _debugEventFile = Path.Combine(OrvatAnalyticsConfig.UsualCachePath, "debug_events.txt");
    /// <summary>
    /// It isn't emptied after a write, so each write holds all lines since the start and may
    /// replace the whole file.
    /// </summary>
    private readonly StringBuilder _debugEventsStringBuilder = new();

    public void Initialize() => ApplicationEvents.FocusChanged += WriteDebugEvents;

    public void Dispose() => ApplicationEvents.FocusChanged -= WriteDebugEvents;

    public void OnLevelFinish(OnLevelFinishedSignal signal) => LogDebugEvent(LEVEL_FINISH_EVENT, signal);

    public void OnSceneLeaved(OnSceneLeavedSignal signal) => LogDebugEvent(SCENE_LEAVED_EVENT, signal);

    public void OnSceneLoaded(OnSceneLoadedSignal signal) => LogDebugEvent(LOADING_SCENE_EVENT, signal);

    /// <summary>
    /// The invariant culture keeps the colons and the calendar of the time alike on all computers.
    /// </summary>
    private void LogDebugEvent(string eventName, object signal) => _debugEventsStringBuilder
        .Append(CultureInfo.InvariantCulture, $"[{Device.Now:yyyy-MM-dd HH:mm:ss}] {eventName}: {JsonConvert.SerializeObject(signal)}\n");

    private void WriteDebugEvents(bool hasFocus)
    {
        // With nothing gathered yet, the file of an earlier run stays as it was.
        if (hasFocus || _debugEventsStringBuilder.Length == 0)
            return;
        Guarded.Run(() =>
        {
            // WriteAllText makes the file but not its folder.
            Directory.CreateDirectory(Path.GetDirectoryName(_debugEventFile)!);
            File.WriteAllText(_debugEventFile, $"{_debugEventsStringBuilder}");
        });
    }
}
