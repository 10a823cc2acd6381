using System.Diagnostics;
using System.Runtime.CompilerServices;
using Orvat.Analytics.Tech;
using Orvat.Framework.Analytics;
using Orvat.Framework.Http;
using Orvat.HollinOfUsko.RemoteConfigs;
using R3;

namespace Orvat.HollinOfUsko.Configs.Impl;

/// <summary>
/// Lays what the server changes over the configuration that came with the program. Without an answer in time, its last one holds, and it is asked
/// again for the next start.
/// </summary>
public sealed class RemoteConfigProvider(ProtoRemoteConfig builtIn) : ITechAnalyticsSender
{
    private const int WEB_REQUEST_TIMEOUT = 120;
    private const int RETRY_TIMEOUT = 120;

    private readonly ReplaySubject<TechEvent> _techEvents = new();

    /// <summary>Lies over all others at the next start within this process, and only there: for testers.</summary>
    public static RemoteConfig? StaticRemoteConfigOverride { get; set; }

    public Observable<TechEvent> TechEvents => _techEvents;

    public RemoteSyncAnalyticsData SyncAnalyticsData { get; } = new();

    /// <summary>Somebody tries something out, and must not do it where people play, whatever servers the builder of this program named. So it is in tests, too.</summary>
    public static bool IsTrial
    {
        get => field || GameTime.ConstantFrame > 0;
        set;
    }

    public RemoteConfig GetRemoteConfig()
    {
        var config = builtIn.LoadData() ?? new RemoteConfig();
        if (IsTrial)
            config.ForgetAddresses();
        var received = Receive();
        foreach (var change in (received ?? KeptRemoteConfig.Read())?.ForThisVersion ?? [])
            config.Merge(change);
        // The server may have thought better of it since.
        if (received is null && config.EndsThisVersion)
            config.SupportedVersion = "";
        if (StaticRemoteConfigOverride is { } once)
            config.Merge(once);
        StaticRemoteConfigOverride = null;
        return config;
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() => StaticRemoteConfigOverride = null);

    private RemoteConfigOverrides? Receive()
    {
        using var request = RemoteConfigDownload.Take();
        if (request is null)
            return null;
        var received = Receive(request, attempts: 0, GameTime.SinceStart * 1000);
        if (received is null)
            Retry(request.Request.Url).Forget();
        return received;
    }

    /// <summary>Never touches the running game: numbers that change under it help nobody.</summary>
    private async Task Retry(string url)
    {
        for (var attempts = 1; ; attempts++)
        {
            await Wait.Seconds(RETRY_TIMEOUT);
            if (Device.Reachability == NetworkReachability.None)
                continue;
            using var request = new HttpRequest(url, HttpMethod.Get);
            request.SetTimeouts(updateTimeout: 0, WEB_REQUEST_TIMEOUT);
            var begin = Stopwatch.GetTimestamp();
            await request.TrySend();
            if (Receive(request, attempts, Stopwatch.GetElapsedTime(begin).TotalMilliseconds) is not null)
                return;
        }
    }

    private RemoteConfigOverrides? Receive(HttpRequest request, int attempts, double milliseconds)
    {
        var transfer = request.Request;
        Note(transfer, (int)milliseconds);
        if (!transfer.IsDone || transfer.Error is not null)
        {
            Log.Info($"#RemoteConfig# No answer from {transfer.Url}: {transfer.Error ?? "it takes too long"}");
            if (transfer.IsDone)
                Tell("t_fail_remote_config", "response_code", transfer.ResponseCode);
            return null;
        }
        try
        {
            if (request.GetText<RemoteConfigOverrides>().Data is not { } overrides)
                return null;
            KeptRemoteConfig.Write(overrides);
            Tell("t_get_remote_config", "attempts", attempts);
            return overrides;
        }
        catch (IOException exception)
        {
            Log.Error($"#RemoteConfig# {transfer.Url} can't be read: {exception.Message}");
            return null;
        }
    }

    private void Note(WebTransfer transfer, int milliseconds) => SyncAnalyticsData.AddAttempt(new RequestAttempt(
        milliseconds,
        transfer.ResponseCode >= 400 ? AttemptErrorType.ServerException
        : transfer.IsDone && transfer.Error is null ? AttemptErrorType.None
        : AttemptErrorType.NetworkException,
        Device.Reachability, [new(Uri.TryCreate(transfer.Url, UriKind.Absolute, out var address) ? address.Host : "", transfer.ResponseCode)]));

    private void Tell(string name, string key, long value) => _techEvents.OnNext(new TechEvent { Name = name, LongParameters = [new(key, value)] });
}
