/*
 * Writes its authored frame rate into the shared settings, applies it to the device and fires the
 * save signal. The signal comes last because SettingsInstaller stores what the settings hold when
 * its handler runs.
 */
using Orvat.Framework;
using Orvat.Framework.Settings;
using Orvat.HollinOfUsko.Settings.Data;

namespace Orvat.HollinOfUsko.Settings;

/// <summary>Imposes the frame rate of its scene, which then stays the player's.</summary>
public sealed class SettingsTargetFrameRateSetter : FrameworkBehaviour<SettingsData>
{
    [Inject] private SettingsData _settings = null!;
    [Inject] private SignalBus _signalBus = null!;

    [Authored] private int _targetFrameRate = 60;

    protected override void OnStart()
    {
        _settings.Engine.TargetFrameRate = _targetFrameRate;
        Device.TargetFrameRate = _targetFrameRate;
        _signalBus.Fire(new SaveSettingsSignal());
    }
}
