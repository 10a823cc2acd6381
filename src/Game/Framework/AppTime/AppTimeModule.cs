namespace Orvat.Framework.AppTime.Impl;

/// <summary>
/// Sets itself once by a time server or, without one, by the moment saved last. From then on it counts the seconds that the game runs,
/// and believes the device's clock only while that agrees with the count.
/// </summary>
public sealed class AppTimeModule : IAppTimeModule, IInitializable, IDisposable
{
    private static readonly DateTime _undefinedDatetime = DateTime.MinValue;

    private readonly IAppTimeSavesPart _appTimeSavesPart;
    private readonly IAppTimeConfig _appTimeConfig;
    private readonly NetworkTimeFinder _networkTimeFinder;
    private readonly GameTimer _localTimer;
    private DateTime _datetimeAtInit;
    private long _appLocalLifetimeAtInitInMs;
    private long? _appLifetimeAtFocusLost;
    private long _systemLifetimeAtFocusLost;
    private long _localAppLifetimeInSec;
    private long _uptimeAtStart = SystemUptime;
    private Action<DateTime>? _onTimeInited;

    public AppTimeModule(IAppTimeSavesPart appTimeSavesPart, IAppTimeConfig appTimeConfig)
    {
        _appTimeSavesPart = appTimeSavesPart;
        _appTimeConfig = appTimeConfig;
        _networkTimeFinder = new NetworkTimeFinder(appTimeConfig);
        _localTimer = GameTimer.Every(1, () => _localAppLifetimeInSec++);
        ApplicationEvents.FocusChanged += ApplicationFocusChangedHandler;
    }

    public event Action<DateTime>? OnTimeInited;

    public bool IsTimeInited { get; private set; }

    public long LocalAppLifetimeInMs => _localAppLifetimeInSec * 1000;

    private static long SystemUptime => (long)Device.Uptime.TotalMilliseconds;

    private long SystemUptimeByAppLifetime => _uptimeAtStart + LocalAppLifetimeInMs;

    public void Initialize() => InitTime();

    /// <summary>Sets the clock, also when it was set before.</summary>
    public void InitTime()
    {
        _onTimeInited = SetTime;
        _uptimeAtStart = SystemUptime - LocalAppLifetimeInMs;
        if (Device.Reachability == NetworkReachability.None)
            RequestLocalTime(CompleteInit);
        else
            RequestNetworkTime(OnNetworkTimeInited);
    }

    public DateTime GetDateTime() => IsTimeInited
        ? CalculateFixedDateTime(LocalAppLifetimeInMs - _appLocalLifetimeAtInitInMs, _datetimeAtInit)
        : _undefinedDatetime;

    public void RequestSystemUptime(Action<long> callback) => callback(SystemUptime);

    /// <summary>Gives the lowest date of all when no server answers.</summary>
    public void RequestNetworkTime(Action<DateTime> callback)
    {
        Request().Forget();

        async Task Request() => callback(await _networkTimeFinder.GetNetworkTimeAsync());
    }

    /// <summary>Gives the time that passed since the moment saved last, added to it.</summary>
    public void RequestLocalTime(Action<DateTime> callback)
    {
        var lastUptime = _appTimeSavesPart.LastKnownUptime;
        var uptimeDiff = lastUptime < 1 ? 0 : SystemUptimeByAppLifetime - lastUptime;
        callback(CalculateFixedDateTime(uptimeDiff, DateTime.SpecifyKind(_appTimeSavesPart.LastKnownDateTime, DateTimeKind.Utc)));
    }

    public void Dispose()
    {
        _onTimeInited = null;
        Save();
        _localTimer.Dispose();
        ApplicationEvents.FocusChanged -= ApplicationFocusChangedHandler;
    }

    private void OnNetworkTimeInited(DateTime time)
    {
        if (time == _undefinedDatetime)
            RequestLocalTime(CompleteInit);
        else
            CompleteInit(time);
    }

    private void CompleteInit(DateTime time)
    {
        var onTimeInited = _onTimeInited;
        _onTimeInited = null;
        onTimeInited?.Invoke(time);
    }

    private void SetTime(DateTime time)
    {
        IsTimeInited = true;
        _datetimeAtInit = time;
        _appLocalLifetimeAtInitInMs = LocalAppLifetimeInMs;
        Save();
        OnTimeInited?.Invoke(time);
    }

    /// <summary>A clock that was never set must not replace the moment that was saved before.</summary>
    private void Save()
    {
        if (!IsTimeInited)
            return;
        _appTimeSavesPart.LastKnownUptime = SystemUptimeByAppLifetime;
        _appTimeSavesPart.LastKnownDateTime = GetDateTime();
    }

    /// <summary>The device's time if it is as far from the anchor as the time that passed, else the anchor and that time.</summary>
    private DateTime CalculateFixedDateTime(long uptimeDiff, DateTime anchor)
    {
        uptimeDiff = Math.Max(uptimeDiff, 0);
        var now = Device.UtcNow;
        var elapsed = (long)(now - anchor).Duration().TotalMilliseconds;
        return elapsed > uptimeDiff + _appTimeConfig.TimeErrorToleranceMs ? anchor.AddMilliseconds(uptimeDiff) : now;
    }

    /// <summary>Counts the time without focus by the device, because the frames may have stood still.</summary>
    private void ApplicationFocusChangedHandler(bool isFocused)
    {
        if (!isFocused)
        {
            _systemLifetimeAtFocusLost = SystemUptime;
            _appLifetimeAtFocusLost = _localAppLifetimeInSec;
        }
        else if (_appLifetimeAtFocusLost is { } lifetime)
        {
            _localAppLifetimeInSec = lifetime + (SystemUptime - _systemLifetimeAtFocusLost) / 1000;
            _appLifetimeAtFocusLost = null;
        }
    }
}
