using System.Diagnostics;
using Orvat.Framework.Analytics;
using Orvat.Framework.Analytics.Impl;
using Orvat.Framework.Scenes;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>A scene has come.</summary>
/// <param name="LoadTime">In milliseconds.</param>
/// <param name="Ram">In megabytes, as all here.</param>
public sealed record OnSceneEnteredSignal(string Name, long LoadTime, long Ram);

/// <summary>A scene goes.</summary>
/// <param name="Time">How long the player was there, in milliseconds.</param>
/// <param name="RamWarnings">How often the system lacked memory meanwhile.</param>
public sealed record OnStartSceneLeaveSignal(FpsData? FpsData, string Name, long Time, long Ram, int RamWarnings);

/// <summary>Measures how a scene does on this computer: how long it takes to come, how smoothly it runs, what memory it needs.</summary>
public sealed class SceneTechAnalyticsLogger(IScenes scenesModule, SignalBus signalBus, IAnalyticsRemoteConfig analyticsRemoteConfig) : IInitializable, IDisposable
{
    private const long BYTES_IN_MEGABYTE = 1048576;

    private readonly Stopwatch _sceneEnteredStopwatch = new();
    private readonly Stopwatch _sceneLeavedStopwatch = new();
    private FpsMeasurementObject? _fpsMeasurementObject;
    private int _ramWarnings;

    private static long Ram => GC.GetTotalMemory(false) / BYTES_IN_MEGABYTE;

    public void Initialize()
    {
        scenesModule.OnLoadSceneStart += OnLoadSceneStart;
        scenesModule.OnLoadLevelComplete += OnLoadLevelComplete;
        ApplicationEvents.LowMemory += OnLowMemory;
    }

    public void Dispose()
    {
        scenesModule.OnLoadSceneStart -= OnLoadSceneStart;
        scenesModule.OnLoadLevelComplete -= OnLoadLevelComplete;
        ApplicationEvents.LowMemory -= OnLowMemory;
        _fpsMeasurementObject?.Dispose();
    }

    private void OnLoadSceneStart(ISceneData scene)
    {
        _sceneLeavedStopwatch.Stop();
        if (scenesModule.CurrentSceneData is { } current)
        {
            // Nobody has been in a scene that no load brought.
            if (_fpsMeasurementObject is null)
                return;
            signalBus.Fire(new OnStartSceneLeaveSignal(_fpsMeasurementObject.GetFpsData(), current.SceneName, _sceneLeavedStopwatch.ElapsedMilliseconds, Ram, _ramWarnings));
        }
        _sceneEnteredStopwatch.Restart();
    }

    private void OnLoadLevelComplete(ISceneLoadData scene)
    {
        _sceneEnteredStopwatch.Stop();
        signalBus.Fire(new OnSceneEnteredSignal(scene.SceneData.SceneName, _sceneEnteredStopwatch.ElapsedMilliseconds, Ram));
        _sceneLeavedStopwatch.Restart();
        _ramWarnings = 0;
        _fpsMeasurementObject?.Dispose();
        _fpsMeasurementObject = new FpsMeasurementObject(analyticsRemoteConfig);
    }

    private void OnLowMemory() => _ramWarnings++;
}
