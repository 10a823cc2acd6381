using Orvat.HollinOfUsko.GameClock;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>
/// Ties the time to that of the server, and measures on from there. Once it did, it never goes back: a server that says an earlier time later only makes it wait.
/// </summary>
public sealed class ServerClock(INakamaModule nakamaModule, IServerReach serverReach) : IClock, IInitializable, IDisposable
{
    private const string Tag = "#ServerClock# - ";

    private static readonly TimeSpan MIN_SYNC_INTERVAL = TimeSpan.FromSeconds(60);
    private static readonly TimeSpan FIRST_RETRY_DELAY = TimeSpan.FromSeconds(2);
    private static readonly TimeSpan MAX_RETRY_DELAY = TimeSpan.FromSeconds(60);

    private CancellationTokenSource? _cts;
    private DateTime _anchorUtc;
    private TimeSpan _anchorElapsed;
    private DateTime _lastIssuedUtc;
    private bool _isRequestInProgress;

    public DateTime UtcNow
    {
        get
        {
            if (!IsSynchronized)
                return Device.UtcNow + DebugOffset;
            var time = _anchorUtc + (Device.Uptime - _anchorElapsed) + DebugOffset;
            return _lastIssuedUtc = time > _lastIssuedUtc ? time : _lastIssuedUtc;
        }
    }

    public bool IsSynchronized { get; private set; }

    public bool IsSyncPending => !IsSynchronized;

    public TimeSpan DebugOffset { get; private set; }

    public void Initialize()
    {
        if (_cts is not null)
            return;
        _cts = new CancellationTokenSource();
        ApplicationEvents.FocusChanged += OnApplicationFocus;
        serverReach.OnInternetStatusRestored += OnInternetStatusRestored;
        Log.Info($"{Tag}Starting synchronization with the server time.");
        SyncUntilSuccessAsync(_cts.Token).Forget();
    }

    public void Dispose()
    {
        ApplicationEvents.FocusChanged -= OnApplicationFocus;
        serverReach.OnInternetStatusRestored -= OnInternetStatusRestored;
        _cts?.Cancel();
    }

    public void ShiftForDebug(TimeSpan delta) => SetDebugOffset(DebugOffset + delta);

    public void ResetDebugShift() => SetDebugOffset(TimeSpan.Zero);

    private void SetDebugOffset(TimeSpan offset)
    {
        DebugOffset = offset;
        _lastIssuedUtc = DateTime.MinValue;
        Log.Warning($"{Tag}Clock shifted by cheat: {offset} in total.");
    }

    private async ValueTask SyncUntilSuccessAsync(CancellationToken cancellation)
    {
        for (var (delay, attempt) = (FIRST_RETRY_DELAY, 1); !IsSynchronized; attempt++)
        {
            await Wait.Until(() => nakamaModule.IsAuthenticated, cancellation);
            if (await TrySyncAsync(cancellation))
                return;
            Log.Info($"{Tag}Attempt {attempt} to reach the server failed, next one in {delay.TotalSeconds:F0} s. Until it succeeds the clock shows the device time.");
            await Wait.Seconds((float)delay.TotalSeconds, GameTime.Unscaled, cancellation);
            delay = delay * 2 < MAX_RETRY_DELAY ? delay * 2 : MAX_RETRY_DELAY;
        }
    }

    private async Task<bool> TrySyncAsync(CancellationToken cancellation)
    {
        if (_isRequestInProgress)
            return false;
        _isRequestInProgress = true;
        try
        {
            var start = Device.Uptime;
            var answer = await nakamaModule.ClientApi.GetServerCurrentTimeAsync(cancellation);
            if (answer.Failure)
            {
                Log.Warning($"{Tag}The server refused to tell the time: {answer.Message}");
                return false;
            }
            _anchorElapsed = Device.Uptime;
            _anchorUtc = answer.Data + (_anchorElapsed - start) / 2;
            IsSynchronized = true;
            Log.Info($"{Tag}The device clock runs {(Device.UtcNow - _anchorUtc).TotalSeconds:F1} s ahead of the server (a negative value means it lags behind).");
            return true;
        }
        finally
        {
            _isRequestInProgress = false;
        }
    }

    private void OnApplicationFocus(bool hasFocus)
    {
        if (hasFocus && nakamaModule.IsAuthenticated && (!IsSynchronized || Device.Uptime - _anchorElapsed >= MIN_SYNC_INTERVAL))
            TrySyncAsync(_cts!.Token).Forget();
    }

    private void OnInternetStatusRestored()
    {
        if (!IsSynchronized && nakamaModule.IsAuthenticated)
            TrySyncAsync(_cts!.Token).Forget();
    }
}
