/*
 * Gathers a scene's figures in two stretches: play time, focus losses and memory warnings count
 * from OnWake, frames and step time from the moment the load completes. When the next load starts,
 * OnLoadStart packs them into one OnSceneLeavedSignal, stops listening and fires it. If the object
 * is destroyed first, it only stops, without a report.
 */
using System.Globalization;
using Orvat.Framework.Analytics.Impl;
using Orvat.Framework.DevicesPerformance;
using Orvat.Framework.Scenes;

namespace Orvat.Framework.Analytics;

/// <summary>Reports once how the game fared in its scene, when the next scene begins to load.</summary>
public sealed class SceneLeavedSignalSender : FrameworkBehaviour<IScenes>
{
    [Inject] private IScenes _scenes = null!;
    [Inject] private SignalBus _signalBus = null!;

    /// <summary>Missing where levels are played without the rest of the game, and nothing is reported.</summary>
    [Inject(Optional = true)] private IAnalyticsRemoteConfig? _analyticsRemoteConfig = null;

    /// <summary>
    /// Without this service the device is reported as "lowend".
    /// </summary>
    [Inject(Optional = true)] private IDevicesPerformanceTierDeterminant? _devicesPerformance = null;

    /// <summary>
    /// True from the subscriptions in OnWake until the first Stop, so that OnDestroy may call Stop
    /// again, or without any subscription, to no effect.
    /// </summary>
    private bool _isListening;
    private double _startTime;
    private int _unfocusCount;
    private int _memoryWarningCount;
    private string _sceneName = "";
    private int _batteryLevel;
    private int _stepTime;
    private FpsMeasurementObject? _fpsMeasurement;
    private GameTimer? _timer;

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null || _analyticsRemoteConfig?.IsFpsMeasurementEnabled != true)
            return;
        _isListening = true;
        _startTime = GameTime.Scaled.Now;
        _scenes.OnLoadLevelComplete += OnLoadComplete;
        _scenes.OnLoadSceneStart += OnLoadStart;
        ApplicationEvents.LowMemory += OnLowMemory;
        ApplicationEvents.FocusChanged += OnFocusChanged;
    }

    protected override void OnDestroy() => Stop();

    private static int ReadBattery() => (int)MathF.Round(Device.BatteryLevel * 100);

    private void OnLowMemory() => _memoryWarningCount++;

    /// <summary>
    /// Only losing the focus counts; getting it back adds 0.
    /// </summary>
    private void OnFocusChanged(bool hasFocus) => _unfocusCount += hasFocus ? 0 : 1;

    private void OnLoadComplete(ISceneLoadData data)
    {
        // A further completed load would otherwise leave the former measurement and timer running
        // beside the new ones.
        StopMeasuring();
        _sceneName = data.SceneData.SceneName;
        _batteryLevel = ReadBattery();
        // The config can't be null here, as OnWake subscribes only after reading true from it.
        _fpsMeasurement = new FpsMeasurementObject(_analyticsRemoteConfig!);
        _timer = GameTimer.Every(1, () => _stepTime++);
    }

    private void OnLoadStart(ISceneData next)
    {
        // If no load was completed, FpsData is null, the scene's name is empty and the first
        // battery number is 0, as in "0_75".
        var signal = new OnSceneLeavedSignal(
            _fpsMeasurement?.GetFpsData(),
            new DeviceInfo(),
            new SystemDeviceName(),
            _devicesPerformance is { IsHighEnd: true } ? "highend" : "lowend",
            string.Create(CultureInfo.InvariantCulture, $"{_batteryLevel}_{ReadBattery()}"),
            (int)(GC.GetTotalMemory(false) / 1048576),
            _memoryWarningCount,
            (float)(GameTime.Scaled.Now - _startTime),
            _unfocusCount,
            _sceneName,
            _stepTime);
        // Comes before firing, so that a listener who starts another load can't cause a second
        // report.
        Stop();
        if (_signalBus.IsDeclared<OnSceneLeavedSignal>())
            _signalBus.Fire(signal);
    }

    private void Stop()
    {
        if (!_isListening)
            return;
        _isListening = false;
        _scenes.OnLoadLevelComplete -= OnLoadComplete;
        _scenes.OnLoadSceneStart -= OnLoadStart;
        ApplicationEvents.LowMemory -= OnLowMemory;
        ApplicationEvents.FocusChanged -= OnFocusChanged;
        StopMeasuring();
    }

    private void StopMeasuring()
    {
        _fpsMeasurement?.Dispose();
        _timer?.Dispose();
    }
}
