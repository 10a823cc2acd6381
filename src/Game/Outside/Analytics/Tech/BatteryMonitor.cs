/*
 * Measures battery drain as the time that one percent takes, and sends it as a technical event. A
 * loop looks at the battery, waits for Timeout seconds and looks again; a drop in the level ends
 * one stretch and begins the next. A stretch is told only if it began with a drop that the loop
 * saw, and no change of focus or look off the battery came in between. Dispose cancels the wait.
 */
using Orvat.Analytics.Tech;

namespace Orvat.HollinOfUsko.Analytics
{
    public interface IBatteryMonitorRemoteConfig
    {
        /// <summary>Seconds between two looks at the battery; none without.</summary>
        int Timeout { get; }
    }

    /// <summary>Tells how long a percent of the battery lasts while the game is played on it.</summary>
    public sealed class BatteryMonitor(ITechAnalytics techAnalytics, IBatteryMonitorRemoteConfig config) : IInitializable, IDisposable
    {
        private readonly CancellationTokenSource _end = new();
        private int _batteryLevel;
        private double _timeStamp;

        /// <summary>Whether the next percent began while the game wasn't played, or not on the battery.</summary>
        private bool _isStateDirty;

        public void Initialize()
        {
            if (config.Timeout <= 0)
                return;
            ApplicationEvents.FocusChanged += OnChangeApplicationFocus;
            // The level is known now, but not when its percent began, so the first drop only
            // starts the clock.
            Forget();
            BatteryMonitoring().Forget();
        }

        public void Dispose()
        {
            ApplicationEvents.FocusChanged -= OnChangeApplicationFocus;
            _end.Cancel();
        }

        private static int GetBatteryLevel() => (int)MathF.Round(Device.BatteryLevel * 100);

        private void OnChangeApplicationFocus(bool hasFocus) => Forget();

        private async ValueTask BatteryMonitoring()
        {
            while (true)
            {
                Look();
                await Wait.Seconds(config.Timeout, cancellation: _end.Token);
            }
        }

        private void Look()
        {
            if (Device.Battery.Status != BatteryStatus.Discharging)
            {
                Forget();
                return;
            }
            var level = GetBatteryLevel();
            // An unchanged level leaves the stretch running, with its old time stamp.
            if (level >= _batteryLevel)
                return;
            var time = GameTime.Unscaled.Now;
            // A drop from 80 to 78 over 600 gives 300 for a percent. The divisor is at least 1,
            // since a level that hasn't fallen has returned above.
            if (!_isStateDirty)
                Tell((long)((time - _timeStamp) / (_batteryLevel - level)));
            (_isStateDirty, _timeStamp, _batteryLevel) = (false, time, level);
        }

        private void Tell(long speed)
        {
            Log.Info($"Tech discharging speed: {speed}");
            techAnalytics.LogEvent(new TechEvent { Name = "tech_discharging", LongParameters = [new("discharging_speed", speed)] });
        }

        /// <summary>
        /// The time stamp may stay old: it isn't used while the state is dirty, and the next drop
        /// sets it.
        /// </summary>
        private void Forget() => (_isStateDirty, _batteryLevel) = (true, GetBatteryLevel());
    }
}

namespace Orvat.HollinOfUsko.RemoteConfigs
{
    public sealed partial class RemoteConfig : Analytics.IBatteryMonitorRemoteConfig
    {
        int Analytics.IBatteryMonitorRemoteConfig.Timeout => BatteryMonitorTimeout;
    }
}
