using Orvat.Framework;

namespace Orvat.HollinOfUsko.FeatureToggle.Impl;

/// <summary>Brings the remote values in, but never keeps the player waiting for them.</summary>
public sealed class FeatureToggle(List<IFeatureToggleItem> items, IFirebaseRemoteConfigProvider remoteConfigProvider, IInternetStatus internetStatus)
    : IFeatureToggle
{
    private const float LongestWaitSeconds = 3;

    public bool IsInitialized { get; private set; }

    public async Task InitializeAsync(CancellationToken ct)
    {
        var timeOut = Wait.Seconds(LongestWaitSeconds, GameTime.Unscaled, ct).AsTask();
        var ready = Task.WhenAll(UntilRemoteConfigIsReady(ct), internetStatus.CheckAsync(ct));
        if (await Task.WhenAny(ready, timeOut) == ready)
            await ready;
        else
            LogLine($"No remote values after {LongestWaitSeconds} s, the defaults hold");
        ct.ThrowIfCancellationRequested();

        await SetDefaultsAsync(ct);
        if (ready.IsCompleted && internetStatus.States.HasFlag(InternetStates.AvailableInternet))
            await FetchAsync(timeOut, ct);
        items.ForEach(item => item.Initialize());
        IsInitialized = true;
    }

    public T? GetItem<T>() where T : class, IFeatureToggleItem => items.OfType<T>().FirstOrDefault();

    public string GetAnalyticsData() => string.Join(' ', items.SelectMany(item => item.GetAnalyticsTags()).Where(tag => tag.Length > 0));

    /// <summary>Usually it is ready at once, and then the start doesn't lose a frame.</summary>
    private Task UntilRemoteConfigIsReady(CancellationToken ct) =>
        remoteConfigProvider.IsInitialized ? Task.CompletedTask : Wait.Until(() => remoteConfigProvider.IsInitialized, ct).AsTask();

    private async Task SetDefaultsAsync(CancellationToken ct)
    {
        var defaults = new OrderedDictionary<string, object>();
        items.ForEach(item => item.FillDefaults(defaults));
        LogLine("Start SetDefaults: " + string.Concat(defaults.Select(entry => $"{entry.Key}={entry.Value}, ")));
        await remoteConfigProvider.SetDefaultsAsync(defaults, ct);
        LogLine("Finish SetDefaults");
    }

    /// <summary>A fetch that takes longer goes on by itself: whoever reads a toggle after its end gets the new value.</summary>
    private async Task FetchAsync(Task timeOut, CancellationToken ct)
    {
        LogLine("Start Fetch");
        var fetch = remoteConfigProvider.FetchAsync(ct);
        if (await Task.WhenAny(fetch, timeOut) == fetch)
        {
            await fetch;
            LogLine("Finish Fetch: completed");
            return;
        }
        fetch.Forget();
        ct.ThrowIfCancellationRequested();
        LogLine($"Finish Fetch: {LongestWaitSeconds}s elapsed (proceeding without waiting for fetch)");
    }

    private static void LogLine(string message) => Log.Info("#FeatureToggle# " + message);
}
