using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.DevicesPerformance;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Welcome;

/// <summary>The player is new, and has agreed to the terms.</summary>
public sealed record OnFirstStartSignal;

public sealed record OnUserAgreementsDialog(string Result, int StepTime);

/// <summary>The player goes in.</summary>
/// <param name="SessionTime">Seconds since the program started.</param>
/// <param name="BatteryLevel">In percent, at first and now.</param>
public sealed record OnPlayButtonClick(
    WindowVisit Visit, bool First, float SessionTime, bool UncompletedLevel, DeviceInfo DeviceInfo, SystemDeviceName SystemDeviceName, string DeviceRating,
    string BatteryLevel);

/// <summary>Tells that the player has left the first screen for the game.</summary>
public sealed class DlgWelcomeAnalyticsComponent : FrameworkBehaviour<SignalBus>
{
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private Lazy<IDevicesPerformanceTierDeterminant> _devicesPerformanceTierDeterminant = null!;

    [Authored] private PlayButton _playButton = null!;

    /// <summary>Counts from the program's first picture on.</summary>
    [Authored] private SceneObject _screen = null!;

    private string _openBatteryLevel = "";

    protected override void OnWake()
    {
        base.OnWake();
        _openBatteryLevel = GetBatteryLevel();
        _playButton.OnGameLoadedEvent += LogDlgWelcome;
    }

    protected override void OnDestroy() => _playButton.OnGameLoadedEvent -= LogDlgWelcome;

    private static string GetBatteryLevel() => Device.BatteryLevel < 0 ? "unknown" : $"{MathF.Round(Device.BatteryLevel * 100)}";

    private void LogDlgWelcome()
    {
        var progress = _saveStateProvider.GameProgressSave;
        var isFirst = !progress.WasDlgWelcomeLoggedFirstTime;
        progress.WasDlgWelcomeLoggedFirstTime = true;
        _signalBus.Fire(new OnPlayButtonClick(
            WindowVisit.Take(_screen), isFirst, (float)GameTime.SinceStart, progress.NeedLogUncompletedLevel, new DeviceInfo(), new SystemDeviceName(),
            _devicesPerformanceTierDeterminant.Value.IsHighEnd ? "highend" : "lowend", $"{_openBatteryLevel}_{GetBatteryLevel()}"));
        progress.NeedLogUncompletedLevel = false;
    }
}
