namespace Orvat.Framework.AppTime.Impl;

/// <summary>
/// Sets itself at the start by a time server or, without one, by the moment saved last. From then on it measures how long the machine runs,
/// and believes the device's clock only while that agrees.
/// </summary>
public sealed class AppTimeModule(IAppTimeSavesPart saved, IAppTimeConfig config) : IAppTimeModule, IInitializable
{
    private static readonly DateTime _undefinedDatetime = DateTime.MinValue;

    private readonly NetworkTimeFinder _networkTimeFinder = new(config);

    /// <summary>Told with the time whenever the clock is set.</summary>
    public event Action<DateTime>? OnTimeInited;

    public bool IsTimeInited { get; private set; }

    public void Initialize() => InitTime();

    /// <summary>Sets the clock, also when it was set before.</summary>
    public void InitTime()
    {
        if (Device.Reachability == NetworkReachability.None)
            SetTime(FindLocalTime());
        else
            RequestNetworkTime(time => SetTime(time == _undefinedDatetime ? FindLocalTime() : time));
    }

    public DateTime GetDateTime() => IsTimeInited ? FindLocalTime() : _undefinedDatetime;

    /// <summary>Gives the lowest date of all when no server answers.</summary>
    public void RequestNetworkTime(Action<DateTime> callback)
    {
        Request().Forget();

        async Task Request() => callback(await _networkTimeFinder.GetNetworkTimeAsync());
    }

    /// <summary>
    /// The device's time if it is as far from the saved moment as the time that passed, else that moment and that time. Once the machine was
    /// started anew nobody knows how much time passed, and an honest player must not wait.
    /// </summary>
    public DateTime FindLocalTime()
    {
        var now = Device.UtcNow;
        if (saved.MachineStart.Length == 0 || saved.MachineStart != Device.StartId)
            return now;
        var anchor = DateTime.SpecifyKind(saved.LastKnownDateTime, DateTimeKind.Utc);
        var time = anchor + Device.Uptime - TimeSpan.FromMilliseconds(saved.LastKnownUptime);
        return (now - time).Duration().TotalMilliseconds > config.TimeErrorToleranceMs ? time : now;
    }

    private void SetTime(DateTime time)
    {
        IsTimeInited = true;
        saved.LastKnownDateTime = time;
        saved.LastKnownUptime = (long)Device.Uptime.TotalMilliseconds;
        saved.MachineStart = Device.StartId;
        OnTimeInited?.Invoke(time);
    }
}
